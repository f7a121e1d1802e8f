/*
 * Decides which pictures the slots of a character's skeleton show. `LoadAnimSlot` reads the slot
 * rows, and the other methods reach a slot through its row, so a type without one is ignored.
 * Showing and hiding both end in `SetSlot`, where an empty attachment name hides the slot. Items
 * and weapon parts are first turned into slot types by `SlotsOf`, then given their sprite.
 */
#include "combat/character/BaseChar.h"
#include "core/text/Format.h"
#include "core/view/Skeletons.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/rigs/CharSlotInfo.h"
#include "data/rigs/FlipSlotInfo.h"
#include "data/weapons/MuzzleInfo.h"
#include "engine/base/Log.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "save/combat/FireData.h"

namespace {

// An item without data gives an empty list, so the loops over it do nothing and need no check of
// their own.
std::vector<eSlotType> SlotsOf(const ItemData& item, bool isMain, eWeaponHandType handType = eWeaponHandType::None) {
  return item.Data() ? ITEM_INFO::GetSlotType(*item.Data(), isMain, handType) : std::vector<eSlotType>();
}

}  // namespace

void BaseChar::LoadAnimSlot() {
  AnimSlotDic.clear();
  // If two rows have the same type, the later one wins.
  for (const CharSlotInfo* const row : CHAR_SLOT_INFO::Get(CharCommonData.value().SlotIDList))
    AnimSlotDic[row->SlotType] = row;
  FlipSlotDatas = FLIP_SLOT_INFO::Get(CharID());
}

// A skeleton keeps the pictures that it is given to itself, so a slot needs no copy of its attachment to be reset.
void BaseChar::UpdateAnimSlot() {
  if (!Anim) return;
  for (const CharSlotInfo* const row : AnimSlotDic) {
    if (!row) continue;
    if (row->Reset) {
      // A slot that the skeleton lacks is only logged; the reset is still tried.
      if (Extension::GetSlotIndex(Anim->Data().get(), row->Name()) < 0)
        Log::Warning(Format("UpdateAnimSlot Reset Failed: {0}, {1}", row->SlotID(), row->Name()));
      ResetAnimSprite(row->SlotType);
    }
    // This comes after the reset, so the row's `Enable` has the last word on whether the slot
    // shows.
    EnableSlot(row->SlotType, row->Enable);
  }
}

void BaseChar::UpdateFlipSlot() {
  for (const FlipSlotInfo* const pair : FlipSlotDatas) {
    // When flipped, the left slot of each pair is hidden and the right one shown; otherwise the
    // other way round.
    EnableSlot(IsFlip() ? pair->Left : pair->Right, false);
    EnableSlot(IsFlip() ? pair->Right : pair->Left, true);
  }
}

std::string BaseChar::GetSlotName(eSlotType type) const { return GetSlotData(type) ? GetSlotData(type)->Name() : ""; }

std::string BaseChar::GetSlotAttachment(eSlotType type) const {
  return GetSlotData(type) ? GetSlotData(type)->Attachment() : "";
}

void BaseChar::EnableSlot(eSlotType type, bool enabled) {
  // The qualified name calls this class's `SetSlot` even if a derived class has its own.
  BaseChar::SetSlot(type, enabled ? GetSlotAttachment(type) : "");
}

void BaseChar::SetSlot(eSlotType type, std::string_view attachment) {
  if (GetSlotData(type)) Extension::SetSlot(Anim, GetSlotName(type), attachment);
}

void BaseChar::SetAnimSprite(eSlotType type, std::string_view sprite, std::string_view collection) {
  if (type == eSlotType::None || !GetSlotData(type)) return;
  // The slot is shown first so that its attachment is in place when the picture is changed. An
  // empty sprite hides it again at the end.
  EnableSlot(type, true);
  // The local pointer holds the collection while its raw pointer is in use below; without a
  // collection name it is null.
  const auto pictures = collection.empty() ? nullptr : SpriteCollectionManager::Inst().Find(collection);
  Extension::ChangeAttachmentUV(Anim, GetSlotName(type), pictures.get(), sprite);
  if (sprite.empty()) EnableSlot(type, false);
}

void BaseChar::SetAnimSprite(const ItemData& item, bool isMain) {
  const std::string_view collection = GameUtil::UseWeaponResources(item.Type()) ? WeaponCollection : "";
  // `item.Data()` can be used unchecked in the loop, because without data there are no slots to
  // loop over.
  for (const eSlotType slot : SlotsOf(item, isMain)) SetAnimSprite(slot, item.Data()->Resource(), collection);
}

void BaseChar::SetAnimSprite(const ItemData& part, const ItemData& weapon) {
  const WeaponInfo* const data = WEAPON_INFO::Get(weapon.ID);
  if (!data || !part.Data()) return;
  const bool isMain = weapon.IsMain(CurWeaponSlot());
  // The sprite depends on both the weapon and the part, and the weapon also supplies the hand type
  // for the slots.
  const std::string sprite = WEAPON_INFO::GetTuningPart(*data, *part.Data());
  for (const eSlotType slot : SlotsOf(part, isMain, data->WeaponHandType))
    SetAnimSprite(slot, sprite, WeaponCollection);
  // There is one `MuzzleOffset` for the whole character, so only the main weapon may set it. It
  // must be set before `UpdateMuzzlePos`.
  if (isMain && GameUtil::GetSlot(part.SubType(), data->WeaponType) == eTuningPartSlot::Muzzle) {
    MuzzleOffset = MUZZLE_INFO::GetOffset(sprite);
    UpdateMuzzlePos();
  }
}

void BaseChar::ResetAnimSprite(const ItemData& item, bool isMain, eWeaponHandType handType) {
  for (const eSlotType slot : SlotsOf(item, isMain, handType)) ResetAnimSprite(slot);
}

bool BaseChar::IsShowMainWeapon() const {
  // One visible slot is enough. With no item in the main hand the answer is false.
  return MainFireData->Item && std::ranges::any_of(SlotsOf(*MainFireData->Item, true),
                                                   [this](eSlotType slot) { return IsShowSlot(GetSlotName(slot)); });
}
