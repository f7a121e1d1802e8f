/*
 * Gets the type of a skill by parsing its ID as an enum name.
 */
#include "data/squad/ActiveSkillInfo.h"

#include "core/text/Cells.h"

TABLE(ActiveSkillInfo);

eActiveSkillType ACTIVE_SKILL_INFO::GetActiveSkillType(const ActiveSkillInfo& data) {
  eActiveSkillType type;
  Util::EnumParse(data.ActiveSkillID(), type);
  return type;
}
