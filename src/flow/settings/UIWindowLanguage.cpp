/*
 * Marks the language in use when the window opens, and stores a new choice before the game loads
 * again with it.
 */
#include "flow/settings/UIWindowLanguage.h"

#include "core/text/STRING.h"
#include "engine/scene/Scene.h"
#include "flow/start/LoadingUtil.h"
#include "presentation/windows/MESSAGE.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowLanguage);

void UIWindowLanguage::OnShow() {
  UIWindow::OnShow();
  const auto current = static_cast<size_t>(USER::Option().Language);
  for (size_t i = 0; i < Items.size(); ++i) Items[i]->Check(i == current);
}

void UIWindowLanguage::SelectLanguge(eLanguage language) {
  USER::Option().Language = language;
  USER::SAVE(true);
  // In `World` the player is told first, and any answer to the message leads to loading.
  if (Scene::Name() != "World") return LoadingUtil::NowLoading("Load");
  MESSAGE::Show(eMessageType::OK, STRING::Get("TXT_GAME_RETURN_START_SCENE"),
                [](eMessageResultType) { LoadingUtil::NowLoading("Load"); });
}
