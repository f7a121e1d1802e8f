/*
 * Manages an NPC's grade, which selects the stat row, so Init and Upgrade look that row up again
 * after setting the grade.
 */
#include "save/records/UserNPC.h"

#include <algorithm>

#include "data/npcs/NPCInfo.h"
#include "data/supports/StatObjectInfo.h"

std::optional<UserNPC> UserNPC::Create(std::string_view id) {
  const NPCInfo* const data = NPC_INFO::Get(id);
  if (!data) return std::nullopt;
  UserNPC made;
  made.ID = id;
  made.Grade = data->StartGrade();
  made.Init();
  return made;
}

void UserNPC::Init() {
  data_ = NPC_INFO::Get(ID);
  // The start grade may lie above UpgradeMax: with 3 and 0, grade 3 is kept.
  if (data_) Grade = std::clamp(Grade, 0, std::max({data_->StartGrade(), data_->UpgradeMax(), 0}));
  Val_Int_1 = std::max(Val_Int_1, 0);
  UpdateStat();
}

void UserNPC::UpdateStat() { statData_ = STAT_OBJECT_INFO::Get(ID, Grade); }

bool UserNPC::Upgrade() {
  if (IsUpgradeMax()) return false;
  ++Grade;
  UpdateStat();
  return true;
}

// Without a table row the NPC counts as fully upgraded, so Upgrade leaves it alone.
bool UserNPC::IsUpgradeMax() const { return !data_ || Grade >= data_->UpgradeMax(); }

float UserNPC::GetEffect() const { return data_ && Grade <= 5 ? data_->NPCEffect[Grade] : 0; }
