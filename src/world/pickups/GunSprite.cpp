/*
 * Builds the picture of a gun from layered sprites. Set hides all of them, then shows the gun and
 * each part that has a picture, and finally moves the parts to the places in the weapon's row if
 * updatePos asks for it. An item without a weapon row shows at most its own picture. SetAlpha and
 * SetShadow work on whatever Set has put together, so they come after it.
 */
#include "world/pickups/GunSprite.h"

#include <map>

#include "core/math/Bounds.h"
#include "core/object/SceneObjects.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(GunSprite);

namespace {

// The pictures that figures hold would blur on a card, so these are four times as large.
constexpr std::string_view Collection = "WeaponsLarge";

// The picture for each kind of part: the gun's own, unless one is fitted. Whatever sits on the muzzle counts as a
// brake.
std::map<eItemSubType, std::string> PartPictures(const WeaponInfo& weapon, const std::vector<std::string>& partIDs) {
  // Only these three have a picture of the gun's own; the other kinds stay absent until a part is
  // fitted.
  std::map<eItemSubType, std::string> pictures{{eItemSubType::Mag, weapon.BaseMag()},
                                               {eItemSubType::Stock, weapon.BaseStock()},
                                               {eItemSubType::MuzzleBrake, weapon.BaseFlashHider()}};
  for (const std::string& id : partIDs) {
    const ItemInfo* const part = ITEM_INFO::Get(id);
    if (!part) continue;
    const bool onMuzzle = GameUtil::GetSlot(part->ItemSubType, weapon.WeaponType) == eTuningPartSlot::Muzzle;
    // The assignment replaces the gun's own picture, and of two parts of one kind the later wins.
    pictures[onMuzzle ? eItemSubType::MuzzleBrake : part->ItemSubType] = WEAPON_INFO::GetTuningPart(weapon, *part);
  }
  return pictures;
}

}  // namespace

void GunSprite::Set(std::string_view itemID, const std::vector<std::string>& partIDs, bool updatePos) {
  ResetGun(updatePos);
  SetSprite(*Gun, ITEM_INFO::GetResource(itemID), 0);
  const WeaponInfo* const weapon = WEAPON_INFO::Get(itemID);
  if (!weapon) return;

  auto pictures = PartPictures(*weapon, partIDs);
  // The gun is drawn at 0, so -1 puts a part behind it and 1 or 2 in front. A kind missing from
  // the map yields an empty name here, which SetSprite skips.
  SetSprite(*Mag, pictures[eItemSubType::Mag], -1);
  SetSprite(*Grip, pictures[eItemSubType::ForeGrip], -1);
  SetSprite(*Stock, pictures[eItemSubType::Stock], 1);
  SetSprite(*Laser, pictures[eItemSubType::LaserPointer], 2);
  // On a weapon of type HG the light is drawn in front, on others behind the gun.
  SetSprite(*Light, pictures[eItemSubType::Light], weapon->WeaponType == eWeaponType::HG ? 2 : -1);
  SetSprite(*Sight, pictures[eItemSubType::Sight], 1);
  SetSprite(*Muzzle, pictures[eItemSubType::MuzzleBrake], 1);
  SetSprite(*GL, pictures[eItemSubType::GrenadeLauncher], 1);
  if (updatePos) SetPos(*weapon);
}

void GunSprite::ResetGun(bool updatePos) {
  for (SpriteRenderer* const sprite : Sprites()) {
    Util::SetActive(sprite, false);
    // Clears the offsets of the gun shown before; SetPos sets new ones only if there is a weapon
    // row.
    if (updatePos && sprite != Gun) sprite->Host().LocalPosition({});
  }
}

void GunSprite::SetSprite(SpriteRenderer& sprite, std::string_view spriteName, int sortingOrder) {
  // On an empty name or an unknown picture the sprite stays as it is, which after ResetGun means
  // hidden.
  if (spriteName.empty() || !SpriteCollectionExtension::SetSprite(&sprite, Collection, spriteName)) return;
  sprite.SortingOrder = sortingOrder;
  Util::SetActive(&sprite, true);
}

void GunSprite::SetPos(const WeaponInfo& data) {
  Mag->Host().LocalPosition(data.TuningMagPos);
  Grip->Host().LocalPosition(data.TuningGripPos);
  GL->Host().LocalPosition(data.TuningGLPos);
  Stock->Host().LocalPosition(data.TuningStockPos);
  Laser->Host().LocalPosition(data.TuningLaserPos);
  Light->Host().LocalPosition(data.TuningLightPos);
  Sight->Host().LocalPosition(data.TuningSightPos);
  Muzzle->Host().LocalPosition(data.TuningMuzzlePos);
}

void GunSprite::SetAlpha(float alpha) {
  for (SpriteRenderer* const sprite : Sprites()) sprite->Tint.a = alpha;
}

void GunSprite::SetShadow() {
  for (SpriteRenderer* const sprite : Sprites()) {
    sprite->Tint = {0, 0, 0, 0.3f};
    // All parts share one order, since in plain black it doesn't matter which lies on top.
    sprite->SortingOrder = -10;
  }
}

Rect GunSprite::Bounds() const {
  ::Bounds all = Gun->Bounds();
  // Hidden parts are skipped, as they may still hold the picture of an earlier gun.
  for (const SpriteRenderer* const sprite : Sprites())
    if (sprite->Host().Active()) all.Enclose(sprite->Bounds());
  return all.Flat();
}

// The loops above rely on this list being complete and free of nulls. A new sprite has to be added
// here, with the array size raised to match.
std::array<SpriteRenderer*, 9> GunSprite::Sprites() const {
  return {Gun, Mag, Grip, GL, Stock, Laser, Light, Sight, Muzzle};
}
