/*
 * Runs one progress bar at a time and remembers the trigger it belongs to. Stop clears both,
 * whether the bar has filled, is broken off or gives way to a new one.
 */
#include "world/gates/GateManager.h"

#include "core/math/Bounds.h"
#include "data/GameColor.h"
#include "engine/physics/Trigger.h"
#include "flow/world/Journey.h"
#include "hud/popups/UIPopupProgress.h"

COMPONENT(GateManager);

void GateManager::Loading(float duration, Object* point, const std::string& msg, bool notify,
                          std::function<void()> callback) {
  if (!IsEnabled()) return;
  // This must come before curCollider_ is set, because Stop clears it.
  Stop();
  curCollider_ = point->Get<Trigger>();
  const auto onFilled = [notify, callback = std::move(callback)](GateManager& gates) {
    if (callback) callback();
    gates.Stop();
    if (notify) gates.LoadingEvent();
  };
  popup_ = UIPopupProgress::Play(msg, GameColor::InteractionBar, false, duration, Bind(this, onFilled));
  // Stop raised the event while there was no bar; now listeners can find the new one.
  if (notify) LoadingEvent();
}

void GateManager::Stop() {
  if (UIPopupProgress* const bar = std::exchange(popup_, nullptr)) bar->Stop();
  curCollider_ = nullptr;
  LoadingEvent();
}

bool GateManager::IsEnabled() { return Journey::Now() == eJourney::None; }

bool GateManager::IsLoading() const { return popup_ && popup_->IsProgress(); }

bool GateManager::IsInBounds(float x, float y) const {
  return curCollider_ && Bounds(curCollider_->Bounds()).Contains({x, y});
}
