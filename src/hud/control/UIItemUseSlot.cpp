/*
 * Shows one item with its amount and healing value, and hands a tap to the callback from `Set`.
 * The value is worked out when the row is set, while the count is read from the inventory again
 * whenever the owner asks.
 */
#include "hud/control/UIItemUseSlot.h"

#include "core/object/ObjectPool.h"
#include "core/text/Format.h"
#include "data/items/ItemInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"

COMPONENT(UIItemUseSlot);

void UIItemUseSlot::Set(std::string_view itemID, int quality, std::function<void(UIItemUseSlot&)> onUse) {
  const ItemInfo* const data = ITEM_INFO::Get(itemID);
  if (!data) return;
  ItemID = itemID;
  Quality = quality;
  OnUse = std::move(onUse);
  SPRITE_INFO::SetSprite(Icon, data->Icon());
  // The id and quality must be stored by now, because the inventory is searched by both.
  UpdateCount();
  UpdateValue(*data);
}

void UIItemUseSlot::UpdateCount() {
  CurCount = USER::Inventory().GetTotalCount(ItemID, Quality);
  Count->Text = std::to_string(CurCount);
}

void UIItemUseSlot::UpdateValue(const ItemInfo& data) {
  const bool heals = data.ItemType == eItemType::Recovery;
  // An item that restores 20 with a recovery time of 5 is worth 100 and shows "+100".
  ItemValue = heals ? ITEM_INFO::GetRecoveryHP(data, Quality) * data.RecoveryTime() : 0;
  Value->Text = heals ? Format("+{0}", ItemValue) : "";
}

void UIItemUseSlot::OnClick() {
  // The callback is copied because using the last item can remove this row while the call is still
  // running.
  if (const auto onUse = OnUse; onUse && !IsEmpty()) onUse(*this);
}

void UIItemUseSlot::Remove() { ObjectPool::Despawn(&Host()); }
