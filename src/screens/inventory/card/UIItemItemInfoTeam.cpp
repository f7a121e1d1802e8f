/*
 * Ties one place to a member and shows him by his ID, or frees the place when given null.
 */
#include "screens/inventory/card/UIItemItemInfoTeam.h"

#include "engine/ui/Toggle.h"
#include "screens/widgets/UIChar.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIItemItemInfoTeam);

void UIItemItemInfoTeam::Set(TeamChar* member) {
  MyChar = member;
  Host().Active(member != nullptr);
  if (member)
    Char->SetPublic(member->CharID());
  else
    MyToggle->On(false);
}
