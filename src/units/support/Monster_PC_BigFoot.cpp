/*
 * Decides where the squad's walking drone stands, when it shoots, and what happens as it goes down
 * and gets up. `UpdateItemData` sets `UseWeapon` and `UseMissile`, on which the fighting depends.
 * The base class asks `FollowPoint` or `CalFollowTo` for a place, and `UpdateCheckFollow` corrects
 * a path that is already under way. `UpdateAtk` takes over the leader's target and then begins
 * either a missile salvo or an attack with the gun.
 */
#include "units/support/Monster_PC_BigFoot.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Squad.h"
#include "core/math/Geometry.h"
#include "data/GameType.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/sound/SoundManager.h"
#include "save/combat/FireData.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

COMPONENT(Monster_PC_BigFoot);

namespace {

constexpr std::string_view MissileSkinID = "BF1003";
constexpr float MostDefense = 0.86f;

bool IsFireHeld() {
  const UIWindowControl* const controls = UIWindowControl::This();
  return controls && controls->ConfirmPressShoot();
}

}  // namespace

// ---- Set-up

void Monster_PC_BigFoot::OnReady() {
  if (!Node) Node = &Object::Create("node", &Trans());
}

void Monster_PC_BigFoot::UpdateItemData() {
  TeamDrone::UpdateItemData();
  UseWeapon = IsEquiped(eItemType::Weapon, 0);
  const Saved<UserDroneNPC> record = USER::GetDroneNPC(GameType::NPCID_WalkerDrone, false);
  // `Missile` is loaded only when a saved record exists and wears this skin, so code that uses it
  // has to test `UseMissile` first.
  UseMissile = record && record->SkinID == MissileSkinID;
  if (UseMissile) Missile = Weapon("S12001-1");
}

void Monster_PC_BigFoot::SetWeapon(const SharedItem& item) {
  TeamDrone::SetWeapon(item);
  MainFireData->SoundVolume = 0.5f;
}

void Monster_PC_BigFoot::LoadDialog() {
  if (!TeamDialog) TeamDialog = ::TeamDialog::Create(*this, false);
}

void Monster_PC_BigFoot::DestoryAttached() {
  TeamDrone::DestoryAttached();
  if (TeamDialog) TeamDialog->RemovePooly();
  TeamDialog = nullptr;
}

void Monster_PC_BigFoot::Remove() {
  TeamDrone::Remove();
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->DelIcon(*this);
}

// ---- Following

void Monster_PC_BigFoot::UpdateState() {
  // A stunned drone skips the whole update: it neither steps nor shoots, and its missile timer
  // stands still.
  if (!IsSturn()) TeamDrone::UpdateState();
}

// The squad arrives with the Mule at the leader's feet, and beside a door its own place may lie in the wall. Until the
// leader walks on, it then stands on another side of her, in nobody's way, and stays there whatever she looks at.
Vec2 Monster_PC_BigFoot::FollowPoint() const {
  constexpr float Room = 0.8f;
  const Vec2 own = TeamDrone::FollowPoint();
  if (!FollowOwner || FollowOwner->IsMoving) return own;
  const Vec2 leader = FollowOwner->Trans().Position();
  // The line of sight from the leader rules out places on the far side of a wall, which `MoveRect`
  // alone would let through.
  const auto isFree = [&](Vec2 place) { return MoveRect.Contains(place) && GameUtil::IsInSight(leader, place); };
  const auto isTaken = [](Vec2 place) {
    const auto isThere = [place](const TeamChar* member) { return !member->IsFollowAway(Room, place); };
    return std::ranges::any_of(CharManager::Inst().Teams, isThere);
  };
  if (isFree(own)) return own;
  const Vec2 here = Trans().Position();
  // The present spot comes before the turned ones, if it is no further from the leader than `own`
  // is. Otherwise the drone would set off again whenever `own` swung round with her view.
  if (!IsFollowAway((own - leader).Length(), leader) && isFree(here) && !isTaken(here)) return here;
  // Each turn keeps the distance to the leader, and smaller turns are tried first. An offset of
  // (-1, 0) ends with (1, 0), the opposite side, as the last resort.
  for (const float turn : {45.f, -45.f, 90.f, -90.f, 135.f, -135.f, 180.f})
    if (const Vec2 place = leader + Rotate(own - leader, turn); isFree(place) && !isTaken(place)) return place;
  // With no free place around her it takes its own after all, even if that one is blocked.
  return own;
}

