/*
 * Shows what a slot holds and opens its card on a tap. `Set` takes an owned item and reads its
 * data from it, while `SetData` takes a mere kind. Both store the contents first and then go
 * through `SetUse`, so that `UpdateSlot` redraws from the new state.
 */
#include "screens/widgets/UIItemSlot.h"

#include "combat/rules/Inventory.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/items/UserItemData.h"
#include "screens/widgets/Shares.h"

COMPONENT(UIItemSlot);

int UIItemSlot::TuningPartsGrade() const { return Data ? Data->TuningPartsGrade() : -1; }

int UIItemSlot::Quality() const { return Item ? Item->Quality() : 0; }

void UIItemSlot::Set(bool isUse, Saved<UserItemData> item) {
  Item = std::move(item);
  // The parameter has been moved from by now, so the data is read through the member.
  Data = Item ? Item->Data() : nullptr;
  SetUse(isUse);
}

void UIItemSlot::SetData(bool isUse, const ItemInfo* data, bool isEquip) {
  // Without this, a tap would still open the card of the item held before.
  Item = nullptr;
  Data = data;
  IsEquip = isEquip;
  SetUse(isUse);
}

void UIItemSlot::SetUse(bool isUse) {
  IsUse = isUse;
  UpdateSlot();
}

void UIItemSlot::SetBtnEnable(bool enabled) { Util::SetEnable(Btn, enabled); }

void UIItemSlot::UpdateSlot() {
  // A slot out of use shows neither its contents nor the empty sign, yet it keeps its data, and
  // the button follows the data alone.
  const bool filled = IsUse && Data;
  SetBtnEnable(Data != nullptr);
  Util::SetActive(Icon, filled);
  Util::SetActive(Grade, filled && ITEM_INFO::IsTuningParts(*Data) && !ITEM_INFO::IsBullet(*Data));
  Util::SetActive(Empty, IsUse && !Data);
  Util::SetActive(Durability, filled && ITEM_INFO::UseDurability(*Data));
  Util::SetActive(Upgrade, filled && Data->CanItemUpgrade && Item && Item->Upgrade() > 0);
  Util::SetActive(NotUse, !IsUse);
  if (Bg) Bg->Enabled(IsUse);
  if (!filled) return;

  SPRITE_INFO::SetSprite(Icon, Data->Icon());
  if (Grade) Grade->Tint = GameColor::GetGrade(Data->ItemGrade(), true);
  if (Item) ShowState();
}

void UIItemSlot::ShowState() {
  // `UpdateSlot` has just decided whether this label is active, so this has to run after it.
  if (Util::IsActive(Durability)) {
    Durability->Text = Format("{0}%", Shares::PercentUp(Item->DurabilityRate()));
    Durability->Tint = GameColor::GetDurability(Item->DurabilityRate());
  }
  if (Upgrade) Upgrade->Text = Format("+{0}", Item->Upgrade());
}

// The card may fill this very slot anew, so it is given a copy of the item's handle.
void UIItemSlot::OnClick() {
  // The item goes first, because `Data` is set beside it too; only a mere kind gets as far as the
  // second branch.
  if (const Saved<UserItemData> item = Item)
    GameUtil::ShowItemInfo(item);
  else if (Data)
    GameUtil::ShowItemInfo(Data->ItemID(), 0, 0, 0, IsEquip);
}
