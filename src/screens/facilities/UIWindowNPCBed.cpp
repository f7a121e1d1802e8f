/*
 * Shows what a night in the bed gives and starts the sleep. UpdateData picks the row for the
 * facility's grade, and both the text and the action read it, so it has to run before them.
 */
#include "screens/facilities/UIWindowNPCBed.h"

#include "core/text/STRING.h"
#include "data/stats/AbilityInfo.h"
#include "data/stats/BuffInfo.h"
#include "data/supports/BedInfo.h"
#include "flow/world/WorldMain.h"
#include "save/records/UserNPC.h"

COMPONENT(UIWindowNPCBed);

std::string UIWindowNPCBed::ItemName() const { return STRING::Get("TXT_BED_TITLE"); }

void UIWindowNPCBed::UpdateData() { BedData = BED_INFO::Get(UserNPCData->Grade); }

std::string UIWindowNPCBed::GetNPCContents() const {
  const BuffInfo* const buff = BedData ? BUFF_INFO::Get(BedData->BuffID()) : nullptr;
  if (!buff) return {};
  std::string text = STRING::Get("TXT_BED_BUFF_01") + '\n' + STRING::Get("TXT_BED_BUFF_02");
  // The same number picks the option's type and its place in BuffValue, so entry 0 isn't read
  // here.
  for (const int i : {1, 2}) {
    const eOptionType type = BUFF_INFO::GetOption(BedData->BuffID(), i);
    const std::string option = ABILITY_INFO::ToString(type, BedData->BuffValue[i], true, true);
    if (!option.empty()) text += '\n' + STRING::GetFormat("TXT_BED_BUFF_03", BedData->DeBuffDuration, option);
  }
  return text;
}

void UIWindowNPCBed::OnActionNPC() {
  if (BedData) WorldMain::Inst().Sleep(*BedData);
}
