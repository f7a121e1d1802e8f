/*
 * Builds a character's skeleton and the objects tied to its bones, so that other code can ask for
 * a point by type. `LoadAnim` picks the rig by the skeleton ID, spawns the aim, head and body
 * nodes, leaves the gun, shield and aim axis points to `SetupAnim`, and then mixes the skin.
 * `CharCommonData` has to be filled before that, because `value()` throws when it is empty.
 * `SetByTool` takes skeleton data directly instead and goes through none of these steps.
 */
#include "combat/character/CharFigure.h"

#include "combat/character/GunPoints.h"
#include "combat/rules/Looks.h"
#include "core/object/SceneObjects.h"
#include "core/util/Collections.h"
#include "core/view/Skeletons.h"
#include "data/SortingLayerUtil.h"
#include "data/rigs/SkeletonInfo.h"
#include "engine/scene/Layers.h"

namespace {

constexpr auto Drive = BoneFollowers::Mode::Drive;

void ListenTo(CharFigure& c, Skeleton& anim) {
  anim.Events.Add(
      &c, [](CharFigure& owner, const TrackEntry& entry, std::string_view event) { owner.OnEvent(entry, event); });
}

}  // namespace

// ---- Building the rig

void CharFigure::InitAnim() {
  // The category has to go back to None together with the clips: `UpdateAnimClip` refills the
  // dictionary only when the category changes, so an old value here could leave it empty.
  // `AimAxis` is kept, since it hangs on the character and not on the skeleton.
  AnimCategory = eAnimCategory::None;
  AnimClipDic.clear();
  PointDic.clear();
  Aim = Node_Head = Node_BodyT = Node_BodyB = nullptr;
}

void CharFigure::LoadAnim() {
  const SkeletonInfo* const data = SKELETON_INFO::Get(CharCommonData.value().SkeletonID);
  if (!data || !LoadAnim(*data)) return;

  Anim->Host().GetOrAdd<BoneFollowers>();
  Object* const root = Extension::SpawnRoot(Anim);
  Aim = Extension::SpawnBone(Anim, data->BoneAim(), root, Drive);
  if (Object* const aim2 = Extension::SpawnBone(Anim, data->BoneAim2(), root, Drive))
    aim2->LocalPosition(data->BoneAim2Pos);
  Node_Head = Extension::SpawnBone(Anim, data->BoneHead(), root);
  Node_BodyT = Extension::SpawnBone(Anim, data->BoneBodyT(), root);
  Node_BodyB = Extension::SpawnBone(Anim, data->BoneBodyB(), root);
  if (HasAnimLayer()) Anim->Host().LayerBelow(Layers::Find(AnimLayer()));
  SetupAnim(root, *data);

  // The skin object is made once and emptied on later loads, so nothing of an earlier look is left
  // in the mix.
  if (!MySkin) MySkin = std::make_shared<SkeletonSkin>();
  MySkin->Name = "MySkin";
  MySkin->Clear();
  MixSkins(DefaultSkinHead(), DefaultSkin());
  for (size_t slot = 0; slot < Anim->Slots().size(); ++slot) Anim->Reset(static_cast<int>(slot));
}

bool CharFigure::LoadAnim(const SkeletonInfo& data) {
  Anim = GameUtil::LoadAnim(data.Asset(), data.SCName(), Trans(), data.Pos, data.Scale, data.Rot);
  return Anim;
}

void CharFigure::SetupAnim(Object* root, const SkeletonInfo& data) {
  ListenTo(*this, *Anim);
  PointDic[eCharPointType::Root] = root;
  // The gun points come first, because `AddPartPoints` hangs its mounts under them.
  AddGunPoints(root, data);
  if (data.UseGun) AddPartPoints();
  PointDic[eCharPointType::Shield] = SpawnBone(Anim, data.BoneShield(), root);
  // The axis hangs on the character while the rig is shifted by `Pos`, so the shift is added: an
  // aim height of 1.2 with a `Pos.y` of 0.1 puts the axis at 1.3.
  LoadAimAxis(data.HeightAim + data.Pos.y);
}

void CharFigure::AddGunPoints(Object* root, const SkeletonInfo& data) {
  for (int number = 1; number <= GunCount; ++number) {
    const SkeletonInfo::GunColumns& columns = data.BoneGun[number];
    Object* const gun = SpawnBone(Anim, columns.Bone(), root);
    // A gun without a bone in this rig gets none of the four points.
    if (!gun) continue;
    // These points are children of the gun object, so they move with its bone, and `pos` is
    // measured from there.
    const auto add = [&](eCharPointType first, Vec3 pos) {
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

void CharFigure::AddPartPoints() {
  using enum eCharPointType;
  for (const GunPoints& gun : GunPoints::All())
    for (const GunPoints::Mount& mount : gun.Mounts)
      PointDic[mount.Point] = Extension::SpawnBone(Anim, mount.Bone, PointDic[gun.Gun], Drive);
  // These guns shoot from wherever their muzzle part sits.
  if (PointDic[Muzzle_2H]) PointDic[Shoot1] = PointDic[Muzzle_2H];
  // Without a muzzle bone, the point that `AddGunPoints` made stays in use.
  if (PointDic[Muzzle_1H]) PointDic[Shoot2] = PointDic[Muzzle_1H];
}

Object* CharFigure::SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root) {
  return Extension::SpawnBone(anim, bonePath, root);
}

void CharFigure::LoadAimAxis(float height) {
  if (!AimAxis) AimAxis = &Object::Create("aim_shaft", &Trans());
  AimAxis->LocalPosition({0, height});
}

std::string CharFigure::GetGenderResource(bool upper) const {
  return Util::GetGenderValue<eGenderType, std::string>(Gender(), "", upper ? "_F" : "_f");
}

void CharFigure::MixSkins(const std::string& head, const std::string& body) {
  // An empty body name stays empty, since a suffix alone would name a skin. Otherwise "Suit"
  // becomes "Suit_F" where the gender calls for it.
  const std::string names[] = {head, body.empty() ? body : body + GetGenderResource(true)};
  Extension::SetMixSkin(Anim, MySkin, names);
}

void CharFigure::SetFlip(bool flip) {
  AnimObject::SetFlip(flip);
  // This has to follow the base call, because `UpdateFlipSlot` reads the new direction from
  // `IsFlip`.
  UpdateFlipSlot();
}

void CharFigure::SetByTool(std::shared_ptr<const SkeletonData> data) {
  Init();
  LoadToolAnim(std::move(data));
  SetFlip(true);
  SetSortingLayer(SortingLayerUtil::OBJECT_ID());
  UpdateSorting();
}

void CharFigure::LoadToolAnim(std::shared_ptr<const SkeletonData> data) {
  Anim = &Object::Create("Anim", &Trans()).Add<Skeleton>();
  Anim->Data(std::move(data));
  ListenTo(*this, *Anim);
}

// ---- Finding its points

Object* CharFigure::GetPoint(eCharPointType type, bool useBody) const {
  Object* const point = PointDic[type];
  return point || !useBody ? point : &Trans();
}
