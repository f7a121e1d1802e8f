/*
 * Settles what a projectile does to whatever it meets and how it ends. A direct hit pushes the
 * target, shows its effects and then either uses up one piercing or removes the shot. A blast
 * instead searches the surroundings and passes the projectile to the `BulletCollider` of each
 * victim. `EndMove` is the end of a course that has run out: blast, follow-up shots, end effect,
 * removal, in that order. `DamagedOjbs` holds the ids of those already hit by a shot that lives
 * on.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/BulletCollider.h"
#include "combat/projectiles/MapSpeed.h"
#include "combat/projectiles/ObjectCollider.h"
#include "combat/projectiles/Projectile.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "data/Hooks.h"
#include "data/items/ItemInfo.h"
#include "data/texts/CommonInfo.h"
#include "engine/physics/Trigger.h"
#include "presentation/camera/CameraEffector.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"

namespace {

constexpr int HitEffectLift = 100;  // Hits are drawn this far in front of whoever was hit.
constexpr float HitAgainTime = 1;   // What pierces hits again this often while somebody stays in it.

// A `Burst` gathers what an effect needs before it is created. `Speed` points to a field of
// `GameData` rather than holding a number, and `MapSpeed` resolves it when the effect is played.
// If no effect can be created, both forms of `Play` do nothing further.
struct Burst {
  std::string Name;
  Vec3 Pos;
  float Scale;
  int SortingOrder;
  float GameData::* Speed;

  PlayEffect* Play() const {
    PlayEffect* const effect = PlayEffect::Create(Name, ObjectManager::Node(), false);
    return effect ? effect->SetPos(Pos)->SetScale(Scale)->SetSortingOrder(SortingOrder)->SetSpeed(MapSpeed(Speed))
                  : nullptr;
  }
  void Play(Vec3 dir) const {
    if (PlayEffect* const effect = Play()) effect->SetDir(dir, false);
  }
};

void PlaySimilarSound(const std::string& name, Vec3 pos) {
  if (name.empty()) return;
  SoundManager& sound = SoundManager::Inst();
  // One clip is picked at random from those similar to the name, so repeated hits need not sound
  // alike.
  if (const std::string_view clip = Util::Rand(sound.GetSimilars(name)); !clip.empty()) sound.PlaySound(clip, pos);
}

}  // namespace

float Projectile::ExploRange() const {
  return Util::ConvertWP(ProjectileData ? static_cast<float>(ProjectileData->ExploRangeMax()) : 1);
}

int Projectile::GetDamage(Vec3 targetPos) const {
  if (!IsExplosion()) return Damage;
  const ProjectileInfo& data = *ProjectileData;
  // Blast damage has two levels and no slope between them. With `Damage` 40, `ExploDmgMax` 1.5 and
  // `ExploDmgMin` 0.5, a target up to and including the inner range takes 60 and one beyond it
  // takes 20.
  const bool isClose =
      (targetPos - Trans().Position()).Length() <= Util::ConvertWP(static_cast<float>(data.ExploRangeMin()));
  return RoundToInt((isClose ? data.ExploDmgMax : data.ExploDmgMin) * static_cast<float>(Damage));
}

void Projectile::Hit(BaseObject* target) {
  if (!ProjectileData) return;
  if (auto* const c = dynamic_cast<BaseChar*>(target)) KnockBack(*c);
  const int sortingOrder = GameUtil::CalSortingOrder(target->Trans().Position()) + HitEffectLift;
  OnHitEffect(target, sortingOrder, !target->IsLive(), target->UseBlood());

  // `PiercingRemain` counts the targets a shot may still pass through, so a value of 2 allows
  // three hits: two that use it up and a third that removes the shot. An explosion is not removed
  // here, because `Explode` may still have other victims to go through.
  if (PiercingRemain > 0)
    --PiercingRemain;
  else if (!IsExplosion())
    return Remove();
  AddDamaged(*target);
}

void Projectile::Hit(const ObjectCollider& blocker) {
  // An explosive bursts at the blocker through `EndMove`. Any other shot is simply removed, so it
  // leaves a hit effect but neither an end effect nor the shots of `EndAddFireData`.
  if (IsExplosion()) return EndMove();
  OnHitEffect(nullptr, blocker.SortingOrder + 1);
  Remove();
}

void Projectile::KnockBack(BaseChar& target) const {
  // Resistance cuts both the power and the time of the push. At 0.25 a power of 4 becomes 3, and
  // at 1 nothing is left and the target stays put.
  const float taken = 1 - target.GetResistKnockBack();
  const float power = taken * ProjectileData->KnockBack_Power;
  if (power <= 0) return;
  // The first call leaves the bullet out and the second adds its share from `BulletData`, so it is
  // counted once. Stopping power prolongs the push without making it stronger: a sum of 0.5 makes
  // it last half as long again.
  const float stopping = GetValue(eOptionType::StoppingPower, {eIgnoreValue::Bullet}) +
                         ITEM_INFO::GetValue(BulletData, eOptionType::StoppingPower, 0);
  target.Knockback(Vec2(GetKnockbackDir(&target)).Normalized(), power,
                   taken * ProjectileData->KnockBack_Time * (1 + stopping));
}

Vec3 Projectile::GetKnockbackDir(const BaseObject* target) const {
  const Vec3 away = target->Trans().Position() - Trans().Position();
  // A blast pushes outward from its centre. A target exactly on the centre has no outward
  // direction, so it is pushed along `Dir` like that of any other shot.
  return IsExplosion() && away != Vec3() ? away : Dir;
}

void Projectile::OnHitEffect(const BaseObject* target, int sortingOrder, bool dead, bool blood) {
  const ProjectileInfo& data = *ProjectileData;
  const Vec3 here = Trans().Position();
  // A melee or blast projectile may be some way from the body it hits, so its effect is shown at
  // the target's centre. Blockers pass no target and get the projectile's own position.
  const Vec3 spot = target && (IsMelee() || IsExplosion()) ? target->Center() : here;
  PlaySimilarSound(data.HitSound(), here);

  const float scale = data.HitFXScale * (dead ? COMMON_INFO::GetValue<float>("LAST_HITFX_SCALE") : 1);
  Burst{data.HitFX(), spot, scale, sortingOrder, &GameData::OlympusHitFXSpeed}.Play(Dir);
  if (blood && !Hooks::IsLowSpec())
    Burst{data.BloodHitFx(), spot, data.BloodHitFxScale, sortingOrder, &GameData::OlympusBloodHitFxSpeed}.Play(Dir);
}

bool Projectile::IsDamaged(const BaseObject* target) const {
  return std::ranges::find(DamagedOjbs, target->Trans().Id()) != DamagedOjbs.end();
}

void Projectile::AddDamaged(const BaseObject& target) {
  // A second entry would also start a second timer for the same id.
  if (IsDamaged(&target)) return;
  DamagedOjbs.push_back(target.Trans().Id());
  if (Piercing() > 0) StartRoutine(RemoveDamagedObj_(target.Trans().Id()));
}

Routine Projectile::RemoveDamagedObj_(int id) {
  co_await Seconds(HitAgainTime);
  // The id has to go before the trigger is switched, or `IsDamaged` would still answer true when
  // the target is met anew.
  std::erase(DamagedOjbs, id);
  if (!ResourceCol || !ResourceCol->Enabled()) co_return;
  // A trigger that is switched on anew meets once more whoever is still inside.
  ResourceCol->Enabled(false);
  ResourceCol->Enabled(true);
}

bool Projectile::Explode(BaseChar* touched) {
  const std::vector<BaseChar*> around = CharManager::Inst().Find<BaseChar>(Trans().Position(), ExploRange());
  // A hit may remove characters while the loop runs, so the victims are held by `LifeRef` and
  // tested again before each use.
  std::vector<LifeRef<BaseChar>> victims(around.begin(), around.end());
  // Whoever set off the blast is hit even if the search missed it, but never twice.
  if (touched && std::ranges::find(around, touched) == around.end()) victims.emplace_back(touched);

  int hits = 0, kills = 0;
  for (const LifeRef<BaseChar>& victim : victims) {
    BulletCollider* const body = victim ? victim->Comp_BulletCollider_BodyT.Get() : nullptr;
    if (!body || !body->OnEnter(this)) continue;
    ++hits;
    // A victim that has vanished during its own hit counts as killed too.
    if (!victim || !victim->IsLive()) ++kills;
  }
  if (kills > 0 && Owner) Owner->OnAttackExplosion(this, kills);
  return hits > 0;
}

void Projectile::PlayExplosionEff() {
  const ProjectileInfo& data = *ProjectileData;
  if (data.IsExplosion) {
    const Vec3 here = Trans().Position();
    Burst{data.ExplosionFX(), here, data.ExplosionFXScale, GameUtil::CalSortingOrder(GroundPos()),
          &GameData::OlympusExplosionFXSpeed}
        .Play();
    if (PROJECTILE_INFO::UseExplosionSound(data)) SoundManager::Inst().PlaySound(data.ExplosionSound(), here);
    const float power = PROJECTILE_INFO::GetExCamPower(data, (here - CharManager::LeaderPos()).Length());
    if (power > 0) CameraEffector::Play(eCameraEffectType::Shake, power, data.ExCamDuration);
  }
  if (data.IsExploVibration) USER::Option().Vibrate(data.VibrationType);
}

void Projectile::EndMove() {
  if (IsExplosion()) Explode(nullptr);
  if (!ProjectileData) return;  // A death in the blast has had the map cleared.
  if (IsExplosion()) PlayExplosionEff();
  // The follow-up shots and the end effect still read this projectile's data and position, so
  // `Remove` comes last.
  ObjectManager::Inst().FireProjectile(*this, EndAddFireData);
  OnEndEffect(GameUtil::CalSortingOrder(GroundPos()));
  SetAlpha(0);
  Remove();
}

void Projectile::OnEndEffect(int sortingOrder) {
  // On a low-spec device the end sound is dropped together with the effect.
  if (Hooks::IsLowSpec()) return;
  const ProjectileInfo& data = *ProjectileData;
  PlaySimilarSound(data.EndSound(), Trans().Position());
  Burst{data.EndFX(), Trans().Position(), data.EndFXScale, sortingOrder, &GameData::OlympusEndFXSpeed}.Play(Dir);
}
