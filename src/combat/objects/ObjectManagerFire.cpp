/*
 * Turns fight steps and pulls of the trigger into shots, effects and sounds. PlayFire and
 * PlayFireCount start a FireEvent routine for each shot, which waits and then calls Fire; that
 * launches every fire row of the weapon and shows one flash, bang and casing for them together.
 * Routines hold the character by LifeRef and test it again after a wait, because it may be gone by
 * then. The direction has to be set with UpdateAtkDir beforehand, since ShotOf only copies the
 * AtkDir that it finds.
 */
#include "combat/character/BaseChar.h"
#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/BulletShell.h"
#include "combat/projectiles/Projectile.h"
#include "combat/rules/Fighting.h"
#include "data/weapons/ShellInfo.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"

namespace {

constexpr int EffectLift = 1000;  // What a weapon shows is drawn this far in front of whoever holds it.

// Without checkLive the dead and the stunned may act too, but a null character never can.
bool CanAct(const BaseChar* c, bool checkLive) { return c && (!checkLive || (c->IsLive() && !c->IsSturn())); }

// Without byOwnBone the aim is taken from BoneGun1, whichever bone the weapon's data names.
void Aim(BaseChar& c, const FireData& fireData, bool byOwnBone) {
  c.UpdateAtkDir(byOwnBone ? fireData.GetFireBone() : eFireBone::BoneGun1);
}

// The shot goes where its owner last aimed, so that one can step out of an attack that is being wound up.
FireParams ShotOf(BaseChar& c, const FireData& fireData, const FireInfo* row, int damage) {
  return {.Owner = &c,
          .Pos = c.GetShootPoint(row->FireBone),
          .Dir = c.AtkDir,
          .Damage = damage,
          .WeaponData = fireData.Data,
          .FireData = row,
          .Target = c.Target};
}

// No casing appears unless the weapon's data leads to a shell row that IsShoot accepts.
void EjectShell(BaseChar& c, const FireData& fireData, Object* from, Vec3 offset = {}) {
  const ShellInfo* const shell = fireData.Data ? SHELL_INFO::Get(fireData.Data->ShellID()) : nullptr;
  if (shell && SHELL_INFO::IsShoot(*shell)) BulletShell::CreateShell(&c, shell, from, offset, c.SortingOrder());
}

void FollowBone(PlayEffect& effect, BaseChar& c, eFireBone bone) {
  const PointData point = c.GetPoint(bone);
  // The effect may outlast the character. Its callbacks therefore hold a LifeRef, and answer a
  // zero direction and no flip once the character is gone.
  const LifeRef<BaseChar> who(&c);
  effect.SetFollow(
      point.Trans, point.Offset, [who](eFireBone of) { return who ? who->GetCurDir(of) : Vec3(); },
      [who] { return who && who->GetCurFlip(); }, bone);
}

void PlayClip(BaseChar& c, const PlayFireData& step) {
  const float length = c.GetClipLength(step.ClipType);
  const int track = c.AnimTrackPlay1();
  if (step.IsPlayOnce)
    c.PlayOnce(step.ClipType, track, std::min(0.1f, length / 2), 0);
  else
    c.Play(step.ClipType, track, false, 0.2f);
  // A clip of 2 seconds in a step of 0.5 plays at speed 4, and 2 / 4 then gives 0.5 as the attack
  // time. Where either length is zero the speed stays 1, which keeps both divisions valid.
  const float speed = step.UseAnimSpeed && step.AnimTime > 0 && length > 0 ? length / step.AnimTime : 1;
  c.SetSpeed(speed, track);
  c.SetAtkAnimTime(length / speed);
}

}  // namespace

void ObjectManager::PlayFire(const PlayFireData& step) {
  BaseChar* const c = step.Owner;
  if (!step.FireData || !CanAct(c, step.CheckLive)) return;
  if (step.ClipType != eAnimClipType::None) PlayClip(*c, step);
  if (step.MoveCurve) c->MoveAI(*step.MoveCurve, step.MoveDir, step.AfterMove);
  // The aim comes before the effects, because they are turned by AtkDir.
  Aim(*c, *step.FireData, step.UseUpdateAtkDir);
  PlayAttackFX(c, step.FireData);
  // Each shot waits by itself, so the times count from the start of the step and need not be in
  // order. The shots don't aim anew; they take whatever AtkDir holds when they leave, which the
  // step's Update may have changed since.
  if (step.EventTimes)
    for (const float time : *step.EventTimes) StartRoutine(FireEvent(c, step.FireData, time, false, step.CheckLive));
}

Routine ObjectManager::FireEvent(LifeRef<BaseChar> c, Weapon fireData, float time, bool updateAim, bool checkLive) {
  co_await Seconds(time);
  if (CanAct(c, checkLive)) Fire(c, fireData, updateAim);
}

