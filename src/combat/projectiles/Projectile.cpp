/*
 * Sets up a projectile from its shot and its data row, and clears it again for the pool. Init
 * resets the object, copies the shot, keeps a snapshot of the shooter's stats and then lets
 * InitData work out damage, speed, aim, picture and follow-up shots. GetValue answers from the
 * living shooter, or else from that snapshot. Remove undoes all this in a fixed order, and
 * ResetData serves both ends of the life. ProjectileData also marks a projectile as in use, since
 * Of ignores one without it.
 */
#include "combat/projectiles/Projectile.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/Shadow.h"
#include "combat/projectiles/BulletResourceUtil.h"
#include "combat/projectiles/BulletTracer.h"
#include "combat/projectiles/MapSpeed.h"
#include "core/math/Geometry.h"
#include "data/SortingLayerUtil.h"
#include "data/items/ItemInfo.h"
#include "engine/draw/Particles.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BulletResourceUtil);

namespace {

ShooterData Remember(const BaseChar& shooter) {
  ShooterData data{
      .Camp = shooter.Camp(),
      .Height = shooter.Height(),
      .HeadShotDamage = shooter.GetHeadShotDamage(),
      .LowerBodyDamage = shooter.GetValue(eOptionType::LowerBodyDmg),
      .AddRange = shooter.GetAddRange(),
      .ProjectileSpeed = shooter.GetProjectileSpeed(),
      .StoppingPower = shooter.GetValue(eOptionType::StoppingPower, {eIgnoreValue::Bullet}),
      .Piercing = shooter.GetValue<int>(eOptionType::Piercing),
  };
  // The values are stored in the order of HitOptions, because GetValue finds them by the same
  // index.
  std::ranges::transform(ShooterData::HitOptions, data.HitValues.begin(),
                         [&](eOptionType option) { return shooter.GetValue(option); });
  return data;
}

}  // namespace

// The margin is 1 on each side: a map of 20 by 10 gives an area of 22 by 12.
void Projectile::SetArea(const ::Rect& area) { Area = Rect::Around(area.Center(), area.Size() + Vec2(2, 2)); }

// The trigger may be on the projectile itself or on its picture below it. The tag tells which, and
// so where to look.
Projectile* Projectile::Of(const Trigger& trigger) {
  const Object& host = trigger.Host();
  Projectile* const found = host.Tag() == "bullet_child" ? host.GetAbove<Projectile>()
                            : host.Tag() == "bullet"     ? host.Get<Projectile>()
                                                         : nullptr;
  return found && found->ProjectileData ? found : nullptr;
}

void Projectile::OnAwake() {
  BaseObject::OnAwake();
  SG = Get<SortingGroup>();
  Trans().MovesInSteps(true);
}

void Projectile::Init(const FireParams& p) {
  ResetData();
  Params = p;
  Owner = p.Owner;
  // With a living shooter the stats are taken afresh. Without one, the snapshot that came with the
  // shot stays, so a follow-up shot can still be fired after he is gone.
  if (Owner) Params.Shooter = Remember(*Owner);
  SetPos(Vec2(p.Pos));
  Dir = Vec2(p.Dir);
  Damage = p.Damage;
  Control = p.Control;
  AimPenalty = p.AimPenalty;
  WeaponData = p.WeaponData;
  FireData = p.FireData;
  ProjectileData = FIRE_INFO::GetProjectile(FireData);
  Target = p.Target;
  BulletData = ITEM_INFO::Get(p.BulletID);
  TracerType = p.TracerType;
  FixDir = p.FixDir;
  // InitData and what it calls use both of these without testing them, so a shot that lacks either
  // ends here.
  if (!Params.Shooter || !ProjectileData) return Remove();

  HeadShotDamage = Params.Shooter->HeadShotDamage;
  LowerBodyDamage = Params.Shooter->LowerBodyDamage;
  AddRange = p.UseRange ? Params.Shooter->AddRange : 0;
  InitData();
  // Only now is it sure where the flight begins.
  InitTracer();
  SetAlpha(1);
}

void Projectile::InitData() {
  const ProjectileInfo& data = *ProjectileData;
  // This must come before the next line, which changes Damage. With a damage of 50 and rates of
  // 0.2 and 0.5, the two become 10 and 25; in the other order DotDmg would be 5.
  DotDmg = RoundToInt(data.DotDmg * static_cast<float>(Damage));
  Damage = RoundToInt(data.ProjectileDmgRate * static_cast<float>(Damage));
  SpeedRatio = MapSpeed(&GameData::OlympusProjectileSpeed);
  // A row speed of 20 and a shooter's bonus of 0.25 give 25, or 12.5 where the map's factor is
  // 0.5.
  Speed = SpeedRatio * data.Speed * (1 + Params.Shooter->ProjectileSpeed);
  PiercingRemain = data.Piercing() + Params.Shooter->Piercing;
  SetScale(data.Scale);

  // The aim comes first, because the last step of InitData places the muzzle by the turned
  // direction.
  InitAim();
  InitResource();
  InitAddFire();
  if (data.IsShadow) MyShadow = Shadow::Create(Vec3(1, 1, 1) * data.ShadowScale, Trans().Position());
  Face();
  Translate(FIRE_INFO::GetLocation(*FireData, Dir));
}

void Projectile::InitAim() {
  // A blow isn't scattered: it keeps its direction and is moved forward by the weapon's range.
  if (IsMelee()) return Translate(Dir * Util::ConvertWP(WeaponData ? static_cast<float>(WeaponData->Range()) : 0));
  // A row with a fixed angle starts from straight up and ignores where the shooter aims.
  Dir = Rotate(FireData->IsFixAngle ? Vec2(0, 1) : Vec2(Dir), FIRE_INFO::GetAngle(FireData, Control, AimPenalty));
}