// The leader may have turned round since the path was planned.
void Monster_PC_BigFoot::UpdateCheckFollow() {
  // A zero vector has no angle to compare, so a drone or a leader without a direction is left
  // alone.
  if (!IsAIMoving || IsInFile() || MoveDir == Vec2() || FollowDir() == Vec2()) return;
  // Only a turn of more than 120 degrees is worth a new path. If the leader goes off at 90
  // degrees, the drone finishes the old one.
  if (std::abs(Util::GetAngle(MoveDir, FollowDir())) > 120) MoveAI(FollowPoint());
}

// It brings up the rear, a unit behind the last member.
void Monster_PC_BigFoot::CalFollowTo(float& checkLen, Vec2& to) const {
  if (!FollowOwner) return;
  const auto ahead = static_cast<float>(FollowOwner->FollowerCount);
  // The slack shrinks as the file grows: 2.1 with no followers, 1.6 with one, and 1.1 from two on.
  checkLen = std::max((4 - ahead) * 0.5f, 1.f) + 0.1f;
  const float gap = ahead + (GameUtil::IsRidingGoliath() ? 0.7f : 0);
  to = Util::Within(gap, FollowOwner->Trans().Position(), Trans().Position());
}

// ---- Fighting

void Monster_PC_BigFoot::SetTarget(BaseObject* target) {
  if (UseWeapon) TeamDrone::SetTarget(target);
}

void Monster_PC_BigFoot::UpdateAtk() {
  // While `UpdatePlayFire` answers true, nothing below runs, so the target is not changed in the
  // middle of a burst. It is called before the test for a leader, so a burst goes on without one.
  if (!UseWeapon || UpdatePlayFire() || !FollowOwner) return;
  ShareTarget(*FollowOwner);
  if (!IsFireHeld()) {
    // The exchange makes the reset happen once, on release, and only if the drone had turned the
    // leader's way.
    if (std::exchange(IsLook, false)) ResetAim(0.1f);
    return;
  }
  if (IsReloadAI) return;
  if (!IsValidTarget()) {
    Look(FollowOwner->GetCurDir());
    IsLook = true;
  }
  if (!UpdateMissile()) Atk();
}

void Monster_PC_BigFoot::ShareTarget(const BaseChar& leader) {
  BaseObject* const wanted = leader.IsValidTarget() ? leader.Target.Get() : nullptr;
  // An unchanged target needs no work, but a lost one goes through `SetTarget` even when both
  // pointers agree.
  if (wanted == Target.Get() && !Target.Lost()) return;
  SetTarget(wanted);
  if (wanted) UpdateAtkAim(true);
}

bool Monster_PC_BigFoot::UpdateMissile() {
  if (!UseMissile) return false;
  // The timer runs down only in frames that get this far, with fire held, no reload and no burst
  // still playing. It starts at 0, so the first salvo comes at once.
  MissileShootTime = std::max(MissileShootTime - Time::Delta(), 0.f);
  if (MissileShootTime > 0) return false;
  MissileShootTime = MissileTime;
  PlayFireCount(Missile->FireCount(), eAnimClipType::Atk2, Missile, true, {0.02f});
  return true;
}

float Monster_PC_BigFoot::GetDamageBonus() const {
  return TeamDrone::GetDamageBonus() + PlayData::SquadInst().BigfootDamageBonus;
}

float Monster_PC_BigFoot::GetDefense() const {
  // The cap applies to the sum: 0.6 from the base and 0.4 from the squad would make 1, and give
  // 0.86.
  return std::min(TeamDrone::GetDefense() + PlayData::SquadInst().BigfootDefense, MostDefense);
}

// ---- Going down and getting up

void Monster_PC_BigFoot::SetInjuryType(eInjuryType type) {
  TeamDrone::SetInjuryType(type);
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->UpdateTeamIcon(*this);
}

void Monster_PC_BigFoot::PlayInjury() {
  if (TeamDialog) TeamDialog->SetActive(false);
  SoundManager::Inst().PlaySound(MonsterData->DieSound(), Trans());
  TeamDrone::PlayInjury();
}

bool Monster_PC_BigFoot::OnRevive(float hpRate, float invincibleTime, float mixDuration) {
  // If the base class refuses the revival, the dialog that `PlayInjury` hid stays hidden.
  if (!TeamDrone::OnRevive(hpRate, invincibleTime, mixDuration)) return false;
  if (TeamDialog) TeamDialog->SetActive(true);
  return true;
}
