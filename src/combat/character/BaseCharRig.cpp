/*
 * Builds a character's skeleton and answers where its guns, shield, aim and body are. `LoadAnim`
 * makes the skeleton from its data row and spawns the bones, `SetupAnim` then fills `PointDic`,
 * and the getters below look their objects up in it. The order matters, because part points hang
 * under gun points and may take the place of shoot points. `SetByTool` is a shorter way in that
 * takes ready skeleton data and adds no points.
 */
#include "combat/character/BaseChar.h"
#include "combat/character/GunPoints.h"
#include "combat/rules/Looks.h"
#include "core/object/SceneObjects.h"
#include "core/view/Skeletons.h"
#include "data/SortingLayerUtil.h"
#include "data/rigs/SkeletonInfo.h"
#include "engine/scene/Layers.h"

namespace {

constexpr int GunCount = 4;
// The aim bones and the gun parts are spawned in this mode; the head, body, gun and shield bones
// are spawned without naming one.
constexpr auto Drive = BoneFollowers::Mode::Drive;

// The points of the four guns follow each other in their enumeration, as do their fire bones.
eCharPointType OfGun(eCharPointType first, int gun) { return eCharPointType{static_cast<int>(first) + gun - 1}; }

// The answer is 1 to 4, or 0 for a bone that is no gun.
int GunOf(eFireBone bone) {
  // `BoneGun1` gives 1 and the bone after it 2. The bone before it gives 0 and the one four after
  // it gives 5, which the range check also turns into 0.
  const int gun = static_cast<int>(bone) - static_cast<int>(eFireBone::BoneGun1) + 1;
  return gun >= 1 && gun <= GunCount ? gun : 0;
}

// Every new skeleton needs this once, or its events never reach `OnEvent`. The lambda captures
// nothing and gets the character as its `owner` argument.
void ListenTo(BaseChar& c, Skeleton& anim) {
  anim.Events.Add(
      &c, [](BaseChar& owner, const TrackEntry& entry, std::string_view event) { owner.OnEvent(entry, event); });
}

}  // namespace

// ---- Building the rig

void BaseChar::InitAnim() {
  AnimCategory = eAnimCategory::None;
  AnimClipDic.clear();
  PointDic.clear();
  // Only the pointers are dropped here. `AimAxis` is not among them, since `LoadAimAxis` keeps
  // using the same object.
  Aim = Node_Head = Node_BodyT = Node_BodyB = nullptr;
  MuzzleOffset = 0;
}

void BaseChar::LoadAnim() {
  const SkeletonInfo* const data = SKELETON_INFO::Get(CharCommonData.value().SkeletonID);
  // Without a data row `Anim` stays as it was; after a failed load it is null. Either way no bones
  // or points are added.
  if (!data || !LoadAnim(*data)) return;

  Anim->Host().GetOrAdd<BoneFollowers>();
  Object* const root = Extension::SpawnRoot(Anim);
  Aim = Extension::SpawnBone(Anim, data->BoneAim(), root, Drive);
  // The second aim bone is optional, so its offset is set only if a bone was found.
  if (Object* const aim2 = Extension::SpawnBone(Anim, data->BoneAim2(), root, Drive))
    aim2->LocalPosition(data->BoneAim2Pos);
  Node_Head = Extension::SpawnBone(Anim, data->BoneHead(), root);
  Node_BodyT = Extension::SpawnBone(Anim, data->BoneBodyT(), root);
  Node_BodyB = Extension::SpawnBone(Anim, data->BoneBodyB(), root);
  if (HasAnimLayer()) Anim->Host().LayerBelow(Layers::Find(AnimLayer()));
  SetupAnim(root, *data);

  // The skin object is made once and used again on later loads, so it has to be emptied before the
  // head and body skins are mixed into it.
  if (!MySkin) MySkin = std::make_shared<SkeletonSkin>();
  MySkin->Name = "MySkin";
  MySkin->Clear();
  MixSkins(DefaultSkinHead(), DefaultSkin());
  // The slots are reset last, when the mixed skin is complete.
  for (size_t slot = 0; slot < Anim->Slots().size(); ++slot) Anim->Reset(static_cast<int>(slot));
}

bool BaseChar::LoadAnim(const SkeletonInfo& data) {
  Anim = GameUtil::LoadAnim(data.Asset(), data.SCName(), Trans(), data.Pos, data.Scale, data.Rot);
  return Anim;
}

void BaseChar::SetupAnim(Object* root, const SkeletonInfo& data) {
  ListenTo(*this, *Anim);
  PointDic[eCharPointType::Root] = root;
  AddGunPoints(root, data);
  // This has to follow `AddGunPoints`: it uses the gun points as parents and overwrites some of
  // the shoot points.
  if (data.UseGun) AddPartPoints();
  PointDic[eCharPointType::Shield] = SpawnBone(Anim, data.BoneShield(), root);
  // The axis hangs on the character and not on the skeleton, so the skeleton's own shift is added.
  // A `HeightAim` of 1.2 with a `Pos.y` of 0.1 puts it at 1.3.
  LoadAimAxis(data.HeightAim + data.Pos.y);
}

