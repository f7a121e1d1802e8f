#pragma once

#include <string_view>

#include "engine/base/Math.h"

class EnemyChar;
class Object;
class Play;
class TeamChar;

// The arena is a real field with nothing on it but the squad: no monsters, props, walls, triggers or fog. Tests and
// pictures of fights put there what they are about. All places count from where the leader arrived.
namespace Arena {

inline constexpr Vec2 Middle{-21, -1.5f};

// `Enter` goes from the title into the arena, with all first-time lessons given.
void Enter(Play& play);

// A foe that isn't awake is found and hit like any other, but stands still and never attacks.
EnemyChar& AddFoe(std::string_view monsterID, Vec2 at, bool awake = true);
// Walkers have to go round such a wall, but shots pass through it.
Object& AddWall(const Rect& area);

TeamChar& Member(std::string_view charID);

}  // namespace Arena
