#pragma once

#include "hud/control/ControlSelector.h"

class UIItemFireTypeAuto;
class UiRect;
struct FireTypeInfo;

// The selector of the squad's fire mode, which ends with the switch for firing by itself.
class UIItemFireTypeSetting : public ControlSelector {
 public:
  Ref<UiRect> Bar;  // It stands between the modes and the switch.
  FIELDS(Bar)
  LifeRef<UIItemFireTypeAuto> Auto;

  void Init();  // Only the first call counts.
  void UpdateSelected();
  void UpdaetAuto();

 private:
  void Choose(const FireTypeInfo& data);
  void OnDestroy() override;
};
