/*
 * Fills a pooled entry with a character's portrait and name, and keeps the action to run on a tap.
 */
#include "screens/widgets/UIItemChar.h"

#include "core/object/ObjectPool.h"
#include "data/squad/CharInfo.h"
#include "engine/ui/Label.h"
#include "screens/widgets/UIChar.h"

COMPONENT(UIItemChar);

UIItemChar* UIItemChar::Spawn(std::string_view templateName, Object* parent) {
  return ObjectPool::Spawn<UIItemChar>(templateName, parent);
}

void UIItemChar::Set(std::string_view charID, std::function<void()> click) {
  Host().Active(true);
  SetCharUI(charID);
  // The label is optional, while SetCharUI needs the portrait widget to be there.
  if (Name) Name->Text = CHAR_INFO::GetName(charID);
  Click = std::move(click);
}

void UIItemChar::SetCharUI(std::string_view charID) { Char->SetPublic(charID); }

void UIItemChar::OnClick() {
  if (const auto click = Click) click();  // It is a copy, since the call may fill this entry anew.
}
