#pragma once

#include "presentation/windows/BaseLayoutItem.h"
#include "screens/shop/ShopLayoutItemData.h"

class Button;
class Label;
class UIItemWait;
class UIWindowShop;
class UiImage;

// One offer of the shop. Its foot holds the price, or a word on why it can't be bought.
class LayoutItemShop : public BaseLayoutItem {
 public:
  Ref<Label> Title, Desc;
  Ref<UiImage> ItemIcon;
  Ref<Label> ItemCount;
  Ref<Object> Limit;
  Ref<Label> LimitText;
  Ref<Button> BtnAds, BtnItem;
  Ref<UiImage> BtnItemIcon;
  Ref<Label> BtnItemText;
  Ref<Button> BtnAddMember;
  Ref<Object> Member, BaseCamp, Purchased, CommingSoon;
  Ref<UIItemWait> Loading;
  Ref<Object> FaultNetwork;
  Ref<Object> Fault;  // This word says that the server hasn't told the time.
  Ref<Object> Sale;
  Ref<Label> SaleText;
  Ref<Object> New, Hot;
  FIELDS(Title, Desc, ItemIcon, ItemCount, Limit, LimitText, BtnAds, BtnItem, BtnItemIcon, BtnItemText, BtnAddMember,
         Member, BaseCamp, Purchased, CommingSoon, Loading, FaultNetwork, Fault, Sale, SaleText, New, Hot)
  OPERATIONS_AFTER(BaseLayoutItem, OnBuy, OnInfo, OnConfirm, OnDone, OnAddMemeber, OnMember, OnBaseCamp)

  Saved<UserShopItem> UserData;
  const ShopItemInfo* ItemData = nullptr;
  std::string ShopTypeID;
  Ref<UIWindowShop> ShopWin;
  Ref<Button> Btn;
  bool IsSell = true, IsDone = false, NotEnought = false;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const ShopLayoutItemData& data);
  void OnEnabled() override;
  void UpdateItem() override { UpdateBtn(); }
  void UpdateInfo();
  void UpdateLimit();
  void UpdateBtn();

  bool Confirm();  // The answer is whether the goods can be bought now. If they can't, the player is told why.
  bool CheckNetwork();
  void PlayLoading();

  void OnBuy();
  void OnInfo();
  void OnConfirm() { Confirm(); }
  void OnDone();
  void OnAddMemeber();
  void OnMember() {}
  void OnBaseCamp();

 private:
  void ShowSoldOut();
  void ShowPrice();
  void AskServerAgain();
  void OnBought();
};
