/*
 * Dresses the rig for the equipped weapon, shield and parts, and keeps the laser and the light on
 * the gun in hand. `SetWeapon` drives the whole change: it clears the old pictures, puts the item
 * into `MainFireData`, and then refreshes sprites, parts, points, laser, light and hands.
 * `SetPart` does the smaller update for one part. `GunPoints` tells which rig points belong to the
 * gun's grip, and a weapon without an entry there leaves the points alone.
 */
#include "combat/character/CharGear.h"
#include "combat/character/GunPoints.h"
#include "combat/character/LaserPoint.h"
#include "combat/character/LightPoint.h"
#include "combat/rules/Surroundings.h"
#include "core/object/SceneObjects.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/rigs/SkeletonInfo.h"
#include "data/weapons/LaserPointInfo.h"
#include "data/weapons/MuzzleInfo.h"
#include "save/combat/FireData.h"

namespace {

constexpr std::string_view WeaponCollection = "Weapons";
constexpr float WeaponUnit = 0.25f;  // The places on a weapon are given in quarters of a map unit.
constexpr float UnderHandAimHeight = 0.6f;
constexpr float LaserScale = 0.7f;

// An item without a data row yields no slots, which lets callers use `Data()` inside their loops
// without a check.
std::vector<eSlotType> SlotsOf(const ItemData& item, bool isMain, eWeaponHandType handType = eWeaponHandType::None) {
  return item.Data() ? ITEM_INFO::GetSlotType(*item.Data(), isMain, handType) : std::vector<eSlotType>();
}

// Having no weapon counts as holding a two-handed gun, as does a hand type without a case.
eAnimCategory CategoryOf(const WeaponInfo* weapon) {
  switch (weapon ? weapon->WeaponHandType : eWeaponHandType::None) {
    case eWeaponHandType::Gun_1H:
      return eAnimCategory::Gun_1HP;
    case eWeaponHandType::Gun_UH:
      return eAnimCategory::Gun_UH;
    case eWeaponHandType::Gun_RL:
      return eAnimCategory::Gun_RL;
    case eWeaponHandType::Knife:
      return eAnimCategory::Knife_2M;
    case eWeaponHandType::Heli:
      return eAnimCategory::Heli;
    default:
      return eAnimCategory::Gun_2H;
  }
}

}  // namespace

// ---- The slots that items show in

void CharGear::SetAnimSprite(const ItemData& item, bool isMain) {
  const std::string_view collection = GameUtil::UseWeaponResources(item.Type()) ? WeaponCollection : "";
  for (const eSlotType slot : SlotsOf(item, isMain)) SetAnimSprite(slot, item.Data()->Resource(), collection);
}

void CharGear::SetAnimSprite(const ItemData& part, const ItemData& weapon) {
  const WeaponInfo* const data = WEAPON_INFO::Get(weapon.ID);
  if (!data || !part.Data()) return;
  const bool isMain = weapon.IsMain(CurWeaponSlot());
  const std::string sprite = WEAPON_INFO::GetTuningPart(*data, *part.Data());
  for (const eSlotType slot : SlotsOf(part, isMain, data->WeaponHandType))
    SetAnimSprite(slot, sprite, WeaponCollection);
  // `MuzzleOffset` and the muzzle point describe the gun in hand, so a part on another weapon must
  // leave them alone.
  if (isMain && GameUtil::GetSlot(part.SubType(), data->WeaponType) == eTuningPartSlot::Muzzle) {
    MuzzleOffset = MUZZLE_INFO::GetOffset(sprite);
    UpdateMuzzlePos();
  }
}

void CharGear::ResetAnimSprite(const ItemData& item, bool isMain, eWeaponHandType handType) {
  for (const eSlotType slot : SlotsOf(item, isMain, handType)) ResetAnimSprite(slot);
}

bool CharGear::IsShowMainWeapon() const {
  return MainFireData->Item && std::ranges::any_of(SlotsOf(*MainFireData->Item, true),
                                                   [this](eSlotType slot) { return IsShowSlot(GetSlotName(slot)); });
}

// ---- The weapon and the shield

void CharGear::SetWeapon(const SharedItem& item) {
  // A null item, or one outside the current weapon slot, changes nothing, not even the old
  // pictures.
  if (!item || !item->IsMain(CurWeaponSlot())) return;
  ResetBodyWeapon();
  // The size of the magazine can be asked only once the new weapon is in hand.
  MainFireData->Set(item, 0);
  MainFireData->SetMagazine(GetMagazine(), false);
  SetAnimSprite(*item, true);
  UpdateWeaponParts(item);
  UpdateLaserPoint();
  UpdateLightPoint();
  UpdateHand();
}

