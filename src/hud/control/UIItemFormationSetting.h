#pragma once

#include "hud/control/ControlSelector.h"

class UiImage;
struct FormationInfo;

// The selector of the formations that last.
class UIItemFormationSetting : public ControlSelector {
 public:
  void Init();  // Only the first call counts.
  void UpdateSelected();
};

// A key beside the stick that changes to one formation at once.
class UIItemFormationHotKey : public Component {
 public:
  Ref<UiImage> Icon;
  FIELDS(Icon)
  OPERATIONS(OnClick)
  const FormationInfo* Data = nullptr;
  std::function<void()> ClickCallback;  // It runs when the squad has taken up the formation.

  void Set(std::string_view formationID, std::function<void()> callback);  // An unknown id hides the key.
  void Deactive() { Host().Active(false); }
  void OnClick();
};
