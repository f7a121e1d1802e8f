/*
 * Shows the moving picture of the ending from OnShow until Close, which destroys it. A replay
 * starts in ShowSinglePlay, and Play_ then leads it through music, fades and dialogue to the same
 * Close.
 */
#include "flow/story/scenes/UIWindowEnding.h"

#include "core/object/LoadResource.h"
#include "core/object/SceneObjects.h"
#include "flow/story/Staging.h"
#include "flow/story/scenes/EndingBG.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowEnding);

void UIWindowEnding::OnShow() {
  UIWindowScene::OnShow();
  Util::SetActive(DialougeRect, false);
  UpdateBg();
}

void UIWindowEnding::UpdateBg() {
  MyBG = Util::LoadResource<EndingBG>("Title/EndingBG");
  MyBG->Play();
}

void UIWindowEnding::Close() {
  Util::Destroy(std::exchange(MyBG, nullptr));
  UIWindow::Close();
  // A callback is set only by a replay, so the story's own showing skips this part. It is taken
  // out first, so a second Close cannot run it again.
  if (const auto callback = std::exchange(SinglePlayEndCallback, nullptr)) {
    UIWindowManager::Inst().EnabledDialog(true);
    callback();
    BgManager::Inst().ReloadBGM();
  }
}

void UIWindowEnding::ShowSinglePlay(std::function<void()> endCallback) {
  Show();
  UIWindowManager::Inst().EnabledDialog(false);  // The plates above the squad would be drawn over the picture.
  SinglePlayEndCallback = std::move(endCallback);
  StartRoutine(Play_());
}

Routine UIWindowEnding::Play_() {
  SoundManager::Inst().PlayBGM("S_BGM_Apex");
  UIFade::Set(1);
  UIFade::Set(eFadeType::In, 0.5f);
  co_await RealSeconds(1);
  co_await Staging::WaitDialogue_(DialogueID);
  UIFade::Set(eFadeType::Out, 0.5f);
  co_await RealSeconds(1);
  // This fade is only started, not awaited, so the window closes while the screen is still
  // covered.
  UIFade::Set(eFadeType::In, 0.5f);
  Close();
}
