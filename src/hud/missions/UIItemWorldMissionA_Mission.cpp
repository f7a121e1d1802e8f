/*
 * Shows a task's name with its count, such as (3/10), or with the word for complete once the count
 * reaches the maximum.
 */
#include "hud/missions/UIItemWorldMissionA_Mission.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/missions/MissionInfo.h"
#include "engine/ui/Label.h"
#include "save/facade/USER.h"

COMPONENT(UIItemWorldMissionA_Mission);

void UIItemWorldMissionA_Mission::Set(std::string_view missionID) {
  int cur, max;
  // Both numbers start without a value and may be read only after a true answer.
  const bool isMission = USER::GetMissionCountMax(missionID, cur, max);
  Util::SetActive(this, isMission);
  if (!isMission) return;
  const std::string name = STRING::Get(MISSION_INFO::Get(missionID)->MissionName());
  Name->Text =
      cur < max ? Format("{0} ({1}/{2})", name, cur, max) : Format("{0} ({1})", name, STRING::Get("TXT_COMPLETE"));
}
