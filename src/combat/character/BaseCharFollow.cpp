#include "combat/character/BaseChar.h"
#include "combat/registry/CharPathfinder.h"
#include "core/math/Geometry.h"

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
