#pragma once

#include "world/finds/AirObject.h"

// The aircraft that brings a crate of supplies. It crosses the whole map towards the upper right.
class Cargo : public AirObject {
 public:
  float Duration = 0;  // of the whole flight
  float DropTime = 0;  // until it is over the drop point

  // The callback runs when the aircraft is over `pos`.
  static Cargo* Create(Vec3 pos, Callback callback);
  void Set(Vec3 pos, Callback callback);

 protected:
  Routine Play_(float duration, float speed, Vec3 from, Vec3 to, Callback callback) override;
};
