/*
 * Runs a character's battle turn by turn and keeps the queue of timed steps that carries out its
 * attacks. While a step is queued, UpdateBattle advances the front one and makes no new decision;
 * with the queue empty, it refreshes the target's distance, position and direction and passes them
 * to the other UpdateBattle overload. The Play functions only append steps and return them, so a
 * caller can still adjust a step before it runs. The last functions work out the attack direction
 * from the aim, the target or the facing.
 */
#include "combat/character/BaseChar.h"
#include "combat/character/PlayFireData.h"
#include "data/weapons/BustTypeInfo.h"
#include "engine/scene/Time.h"

namespace {

constexpr float BusyDecisionTime = 1;  // A character on the move decides only once in this many seconds.
constexpr float AimRestDelay = 0.1f;

Vec3 Towards(Vec2 from, Vec2 to) { return (to - from).Normalized(); }

}  // namespace

// ---- State and decisions

void BaseChar::UpdateState() { CurState == eState::Battle ? UpdateBattle() : UpdateIdle(); }

void BaseChar::UpdateBattle() {
  if (!IsLive()) return;
  // Leaving battle also clears the queue, so steps meant for a lost target do not run on.
  if (!IsValidTarget() || !IsTargetLive()) return EndBattle();
  if (UpdatePlayFire()) return;
  // A character that is free to move decides on every call that gets here. One in motion waits for
  // AIUpdateTime: after deciding at 10.0 it decides again at 11.0, or at 10.3 if it comes to rest
  // then. A stunned one does not decide at all, since MoveAble is false for it too.
  if (!MoveAble() && (Time::Now() < AIUpdateTime || IsSturn())) return;
  AIUpdateTime = Time::Now() + BusyDecisionTime;
  UpdateTargetInfo();
  UpdateBattle(TargetLen, TargetPos, TargetDir);
}

void BaseChar::UpdateTargetInfo() {
  if (!Target) return;
  const Vec3 pos = Trans().Position();
  TargetPos = Target->Trans().Position();
  TargetDir = Towards(pos, TargetPos);
  TargetLen = (TargetPos - pos).Length();
}

void BaseChar::StartBattle(BaseObject* target) {
  SetTarget(target);
  SetState(eState::Battle);
}

void BaseChar::EndBattle() {
  SetState(eState::Idle);
  PlayFireDatas.clear();
}

void BaseChar::SetTarget(BaseObject* target) {
  // Clearing a target that was never there leaves the aim alone, and setting the same target again
  // does not restart the swing.
  if (!target && (Target || Target.Lost()))
    ResetAim(AimRestDelay);
  else if (target && target != Target)
    RotateAim(&target->Trans(), target->LocalCenter, false, 0, true);
  // This comes last because the tests above compare against the old target.
  Target = target;
}

bool BaseChar::IsTargetLive() const {
  // The cast gives null both for no target and for an object that is not a character, so either
  // counts as not live and ends the battle.
  const auto* const target = dynamic_cast<const BaseChar*>(Target.Get());
  return target && target->IsLive();
}

bool BaseChar::MoveAble() const {
  return !IsMoving && !IsAIMoving && !IsDash && !IsRun && MoveDelay == 0 && !IsSturn();
}

// ---- The queue of steps

bool BaseChar::UpdatePlayFire() {
  if (PlayFireDatas.empty()) return false;
  // A step may empty the queue while it runs, by ending the battle or killing its owner.
  const std::shared_ptr<PlayFireData> step = PlayFireDatas.front();
  // A false result from Update means the step is over. The front is compared again because the
  // step may have cleared the queue and others been added since; popping blindly would drop one
  // that has not run.
  if (!step->Update() && !PlayFireDatas.empty() && PlayFireDatas.front() == step) PlayFireDatas.pop_front();
  // Even the call that finishes the last step reports true, so the next decision waits for a later
  // call.
  return true;
}

PlayFireData& BaseChar::QueueStep() {
  // Each step has its own heap allocation, so the returned reference survives growth of the queue.
  // It is good until the step leaves the queue, unless someone holds the shared pointer.
  PlayFireData& step = *PlayFireDatas.emplace_back(std::make_shared<PlayFireData>());
  step.Owner = this;
  return step;
}

PlayFireData& BaseChar::PlayFire(eAnimClipType clipType, float animTime, bool useAnimSpeed, SharedFire fireData,
                                 bool updateAim, std::vector<float> eventTimes) {
  PlayFireData& step = QueueStep();
  step.ClipType = clipType;
  step.AnimTime = animTime;
  step.UseAnimSpeed = useAnimSpeed;
  step.FireData = std::move(fireData);
  step.UpdateAim = updateAim;
  step.EventTimes = std::move(eventTimes);
  return step;
}

