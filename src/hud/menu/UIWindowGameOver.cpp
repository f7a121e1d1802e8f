#include "hud/menu/UIWindowGameOver.h"

#include "combat/rules/Shopping.h"
#include "core/object/SceneObjects.h"
#include "core/view/Cameras.h"
#include "engine/scene/AtEnd.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiGroup.h"
#include "flow/world/WorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowGameOver);

namespace {

constexpr float Pause = 1;

}  // namespace

void UIWindowGameOver::Show() {
  UIWindow::Show();
  Util::SetCameraBlur(false);  // The player looks for who did it.
  SoundManager::Inst().PlaySound("S_UI_GAME_FAIL");
  const bool isAfterFall = USER::Tutorial().IsAfterFall();
  Util::SetActive(Default, !isAfterFall);
  Util::SetActive(Tutorial, isAfterFall);
  Util::SetActive(Restart, USER::Data().IsRevive);
  Util::SetActive(OnlyWay, !USER::Data().IsRevive);
  RebuildLayoutGroups();
  StartRoutine(TakeChoices_());
}

// Whoever is still hammering the keys of the fight hasn't chosen anything.
Routine UIWindowGameOver::TakeChoices_() {
  Choices->Interactable = false;
  const AtEnd end([this] { Choices->Interactable = true; });
  co_await RealSeconds(Pause);
}

void UIWindowGameOver::OnRestart() {
  GameUtil::ShowRewardAds(Bind(this, [](UIWindowGameOver& window, bool watched) {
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