// Each gun whose bone exists gets four points: the bone itself and three children of it, which
// therefore move with the gun. A gun without a bone gets none of them.
void BaseChar::AddGunPoints(Object* root, const SkeletonInfo& data) {
  for (int number = 1; number <= GunCount; ++number) {
    const SkeletonInfo::GunColumns& columns = data.BoneGun[number];
    Object* const gun = SpawnBone(Anim, columns.Bone(), root);
    if (!gun) continue;
    const auto add = [&](eCharPointType first, Vec3 pos) {
      // For the third gun `OfGun(Shoot1, 3)` is the value of `Shoot1` plus 2.
      const eCharPointType type = OfGun(first, number);
      PointDic[type] = &Object::Create(NameOf(type), gun);
      PointDic[type]->LocalPosition(pos);
    };
    PointDic[OfGun(eCharPointType::Gun1, number)] = gun;
    add(eCharPointType::Shoot1, columns.Pos);
    add(eCharPointType::Shell1, {});
    add(eCharPointType::Axis1, columns.Axis);
  }
}

void BaseChar::AddPartPoints() {
  using enum eCharPointType;
  for (const GunPoints& gun : GunPoints::All())
    for (const GunPoints::Mount& mount : gun.Mounts)
      PointDic[mount.Point] = Extension::SpawnBone(Anim, mount.Bone, PointDic[gun.Gun], Drive);
  // These guns shoot from wherever their muzzle part sits.
  if (PointDic[Muzzle_2H]) PointDic[Shoot1] = PointDic[Muzzle_2H];
  // A one-handed muzzle belongs to the second gun, a two-handed one to the first. The replaced
  // shoot object stays under its gun, but `PointDic` no longer leads to it.
  if (PointDic[Muzzle_1H]) PointDic[Shoot2] = PointDic[Muzzle_1H];
}

Object* BaseChar::SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root) {
  return Extension::SpawnBone(anim, bonePath, root);
}

void BaseChar::LoadAimAxis(float height) {
  if (!AimAxis) AimAxis = &Object::Create("aim_shaft", &Trans());
  AimAxis->LocalPosition({0, height});
}

void BaseChar::SetFlip(bool flip) {
  // The flip comes first because `UpdateFlipSlot` reads the new facing.
  AnimObject::SetFlip(flip);
  UpdateFlipSlot();
}

void BaseChar::SetByTool(std::shared_ptr<const SkeletonData> data) {
  Init();
  // The skeleton must exist before `SetFlip`, which also switches slots on it.
  LoadToolAnim(std::move(data));
  SetFlip(true);
  SetSortingLayer(SortingLayerUtil::OBJECT_ID());
  UpdateSorting();
}

void BaseChar::LoadToolAnim(std::shared_ptr<const SkeletonData> data) {
  Anim = &Object::Create("Anim", &Trans()).Add<Skeleton>();
  Anim->Data(std::move(data));
  ListenTo(*this, *Anim);
}

// ---- Finding its points

Object* BaseChar::GetPoint(eCharPointType type, bool useBody) const {
  // With `useBody` a missing point becomes the character itself; otherwise the caller has to
  // expect null.
  Object* const point = PointDic[type];
  return point || !useBody ? point : &Trans();
}

PointData BaseChar::GetPoint(eFireBone bone) const {
  // `MuzzleOffset` comes from the muzzle fitted to the main weapon, yet it is added for whichever
  // gun bone is asked for.
  if (const int gun = GunOf(bone)) return {GetPoint(OfGun(eCharPointType::Shoot1, gun)), {MuzzleOffset, 0}};
  switch (bone) {
    case eFireBone::Knee:
      // Half the centre's offset: a centre at height 0.8 puts the knee at 0.4.
      return {&Trans(), LocalCenter * 0.5f};
    case eFireBone::Center:
      return {&Trans(), LocalCenter};
    case eFireBone::Top:
      return {&Trans(), LocalTop};
    case eFireBone::Shield:
      return {GetPoint(eCharPointType::Shield)};
    default:
      return {&Trans()};
  }
}

// The answer is a position, not an object with an offset. `Knee`, `Top` and `Shield` have no case
// here and give the character's own position, unlike in `GetPoint`.
Vec3 BaseChar::GetShootPoint(eFireBone bone) const {
  if (const int gun = GunOf(bone)) return GetPointPos(OfGun(eCharPointType::Shoot1, gun));
  switch (bone) {
    case eFireBone::Center:
      return Center();
    case eFireBone::Target:
      // Without a valid target it is a point one unit above the character's position.
      return IsValidTarget() ? Target->Trans().Position() : Trans().Position() + Vec3(0, 1);
    case eFireBone::World:
      return {};
    default:
      return Trans().Position();
  }
}

Object* BaseChar::GetShellPoint(eFireBone bone) const {
  const int gun = GunOf(bone);
  return gun ? GetPoint(OfGun(eCharPointType::Shell1, gun)) : &Trans();
}

Object* BaseChar::GetLaserPoint() const {
  // The answer is null if the main weapon has no `GunPoints` entry. The points themselves were put
  // in by `AddPartPoints`.
  const GunPoints* const gun = GunPoints::Of(MainWeaponData());
  return gun ? GetPoint(gun->Laser) : nullptr;
}

Object* BaseChar::GetLightPoint() const {
  const GunPoints* const gun = GunPoints::Of(MainWeaponData());
  return gun ? GetPoint(gun->Light) : nullptr;
}