void ObjectManager::PlayAttackFX(BaseChar* c, const Weapon& fireData) {
  if (!c || !fireData || !fireData->Data) return;
  const WeaponInfo& weapon = *fireData->Data;
  if (!weapon.AttackFX.Empty()) StartRoutine(PlayAttackEff(c, weapon.AttackFX(), 0));
  if (!weapon.AttackFX2.Empty()) StartRoutine(PlayAttackEff(c, weapon.AttackFX2(), weapon.AttackFX2Timing));
  if (!weapon.AttackSound.Empty()) StartRoutine(PlayAttackSound(c, weapon.AttackSound(), 0));
  if (!weapon.AttackSound2.Empty()) StartRoutine(PlayAttackSound(c, weapon.AttackSound2(), weapon.AttackSound2Timing));
}

// The name is passed by value, because a reference might not outlast the wait.
Routine ObjectManager::PlayAttackEff(LifeRef<BaseChar> c, std::string name, float delay) {
  if (delay > 0) co_await Seconds(delay);
  PlayEffect* const effect = c && c->IsLive() ? PlayEffect::Create(name, &Host(), false) : nullptr;
  if (!effect) co_return;
  effect->SetPos(c->Trans().Position())->SetScale(c->Scale())->SetDir(c->AtkDir, c->IsFlip());
  effect->SetSpeed(c->AnimSpeed())->SetSortingOrder(c->SortingOrder() + EffectLift);
  if (effect->FollowFireBone() != eFireBone::None) FollowBone(*effect, *c, effect->FollowFireBone());
}

Routine ObjectManager::PlayAttackSound(LifeRef<BaseChar> c, std::string sound, float delay) {
  if (delay > 0) co_await Seconds(delay);
  if (c && c->IsLive()) SoundManager::Inst().PlaySound(sound, c->Center());
}

void ObjectManager::PlayFireAll(BaseChar* c, eAnimClipType clipType, const Weapon& fireData, float eventTime,
                                bool checkLive) {
  if (fireData && fireData->Data)
    PlayFireCount(c, clipType, fireData, eventTime, fireData->Data->Magazine(), false, checkLive);
}

void ObjectManager::PlayFireCount(BaseChar* c, eAnimClipType clipType, const Weapon& fireData, float eventTime,
                                  int count, bool updateAim, bool checkLive) {
  // The routine dereferences both on its first line, so null has to be stopped here.
  if (c && fireData) StartRoutine(PlayFireCount_(c, clipType, fireData, eventTime, count, updateAim, checkLive));
}

Routine ObjectManager::PlayFireCount_(LifeRef<BaseChar> c, eAnimClipType clipType, Weapon fireData, float eventTime,
                                      int count, bool updateAim, bool checkLive) {
  Aim(*c, *fireData, updateAim);
  for (int shot = 0; shot < count && CanAct(c, checkLive); ++shot) {
    // FireRate serves as the seconds between two shots. With a clip, the answer of PlayAtkAnim
    // takes its place.
    float pause = fireData->FireRate();
    if (clipType != eAnimClipType::None) {
      pause = c->PlayAtkAnim(fireData->FireRate(), clipType);
      PlayAttackFX(c, fireData);
    }
    // The shot has its own routine, so eventTime delays it without slowing the rhythm. With a
    // pause of 0.5 and an eventTime of 0.2, three shots leave at 0.2, 0.7 and 1.2 seconds.
    StartRoutine(FireEvent(c, fireData, eventTime, updateAim, checkLive));
    co_await Seconds(pause);
  }
}

void ObjectManager::FireAll(BaseChar* c, const Weapon& fireData, int damage, float delay) {
  StartRoutine(FireAll_(c, fireData, damage, delay));
}

Routine ObjectManager::FireAll_(LifeRef<BaseChar> c, Weapon fireData, int damage, float delay) {
  co_await Seconds(delay);
  if (!c || !fireData || !fireData->Data) co_return;
  // This is the only aim that the routine takes; the false handed to Fire below leaves the
  // direction alone between shots.
  c->UpdateAtkDir(eFireBone::BoneGun1);
  // The character may vanish during a pause, which ends the salvo. Being dead or stunned doesn't,
  // since neither is asked here.
  for (int left = fireData->Data->Magazine(); left > 0 && c; --left) {
    Fire(c, fireData, damage, false);
    co_await Seconds(fireData->FireRate());
  }
}

bool ObjectManager::Fire(BaseChar* c, const Weapon& fireData, bool updateAim) {
  return c && Fire(c, fireData, c->GetDamage(), updateAim);
}

