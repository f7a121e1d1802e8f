#pragma once

#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class Button;
class Label;
class UiImage;
class UserItemData;
struct ItemInfo;

// A place for something worn or fitted: filled, empty, or not to be used. A tap opens the card of what is in it.
class UIItemSlot : public Component {
 public:
  Ref<Button> Btn;
  Ref<UiImage> Bg, Icon, Grade, Empty, NotUse;
  Ref<Label> Durability, Upgrade;
  FIELDS(Btn, Bg, Icon, Grade, Empty, NotUse, Durability, Upgrade)

  Saved<UserItemData> Item;  // It is absent where only a kind of item is shown, such as the loaded rounds.
  const ItemInfo* Data = nullptr;
  bool IsUse = false;
  bool IsEquip = true;  // The card of a mere kind of item offers commands.

  int TuningPartsGrade() const;  // It is -1 for an empty slot.
  int Quality() const;

  void Set(bool isUse, Saved<UserItemData> item = nullptr);
  void SetData(bool isUse, const ItemInfo* data, bool isEquip = true);
  void SetUse(bool isUse);
  void SetBtnEnable(bool enabled);
  void UpdateSlot();
  void OnClick();
  OPERATIONS(OnClick)

 private:
  void ShowState();
};
