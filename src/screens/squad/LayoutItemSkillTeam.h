#pragma once

#include "presentation/windows/BaseLayoutItem.h"
#include "save/Records.h"

class Button;
class Label;
class UIChar;
struct UserChar;

// One character in the rail of the skill window, with the points that he has left.
class LayoutItemSkillTeam : public BaseLayoutItem {
 public:
  Ref<UIChar> Char;
  Ref<Label> Name;
  Ref<UiRect> SelectedBG;
  FIELDS(Char, Name, SelectedBG)

  Saved<UserChar> Data;
  Ref<Button> Btn;
  bool IsShop = false;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserChar>& data);
  void UpdateItem() override;
  bool Selected() const { return SelectedBG->Host().Active(); }
  void SetSelect(bool selected);

 protected:
  void OnPlace() override;
};
