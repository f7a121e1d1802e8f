#pragma once

#include <functional>

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/Records.h"

struct DroneSkinInfo;
struct ShopItemInfo;
struct UserDroneNPC;

// One look in a drone's list. It is worn, owned or for sale, and has a key for each of these.
class UIItemDroneSkin : public Component {
 public:
  Ref<UiImage> Icon;
  Ref<UiRect> Using, Own;
  Ref<Button> BtnItem;
  Ref<UiImage> BtnItemIcon;
  Ref<Label> BtnItemText;
  Ref<UiRect> SelectedBG;
  FIELDS(Icon, Using, Own, BtnItem, BtnItemIcon, BtnItemText, SelectedBG)

  Ref<Button> Btn;
  int Index = 0;
  std::function<void(int index)> Callback;
  std::function<void()> EquipCallback;
  bool NotEnought = false;
  const ShopItemInfo* ShopItemData = nullptr;  // It is only set while the look is for sale.
  const DroneSkinInfo* Data = nullptr;
  Saved<UserDroneNPC> UserData;

  void Set(int index, const DroneSkinInfo& data, std::function<void(int)> callback,
           std::function<void()> equipCallback);
  bool Selected() const { return SelectedBG->Host().Active(); }
  void SetSelect(bool selected);
  void UpdateItem();
  bool Confirm() const;  // If the price can't be paid, this tells the player.
  void SetEquip(bool equip);

  void OnClick();
  void OnBuy();
  void OnEquip();
  void OnUnequip();
  OPERATIONS(OnClick, OnBuy, OnEquip, OnUnequip)

 protected:
  void OnPlace() override { Btn = Get<Button>(); }

 private:
  void ShowPrice();
};
