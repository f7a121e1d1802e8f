#pragma once

#include "data/items/ItemCounts.h"
#include "presentation/windows/UIWindow.h"

class Label;
class LayoutGroup;
class UIAdsButton;
class UIGun;
class UIItemDisassemble;
class UIItemIcon;
struct ItemInfo;

// What an item has yielded when it was taken apart. For some items an ad brings more, once.
class UIWindowDisassemble : public UIWindow {
 public:
  Ref<UiRect> Body, ItemInfoBody;
  Ref<Label> ItemName;
  Ref<UiRect> RectItem;
  Ref<UIItemIcon> ItemIcon;
  Ref<UiRect> RectGun;
  Ref<UIGun> Gun;
  Ref<UiRect> AdsDesc;
  Ref<LayoutGroup> Group;
  Ref<UiRect> RectAds, RectOK;
  Ref<UIAdsButton> AdsBtn;
  Ref<UiRect> ItemNode;
  FIELDS_AFTER(UIWindow, Body, ItemInfoBody, ItemName, RectItem, ItemIcon, RectGun, Gun, AdsDesc, Group, RectAds,
               RectOK, AdsBtn, ItemNode)

  std::vector<LifeRef<UIItemDisassemble>> Items;
  const ItemInfo* SourceItemData = nullptr;
  int SourceItemQuality = 0, SourceItemUpgrade = 0, SourceItemCount = 1;

  using UIWindow::Show;
  void Show(const ItemInfo& data, int quality, int upgrade, int count, const ItemCounts& results, bool isAds);
  void Close() override;
  void ClearItems();
  void UpdateItem();
  void UpdateSize(bool withOffer);
  void OnAds();
  OPERATIONS_AFTER(UIWindow, OnAds)

 private:
  void GiveBonus();

  bool isOffered_ = false;  // The bonus hasn't been given yet.
};