// The pictures go too, or the next change of clothes would show them again.
void CharGear::ResetBodyWeapon() {
  using enum eSlotType;
  // Each pair is an inclusive range of `eSlotType`. The loop relies on a gun's slots standing
  // together in the enumeration, with the gun first and its muzzle last.
  for (const auto& [first, last] : {std::pair{Gun_1H, Gun_1H_Muzzle}, {Gun_2H, Gun_2H_Muzzle}, {Gun_UH, Gun_UH_Muzzle}})
    for (int slot = static_cast<int>(first); slot <= static_cast<int>(last); ++slot) ResetAnimSprite(eSlotType{slot});
}

void CharGear::SetShield(const SharedItem& item) {
  const bool held = item && item->IsMain(CurWeaponSlot());
  SetAnimSprite(eSlotType::Shield, held ? ITEM_INFO::GetResource(item->Data()) : "", WeaponCollection);
}

// Two independent swaps choose the hands. A gun under the arm replaces `L_Hand` by `UH_Hand`, and
// a grenade launcher replaces `R_Hand` and `R_Finger` by `GL_Hand` and `GL_Finger`. Without a
// weapon the normal hands show and the aim axis is not reloaded. With a skeleton `Pos.y` of 0.5, a
// gun under the arm aims from 0.5 + 0.6 = 1.1.
void CharGear::UpdateHand() {
  const WeaponInfo* const weapon = MainWeaponData();
  const bool underHand = weapon && weapon->WeaponHandType == eWeaponHandType::Gun_UH;
  const bool launcher = weapon && IsEquipedPart(eItemSubType::GrenadeLauncher, CurWeaponSlot());
  EnableSlot(eSlotType::L_Hand, !underHand);
  EnableSlot(eSlotType::UH_Hand, underHand);
  EnableSlot(eSlotType::R_Hand, !launcher);
  EnableSlot(eSlotType::R_Finger, !launcher);
  EnableSlot(eSlotType::GL_Hand, launcher);
  EnableSlot(eSlotType::GL_Finger, launcher);
  if (const SkeletonInfo* const body = weapon ? SKELETON_INFO::Get(CharCommonData.value().SkeletonID) : nullptr)
    LoadAimAxis(body->Pos.y + (underHand ? UnderHandAimHeight : body->HeightAim));
}

bool CharGear::UpdateAnimCategory() {
  // A shield in the current slot overrides whatever the weapon's own hand type would pick.
  const bool holdsShield = IsEquiped(eItemType::Shield, CurWeaponSlot());
  return SetAnimCategory(holdsShield ? eAnimCategory::Gun_1H : CategoryOf(MainWeaponData()));
}

void CharGear::CheckAnimClip(const SharedItem& preItem, const SharedItem& newItem) {
  const SharedItem& changed = newItem ? newItem : preItem;
  // Swapping one item for another matters only for weapons, while putting on or taking off matters
  // only for shields. A rifle replaced by a pistol updates the clip, but a rifle put into an empty
  // slot does not.
  if (changed && changed->Type() == (preItem && newItem ? eItemType::Weapon : eItemType::Shield)) UpdateAnimClip();
}

// ---- Its parts

void CharGear::SetPart(const SharedItem& item) {
  const SharedItem weapon = item ? GetItem(item->OwnerItem()) : nullptr;
  if (!weapon) return;
  SetAnimSprite(*item, *weapon);
  UpdateHand();
}

// A weapon brings its own magazine, stock and muzzle, which show where no other part is fitted.
void CharGear::UpdateWeaponParts(const SharedItem& weapon) {
  using enum eItemSubType;
  if (!weapon) return;
  for (const SharedItem& part : GetParts(weapon->Slot())) SetAnimSprite(*part, *weapon);
  // The weapon's own part is skipped where another is fitted, or it would overwrite the picture
  // just set.
  for (const eItemSubType own : {Mag, Stock, MuzzleBrake, Suppressor})
    if (!GetPart(GameUtil::GetSlot(own, eWeaponType::None), weapon->Slot())) SetBaseWeaponPart(*weapon, own);
  UpdateWeaponAccPos();
}

void CharGear::SetBaseWeaponPart(const ItemData& weapon, eItemSubType subType) {
  const eTuningPartSlot partSlot = GameUtil::GetSlot(subType, eWeaponType::None);
  const bool isMain = weapon.IsMain(CurWeaponSlot());
  const std::string sprite = WEAPON_INFO::GetBasePart(weapon.ID, partSlot);
  if (eSlotType slot{};
      GameUtil::GetPartSlotType(eItemType::TuningParts, subType, isMain, WEAPON_INFO::GetHandType(weapon.ID), slot))
    SetAnimSprite(slot, sprite, WeaponCollection);
  // The muzzle is placed even when the part has no slot to show in.
  if (isMain && partSlot == eTuningPartSlot::Muzzle) {
    MuzzleOffset = MUZZLE_INFO::GetOffset(sprite);
    UpdateMuzzlePos();
  }
}

