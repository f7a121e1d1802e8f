#pragma once

#include "hud/dialogs/BaseDialog.h"

class DropItemBox;
class Label;
class UiImage;

// The label over a box on the ground names what is in it. It waits until a crowded fight is over.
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
  void OnUpdate() override;

 private:
  void KeepClearOfOthers();
};
