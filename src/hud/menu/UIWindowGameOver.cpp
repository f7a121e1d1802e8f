#include "hud/menu/UIWindowGameOver.h"

#include "combat/rules/Shopping.h"
#include "core/object/SceneObjects.h"
#include "engine/ui/Button.h"
#include "flow/world/WorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowGameOver);

void UIWindowGameOver::Show() {
  UIWindow::Show();
  SoundManager::Inst().PlaySound("S_UI_GAME_FAIL");
  const bool isAfterFall = USER::Tutorial().IsAfterFall();
  Util::SetActive(Default, !isAfterFall);
  Util::SetActive(Tutorial, isAfterFall);
  Util::SetActive(Restart, USER::Data().IsRevive);
  Util::SetActive(OnlyWay, !USER::Data().IsRevive);
  RebuildLayoutGroups();
}

void UIWindowGameOver::OnRestart() {
  GameUtil::ShowRewardAds(Bind(this, [](UIWindowGameOver& window, bool watched) {
    // An advert that was not watched leaves the window open, so the other choices remain.
    if (!watched) return;
    window.Close();
    WorldMain::Inst().Revival();
  }));
}

void UIWindowGameOver::OnBasecamp() {
  Close();
  WorldMain::Inst().GoBasecamp();
}

void UIWindowGameOver::OnStarting() {
  Close();
  WorldMain::Inst().Starting();
}

void UIWindowGameOver::OnEventSkip() {
  Close();
  WorldMain::Inst().EventSkip();
}
