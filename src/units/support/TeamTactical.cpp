#include "units/support/TeamTactical.h"

#include "combat/registry/CharManager.h"
#include "core/view/Cameras.h"
#include "data/supports/TacticalInfo.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraUtil.h"
#include "save/combat/PlayData.h"
#include "units/Following.h"

namespace {

constexpr double SearchInterval = 0.1;
constexpr Vec2 Left{-1, 0};
constexpr float Distance = 3, Slack = 0.7f;

}  // namespace

void TeamTactical::SetByData(const MonsterInfo& data, const TacticalInfo& tacticalData, int upgrade, Vec3 pos) {
  TacticalData = &tacticalData;
  IsDespawn = false;
  SetByData(data, upgrade, pos);
  StartRoutine(Leave(tacticalData.SummonDuration + PlayData::SquadInst().AttackHeliDuration));
}

void TeamTactical::UpdateState() {
  if (IsDespawn) return;
  if (CurState == eState::Idle && !IsAIMoving) UpdateMove();
  HeliChar::UpdateState();
}

bool TeamTactical::FindTarget() {
  if (Time::Now() - FindTargetTime <= SearchInterval) return false;
  FindTargetTime = Time::Now();
  const std::vector<BaseChar*> foes = CharManager::Inst().FindEnemy(true);
  const auto nearest = std::ranges::min_element(
      foes, {}, [&](BaseChar* foe) { return (foe->Trans().Position() - Trans().Position()).Length(); });
  SetTarget(nearest == foes.end() ? nullptr : *nearest);
  return !foes.empty();
}

void TeamTactical::UpdateMove() {
  const Vec2 pos = Trans().Position();
  float checkLen = 0;
  Vec2 to = pos;
  CalTo(checkLen, to);

  const Vec2 way = to - pos;
  if (const float distance = way.Length(); distance > 0)
    Move(way / distance * Pace(distance, StepSpeed(distance) * Time::Delta()), distance);
  else if (IsMoving)
    StopMove();
}

void TeamTactical::CalTo(float& checkLen, Vec2& to) const {
  if (IsValidTarget() || !FollowOwner) return;
  checkLen = Slack;
  to = Within(Slack, Vec2(FollowOwner->Trans().Position()) + Left * Distance, Trans().Position());
}

float TeamTactical::StepSpeed(float movePower) const {
  return movePower <= 0.5f && FollowOwner ? FollowOwner->GetMobility() : GetMobility();
}

void TeamTactical::Move(Vec2 dir, float movePower) {
  if (!IsLive() || IsDash || IsRun || IsSturn() || !SetOff(*this, dir)) return;
  Look(dir);
  PlayRunAni();
  Translate(dir * (StepSpeed(movePower) * Time::Delta()));
  UpdateSorting();
}

Routine TeamTactical::Leave(float delay) {
  co_await Seconds(delay);
  IsDespawn = true;
  SetTarget(nullptr);
  StopMove();
  const float exit = Trans().Position().x - Util::GetCameraBounds(CameraUtil::Main(), 1, 1).Size.x;
  while (Trans().Position().x > exit) {
    Move(Left, 1);
    co_await NextFrame();
  }
  CharManager::DeleteChar(this);
}
