/*
 * Arms a pooled line with a callback, runs that callback once when the line is removed, and
 * returns the object to its pool.
 */
#include "hud/menu/UIItemProductAlarm.h"

#include "core/object/ObjectPool.h"

COMPONENT(UIItemProductAlarm);

void UIItemProductAlarm::Set(const std::string& text, float duration,
                             std::function<void(UIItemProductAlarm&)> callback) {
  Begin(text, duration);
  Callback = std::move(callback);
}

void UIItemProductAlarm::Remove() {
  // Emptying the field before the call keeps a nested Remove from calling back twice.
  if (const auto callback = std::exchange(Callback, nullptr)) callback(*this);
  ResetNotice();
  ObjectPool::Despawn(&Host());
}
