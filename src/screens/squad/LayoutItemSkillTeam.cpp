/*
 * Fills one character's entry in the rail. `OnPlace` finds the button that `SetSelect` needs, and
 * `Init` leaves the entry deselected.
 */
#include "screens/squad/LayoutItemSkillTeam.h"

#include "core/text/Format.h"
#include "core/text/Texts.h"
#include "data/squad/CharInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "save/records/UserChar.h"
#include "screens/squad/UIWindowSkill.h"
#include "screens/widgets/UIChar.h"

COMPONENT(LayoutItemSkillTeam);

void LayoutItemSkillTeam::OnPlace() { Btn = Get<Button>(); }

void LayoutItemSkillTeam::Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserChar>& data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  Data = data;
  Char->SetPublic(data->CharID);
  // The cast is unchecked, so the parent must be a `UIWindowSkill`. The flag has to be read before
  // `UpdateItem`, which leaves out the points when it is set.
  IsShop = static_cast<UIWindowSkill*>(parentWin)->IsShop;
  UpdateItem();
  SetSelect(false);
}

void LayoutItemSkillTeam::UpdateItem() {
  Name->Text = CHAR_INFO::GetName(Data->CharID);
  if (IsShop) return;
  const int points = Data->RemainSkillPoint();
  const std::string_view color = points > 0 ? "#FFF26B" : "#FFFFFF";
  // With 3 points left the name is followed by "(3)", the number in the highlight colour.
  Name->Text = Format("{0} ({1})", Name->Text, Extension::GetColorText(std::to_string(points), color));
}

void LayoutItemSkillTeam::SetSelect(bool selected) {
  Btn->Interactable(!selected);
  Util::SetActive(SelectedBG, selected);
}
