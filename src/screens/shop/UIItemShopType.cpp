/*
 * Fills one tab from its shop type and hands a click to the window, which redraws the shop for
 * that type.
 */
#include "screens/shop/UIItemShopType.h"

#include "core/text/STRING.h"
#include "data/trade/ShopTypeInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "screens/shop/UIWindowShop.h"

COMPONENT(UIItemShopType);

std::string UIItemShopType::ShopTypeID() const { return Data ? Data->ShopTypeID() : ""; }

// With null data the tab isn't activated, and both badges go off.
void UIItemShopType::Set(UIWindowShop& parent, const ShopTypeInfo* data) {
  Util::FindComponent(this, Btn);
  Parent = &parent;
  Data = data;
  if (data) {
    SPRITE_INFO::SetSprite(Icon, data->Icon());
    Name->Text = STRING::Get(data->Name());
    Util::SetActive(this, true);
  }
  UpdateSpecial();
}

void UIItemShopType::UpdateSpecial() {
  Util::SetActive(Hot, Data && Data->ShopState == eShopState::HOT);
  Util::SetActive(New, Data && Data->ShopState == eShopState::NEW);
}

void UIItemShopType::OnClick() {
  // The window first deselects its current tab, which may be this very one, so this tab must be
  // selected afterwards.
  Parent->OnType(*this);
  OnSelect(true);
}

void UIItemShopType::OnSelect(bool selected) {
  Selected = selected;
  Util::SetActive(Select, selected);
  Btn->Interactable(!selected);
}
