/*
 * Runs a character's attacks, shots and reloads. Atk checks the delay and AtkNow starts the
 * shooting clip; the bullets come when the event "shoot" or "slash" calls FireBullet, and Fire
 * turns rows of fire data into shots. NextAtkTime holds back the next attack, and AtkAnimTime
 * marks the end of the running clip. ReloadAI starts two routines side by side, one for the clip
 * and one that adds the ammo, and CancelReloadAI has to stop both.
 */
#include "combat/character/BaseChar.h"
#include "combat/character/Shout.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/BulletShell.h"
#include "combat/rules/Fighting.h"
#include "core/math/Chance.h"
#include "data/items/ItemInfo.h"
#include "data/weapons/BustTypeInfo.h"
#include "data/weapons/ShellInfo.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"
#include "presentation/sound/SoundManager.h"
#include "save/combat/FireParams.h"

namespace {

constexpr std::string_view AtkLoopKey = "AtkLoop", ReloadClipKey = "Reload";
constexpr float AttackMix = 0.1f, ReloadMix = 0.2f;

// Another fire id stands in shot for shot. It starts over where it has too few, and gives way where it has a gap.
FIRE_INFO::List RowsInstead(std::string_view fireID, int num, FIRE_INFO::List own) {
  const auto shots = FIRE_INFO::GetDic(fireID);
  // With three entries, shot 4 uses entry 1, while a missing entry 2 returns the weapon's own
  // rows.
  const auto found = shots.find(static_cast<int>(shots.size()) < num ? 1 : num);
  return found == shots.end() ? std::move(own) : found->second;
}

// The pellets of a shotgun share the spread evenly, from its left edge to its right.
float PelletAngle(size_t pellet, size_t count, float spread) {
  // Four pellets with a spread of 10 have a gap of 5 and fly at 7.5, 2.5, -2.5 and -7.5.
  const float gap = 2 * spread / static_cast<float>(count);
  return spread - gap / 2 - gap * static_cast<float>(pellet);
}

}  // namespace

// ---- Attacks

bool BaseChar::Atk(bool force) {
  if (!ConfirmAtkDelay(force)) return false;
  // A misfire counts as an attack too: the answer is true as soon as the delay allows it.
  AtkNow();
  return true;
}

bool BaseChar::ConfirmAtkDelay(bool force) {
  if (!force && Time::Now() < NextAtkTime) return false;
  SetAtkDelay(GetFireRate());
  return true;
}

void BaseChar::SetAtkDelay(float seconds) { NextAtkTime = Time::Now() + seconds; }

void BaseChar::AtkNow() {
  UpdateAtkDir(eFireBone::BoneGun1);
  if (CheckAtkFail()) return;
  const float fireRate = GetFireRate();
  SetAtkAnimTime(PlayAtkAnim(fireRate, eAnimClipType::Shoot));
  ObjectManager::Inst().PlayAttackFX(this, MainFireData);

  // The count rises only with BustTypeData and without IsAutoBust. For a FireCount of 3, a
  // DelayRate of 2 and a fire rate of 0.1, the third attack replaces the usual delay with 0.3
  // seconds.
  if (IsAutoBust || !BustTypeData || ++CurBustCount != BustTypeData->FireCount()) return;
  CurBustCount = 0;
  SetAtkDelay(fireRate * (BustTypeData->DelayRate + 1));
}

bool BaseChar::CheckAtkFail() {
  const WeaponInfo* const weapon = MainWeaponData();
  const float chance = (weapon ? weapon->FireFailRate : 0) + GetValue(eOptionType::FireFailRate);
  if (chance <= 0 || !Util::Rand(chance, 1.f)) return false;
  AtkFail();
  return true;
}

void BaseChar::AtkFail() {
  // Replaces the delay that ConfirmAtkDelay has set: a misfire blocks for as long as its clip
  // lasts.
  SetAtkDelay(GetClipLength(eAnimClipType::Shoot_F));
  PlayOnce(eAnimClipType::Shoot_F, AnimTrackPlay1(), AttackMix);
}

void BaseChar::PlayAtkAnim(eAnimClipType clipType) { PlayOnce(clipType, AnimTrackPlay1(), AttackMix); }

