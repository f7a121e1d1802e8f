#pragma once

#include <string_view>

#include "data/enums/Animation.h"
#include "data/enums/Firing.h"
#include "data/enums/Options.h"
#include "engine/base/Math.h"
#include "engine/scene/Layers.h"

class BaseChar;
struct PlayFireData;

// What the records of fights ask of the characters and the squad, who are built on them and answer here.
namespace Hooks {

inline void (*PlayFire)(PlayFireData& step) = [](PlayFireData&) {};  // its clip, its movement and its shots
inline void (*Aim)(BaseChar& owner, eFireBone bone) = [](BaseChar&, eFireBone) {};  // at its target
inline Vec3 (*AtkDir)(const BaseChar& owner) = [](const BaseChar&) { return Vec3(); };
inline Vec3 (*ShootPoint)(const BaseChar& owner, eFireBone bone) = [](const BaseChar&, eFireBone) { return Vec3(); };
inline void (*Reload)(BaseChar& owner, eAnimClipType clip, std::string_view sound, float time,
                      int ammo) = [](BaseChar&, eAnimClipType, std::string_view, float, int) {};
inline void (*PlayCasting)(BaseChar& owner, float duration) = [](BaseChar&, float) {};
inline void (*PlayEffect)(BaseChar& owner, std::string_view effect, float time,
                          Vec3 dir) = [](BaseChar&, std::string_view, float, Vec3) {};
inline void (*PlayLine)(BaseChar& owner, float range, float duration, bool updateAim,
                        Layers::Mask stoppedBy) = [](BaseChar&, float, float, bool, Layers::Mask) {};
// From nowhere in particular it crosses the middle of the view.
inline void (*SpawnAirObject)(BaseChar& owner, std::string_view name, float delay, Vec3 pos,
                              Vec3 dir) = [](BaseChar&, std::string_view, float, Vec3, Vec3) {};

// What the stats of all members add up to, on demand with the skins of their drones.
inline float (*TeamValue)(eOptionType type, bool includeDrone) = [](eOptionType, bool) { return 0.f; };
inline int (*TeamGLCount)() = [] { return 0; };  // members with a grenade launcher in hand

}  // namespace Hooks
