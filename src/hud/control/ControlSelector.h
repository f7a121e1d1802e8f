#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/scene/ComponentClass.h"

class UIItemControlSetting;

// A row of choices that folds out between the thumbs. Its keys come from the pool and go back when it is destroyed.
class ControlSelector : public Component {
 public:
  std::vector<LifeRef<UIItemControlSetting>> Items;

 protected:
  void AddItem(std::string_view sprite, std::string_view titleKey, std::string_view id, std::function<void()> onClick);
  void Mark(std::string_view chosenID);
  void OnDestroy() override;

  bool isInit_ = false;
};
