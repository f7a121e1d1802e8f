/*
 * Turns the contacts of a trigger into the two hooks that subclasses fill in, and fits that
 * trigger to the item's still picture.
 */
#include "world/props/BgItemHazard.h"

#include "combat/character/BaseChar.h"
#include "data/zones/MapItemInfo.h"
#include "data/zones/MapItemSubInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"

namespace {

// Only the squad is tagged "main". Foes are at home on such ground.
BaseChar* CharacterOf(const Trigger& trigger) {
  return trigger.Host().Tag() == "main" ? trigger.Host().GetAbove<BaseChar>() : nullptr;
}

}  // namespace

void BgItemHazard::LoadData(const MapItemInfo* data) {
  BgItemGround::LoadData(data);
  SubData = data ? MAP_ITEM_SUB_INFO::Get(data->ItemId()) : nullptr;
  if (const auto still = data ? FindStillSprite(*data) : nullptr) {
    const ::Rect area = AreaOf(*still);
    // Only the centre follows the mirroring: (2, 1) becomes (-2, 1) when flipped horizontally,
    // while the size stays.
    Get<Trigger>()->Box(area.Center() * Vec2(IsFlipH() ? -1 : 1, IsFlipV() ? -1 : 1), area.Size());
  }
}

void BgItemHazard::OnTriggerEnter(Trigger&, Trigger& other) {
  // The hooks may read `SubData` unchecked, since nobody steps on without it. Stepping off does
  // not ask for it.
  if (BaseChar* const character = SubData ? CharacterOf(other) : nullptr) OnStepOn(*character);
}

void BgItemHazard::OnTriggerExit(Trigger&, Trigger& other) {
  if (BaseChar* const character = CharacterOf(other)) OnStepOff(*character);
}
