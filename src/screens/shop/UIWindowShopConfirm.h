/*
 * Declares a question whose answer goes to a callback: `OnOK` gives true and `Close` gives false.
 */
#pragma once

#include <functional>

#include "screens/shop/UIWindowShopGoods.h"

// The question before a purchase.
class UIWindowShopConfirm : public UIWindowShopGoods {
 public:
  Ref<Label> ItemDesc;
  Ref<UiRect> BtnAD, BtnItem;
  Ref<UiImage> BtnItemIcon;
  Ref<Label> BtnItemText;
  FIELDS_AFTER(UIWindowShopGoods, ItemDesc, BtnAD, BtnItem, BtnItemIcon, BtnItemText)
  OPERATIONS_AFTER(UIWindow, OnOK)

  std::function<void(bool confirmed)> Callback;

  using UIWindow::Show;
  void Show(const ShopItemInfo& data, std::function<void(bool confirmed)> callback);
  void OnOK() { CloseWith(true); }
  // A call to the virtual `Close` counts as a refusal, while a qualified `UIWindow::Close` gives
  // no answer.
  void Close() override { CloseWith(false); }

 private:
  void CloseWith(bool confirmed);
};
