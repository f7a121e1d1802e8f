#pragma once

#include <functional>
#include <string>

#include "core/object/Singleton.h"
#include "engine/scene/Event.h"

class UIPopupProgress;

// Runs the bar that fills while the leader stands on a gate, at a door or over somebody injured. There is one at a
// time.
class GateManager : public Singleton<GateManager> {
 public:
  Event<> LoadingEvent;  // a bar has started or is over

  // `point` is the object whose trigger the leader stands in. The callback runs only if the bar fills.
  void Loading(float duration, Object* point, const std::string& msg, bool notify, std::function<void()> callback);
  void Stop();

  static bool IsEnabled();  // no bar starts while an aircraft is on its way, or anybody else has the squad
  bool IsLoading() const;
  bool IsInBounds(float x, float y) const;

 private:
  LifeRef<UIPopupProgress> popup_;
  Ref<Trigger> curCollider_;
};
