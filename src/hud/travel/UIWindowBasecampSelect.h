#pragma once

#include "combat/rules/Basecamp.h"
#include "presentation/windows/UIWindow.h"

class UIItemWorldSelect;

// The choice between the two basecamps on the way back from a world mission or a challenge.
class UIWindowBasecampSelect : public UIWindow {
 public:
  Ref<UIItemWorldSelect> ItemBasecamp_1, ItemBasecamp_2;
  FIELDS_AFTER(UIWindow, ItemBasecamp_1, ItemBasecamp_2)

  eFunction Function = eFunction::O22_Ride;  // It decides beside whom the squad arrives.
  eBasecampMoveType MoveType = eBasecampMoveType::MoveMap;

  void Open(eFunction function, eBasecampMoveType moveType);
  std::string_view GetNPCID(std::string_view mapID) const;
  void OnBasecamp_1();
  void OnBasecamp_2();

 private:
  void SetItem(UIItemWorldSelect& item, const BasecampPlace& camp, std::function<void()> callback) const;
  void GoBasecamp(const BasecampPlace& camp);
};