// A fitted muzzle part or a `BaseFlashHider` in the weapon's row makes this true, and
// `UpdateMuzzlePos` then takes `TuningMuzzlePos` instead of `ShootPos`.
bool CharGear::UseMuzzle() const {
  return GetPart(eTuningPartSlot::Muzzle, CurWeaponSlot()) ||
         (MainWeaponData() && !MainWeaponData()->BaseFlashHider.Empty());
}

void CharGear::UpdateWeaponAccPos() {
  const WeaponInfo* const weapon = MainWeaponData();
  const GunPoints* const gun = GunPoints::Of(weapon);
  if (!gun) return;
  SetAccPos(GetPoint(gun->Shell, false), weapon->ShellPos * WeaponUnit);
  for (const GunPoints::Mount& mount : gun->Mounts)
    SetAccPos(GetPoint(mount.Point, false), weapon->*mount.Pos * WeaponUnit);
  // This has to follow the loop, which puts the muzzle at `TuningMuzzlePos`. A gun with nothing on
  // its muzzle needs the point moved to `ShootPos`.
  UpdateMuzzlePos();
}

void CharGear::UpdateMuzzlePos() {
  const WeaponInfo* const weapon = MainWeaponData();
  const GunPoints* const gun = GunPoints::Of(weapon);
  if (!gun) return;
  const Vec2 pos = (UseMuzzle() ? weapon->TuningMuzzlePos : weapon->ShootPos) * WeaponUnit;
  SetAccPos(GetPoint(gun->Muzzle, false), pos);
  // The other two guns have their muzzle as the point that they shoot from.
  if (gun->Hand == eWeaponHandType::Gun_UH) SetAccPos(GetPoint(eCharPointType::Shoot3, false), pos);
}

// A weapon's row describes it pointing right, but figures are drawn facing left.
void CharGear::SetAccPos(Object* point, Vec3 pos) {
  // A place of (2, 1) in the weapon's row reaches this as (0.5, 0.25) and ends up at (-0.5, 0.25).
  // A null point is skipped, and `z` is not used.
  if (point) point->LocalPosition({-pos.x, pos.y});
}

// ---- Laser and light

Object* CharGear::GetLaserPoint() const {
  const GunPoints* const gun = GunPoints::Of(MainWeaponData());
  return gun ? GetPoint(gun->Laser) : nullptr;
}

Object* CharGear::GetLightPoint() const {
  const GunPoints* const gun = GunPoints::Of(MainWeaponData());
  return gun ? GetPoint(gun->Light) : nullptr;
}

void CharGear::UpdateLaserPoint() {
  const SharedItem part = GetPart(eItemSubType::LaserPointer, CurWeaponSlot());
  Object* const mount = GetLaserPoint();
  // Three things must hold: a laser part on the gun in hand, a row that has its sight active, and
  // a rig point to carry it. Otherwise a laser left from the previous weapon goes.
  if (!part || !part->Data()->ActiveLaserSight || !mount) return ResetLaserPoint();
  if (!MyLaser) MyLaser = LaserPoint::Create(this);
  if (!MyLaser) return;

  const LaserPointInfo* const laser =
      LASER_POINT_INFO::Get(WEAPON_INFO::GetTuningPart(*MainWeaponData(), *part->Data()));
  Object& dot = MyLaser->Trans();
  // An existing laser is kept across weapon changes and hung on the new mount. Scale and offset
  // are local to that mount, so they are set after the reset.
  dot.Parent(mount, false);
  Extension::ResetLocal(dot);
  dot.LocalScale(LaserScale);
  dot.LocalPosition(LASER_POINT_INFO::GetOffset(laser));
  MyLaser->SetColor(laser ? laser->Color : Color::Hex(0));
}

void CharGear::ResetLaserPoint() {
  // The member is emptied before `Remove` runs, so code called from there no longer finds the
  // laser in it.
  if (LaserPoint* const laser = std::exchange(MyLaser, nullptr)) laser->Remove();
}

void CharGear::UpdateLightPoint() {
  const SharedItem part = GetPart(eItemSubType::Light, CurWeaponSlot());
  if (!part || !GameUtil::EnabledNightGear() || GameUtil::IsActiveNightVision()) return ResetLightPoint();
  if (!MyLight) MyLight = LightPoint::Create(this);
  if (!MyLight) return;
  MyLight->Owner = GetLightPoint();  // The light may have been lit for a weapon that is held another way.
  // `LightValue` is in hundredths, so 150 gives a size of 1.5.
  MyLight->SetSize(part->Data()->LightValue * 0.01f);
  Util::SetActive(MyLight, Trans().Active());
}

void CharGear::ResetLightPoint() {
  if (LightPoint* const light = std::exchange(MyLight, nullptr)) light->Remove();
}

void CharGear::UpdateShowPoint() {
  if (!MyLaser && !MyLight) return;
  // One visible slot of the weapon in hand is enough to show both.
  const bool shown = IsShowMainWeapon();
  Util::SetActive(MyLaser, shown);
  Util::SetActive(MyLight, shown);
}
