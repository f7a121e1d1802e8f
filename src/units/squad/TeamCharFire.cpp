/*
 * Handles what a squad character spends in a fight: rounds in the weapon, bullets in the
 * inventory, grenades and launcher shells. Atk and FireBullet both refuse to act on an empty
 * weapon, and FireBullet counts each shot down until the leader's controls are asked to reload.
 * CurAmmo hides whether that count belongs to the walker or to the weapon in hand. Grenades take a
 * separate path through a delayed coroutine.
 */
#include "combat/character/Shout.h"
#include "combat/objects/ObjectManager.h"
#include "core/text/STRING.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/weapons/GrenadeLauncherInfo.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/TeamDialog.h"
#include "presentation/camera/CameraEffector.h"
#include "presentation/windows/NOTICE.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "units/Odds.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr float GrenadeWindUp = 0.15f;

void StartLeaderReload() {
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->Reload(false);
}

}  // namespace

void TeamChar::LoadEvent() {
  BaseChar::LoadEvent();
  EventDic["throw"] = [this] { FireGrenade(); };
}

void TeamChar::UpdateAtkAim(bool force) {
  if (IsMember()) {
    // UpdateAtk forces the aim right after switching targets, so the side is measured from the two
    // positions instead of TargetDir: a target at x 3 and a member at x 5 give -2.
    if (force)
      UpdateMoveFlip(Target ? Target->Trans().Position().x - Trans().Position().x : GetAtkDir().x);
    else
      UpdateMoveFlip(IsValidTarget() ? TargetDir.x : GetCurDir().x);
  }
  BaseChar::UpdateAtkAim(force);
}

bool TeamChar::Atk(bool force) {
  if (IsMember() && !IsAtkLoop) UpdateAtkAim(false);
  return CurAmmo() > 0 && BaseChar::Atk(force);
}

bool TeamChar::CheckAtkFail() { return !IsRidingGoliath() && BaseChar::CheckAtkFail(); }

void TeamChar::AtkFail() {
  BaseChar::AtkFail();
  Shout(*this, "RTXT_FIRE_FAIL");
}

bool TeamChar::FireBullet() {
  if (CurAmmo() <= 0) return false;
  // This must run before the shot, which uses ASFireID. A shot that fails costs no round; a melee
  // weapon skips only the shake and still counts down.
  UpdateASFire();
  if (!Fire(*MainFireData, ASFireID)) return false;
  if (const WeaponInfo* const weapon = MainWeaponData(); IsLeader() && !WEAPON_INFO::IsMelee(*weapon))
    CameraEffector::Play(eCameraEffectType::Shake, weapon->CamShakePower, weapon->CamShakeDuration);
  CurAmmo(CurAmmo() - 1);
  if (IsLeader() && CurAmmo() == 0) StartLeaderReload();
  return true;
}

void TeamChar::SpendBullet(std::string_view bulletID) {
  // The two draws come in turn. If the options are 0.2 and 0.1, taken as shares of 1, then 20% of
  // calls spend nothing, 8% (0.8 x 0.1) spend two and 72% spend one.
  if (ChanceOf(GetValue(eOptionType::BulletSpendNo), 1)) return;
  USER::UseBullet(bulletID, ChanceOf(GetValue(eOptionType::BulletSpendPlus), 1) ? 2 : 1);
}

std::string TeamChar::ConfirmBulletID(std::string_view bulletID) {
  UserInventory& inventory = USER::Inventory();
  // The walker is settled first, so the inventory isn't searched and the weapon's choice of bullet
  // isn't touched while its owner rides.
  if (IsRidingGoliath()) return std::string(GameType::DefaultBulletID);
  if (bulletID == GameType::DefaultBulletID || inventory.GetTotalBullet(bulletID, eStorageType::Inventory) > 0)
    return std::string(bulletID);

  NOTICE::Show(STRING::GetFormat("TXT_ALL_USED", ITEM_INFO::GetName(bulletID)));
  if (const SharedItem weapon = GetItem(eItemType::Weapon, CurWeaponSlot())) inventory.SetBullet(weapon->Key(), {});
  return std::string(GameType::DefaultBulletID);
}

