/*
 * Sends the drone to mend the walker that `SetBigFoot` hands it. Two coroutines run side by side:
 * `PlayRepair` approaches and heals in steps, while `CheckRepair` watches the walker each frame
 * and stops both once it has a target. `IsRepairing` keeps a second repair from starting and makes
 * `CalTo` steer for the walker's node.
 */
#include "units/support/Monster_PC_EB.h"

#include "combat/objects/TargetManager.h"
#include "combat/rules/Stats.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/effects/EffectCtrl.h"
#include "units/support/Monster_PC_BigFoot.h"

COMPONENT(Monster_PC_EB);

namespace {

constexpr std::string_view RepairKey = "PlayRepair", CheckKey = "CheckRepair", ActionClip = "S_Action_01";
constexpr float RepairReach = 0.5f, RepairTick = 1;

}  // namespace

void Monster_PC_EB::SetBigFoot(Monster_PC_BigFoot* walker) {
  BigFoot = walker;
  // The skill is read only here, and a value of 0 or less keeps `UpdateBigFoot` from starting a
  // repair.
  RepairValue = GameUtil::GetDroneSkillValue<int>(eDroneSkill::RepairBigFoot);
}

void Monster_PC_EB::UpdateState() {
  TeamDrone::UpdateState();
  UpdateBigFoot();
}

void Monster_PC_EB::CalTo(float& checkLen, Vec2& to) const {
  if (!IsRepairing || !IsBigFootLive()) return TeamDrone::CalTo(checkLen, to);
  // Within 0.1 of the node `to` keeps the drone's own position, so it hovers there.
  if (const Vec2 node = BigFoot->Node->Position(); IsFollowAway(0.1f, node)) {
    to = node;
    checkLen = 0;
  }
}

void Monster_PC_EB::PlayAction(bool loop) {
  if (loop)
    Play(ActionClip, AnimTrackPlay1(), true, 0.2f);
  else
    PlayOnce(ActionClip, AnimTrackPlay1(), 0.1f);
}

bool Monster_PC_EB::IsBigFootLive() const { return BigFoot && BigFoot->IsLive(); }

void Monster_PC_EB::UpdateBigFoot() {
  if (IsRepairing || !BigFoot || BigFoot->IsInjury() || BigFoot->IsValidTarget()) return;
  if (RepairValue <= 0 || BigFoot->HPRate() >= StartRepairRatio) return;
  Play_Coroutine(CheckKey, CheckRepair());
  Play_Coroutine(RepairKey, PlayRepair());
}

Routine Monster_PC_EB::PlayRepair() {
  IsRepairing = true;
  // `CheckRepair` can stop this coroutine at any wait, so the reset sits in a guard. Without it
  // `IsRepairing` would stay true and no further repair would begin.
  const AtEnd end([this] {
    IsRepairing = false;
    StopTrack(AnimTrackPlay1(), 0.3f);
  });
  while (IsBigFootLive() && IsFollowAway(RepairReach, BigFoot->Trans().Position())) co_await Seconds(0.1f);

  if (IsBigFootLive()) PlayAction(true);
  while (IsBigFootLive() && BigFoot->HPRate() < 1 && !TargetManager::Inst().IsTargeting) {
    co_await Seconds(RepairTick);
    // The walker may have gone down or vanished during the wait, so it is tested again before it
    // is healed.
    if (!IsBigFootLive()) break;
    BigFoot->AddHP(RepairValue);
    EffectCtrl::Heal(*BigFoot, RepairValue);
  }
  StopRepair();
}

Routine Monster_PC_EB::CheckRepair() {
  while (BigFoot && !BigFoot->IsValidTarget()) co_await NextFrame();
  StopRepair();
}

void Monster_PC_EB::StopRepair() {
  Stop_Coroutine(RepairKey);
  Stop_Coroutine(CheckKey);
}
