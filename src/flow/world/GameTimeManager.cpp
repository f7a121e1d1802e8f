/*
 * Runs two clocks side by side: `time`, which starts at zero with each Init, and the saved one
 * behind Clock(), which tells when day and night change. OnFrame feeds both with the time since
 * the last frame, while the two Force methods jump ahead. Init has to come first, since it sets
 * the callback that each change calls.
 */
#include "flow/world/GameTimeManager.h"

#include "engine/scene/Time.h"
#include "flow/world/Journey.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"

COMPONENT(GameTimeManager);

namespace {

[[maybe_unused]] const auto worldTime = Hooks::WorldTime = [] { return GameTimeManager::time; };

UserGameTime& Clock() { return USER::Data().GameTime; }

}  // namespace

double GameTimeManager::totalTime() { return Clock().TotalTime; }

void GameTimeManager::Init(std::function<void(bool force)> callback) {
  Callback = std::move(callback);
  IsUpdate = true;
  time = elapsed_ = 0;
  LastUpdateTime = Time::Now();
}

float GameTimeManager::DeltaTime() const { return static_cast<float>(Time::Now() - LastUpdateTime); }

void GameTimeManager::OnFrame() {
  if (!IsUpdate) return;
  const float delta = DeltaTime();
  LastUpdateTime = Time::Now();
  // Nightfall has a lot to say, and waits for a squad that is on its way.
  if (Clock().Update(delta) && !Journey::KeepsSquad()) {
    Clock().Switch();
    Callback(false);
  }
  AddTime(delta);
}

void GameTimeManager::ForceTomorrow() {
  Skip(Clock().TomorrowRemainTime());
  Clock().OnDay();
  Callback(true);
}

void GameTimeManager::ForceSwitch() {
  Skip(Clock().RemainTime);
  Clock().Switch();
  Callback(true);
}

void GameTimeManager::Skip(double seconds) {
  AddTime(seconds);
  // AddTime moves only `time`, so the saved total needs its own step.
  Clock().TotalTime += seconds;
}

void GameTimeManager::AddTime(double seconds) { time = static_cast<float>(elapsed_ += seconds); }