eTracerType TeamChar::GetTracerType(std::string_view bulletID) const {
  const eTracerType ofSkill = ActiveSkill().Tracer;
  return ofSkill != eTracerType::None ? ofSkill : BaseChar::GetTracerType(bulletID);
}

int TeamChar::CurAmmo() const { return IsRidingGoliath() ? UserGoliathData->Ammo : BaseChar::CurAmmo(); }

void TeamChar::CurAmmo(int ammo) {
  if (IsRidingGoliath())
    UserGoliathData->Ammo = ammo;
  else
    BaseChar::CurAmmo(ammo);
}

void TeamChar::SetAmmo(int ammo) {
  CurAmmo(ammo);
  if (ammo == 0) StartLeaderReload();
}

void TeamChar::Reload(eAnimClipType clipType, std::string_view sound, float reloadTime, int emptyAmmo) {
  if (emptyAmmo <= 0 || !IsLive()) return;
  BaseChar::Reload(USER::Tutorial().IsWeakness() ? eAnimClipType::Reload_07 : clipType, sound, reloadTime, emptyAmmo);
  if (TeamDialog) TeamDialog->PlayReload(reloadTime);
}

void TeamChar::EndReload(bool success) {
  BaseChar::EndReload(success);
  if (TeamDialog) TeamDialog->EndReload();
}

void TeamChar::FireThrow(SharedFire throwData, int damage, float delay, Callback callback) {
  // Stopping the waiting throw also drops its callback, so two grenades asked for within 0.15
  // seconds throw and cost just one.
  Stop_Coroutine("FireThrow");
  Play_Coroutine("FireThrow", FireThrow_(std::move(throwData), damage, delay, std::move(callback)));
}

// The arguments are taken by value because the coroutine outlives the call that starts it;
// references could dangle by the time the delay ends.
Routine TeamChar::FireThrow_(SharedFire throwData, int damage, float delay, Callback callback) {
  if (delay > 0) co_await Seconds(delay);
  ObjectManager::Inst().FireThrow(this, throwData, damage);
  if (callback) callback();
}

void TeamChar::FireGrenade() {
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  if (squad.GrenadeCur() <= 0) return;
  // The bonus is a share of the plain damage: 80 with a GrenadeDmg of 0.25 gives 80 + 20 = 100.
  const int plain = UserCharData->GetGrenadeDmg();
  const int damage = plain + RoundToInt(GetValue(eOptionType::GrenadeDmg) * static_cast<float>(plain));
  FireThrow(squad.GrenadeFireData, damage, GrenadeWindUp, [this] {
    USER::UseBullet(GameType::GrenadeID, 1);
    Shout(*this, "RTXT_GRENADE");
  });
  ObjectManager::Inst().PlayAttackFX(this, squad.GrenadeFireData);
}

void TeamChar::FireGL() {
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  const SharedItem launcher = GetPart(eItemSubType::GrenadeLauncher, CurWeaponSlot());
  if (squad.GLCount <= 0 || !launcher || !MainWeaponData()) return;
  // The muzzle is moved to suit this launcher on this weapon before the shot and its effect are
  // made.
  if (Object* const muzzle = GetPoint(eCharPointType::Shoot4, false))
    muzzle->LocalPosition(
        GRENADE_LAUNCHER_INFO::GetOffset(WEAPON_INFO::GetTuningPart(*MainWeaponData(), *launcher->Data())));

  const SharedFire& shell = squad.GetGL(launcher->ID);
  ObjectManager::Inst().Fire(this, shell, GetValue<int>(eOptionType::GLDamage), true);
  ObjectManager::Inst().PlayAttackFX(this, shell);
}
