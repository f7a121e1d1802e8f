#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "presentation/windows/BaseLayoutItem.h"

// One row in the list of a facility. While it is the chosen one it has a frame and can't be tapped.
class LayoutItemOffer : public BaseLayoutItem {
 public:
  Ref<Label> Name, Desc;
  Ref<UiRect> SelectedBG;
  FIELDS(Name, Desc, SelectedBG)

  Ref<Button> Btn;

  bool Selected() const { return SelectedBG->Host().Active(); }
  void SetSelect(bool selected);
  void SetContents(std::string_view name, std::string_view desc);

 protected:
  void OnPlace() override { Btn = Get<Button>(); }
};
