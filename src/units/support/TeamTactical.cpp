/*
 * Runs a called-in air unit from its set-up to its departure. Until its time is up it follows the
 * leader while idle and takes the nearest foe as its target. `Leave` then sets `IsDespawn`, which
 * shuts off `UpdateState`, so that following and fighting cannot pull against the flight out.
 */
#include "units/support/TeamTactical.h"

#include "combat/registry/CharManager.h"
#include "core/math/Geometry.h"
#include "core/view/Cameras.h"
#include "data/supports/TacticalInfo.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraUtil.h"
#include "save/combat/PlayData.h"

namespace {

constexpr double SearchInterval = 0.1;
constexpr Vec2 Left{-1, 0};
constexpr float Distance = 3, Slack = 0.7f;

}  // namespace

void TeamTactical::SetByData(const MonsterInfo& data, const TacticalInfo& tacticalData, int upgrade, Vec3 pos) {
  TacticalData = &tacticalData;
  IsDespawn = false;
  SetByData(data, upgrade, pos);
  // The squad's bonus adds to the stay: 20 seconds and a bonus of 5 make 25.
  StartRoutine(Leave(tacticalData.SummonDuration + PlayData::SquadInst().AttackHeliDuration));
}

void TeamTactical::UpdateState() {
  if (IsDespawn) return;
  if (CurState == eState::Idle && !IsAIMoving) UpdateMove();
  HeliChar::UpdateState();
}

bool TeamTactical::FindTarget() {
  // Between searches the answer is false although the last target still stands, so false does not
  // mean that there is no foe.
  if (Time::Now() - FindTargetTime <= SearchInterval) return false;
  FindTargetTime = Time::Now();
  const std::vector<BaseChar*> foes = CharManager::Inst().FindEnemy(true);
  const auto nearest = std::ranges::min_element(
      foes, {}, [&](BaseChar* foe) { return (foe->Trans().Position() - Trans().Position()).Length(); });
  // An empty list clears the old target.
  SetTarget(nearest == foes.end() ? nullptr : *nearest);
  return !foes.empty();
}

void TeamTactical::UpdateMove() {
  float checkLen = 0;
  Vec2 to = Trans().Position();
  CalTo(checkLen, to);
  Follow(to, Infinity);  // In the air the straight way is always free.
}

void TeamTactical::CalTo(float& checkLen, Vec2& to) const {
  // With a valid target `to` stays at the unit's own position, so following does not drag it out
  // of the fight.
  if (IsValidTarget() || !FollowOwner) return;
  checkLen = Slack;
  to = Util::Within(Slack, Vec2(FollowOwner->Trans().Position()) + Left * Distance, Trans().Position());
}

Routine TeamTactical::Leave(float delay) {
  co_await Seconds(delay);
  IsDespawn = true;
  SetTarget(nullptr);
  StopMove();
  // The goal is fixed once, from where the unit is now: at x = 5 with bounds 20 wide, it flies to
  // -15.
  const float exit = Trans().Position().x - Util::GetCameraBounds(CameraUtil::Main(), 1, 1).Size.x;
  while (Trans().Position().x > exit) {
    Move(Left, 1);
    co_await NextFrame();
  }
  CharManager::DeleteChar(this);
}
