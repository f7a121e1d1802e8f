#pragma once

#include "presentation/windows/BaseLayoutItem.h"
#include "save/Records.h"

class Button;
class Label;
class UIItemIcon;
class UserItemData;

// One cell of the backpack or of a storage.
class LayoutItemInventory : public BaseLayoutItem {
 public:
  Ref<Label> Test;
  Ref<UIItemIcon> ItemIcon;  // It lies on the cell's own object unless the template names another.
  FIELDS(Test, ItemIcon)
  Ref<Button> Btn;
  Saved<UserItemData> Data;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserItemData>& data);
  void SetData(Saved<UserItemData> data);
  void UpdateInfo();
  bool IsEmpty() const { return !Data; }
  bool IsEquals(int64_t key) const;

 protected:
  void OnPlace() override;
};
