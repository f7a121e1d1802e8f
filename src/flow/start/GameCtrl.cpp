#include "flow/start/GameCtrl.h"

#include "core/object/ObjectPool.h"
#include "engine/base/Heap.h"
#include "engine/device/Device.h"
#include "engine/draw/Atlas.h"
#include "presentation/Hooks.h"
#include "save/facade/USER.h"

namespace {

// In megabytes, what the game has used up after its first maps. The finer pictures take more.
constexpr size_t UsualMemory = 280, UsualMemoryLow = 180;

[[maybe_unused]] const auto setPause = Hooks::SetPause = GameCtrl::SetPause;

}  // namespace

void GameCtrl::SetTimeScale(float scale) {
  Time::Scale(scale);
  PauseCtrl.CurTimeScale = scale;
}

// The window never waits for the screen: the frame rate alone says how often the game is drawn.
void GameCtrl::UpdateSpec() {
  const eSpec spec = USER::Option().Spec;
  if (spec == eSpec::NONE) return;
  const bool low = spec == eSpec::LOW;
  ObjectPool::LowSpec = low;
  Atlas::Fineness(low ? 1 : 2);
  Time::FrameRate(low ? 30 : 60);
  Heap::TouchAhead(low ? UsualMemoryLow : UsualMemory);
}

void GameCtrl::UpdateSleep() { Device::StayAwake(!USER::Option().IsSleep); }
