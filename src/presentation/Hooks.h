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

// These hooks are what the presentation asks of later folders, which put their answers here before the program starts.
// A hook without an answer acts as if nobody were there yet.
namespace Hooks {

// The folder `combat` answers these.
inline Hook<float()> SearchRadius{"SearchRadius"};  // This is the squad's search radius, in map units.
inline Hook<Object*()> WorldNode{"WorldNode"};      // Whatever fights put into the world lies below this object.
// For a bone of a character, these give its object with an offset, the direction it aims in, and whether the character
// faces right.
inline Hook<std::pair<Object*, Vec3>(BaseObject& c, eFireBone bone)> GetPoint{"GetPoint"};
inline Hook<Vec3(BaseObject& c, eFireBone bone)> GetCurDir{"GetCurDir"};
inline Hook<bool(BaseObject& c)> GetCurFlip{"GetCurFlip"};

// The folder `flow` answers these.
inline Hook<void(bool pause)> SetPause{"SetPause", [](bool pause) { ::Pause().Set(pause); }};

inline Hook<void()> UpdateHud{"UpdateHud"};  // The popups that may cover the HUD have changed.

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

// The folder `hud` answers this.
inline Hook<void(BaseUI& dialog)> UpdateDialogPos{"UpdateDialogPos"};  // The dialog moves only if it follows something.

}  // namespace Hooks