void Projectile::InitResource() {
  if (ProjectileData->Resource.Empty()) return;
  Resource = ObjectPool::Spawn(ProjectileData->Resource(), &Trans());
  if (!Resource) return;

  ResourceUtil = Resource->Get<BulletResourceUtil>();
  if (ResourceUtil) Resource->LocalPosition(ResourceUtil->Offset);

  // The effect comes from the pool and may be half played, so it is started over. A picture with a
  // sprite is left alone.
  if (Particles* const particles = Resource->Get<SpriteRenderer>() ? nullptr : Resource->Get<Particles>()) {
    particles->Stop();
    particles->Clear();
    particles->Play();
  }

  ResourceCol = Resource->Get<Trigger>();
  if (ResourceCol) {
    ResourceCol->Mover = &Trans();
    ResourceCol->Enabled(ProjectileData->IsCollision);
  }

  // A picture with groups of its own sorts by those.
  for (SortingGroup* const group : Resource->GetAllBelow<SortingGroup>()) {
    // The projectile's own group is switched off here and on again in ResetData. Only groups on
    // the object layer are kept, since SetSortingOrder is to change no others.
    SG->Enabled(false);
    if (group->SortingLayer == SortingLayerUtil::OBJECT_ID()) ChildSGList.emplace_back(group);
  }
}

void Projectile::InitAddFire() {
  if (!IsFireProjectile() && !IsExFireProjectile() && !IsEndFireProjectile()) return;
  // The follow-up shots share one copy of the parameters, with the shooter's snapshot in it. It
  // must be a copy, since ResetData empties Params.
  const auto parent = std::make_shared<const FireParams>(Params);
  if (IsFireProjectile()) AddFireData = FireProjectileData::Create(ProjectileData->AddFireID(), parent);
  if (IsExFireProjectile()) ExAddFireData = FireProjectileData::Create(ProjectileData->ExAddFireID(), parent);
  if (IsEndFireProjectile()) EndAddFireData = FireProjectileData::Create(ProjectileData->EndAddFireID(), parent);
}

void Projectile::InitTracer() {
  // The shot's own tracer type counts only if it has one and the row doesn't insist on its own.
  const bool byRow = TracerType == eTracerType::None || ProjectileData->IsFixedTracer;
  const eTracerType type = byRow ? ProjectileData->TracerType : TracerType;
  if (type != eTracerType::None) Tracer = BulletTracer::Create(*this, type);
}

// GroundHeight must be set before GroundPos is asked, which subtracts it: at a y of 5, a height of
// 2 puts the shadow at 3.
Projectile* Projectile::SetHeight(float height) {
  GroundHeight = height;
  if (MyShadow) {
    GroundFrom = GroundPos();
    MyShadow->SetPos(GroundFrom.x, GroundFrom.y);
  }
  return this;
}

float Projectile::GetValue(eOptionType optionType, IgnoreValues ignoreValues) const {
  if (Owner) return Owner->GetValue(optionType, ignoreValues);
  if (!Params.Shooter) return 0;
  // The snapshot was taken without the bullet's share, so `ignoreValues` has no effect once the
  // shooter is gone.
  if (optionType == eOptionType::StoppingPower) return Params.Shooter->StoppingPower;
  const auto kept = std::ranges::find(ShooterData::HitOptions, optionType);
  return kept == ShooterData::HitOptions.end() ? 0 : Params.Shooter->HitValues[kept - ShooterData::HitOptions.begin()];
}

bool Projectile::HasOffset() const { return ResourceUtil && ResourceUtil->UseOffset(); }
Vec3 Projectile::GetPos() const { return HasOffset() ? Resource->Position() : Trans().Position(); }

int Projectile::SortingOrder() const { return SG->SortingOrder; }
void Projectile::SetSortingLayer(int layer) { SG->SortingLayer = layer; }

void Projectile::SetSortingOrder(int order) {
  // AddOrder is added here, so callers pass the plain order, while SortingOrder answers the sum.
  SG->SortingOrder = order + AddOrder;
  for (const auto& group : ChildSGList) group->SortingOrder = order + AddOrder;
}

// The order matters. The tracer goes first, since it reads the position of the picture once more,
// and RemoveObj needs the references that ResetData then clears. A second call does nothing.
void Projectile::Remove() {
  if (Removed) return;
  StopRoutines();
  if (Tracer) Tracer->Despawn();
  RemoveObj();
  ResetData();
  BaseObject::Remove();
}

void Projectile::RemoveObj() {
  ObjectPool::Despawn(Resource);
  if (MyShadow) MyShadow->Remove();
}

void Projectile::ResetData() {
  BaseObject::Init();
  WeaponData = nullptr;
  FireData = nullptr;
  ProjectileData = nullptr;
  Owner = nullptr;
  Target = nullptr;
  Params = {};
  Damage = DotDmg = PiercingRemain = AddOrder = 0;
  Control = AimPenalty = GroundHeight = Accel = CurDistance = AddRange = 0;
  Speed = DefaultSpeed;
  Dir = From = GroundDir = GroundFrom = GroundTo = {};
  FixDir = flying_ = false;
  AddFireData = ExAddFireData = EndAddFireData = std::nullopt;
  Resource = nullptr;
  ResourceCol = nullptr;
  ResourceUtil = nullptr;
  MyShadow = nullptr;
  Tracer = nullptr;
  DamagedOjbs.clear();
  ChildSGList.clear();
  SG->Enabled(true);
}