float BaseChar::PlayAtkAnim(float fireRate, eAnimClipType clipType) {
  const float length = GetClipLength(clipType);
  if (length <= 0) return 0;
  // A clip longer than the fire rate is sped up to fit. A length of 0.5 at a rate of 0.2 gives
  // speed 2.5, a mix of 0.04 and the answer 0.2.
  const bool squeezed = fireRate > 0 && length > fireRate;
  PlayOnce(clipType, AnimTrackPlay1(), squeezed ? fireRate / 5 : AttackMix);
  SetSpeed(squeezed ? length / fireRate : 1, AnimTrackPlay1());
  return squeezed ? fireRate : length;
}

float BaseChar::GetAnimTime(float fireRate, eAnimClipType clipType) const {
  return std::min(fireRate, GetClipLength(clipType));
}

void BaseChar::SetAtkAnimTime(float seconds) { AtkAnimTime = Time::Now() + seconds; }
bool BaseChar::IsAtkAnim() const { return AtkAnimTime > Time::Now(); }

void BaseChar::AtkLoop(float duration, bool force, std::function<Vec3()> look) {
  if (duration <= 0 || IsAtkLoop || !Trans().Live()) return;
  IsAIMoving = false;
  Play_Coroutine(AtkLoopKey, AtkLoop_(duration, force, std::move(look)));
}

Routine BaseChar::AtkLoop_(float duration, bool force, std::function<Vec3()> look) {
  IsAtkLoop = true;
  // The guard clears the flag however the routine ends; left set, it would make AtkLoop refuse
  // every later start.
  const AtEnd end([this] { IsAtkLoop = false; });
  StopMove();
  co_await PhysicsStep();
  ReloadAI();
  for (float elapsed = 0; elapsed < duration && IsLive(); elapsed += Time::Delta()) {
    // A stun uses up the time without attacks. With force the character attacks at its fire rate
    // between reloads; without it, it only looks, and stops once a reload is needed.
    if (!IsSturn()) {
      if (look) Look(look());
      if (force && !IsReloadAI) Atk(false);
      if (!force && IsNeedReload()) break;
    }
    co_await NextFrame();
  }
}

// ---- Shots

void BaseChar::LoadEvent() {
  EventDic["shoot"] = EventDic["slash"] = [this] { FireBullet(); };
  IgnoreEvents.clear();
}

bool BaseChar::FireBullet() { return Fire(*MainFireData); }

bool BaseChar::Fire(FireData& fireData, std::string_view addFireID) {
  FIRE_INFO::List rows = fireData.Fire();
  if (rows.empty()) return false;
  if (!addFireID.empty()) rows = RowsInstead(addFireID, fireData.FireNum - 1, std::move(rows));

  const SharedItem weapon = fireData.Item;
  // Shotgun rows are pellets of one shot: they share the aim penalty and fan out by PelletAngle,
  // while the rows of other weapons fly along AtkDir.
  const bool fansOut = fireData.Data->WeaponType == eWeaponType::SG;
  FireParams shot{.Owner = this,
                  .Damage = GetDamage(),
                  .Control = GetControl(),
                  .AimPenalty = GetAimPenalty() / (fansOut ? static_cast<float>(rows.size()) : 1),
                  .WeaponData = fireData.Data,
                  .Target = Target,
                  .BulletID = ConfirmBulletID(weapon->BulletID())};
  shot.TracerType = GetTracerType(shot.BulletID);
  for (size_t i = 0; i < rows.size(); ++i) {
    shot.FireData = rows[i];
    shot.Pos = GetShootPoint(rows[i]->FireBone);
    shot.Dir = fansOut ? Vec3(Rotate(AtkDir, PelletAngle(i, rows.size(), AimPenaltyValue))) : AtkDir;
    shot.Height = GunPos.y + GetPoint(rows[i]->FireBone).localPosition().y;
    GameUtil::Fire(shot);
  }
  ObjectManager::Inst().PlayShotFX(*this, fireData, rows.back()->FireBone);

  // One call spends once, however many rows were fired.
  SpendBullet(weapon->BulletID());
  FireAimPenalty();
  ConfirmBulletID(shot.BulletID);  // That may have been the last of its kind.
  return true;
}

eTracerType BaseChar::GetTracerType(std::string_view bulletID) const {
  const ItemInfo* const bullet = ITEM_INFO::Get(bulletID);
  return bullet ? bullet->TracerType : eTracerType::None;
}

