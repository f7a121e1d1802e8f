#pragma once

#include <utility>

#include "core/object/Pause.h"
#include "data/enums/Firing.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"

class BaseObject;
class BaseUI;
class Object;

// What this folder asks of those that are built on it. Each puts its answer here before the program starts; without one
// nobody is there yet.
namespace Hooks {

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

// flow
inline void (*SetPause)(bool pause) = [](bool pause) { ::Pause().Set(pause); };

inline bool (*IsMessageShown)() = [] { return false; };
inline void (*ShowMessage)(eMessageType type, std::string_view title, std::string_view msg, std::string_view value,
                           MESSAGE::Callback callback) = [](auto, auto, auto, auto, auto) {};
inline void (*ShowCounter)(eMessageType type, std::string_view title, std::string_view msg, int cur, int max,
                           MESSAGE::CountCallback callback) = [](auto, auto, auto, int, int, auto) {};
inline void (*UpdateMessage)(std::function<std::string()> content) = [](auto) {};

inline bool (*IsNoticeShown)() = [] { return false; };
inline void (*ShowNotice)(std::string_view text, float delay, int layer, float duration,
                          NOTICE::Callback callback) = [](auto, float, int, float, auto) {};
inline void (*ClearNotices)(int layer) = [](int) {};

// hud
inline void (*UpdateDialogPos)(BaseUI& dialog) = [](BaseUI&) {};  // if it follows something in the world

}  // namespace Hooks
