/*
 * Shows the choice of drawing quality in two forms, told apart by whether `SpecMain` is there, and
 * loads the game anew with the answer.
 */
#include "flow/settings/UIWindowSpec.h"

#include <array>

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "flow/start/LoadingUtil.h"
#include "flow/start/SpecMain.h"
#include "presentation/windows/MESSAGE.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowSpec);

void UIWindowSpec::Show() {
  const bool first = SpecMain::IsValid();
  IsStatic = first;
  IsPopup = IsOverlay = !first;
  ShowSound = first ? eSoundType::NONE : eSoundType::S_UI_BT_OPEN;
  Util::SetActive(CloseBtn, !first);
  constexpr std::array choices{eSpec::LOW, eSpec::HIGH, eSpec::VERYHIGH};
  // `Chosen` needs at least three entries, in the order of `choices`.
  for (size_t i = 0; i < choices.size(); ++i) Util::SetActive(Chosen[i], !first && USER::Option().Spec == choices[i]);
  UIWindow::Show();
}

void UIWindowSpec::Close() {
  // While `SpecMain` is there, the window can't be closed without an answer.
  if (!SpecMain::IsValid()) UIWindow::Close();
}

void UIWindowSpec::SelectSpec(eSpec spec) {
  const auto select = [spec] {
    USER::Option().Spec = spec;
    USER::Option().ChooseSpec = true;
    USER::SAVE(true);
    LoadingUtil::NowLoading("Load");
  };
  // A first choice is stored at once; a later one waits for the message's answer.
  if (!USER::Option().ChooseSpec) return select();
  MESSAGE::Show(eMessageType::OK, STRING::Get("TXT_GAME_RETURN_START_SCENE"),
                [select](eMessageResultType) { select(); });
}