// ---- Reloading

void BaseChar::Reload(float reloadTime) {
  Reload(MainFireData->ReloadAni(), MainFireData->ReloadSound(), reloadTime, RoundsToLoad());
  // The leader shouts each time, others on a roll of 50 in 100.
  if (Util::Rand(50, 100) || IsLeader()) Shout(*this, "RTXT_RELOAD");
}

void BaseChar::Reload(eAnimClipType clipType, std::string_view sound, float reloadTime, int emptyAmmo) {
  StopReload();
  Play_Coroutine(ReloadClipKey, PlayReloadAnim_(clipType, std::string(sound), reloadTime, emptyAmmo));
}

Routine BaseChar::PlayReloadAnim_(eAnimClipType clipType, std::string sound, float reloadTime, int emptyAmmo) {
  const WeaponInfo* const weapon = MainWeaponData();
  const bool roundByRound = weapon && WEAPON_INFO::IsBoltAction(*weapon);
  const auto fitClipTo = [&](float seconds) {
    // A clip of 2 seconds that has to fit into 1 plays at speed 2.
    if (HasAnimClip(clipType) && seconds > 0) SetSpeed(GetClipLength(clipType) / seconds, AnimTrackPlay1());
  };

  const ShellInfo* const shell = weapon ? SHELL_INFO::Get(weapon->ShellID()) : nullptr;
  // Bolt actions drop one shell per missing round, other weapons a single one.
  if (shell && SHELL_INFO::IsReload(*shell))
    for (int left = roundByRound ? MaxAmmo() - CurAmmo() : 1; left > 0; --left)
      BulletShell::CreateShell(this, shell, GetShellPoint(MainFireData->GetFireBone()), {}, SortingOrder());

  if (!roundByRound) {
    PlayOnce(clipType, AnimTrackPlay1(), ReloadMix);
    fitClipTo(reloadTime);
    co_return;
  }
  float mix = AttackMix;  // Whoever breaks it off has to shoot.
  // The guard holds mix by reference: a break uses AttackMix, a finished reload the ReloadMix set
  // at the end.
  const AtEnd end([this, &mix] { StopTrack(AnimTrackPlay1(), mix); });
  // Each wait aims at a fixed due time, so late frames do not add up over the rounds.
  double due = Time::Now();
  for (int round = 0; round < emptyAmmo; ++round) {
    const float roundTime = reloadTime / static_cast<float>(emptyAmmo);
    // Play would let the same clip run on, but each round needs a fresh start.
    PlayForce(clipType, AnimTrackPlay1(), false, 0);
    fitClipTo(roundTime);
    SoundManager::Inst().PlaySound(sound, Trans());
    due += roundTime;
    co_await Seconds(due - Time::Now());
  }
  mix = ReloadMix;
}

void BaseChar::StopReload() { Stop_Coroutine(ReloadClipKey); }

void BaseChar::EndReload(bool success) {
  if (success) CurAmmo(CurAmmo() + RoundsToLoad());
}

void BaseChar::ReloadAI(bool force) {
  // A hidden character runs no routine that could end the reload.
  if (IsReloadAI || (!force && !IsNeedReload()) || !Trans().Live()) return;
  IsReloadAI = true;
  ReloadTime = GetReloadTime();
  ReloadEndTime = Time::Now() + ReloadTime;
  Reload(ReloadTime);
  if (!IsLeader()) PlayDelay(ReloadTime, true);  // The player can use the leader's skills meanwhile.
  reload_ = StartRoutine(EndReload_());
}

Routine BaseChar::EndReload_() {
  bool isLoaded = false;
  // Ammo is added only if the wait ran to its end. A stop leaves isLoaded false, so the clip is
  // cut and no rounds are loaded, but IsReloadAI is cleared all the same.
  const AtEnd end([this, &isLoaded] {
    if (!isLoaded) StopTrack(AnimTrackPlay1(), AttackMix);
    EndReload(isLoaded);
    IsReloadAI = false;
  });
  co_await Seconds(ReloadTime);
  isLoaded = true;
}

void BaseChar::CancelReloadAI() {
  if (!IsReloadAI) return;
  reload_.Stop();
  StopReload();
}