bool ObjectManager::Fire(BaseChar* c, const Weapon& fireData, int damage, bool updateAim) {
  const FIRE_INFO::List rows = c && fireData ? fireData->Fire() : FIRE_INFO::List();
  // False means that nothing was fired: there was no character, no weapon or no fire row.
  if (rows.empty()) return false;
  for (const FireInfo* const row : rows) {
    if (updateAim) c->UpdateAtkDir(row->FireBone);
    // A FixedDamage above zero wins over what the caller passes: 50 replaces 80, while 0 lets the
    // 80 stand.
    FireParams shot = ShotOf(*c, *fireData, row, fireData->FixedDamage > 0 ? fireData->FixedDamage : damage);
    // Without UseControl both fields keep their defaults, and the character's control and penalty
    // play no part.
    if (fireData->UseControl) {
      shot.Control = c->GetControl();
      shot.AimPenalty = c->GetAimPenalty();
    }
    shot.FixDir = true;
    shot.DropDir = fireData->DropDir;
    shot.SpawnEffectType = fireData->SpawnEffectType;
    shot.UseRange = fireData->UseRange;
    GameUtil::Fire(shot);
  }
  // This stands outside the loop, so a weapon with three rows still flashes and sounds once, at
  // the bone of its last row.
  PlayShotFX(*c, *fireData, rows.back()->FireBone);
  return true;
}

// Each row is aimed by its own bone first. The damage is used as passed, even if the weapon has a
// FixedDamage.
void ObjectManager::Fire(BaseChar* c, const Weapon& fireData, int damage) {
  const FIRE_INFO::List rows = c && fireData ? fireData->Fire() : FIRE_INFO::List();
  if (rows.empty()) return;
  for (const FireInfo* const row : rows) {
    c->UpdateAtkDir(row->FireBone);
    GameUtil::Fire(ShotOf(*c, *fireData, row, damage));
  }
  EjectShell(*c, *fireData, c->GetShellPoint(rows.back()->FireBone));
}

void ObjectManager::FireThrow(BaseChar* c, const Weapon& fireData, int damage) {
  const FIRE_INFO::List rows = c && fireData ? fireData->Fire() : FIRE_INFO::List();
  if (rows.empty()) return;
  c->UpdateAtkDir(eFireBone::BoneGun1);
  for (const FireInfo* const row : rows) {
    FireParams shot = ShotOf(*c, *fireData, row, damage);
    // A throw starts at the body, so the gun's shoot point that ShotOf filled in is overwritten.
    // The casing below starts from there too.
    shot.Pos = c->Center();
    shot.Height = c->LocalCenter.y;
    GameUtil::Fire(shot);
  }
  EjectShell(*c, *fireData, &c->Trans(), c->LocalCenter);
}

bool ObjectManager::FireProjectile(const Projectile& p, std::optional<FireProjectileData>& data) {
  const FIRE_INFO::List rows = data ? data->Fire() : FIRE_INFO::List();
  if (rows.empty()) return false;
  // Here the projectile takes the character's place: position, direction, damage and control are
  // its own. Its owner may be gone, so the target is asked for only after a test.
  FireParams shot{.Owner = p.Owner,
                  .Pos = p.Trans().Position(),
                  .Dir = p.Dir,
                  .Damage = p.Damage,
                  .Control = p.Control,
                  .AimPenalty = p.AimPenalty,
                  .WeaponData = p.WeaponData,
                  .Target = p.Owner ? p.Owner->Target : nullptr,
                  .SpawnEffectType = data->ParentData->SpawnEffectType,
                  .UseRange = data->ParentData->UseRange,
                  .Shooter = data->ParentData->Shooter};
  for (const FireInfo* const row : rows) {
    // Only the row differs between these shots, so the rest is filled in once and used again.
    shot.FireData = row;
    GameUtil::Fire(shot);
  }
  return true;
}

void ObjectManager::PlayShotFX(BaseChar& c, const FireData& fireData, eFireBone bone) {
  const WeaponInfo* const weapon = fireData.Data;
  const Vec3 muzzle = c.GetPoint(bone).position();
  if (WEAPON_INFO::UseMuzzleFX(weapon)) {
    const std::string name = WEAPON_INFO::GetMuzzleFX(*weapon, fireData.IsSuppressor);
    if (PlayEffect* const flash = PlayEffect::Create(name, &Host(), false)) {
      FollowBone(*flash, c, bone);
      flash->SetScale(c.Scale() * GameUtil::GetMuzzleScale(fireData.Item->SubType()));
      flash->SetPos(muzzle)->SetDir(c.AtkDir, false);
      flash->SetSpeed(c.AnimSpeed())->SetSortingOrder(c.SortingOrder() + EffectLift);
    }
  }
  if (WEAPON_INFO::UseFireSound(weapon))
    SoundManager::Inst().PlaySound(WEAPON_INFO::GetFireSound(*weapon, fireData.SoundNum, fireData.IsSuppressor), muzzle,
                                   fireData.SoundVolume);
  // The casing depends on neither flash nor sound, so a weapon that has none of them can still
  // eject one.
  EjectShell(c, fireData, c.GetShellPoint(bone));
}
