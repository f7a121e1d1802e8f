#pragma once

#include <utility>

#include "data/enums/Firing.h"
#include "engine/base/Math.h"

class BaseObject;
class Object;

// What services of this folder ask of windows and of folders that are built on it. Each puts its answer here before the
// program starts; without one nobody is there yet.
namespace Hooks {

// windows
inline bool (*IsPopupOpen)() = [] { return false; };

// combat
inline float (*SearchRadius)() = [] { return 0.f; };  // of the squad, in map units
inline Object* (*WorldNode)() = [] {
  return static_cast<Object*>(nullptr);
};  // what fights put into the world is below
// Of a character: a bone with the offset from it that is meant, where that aims, and whether it faces right.
inline std::pair<Object*, Vec3> (*GetPoint)(BaseObject& c, eFireBone bone) = [](BaseObject&, eFireBone) {
  return std::pair<Object*, Vec3>();
};
inline Vec3 (*GetCurDir)(BaseObject& c, eFireBone bone) = [](BaseObject&, eFireBone) { return Vec3(); };
inline bool (*GetCurFlip)(BaseObject& c) = [](BaseObject&) { return false; };

}  // namespace Hooks
