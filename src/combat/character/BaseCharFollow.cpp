#include "combat/character/BaseChar.h"
#include "combat/registry/CharManager.h"
#include "combat/registry/CharPathfinder.h"
#include "core/math/Geometry.h"
#include "data/squad/FormationInfo.h"
#include "engine/scene/Time.h"
#include "hud/control/UIWindowControl.h"

namespace {

constexpr float InPlace = 0.5f;  // With less `movePower` than this a follower counts as being in its place.

bool IsPlayerSteering() {
  const UIWindowControl* const controls = UIWindowControl::This();
  return controls && controls->Power != 0;
}

// The answer is the share of a full step that a follower takes when it is `left` from its goal. While the leader walks
// on, it creeps over the last stretch, so that it never quite arrives and stops. A full step ends where that stretch
// begins; otherwise somebody behind a strolling leader would run and creep in turn, frame by frame.
float Pace(float left, float fullStep) {
  constexpr float LastStretch = 0.2236f;
  if (!IsPlayerSteering() || fullStep <= 0) return 1;
  return left <= LastStretch ? left : std::clamp((left - LastStretch) / fullStep, LastStretch, 1.f);
}

}  // namespace

// ---- Its place

void BaseChar::SetFollower(std::map<int, Vec2> points, int followerCount) {
  FollowerPoints = std::move(points);
  FollowerCount = followerCount;
}

Vec2 BaseChar::GetFollowerPoint(int index) const {
  const Vec2 pos = Trans().Position();
  const auto point = FollowerPoints.find(index);
  return point == FollowerPoints.end() ? pos : pos + Extension::Rotate(point->second, Vec2(GetCurDir()));
}

void BaseChar::SetFollow(BaseChar* owner, int index) {
  FollowerCount = 0;
  FollowOwner = owner;
  FollowIndex = index;
  Pathfinder->SetCanMove(UsePathfinder = true);
}

void BaseChar::UnFollow() {
  FollowOwner = nullptr;
  FollowIndex = -1;
  Pathfinder->Stop();
  Pathfinder->SetCanMove(UsePathfinder = false);
}

Vec2 BaseChar::FollowPoint() const {
  return FollowOwner ? FollowOwner->GetFollowerPoint(FollowIndex) : Vec2(Trans().Position());
}

Vec2 BaseChar::FollowDir() const { return (FollowPoint() - Trans().Position()).Normalized(); }

bool BaseChar::IsFollowAway(float length, Vec2 followPoint) const {
  return (followPoint - Trans().Position()).Length() > length;
}

bool BaseChar::IsInFile() {
  const FormationInfo* const formation = CharManager::GetFormationData(false);
  return formation && formation->PositionType == ePositionType::Follow;
}

// ---- Going there

void BaseChar::Follow(Vec2 goal, float stepRange) {
  const Vec2 way = goal - Trans().Position();
  const float distance = way.Length(), movePower = MovePower(distance);
  if (distance > stepRange)
    MoveAI(goal);
  else if (distance > 0)
    Move(way / distance * Pace(distance, StepSpeed(movePower) * Time::Delta()), movePower);
  else if (IsMoving)
    StopMove();
}

float BaseChar::StepSpeed(float movePower) const {
  return movePower < InPlace && FollowOwner ? FollowOwner->GetMobility() : GetMobility();
}

void BaseChar::Move(Vec2 dir, float movePower, bool useAni, bool lockFlip) {
  if (!IsLive() || IsDash || IsRun || IsSturn()) return;
  if (!IsMoveAble()) return Look(dir);
  if (IsNewDir(dir)) {
    ChangeMoveDir(dir);
    MoveDir = dir;
  }
  if (MoveDir == Vec2()) return;
  if (!IsMoving) StartMove();
  Look(MoveDir);
  UpdateMoveFlip(MoveDir.x, lockFlip);

  // The player sees that he is steering even where a wall holds the leader.
  const float speed = StepSpeed(movePower);
  if (!StepAlongWalls(dir, speed * Time::Delta()) && !IsLeader())
    Play(GetClip_Idle(), AnimTrackBase(), true);
  else if (useAni)
    PlayMoveAni(speed * dir.Length());
  UpdateSorting();
  AdjustPos();
}

// ---- Catching up

void BaseChar::UpdateUpSpeed(float slack) {
  if (const bool isBehind = IsMoving && IsFollowAway(slack); isBehind != IsUpSpeed) SetUpSpeed(isBehind);
}

// The ratio counts twice on a path, where there is more ground to make up.
void BaseChar::SetUpSpeed(bool on) {
  IsUpSpeed = on;
  MobilityRatio = on ? UpSpeed : 1;
  Pathfinder->Speed = GetMobility() * MobilityRatio;
}
