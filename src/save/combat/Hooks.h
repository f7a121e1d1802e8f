#pragma once

#include <string_view>

#include "core/Hook.h"
#include "data/enums/Animation.h"
#include "data/enums/Firing.h"
#include "data/enums/Options.h"
#include "engine/base/Math.h"
#include "engine/scene/Layers.h"

class BaseChar;
struct PlayFireData;

// These hooks are what the records of fights ask of the characters and the squad, which are built on them and answer
// here.
namespace Hooks {

inline Hook<void(PlayFireData& step)> PlayFire{"PlayFire"};     // `PlayFire` plays a step's clip, movement and shots.
inline Hook<void(BaseChar& owner, eFireBone bone)> Aim{"Aim"};  // The owner aims at its target.
inline Hook<Vec3(const BaseChar& owner)> AtkDir{"AtkDir"};
inline Hook<Vec3(const BaseChar& owner, eFireBone bone)> ShootPoint{"ShootPoint"};
inline Hook<void(BaseChar& owner, eAnimClipType clip, std::string_view sound, float time, int ammo)> Reload{"Reload"};
inline Hook<void(BaseChar& owner, float duration)> PlayCasting{"PlayCasting"};
inline Hook<void(BaseChar& owner, std::string_view effect, float time, Vec3 dir)> PlayEffect{"PlayEffect"};
inline Hook<void(BaseChar& owner, float range, float duration, bool updateAim, Layers::Mask stoppedBy)> PlayLine{
    "PlayLine"};
// If `pos` is infinite, the object crosses the middle of the view.
inline Hook<void(BaseChar& owner, std::string_view name, float delay, Vec3 pos, Vec3 dir)> SpawnAirObject{
    "SpawnAirObject"};

// `TeamValue` adds up a stat over all members; with `includeDrone`, the skins of their drones count too.
inline Hook<float(eOptionType type, bool includeDrone)> TeamValue{"TeamValue"};
inline Hook<int()> TeamGLCount{"TeamGLCount"};  // This counts the members with a grenade launcher in hand.

}  // namespace Hooks
