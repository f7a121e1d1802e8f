/*
 * Asks before a purchase, showing the goods, the price and a button that fits the kind of price.
 * `Show` fills the card and stores the callback before opening it, and `CloseWith` delivers the
 * answer.
 */
#include "screens/shop/UIWindowShopConfirm.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "screens/shop/Price.h"

COMPONENT(UIWindowShopConfirm);

namespace {

struct CardLayout {
  std::string_view TitleKey;
  Vec2 Body, Icon, Count, Desc;
};
constexpr CardLayout ForPack{"TXT_SHOP_CONFIRM_TITLE_PACK", {560, 398}, {0, 72}, {80, 20}, {0, 0}};
constexpr CardLayout ForSingle{"TXT_SHOP_CONFIRM_TITLE", {442, 276}, {0, 15}, {80, -30}, {0, -50}};

}  // namespace

void UIWindowShopConfirm::Show(const ShopItemInfo& data, std::function<void(bool)> callback) {
  // `ShowGoods` also fills the shared part of the card; its answer picks the larger layout for a
  // pack.
  const CardLayout& layout = ShowGoods(data) ? ForPack : ForSingle;
  Title->Text = STRING::Get(layout.TitleKey);
  ItemCount->Area().AnchoredPosition(layout.Count);
  ItemDesc->Area().AnchoredPosition(layout.Desc);
  ItemDesc->Text = STRING::GetFormat("TXT_SHOP_CONFIRM_DESC", SHOP_ITEM_INFO::GetName(data, true));

  const bool costsItems = data.PriceType == ePriceType::Item;
  Util::SetActive(BtnItem, costsItems);
  Util::SetActive(BtnAD, !costsItems);
  if (costsItems) {
    SPRITE_INFO::SetSprite(BtnItemIcon, PriceIcon(data));
    BtnItemText->Text = Format("x{0}", data.PayItemCount());
  }
  Callback = std::move(callback);
  Open(layout.Body, layout.Icon);
}

void UIWindowShopConfirm::CloseWith(bool confirmed) {
  // The callback is taken out before the window closes, so it can't be called twice and may itself
  // open this card with a new one.
  const auto callback = std::exchange(Callback, nullptr);
  // An unqualified `Close` would lead back into `CloseWith`.
  UIWindow::Close();
  if (callback) callback(confirmed);
}
