/*
 * Shows goods without asking anything: `ShowGoods` fills the card and tells whether it opens in
 * the size for a pack or for a single item.
 */
#include "screens/shop/UIWindowShopItemInfo.h"

#include "data/trade/ShopItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIWindowShopItemInfo);

namespace {

constexpr Vec2 PackBody{560, 336}, PackIcon{0, 26};
constexpr Vec2 SingleBody{442, 222}, SingleIcon{0, -31};

}  // namespace

void UIWindowShopItemInfo::Show(const ShopItemInfo& data) {
  Title->Text = SHOP_ITEM_INFO::GetName(data, true);
  if (ShowGoods(data))
    Open(PackBody, PackIcon);
  else
    Open(SingleBody, SingleIcon);
}
