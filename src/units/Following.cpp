#include "units/Following.h"

#include "combat/character/BaseChar.h"
#include "combat/registry/CharManager.h"
#include "data/squad/FormationInfo.h"
#include "hud/control/UIWindowControl.h"

namespace {

bool IsPlayerSteering() {
  const UIWindowControl* const controls = UIWindowControl::This();
  return controls && controls->Power != 0;
}

}  // namespace

bool IsInFile() {
  const FormationInfo* const formation = CharManager::GetFormationData(false);
  return formation && formation->PositionType == ePositionType::Follow;
}

// A full step ends where the last stretch begins; otherwise somebody behind a strolling leader would run and creep in
// turn, frame by frame.
float Pace(float left, float fullStep) {
  constexpr float LastStretch = 0.2236f;
  if (!IsPlayerSteering() || fullStep <= 0) return 1;
  return left <= LastStretch ? left : std::clamp((left - LastStretch) / fullStep, LastStretch, 1.f);
}

Vec2 Within(float gap, Vec2 point, Vec2 from) {
  const Vec2 way = point - from;
  return way.Length() > gap ? point - way.Normalized() * gap : from;
}

bool SetOff(BaseChar& follower, Vec2 dir) {
  if ((dir - follower.MoveDir).LengthSquared() >= 9.9999994e-11f) {
    follower.ChangeMoveDir(dir);
    follower.MoveDir = dir;
  }
  if (follower.MoveDir == Vec2()) return false;
  if (!follower.IsMoving) follower.StartMove();
  return true;
}
