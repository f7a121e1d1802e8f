/*
 * Describes what a facility does at its present grade: UpdateData finds the row by id and grade,
 * and GetNPCContents makes the text from it, so the lookup has to come first.
 */
#include "screens/facilities/UIWindowNPC_StatObject.h"

#include "core/text/STRING.h"
#include "data/supports/StatObjectInfo.h"
#include "save/records/UserNPC.h"

COMPONENT(UIWindowNPC_StatObject);

std::string UIWindowNPC_StatObject::ItemName() const { return STRING::GetFormat("TXT_TITLE_EFFECT", NPCName()); }

void UIWindowNPC_StatObject::UpdateData() { Data = STAT_OBJECT_INFO::Get(UserNPCData->ID, UserNPCData->Grade); }

std::string UIWindowNPC_StatObject::GetNPCContents() const {
  std::string text = STAT_OBJECT_INFO::GetOptionString(Data);
  if (text.ends_with('\n')) text.pop_back();  // The panel is as high as its text.
  return text;
}
