/*
 * Fills and opens the part that the shop's cards share. A derived card calls `ShowGoods` for the
 * contents, then `Open` with the sizes that suit its answer.
 */
#include "screens/shop/UIWindowShopGoods.h"

#include "combat/rules/Inventory.h"
#include "core/object/SceneObjects.h"
#include "data/texts/SpriteInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "screens/widgets/UIItemCount.h"

namespace {

constexpr float SmallestIcon = 70, LargestIcon = 150;

}  // namespace

void UIWindowShopGoods::InitItems() {
  // The entries are gathered once and reused for later goods.
  if (!Items.empty()) return;
  for (UIItemCount* const item : RectItems->Host().GetAllBelow<UIItemCount>(true)) Items.emplace_back(item);
}

bool UIWindowShopGoods::ShowGoods(const ShopItemInfo& data) {
  InitItems();
  SPRITE_INFO::SetSprite(ItemIcon, data.Icon(), true, SmallestIcon, LargestIcon);
  ItemCount->Text = SHOP_ITEM_INFO::GetCountStr(data);
  const RewardList contents = SHOP_ITEM_INFO::GetRewards(data);
  // A single reward is no pack, and its list of contents stays hidden.
  const bool isPack = contents.size() > 1;
  Util::SetActive(RectItems, isPack);
  // Entries past the contents are emptied, so nothing remains of earlier goods: with 6 entries and
  // 2 rewards, the last 4 are cleared.
  for (size_t i = 0; i < Items.size(); ++i) {
    if (i < contents.size())
      Items[i]->Set(contents[i], Bind(this, &UIWindowShopGoods::OnItemClick));
    else
      Items[i]->Set(RewardItemData(), {});
  }
  return isPack;
}

void UIWindowShopGoods::Open(Vec2 bodySize, Vec2 iconPos) {
  Body->SizeDelta(bodySize);
  ItemIcon->Area().AnchoredPosition(iconPos);
  Show();
  RebuildLayoutGroups();
}

// The card closes as any window does, so a question that it asks gets no answer.
void UIWindowShopGoods::OnItemClick(const std::string& itemID, int count, int quality, int upgrade) {
  UIWindow::Close();
  GameUtil::ShowItemInfo(itemID, count, quality, upgrade);
}