PlayFireData& BaseChar::PlayFire(eAnimClipType clipType, SharedFire fireData, bool updateAim,
                                 std::vector<float> eventTimes) {
  // The clip's own length serves as the step's time, with the speed flag off.
  return PlayFire(clipType, GetClipLength(clipType), false, std::move(fireData), updateAim, std::move(eventTimes));
}

PlayFireList BaseChar::PlayFireCount(int count, eAnimClipType clipType, float animTime, bool useAnimSpeed,
                                     const SharedFire& fireData, bool updateAim, const std::vector<float>& eventTimes) {
  PlayFireList steps;
  for (int i = 0; i < count; ++i) {
    PlayFire(clipType, animTime, useAnimSpeed, fireData, updateAim, eventTimes);
    // The step just queued is at the back. The list shares ownership with the queue, so changes
    // made through it reach the queued steps. A count of zero gives an empty list.
    steps.push_back(PlayFireDatas.back());
  }
  return steps;
}

PlayFireList BaseChar::PlayFireCount(int count, eAnimClipType clipType, const SharedFire& fireData, bool updateAim,
                                     const std::vector<float>& eventTimes) {
  return PlayFireCount(count, clipType, GetClipLength(clipType), false, fireData, updateAim, eventTimes);
}

PlayFireData& BaseChar::PlayDelay(float delay, bool updateAim) {
  PlayFireData& step = QueueStep();
  step.AnimTime = delay;
  step.UpdateAim = updateAim;
  return step;
}

PlayFireData& BaseChar::PlayReload(const SharedFire& fireData, float reloadTime, int emptyAmmo) {
  PlayFireData& step = QueueStep();
  // The fire data is read here for its clip and sound and is not stored in the step.
  step.ClipType = fireData->ReloadAni();
  step.Sound = fireData->ReloadSound();
  step.ReloadTime = reloadTime;
  step.EmptyAmmo = emptyAmmo;
  return step;
}

void BaseChar::PlayFireAll(eAnimClipType clipType, const SharedFire& fireData, float eventTime, bool checkLive) {
  // Without weapon data nothing is queued; a magazine of 6 queues six steps, each with one event
  // at eventTime.
  const int rounds = fireData->Data ? fireData->Data->Magazine() : 0;
  for (const auto& step : PlayFireCount(rounds, clipType, fireData->FireRate(), true, fireData, false, {eventTime}))
    step->CheckLive = checkLive;
}

void BaseChar::PlayAutoFire() {
  if (!BustTypeData) return;
  const float fireRate = MainFireData->FireRate();
  // With a fire rate of 0.2, a count of 3 and a delay rate of 2, this queues three shots with
  // their event at 0.2, then a pause of 0.4.
  PlayFireCount(BustTypeData->FireCount(), eAnimClipType::Shoot, MainFireData, true, {fireRate});
  PlayDelay(fireRate * BustTypeData->DelayRate, true);
}

bool BaseChar::AtkDie(float delay, bool force) {
  // If the attack does not go through, the character lives on.
  if (!Atk(force)) return false;
  OnDie(nullptr, eHitType::BodyT, false, delay);
  return true;
}

// ---- Where it attacks

void BaseChar::UpdateAtkDir(eFireBone bone) {
  // With an aim, a bone that is none of the four guns leaves AtkDir at its last value. Gun 3 turns
  // about an axis of its own, so its direction runs from there to its muzzle.
  if (!Aim)
    AtkDir = Target ? Towards(Center(), Target->Center()) : Facing();
  else if (bone == eFireBone::BoneGun1 || bone == eFireBone::BoneGun2 || bone == eFireBone::BoneGun4)
    AtkDir = Towards(AimAxis->Position(), Aim->Position());
  else if (bone == eFireBone::BoneGun3)
    AtkDir = Towards(GetPointPos(eCharPointType::Axis3), GetPoint(bone).position());
}

Vec3 BaseChar::GetAtkDir() {
  UpdateAtkDir(eFireBone::BoneGun1);
  return AtkDir;
}

Vec3 BaseChar::GetCurDir(eFireBone bone) const {
  if (!IsValid()) return {};
  // Gun 3 is tested first, so its direction holds even while the character moves. Unlike
  // GetAtkDir, this leaves AtkDir untouched.
  if (bone == eFireBone::BoneGun3) return Towards(GetPointPos(eCharPointType::Axis3), GetPoint(bone).position());
  if (IsAIMoving) return MoveDir;
  return Aim && AimAxis ? Towards(AimAxis->Position(), Aim->Position()) : Facing();
}
