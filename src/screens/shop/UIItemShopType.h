/*
 * Declares a tab that keeps its shop type and its window; `Set` has to come before a click, since
 * it supplies `Parent` and `Btn`.
 */
#pragma once

#include <string>

#include "engine/scene/ComponentClass.h"

class Button;
class Label;
class UIWindowShop;
class UiImage;
struct ShopTypeInfo;

// One tab in the rail of the shop.
class UIItemShopType : public Component {
 public:
  Ref<UiImage> Select, Icon;
  Ref<Label> Name;
  Ref<Object> New, Hot;
  FIELDS(Select, Icon, Name, New, Hot)
  OPERATIONS(OnClick)

  Ref<UIWindowShop> Parent;
  Ref<Button> Btn;
  // While this is null, `ShopTypeID` answers with an empty string.
  const ShopTypeInfo* Data = nullptr;
  bool Selected = false;

  std::string ShopTypeID() const;
  void Set(UIWindowShop& parent, const ShopTypeInfo* data);
  void UpdateSpecial();
  void OnClick();
  void OnSelect(bool selected);
};
