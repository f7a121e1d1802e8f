#pragma once

#include "presentation/windows/BaseLayoutItem.h"

class Button;
class Label;
class UiImage;

// A row of a list in which one row is always the chosen one. A locked row can be chosen too, to see what it asks for.
class LayoutItemSelectable : public BaseLayoutItem {
 public:
  Ref<Label> Name;
  Ref<UiImage> LockImg, RewardImg;
  Ref<UiRect> SelectedBG;
  FIELDS(Name, LockImg, RewardImg, SelectedBG)

  Ref<Button> Btn;
  bool IsLock = false;

  bool Selected() const;
  void SetSelect(bool selected);

 protected:
  void OnPlace() override;
  void OnFrame() override;
  virtual bool HasReward() const { return false; }  // It is true while something waits to be claimed.
  void ShowName(std::string name);
  Color TextColor() const;
};
