#pragma once

#include "presentation/windows/UIWindowScrollView.h"
#include "screens/shop/LayoutItemShop.h"

class UIItemShopType;
class UIItemTimer;
struct ShopTypeInfo;

// The shop: its tabs, the offers of the chosen one, and when these change.
class UIWindowShop : public UIWindowScrollView<ShopLayoutItemData, LayoutItemShop> {
  using Base = UIWindowScrollView<ShopLayoutItemData, LayoutItemShop>;

 public:
  Ref<Label> Title, Desc;
  Ref<UIItemTimer> BtnPayReset;  // It counts down where the player can pay to have new offers at once.
  Ref<UiImage> RefreshIcon, RefreshItemIcon;
  Ref<Label> RefreshItemCount;
  Ref<UIItemTimer> Timer;  // It counts down where he can only wait.
  FIELDS_AFTER(Base, Title, Desc, BtnPayReset, RefreshIcon, RefreshItemIcon, RefreshItemCount, Timer)
  OPERATIONS_AFTER(Base, OnPayReset)

  std::function<void(std::string_view itemID)> UpdateEvent;
  std::vector<Ref<UIItemShopType>> Types;
  Ref<UIItemShopType> CurType;
  bool CachedOpenUI = false;

  const ShopTypeInfo* ShopTypeData() const;
  std::string ShopTypeID() const;

  void ShowShop(bool openUI);  // With `openUI` it has only the tabs that are marked `IsShopBT`.
  static void UpdateShop();
  void OnClose() override;
  void OnType(UIItemShopType& type);
  void UpdateInfo();
  void UpdateTitle();
  void UpdateTimer();
  void UpdateItemList();
  void Sort();
  void PlayLoading();
  void OnPayReset();
  void OnBuyResult(std::string_view itemID);

 private:
  void Restock(const ShopTypeInfo& type);

  inline static Ref<UIWindowShop> open_;  // A shop that another popup hides is open too, and its offers still change.
};
