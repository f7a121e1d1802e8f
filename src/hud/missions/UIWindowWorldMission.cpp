/*
 * Lists the whole mission table and shows the name and level of the chosen row. The list holds
 * pointers into the table itself, and ShowList ends by choosing a row, which calls SetInfo.
 */
#include "hud/missions/UIWindowWorldMission.h"

#include "core/text/STRING.h"
#include "data/missions/WorldMissionInfo.h"
#include "engine/ui/Label.h"

COMPONENT(UIWindowWorldMission);

void UIWindowWorldMission::Show() {
  Base::Show();
  std::vector<const WorldMissionInfo*> all;
  for (const WorldMissionInfo& mission : WORLD_MISSION_INFO::Rows()) all.push_back(&mission);
  ShowList(std::move(all));
}

void UIWindowWorldMission::SetInfo(const LayoutItemWorldMission& row) {
  Data = row.Data;
  Title->Text = STRING::Get(Data->WorldMissionName());
  Level->Text = STRING::GetFormat("TXT_UI_WM_01", Data->Lv());
}
