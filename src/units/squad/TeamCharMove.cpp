#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/registry/CharPathfinder.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Squad.h"
#include "core/math/Geometry.h"
#include "core/view/Skeletons.h"
#include "data/squad/FormationInfo.h"
#include "presentation/effects/PlayEffect.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr float WeakMobility = 1.75f;  // This is the leader's speed until he has found the first-aid kit.
constexpr float ElbowRoom = 0.6f;
constexpr float SteepestLook = 30;  // A gun is held at least this many degrees off the vertical.

constexpr float Stroll = 1.8f, BriskStroll = 2;  // units a second; who is hurt strolls at most
constexpr float StrollMix = 0.2f;

using GameUtil::IsInSight;

// A member who stopped at the first glimpse round a corner would lose sight of a walking leader again, and stutter.
bool IsRoundTheCorner(Vec2 pos, Vec2 heading, Vec2 leader) {
  return (leader - pos).Length() < 1 || IsInSight(pos - heading.Normalized() * 0.5f, leader);
}

}  // namespace

bool TeamChar::IsMoveAble() const {
  const FormationInfo* const formation = CharManager::GetFormationData(false);
  return !formation || formation->IsMoveAble;
}

void TeamChar::UpdateMove() {
  if (!FollowOwner) return;
  const Vec2 pos = Trans().Position(), leader = FollowOwner->Trans().Position(), place = FollowPoint();
  hasPlace_ = !IsInFile() && IsFree(place);
  const bool isCutOff = !hasPlace_ && !IsInSight(pos, leader);

  if (IsAIMoving && isSeekingLeader_ && !isCutOff && (hasPlace_ || IsRoundTheCorner(pos, MoveDir, leader))) StopMove();
  if (IsAIMoving) {
    if (hasPlace_ && IsWalkingAwayFrom(place)) MoveAI(place);
    return;
  }
  if (!IsMoveAble()) return;

  isSeekingLeader_ = isCutOff;
  if (isCutOff)
    MoveAI(leader);
  else if (hasPlace_)
    Follow(IsFollowAway(0.1f, place) ? place : pos, IsInSight(pos, place) ? 1.5f : 0);
  else if (FollowOwner->IsMoving || IsFollowAway(ElbowRoom, place))
    Trail(leader);
  else  // He is as good as there. As the leader turns after a foe, the place may soon be free again, and so on.
    Follow(pos, 0);
  UpdateUpSpeed(0.5f + (IsInFile() ? static_cast<float>(TeamSlot() - 1) : 0));
}

// A place in a wall or beyond a fence is given up for the time being, and its member falls into file. He may then come
// to stand on the place of one further back, who gives way too.
bool TeamChar::IsFree(Vec2 place) const {
  const auto standsThere = [&](const TeamChar* other) {
    return other->IsMember() && other->TeamSlot() < TeamSlot() && other->IsLive() && !other->hasPlace_ &&
           !other->IsFollowAway(ElbowRoom, place);
  };
  return MoveRect.Contains(place) && IsInSight(FollowOwner->Trans().Position(), place) &&
         std::ranges::none_of(CharManager::Inst().Teams, standsThere);
}

// A way round an obstacle also leads away from the place for a while, but still ends near it.
bool TeamChar::IsWalkingAwayFrom(Vec2 place) const {
  if (std::abs(Util::GetAngle(MoveDir, FollowDir())) <= 120) return false;
  return IsInSight(Trans().Position(), place) || (place - Pathfinder->Destination()).Length() > 1.5f;
}

void TeamChar::Trail(Vec2 leader) {
  const float slot = static_cast<float>(TeamSlot());
  const float gap = slot - 1 + (GameUtil::IsRidingGoliath() ? 0.7f : 0);
  Follow(Util::Within(gap, leader, Trans().Position()), std::max((5 - slot) * 0.5f, 1.f) + 0.1f);
}

// Who barely pushes the stick walks. People have a walk beside each run, for the same weapon. Once begun it goes on up
// to a slightly higher speed, or an unsteady thumb would have the leader break into a run again and again.
void TeamChar::PlayMoveAni(float speed) {
  const std::string_view run = GetAnimClip(GetClip_Run());
  const std::string_view set = run.substr(0, run.rfind('/') + 1);
  const SkeletonClip* const walk = speed > BriskStroll ? nullptr : Extension::GetAnim(Anim, std::string(set) + "Walk");
  const bool isWalking = walk && Anim->Tracks.IsCurrent(AnimTrackBase(), *walk);
  if (isWalking) return;
  if (walk && speed < Stroll)
    PlayForce(walk->Name, AnimTrackBase(), true, StrollMix);
  else
    PlayRunAni();
}

void TeamChar::Look(Vec3 dir) {
  if (Target) return;
  if (dir.x != 0 && IsFlip() != (dir.x > 0))
    SetFlip(dir.x > 0);
  else
    SetAim(GetLookDir(Vec2(dir).Normalized()) * 2);
}

Vec3 TeamChar::GetLookDir(Vec3 dir) const {
  const Vec2 vertical{0, dir.y >= 0 ? 1.f : -1.f};
  if (std::abs(Util::GetAngle(vertical, dir)) >= SteepestLook) return dir;
  return Rotate(vertical, (IsFlip() ? -SteepestLook : SteepestLook) * vertical.y);
}

void TeamChar::AdjustPos() {
  BaseChar::AdjustPos();
  if (IsLeader()) USER::Data().World.LastPos = Trans().Position();
}

float TeamChar::MobilityRate() const { return BaseChar::MobilityRate() + GetValue(eOptionType::Mobility); }

float TeamChar::GetMobility() const {
  return IsLeader() && USER::Tutorial().IsWeakness() ? WeakMobility : BaseChar::GetMobility();
}

float TeamChar::GetMobilityRate() const {
  return BaseChar::GetMobilityRate() + (IsMoving && IsPressShoot ? GetFireMoveSpeed() : 0);
}

bool TeamChar::OnEvent(std::string_view name) {
  if (!BaseChar::OnEvent(name)) return false;
  if (name != "FOOT") return true;
  if (PlayEffect* const dust = PlayEffect::Create("FOOT_DUST", ObjectManager::Node(), false))
    dust->SetPos(Trans().Position())->SetDir(MoveDir, IsFlip())->SetScale(Scale());
  return false;
}
