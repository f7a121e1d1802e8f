#include "flow/story/Staging.h"

#include <memory>

#include "engine/base/Log.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/world/WorldMain.h"
#include "presentation/windows/UIWindowManager.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

// The dialogue window gets its own manner back even if the scene is cut short.
class BorrowedWindow {
 public:
  BorrowedWindow(UIWindowDialogue& window, Staging::DialogueManner manner) : window_(&window), other_(manner) {
    Swap();
  }
  BorrowedWindow(const BorrowedWindow&) = delete;
  ~BorrowedWindow() {
    if (window_) Swap();
  }

 private:
  void Swap() {
    std::swap(window_->IsPopup, other_.IsPopup);
    std::swap(window_->IsOverlay, other_.IsOverlay);
    std::swap(window_->IsLockEsc, other_.IsLockEsc);
  }

  Ref<UIWindowDialogue> window_;
  Staging::DialogueManner other_;
};

}  // namespace

void Staging::TakeWorld(Journey& scene) {
  scene.Begin(eJourney::Scene);
  // The deciding shot may fall just after the leader has. The choices of a defeat would cut the scene in two.
  WorldMain& world = WorldMain::Inst();
  if (world.GameOverState == eGameOverState::Start) world.GetUp();
  BgManager::Inst().UpdateDayNight();
}

Routine Staging::AwaitWorld_(Journey& scene) {
  while (Journey::KeepsSquad() || UIFade::Playing() || UIWindow::TopWindow()) co_await NextFrame();
  TakeWorld(scene);
}

Routine Staging::WaitFade_(eFadeType type, float duration) {
  UIFade::Set(type, duration);
  co_await RealSeconds(duration);
}

Routine Staging::WaitDialogue_(std::string dialogueID, DialogueManner manner) {
  UIWindowDialogue& window = *UIWindowManager::Find<UIWindowDialogue>();
  const BorrowedWindow borrowed(window, manner);
  const auto hasEnded = std::make_shared<bool>();
  MissionManager::Inst().ShowDialogue(nullptr, {}, dialogueID, true, [hasEnded](bool) { *hasEnded = true; });
  if (window.IsShow())
    co_await Until([hasEnded] { return *hasEnded; });
  else
    Log::Warning("a scene goes on without its dialogue " + dialogueID);
}
