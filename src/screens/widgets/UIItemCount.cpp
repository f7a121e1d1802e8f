/*
 * Keeps an item's id, count, quality and upgrade beside its icon, so that a tap can report all
 * four.
 */
#include "screens/widgets/UIItemCount.h"

#include "data/RewardItemData.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemCount);

void UIItemCount::Set(std::string_view itemID, int count, int quality, int upgrade, Callback click) {
  ItemID = itemID;
  ItemCount = count;
  ItemQuality = quality;
  ItemUpgrade = upgrade;
  CallbackClick = std::move(click);
  // An unknown id only blanks the picture: the stored values and the click remain, so a tap still
  // reports them.
  if (const ItemInfo* const data = ITEM_INFO::Get(ItemID))
    UIItemIcon::Set(*data, count, upgrade);
  else
    SetEmpty();
}

void UIItemCount::Set(const RewardItemData& reward, Callback click) {
  Set(reward.ID, reward.Count, reward.Quality, reward.Upgrade, std::move(click));
}

// The owner gets copies, since he may well fill this entry anew.
void UIItemCount::OnClick() {
  if (const Callback click = CallbackClick) click(std::string(ItemID), ItemCount, ItemQuality, ItemUpgrade);
}
