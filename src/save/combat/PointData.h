#pragma once

#include "engine/scene/Object.h"

// A `PointData` is an offset from an object, or a place in the world if the object is gone.
struct PointData {
  Ref<Object> Trans;
  Vec3 Offset;  // The offset is neither turned nor scaled with the object.

  static PointData Create(Object* trans, Vec3 offset = {}) { return {trans, offset}; }
  Vec3 position() const { return Trans ? Trans->Position() + Offset : Offset; }
  Vec3 localPosition() const { return Trans ? Trans->LocalPosition() + Offset : Offset; }
};
