/*
 * Decides which picture each slot of the skeleton shows. `LoadAnimSlot` fetches the character's
 * slot rows and its pairs of left and right slots, and has to run first, since the other methods
 * look slots up by type in what it stored. `UpdateAnimSlot` then brings the slots to their
 * starting state, and `UpdateFlipSlot` picks one of each pair by direction.
 */
#include "combat/character/CharFigure.h"
#include "core/text/Format.h"
#include "core/view/Skeletons.h"
#include "data/rigs/CharSlotInfo.h"
#include "data/rigs/FlipSlotInfo.h"
#include "engine/base/Log.h"
#include "presentation/sprites/SpriteCollectionManager.h"

void CharFigure::LoadAnimSlot() {
  AnimSlotDic.clear();
  // If two rows share a slot type, the later one replaces the earlier.
  for (const CharSlotInfo* const row : CHAR_SLOT_INFO::Get(CharCommonData.value().SlotIDList))
    AnimSlotDic[row->SlotType] = row;
  FlipSlotDatas = FLIP_SLOT_INFO::Get(CharID());
}

// A skeleton keeps the pictures that it is given to itself, so a slot needs no copy of its attachment to be reset.
void CharFigure::UpdateAnimSlot() {
  if (!Anim) return;
  for (const CharSlotInfo* const row : AnimSlotDic) {
    if (!row) continue;
    if (row->Reset) {
      if (Extension::GetSlotIndex(Anim->Data().get(), row->Name()) < 0)
        Log::Warning(Format("UpdateAnimSlot Reset Failed: {0}, {1}", row->SlotID(), row->Name()));
      ResetAnimSprite(row->SlotType);
    }
    // This has to come after the reset, which ends by hiding the slot.
    EnableSlot(row->SlotType, row->Enable);
  }
}

void CharFigure::UpdateFlipSlot() {
  for (const FlipSlotInfo* const pair : FlipSlotDatas) {
    // When the figure faces right, the left slot of the pair is hidden and the right one shown.
    EnableSlot(IsFlip() ? pair->Left : pair->Right, false);
    EnableSlot(IsFlip() ? pair->Right : pair->Left, true);
  }
}

std::string CharFigure::GetSlotName(eSlotType type) const { return GetSlotData(type) ? GetSlotData(type)->Name() : ""; }

std::string CharFigure::GetSlotAttachment(eSlotType type) const {
  return GetSlotData(type) ? GetSlotData(type)->Attachment() : "";
}

void CharFigure::EnableSlot(eSlotType type, bool enabled) {
  // The qualified call passes by any override of `SetSlot`, so showing and hiding a slot works the
  // same in subclasses that change it.
  CharFigure::SetSlot(type, enabled ? GetSlotAttachment(type) : "");
}

void CharFigure::SetSlot(eSlotType type, std::string_view attachment) {
  if (GetSlotData(type)) Extension::SetSlot(Anim, GetSlotName(type), attachment);
}

void CharFigure::SetAnimSprite(eSlotType type, std::string_view sprite, std::string_view collection) {
  if (type == eSlotType::None || !GetSlotData(type)) return;
  // The slot gets its own attachment back first, since a hidden slot has none whose picture could
  // be changed.
  EnableSlot(type, true);
  const auto pictures = collection.empty() ? nullptr : SpriteCollectionManager::Inst().Find(collection);
  Extension::ChangeAttachmentUV(Anim, GetSlotName(type), pictures.get(), sprite);
  if (sprite.empty()) EnableSlot(type, false);
}
