#pragma once

#include <string>
#include <vector>

#include "presentation/windows/UIWindow.h"

class Label;
class UIItemCount;
class UiImage;
struct ShopItemInfo;

// What the two cards of the shop have in common: a picture of the goods and, for a pack, what is in it.
class UIWindowShopGoods : public UIWindow {
 public:
  Ref<UiRect> Body;
  Ref<Label> Title;
  Ref<UiImage> ItemIcon;
  Ref<Label> ItemCount;
  Ref<UiRect> RectItems;
  FIELDS_AFTER(UIWindow, Body, Title, ItemIcon, ItemCount, RectItems)

  std::vector<Ref<UIItemCount>> Items;

  void InitItems();
  void OnItemClick(const std::string& itemID, int count, int quality, int upgrade);

 protected:
  bool ShowGoods(const ShopItemInfo& data);  // The answer is whether they are a pack.
  void Open(Vec2 bodySize, Vec2 iconPos);
};
