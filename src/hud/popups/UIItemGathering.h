#pragma once

#include <functional>

#include "engine/scene/ComponentClass.h"

class Label;
class UIItemIcon;
struct RewardItemData;

// One row of the list of loot. It only shows its reward, which stays in the container's record.
class UIItemGathering : public Component {
 public:
  Ref<UIItemIcon> ItemIcon;
  Ref<Label> Title;
  FIELDS(ItemIcon, Title)
  OPERATIONS(Click)
  int Index = -1;  // This is the reward's place in the container.
  std::function<void(int index)> OnRemove;

  void Set(const RewardItemData& reward, int index, std::function<void(int index)> onRemove);
  void Show(const RewardItemData& reward);
  void Click();
  void Remove();
};
