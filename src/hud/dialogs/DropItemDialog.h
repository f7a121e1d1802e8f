#pragma once

#include "hud/dialogs/BaseDialog.h"

class DropItemBox;
class Label;
class UiImage;

// The label beside a box on the ground names what is in it. It waits until there is room for it, and a crowded fight
// over.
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

 private:
  Overhead::eRank Rank() const override { return Overhead::eRank::Loot; }
  void TakePlace() override;

  Overhead::Patience patience_;
};
