#pragma once

#include <functional>
#include <string_view>

#include "core/object/SimpleObj.h"
#include "engine/base/Curve.h"

// Something that flies across the map in a straight line and is gone at its end.
class AirObject : public SimplePoolObj {
 public:
  using Callback = std::function<void()>;

  LifeRef<Object> Obj;  // the picture
  ::Curve Curve;        // how much of the way lies behind it, by how much of the time
  FIELDS(Curve)

  // `name` is the pooled template of the picture. The callback runs at the end of the flight.
  static AirObject* Create(std::string_view name, Callback callback, float duration, float speed, Vec3 from, Vec3 to);
  void Set(std::string_view name, Callback callback, float duration, float speed, Vec3 from, Vec3 to);
  void Play(Callback callback, float duration, float speed, Vec3 from, Vec3 to);

  void Remove() override;

 protected:
  virtual Routine Play_(float duration, float speed, Vec3 from, Vec3 to, Callback callback);
  // Calls `onFlown` each frame with the time that has been flown.
  Routine Fly(float duration, float speed, Vec3 from, Vec3 to, std::function<void(float)> onFlown = {});
};
