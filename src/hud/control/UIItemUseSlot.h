#pragma once

#include <functional>
#include <string>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;
struct ItemInfo;

// One kind and quality of item in a member's panel, with how much it heals and how many there are.
class UIItemUseSlot : public Component {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Count, Value;
  FIELDS(Icon, Count, Value)
  OPERATIONS(OnClick)
  std::function<void(UIItemUseSlot& row)> OnUse;
  std::string ItemID;
  int Quality = 0;
  int ItemValue = 0;  // It heals this much in all.
  int CurCount = 0;

  bool IsEmpty() const { return CurCount <= 0; }
  void Set(std::string_view itemID, int quality, std::function<void(UIItemUseSlot& row)> onUse);
  void UpdateCount();
  void UpdateValue(const ItemInfo& data);
  void OnClick();
  void Remove();
};
