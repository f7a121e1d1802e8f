#pragma once

#include <utility>

#include "core/Hook.h"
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
inline Hook<float()> SearchRadius{"SearchRadius"};  // of the squad, in map units
inline Hook<Object*()> WorldNode{"WorldNode"};      // what fights put into the world is below
// Of a character: a bone with the offset from it that is meant, where that aims, and whether it faces right.
inline Hook<std::pair<Object*, Vec3>(BaseObject& c, eFireBone bone)> GetPoint{"GetPoint"};
inline Hook<Vec3(BaseObject& c, eFireBone bone)> GetCurDir{"GetCurDir"};
inline Hook<bool(BaseObject& c)> GetCurFlip{"GetCurFlip"};

// flow
inline Hook<void(bool pause)> SetPause{"SetPause", [](bool pause) { ::Pause().Set(pause); }};

inline Hook<bool()> IsMessageShown{"IsMessageShown"};
inline Hook<void(eMessageType type, std::string_view title, std::string_view msg, std::string_view value,
                 MESSAGE::Callback callback)>
    ShowMessage{"ShowMessage"};
inline Hook<void(eMessageType type, std::string_view title, std::string_view msg, int cur, int max,
                 MESSAGE::CountCallback callback)>
    ShowCounter{"ShowCounter"};
inline Hook<void(std::function<std::string()> content)> UpdateMessage{"UpdateMessage"};

inline Hook<bool()> IsNoticeShown{"IsNoticeShown"};
inline Hook<void(std::string_view text, float delay, int layer, float duration, NOTICE::Callback callback)> ShowNotice{
    "ShowNotice"};
inline Hook<void(int layer)> ClearNotices{"ClearNotices"};

// hud
inline Hook<void(BaseUI& dialog)> UpdateDialogPos{"UpdateDialogPos"};  // if it follows something in the world

}  // namespace Hooks
