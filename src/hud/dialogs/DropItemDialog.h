#pragma once

#include "hud/dialogs/BaseDialog.h"

class DropItemBox;
class Label;
class UiImage;

// The label beside a box on the ground names what is in it.
class DropItemDialog : public BaseDialog {
 public:
  Ref<Label> Name;
  Ref<UiImage> Icon_Def, Icon_Lost;
  FIELDS(Name, Icon_Def, Icon_Lost)
  LifeRef<DropItemBox> Item;

  static DropItemDialog* Create(DropItemBox& box);  // It is hidden until the box shows it.

  void Set(DropItemBox& box);
  void UpdateName();
  void UpdateIcon();
};
