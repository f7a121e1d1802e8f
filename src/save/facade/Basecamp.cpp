/*
 * Finds the saved records of the base camp, the drones and walkers, the tactical support and the
 * fog by their ids. Each getter for a record looks in its list first and returns a hit; only then
 * does it add a record or give null. The stat functions go through ForEachStat, which lets GetNPC
 * create, so even reading a bonus can add records to the save data.
 */
#include "data/supports/StatObjectInfo.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"

namespace {

// This visits what the facilities give the squad, each by its grade. One that nobody has been to yet is known from here
// on.
void ForEachStat(const auto& visit) {
  for (const std::string& id : STAT_OBJECT_INFO::IDList())
    if (const auto npc = USER::GetNPC(id, true); npc && npc->UseStat()) visit(npc->StatData());
}

}  // namespace

Saved<UserNPC> USER::GetNPC(std::string_view npcID, bool create) {
  const auto known = Data().NPCList.Find(&UserNPC::ID, npcID);
  if (known || !create) return known;
  auto made = UserNPC::Create(npcID);
  // Even with `create` the result can be null, because Create may give nothing for an id.
  return made ? Data().OnCreateNPC(std::move(*made)) : nullptr;
}

int USER::GetNPCGrade(std::string_view npcID) {
  const auto npc = GetNPC(npcID, false);
  // Asking for a grade adds no record; an NPC without one has grade 0.
  return npc ? npc->Grade : 0;
}

float USER::GetNPCStatValue(eOptionType optionType) {
  float sum = 0;
  ForEachStat([&](const StatObjectInfo* stat) { sum += STAT_OBJECT_INFO::GetValue(stat, optionType); });
  return sum;
}

OptionList USER::GetNPCStatOptions() {
  OptionList all;
  ForEachStat([&](const StatObjectInfo* stat) {
    // The options need a name of their own, since `begin` and `end` must come from the same list.
    const OptionList options = STAT_OBJECT_INFO::GetOptions(stat);
    all.insert(all.end(), options.begin(), options.end());
  });
  return all;
}

Saved<UserDroneNPC> USER::GetDroneNPC(std::string_view npcID, bool create) {
  const auto drone = Data().DroneNPCList.Find(&UserDroneNPC::ID, npcID);
  return drone || !create ? drone : Data().DroneNPCList.Add({std::string(npcID), {}});
}

Saved<UserGoliathNPC> USER::GetGoliathNPC(std::string_view npcID, bool create) {
  const auto goliath = Data().GoliathNPCList.Find(&UserGoliathNPC::ID, npcID);
  if (goliath || !create) return goliath;
  const auto standing = Hooks::FindNPC(npcID);
  // Map, place and direction are copied from the walker, so without one standing there no record
  // can be made.
  if (!standing) return nullptr;
  return Data().GoliathNPCList.Add(UserGoliathNPC::Create(npcID, Hooks::CurMapID(), standing->Pos, standing->Flip));
}

Saved<UserTacticalNPC> USER::GetTacticalNPC(std::string_view tacticalID) {
  const auto support = Data().TacticalNPCList.Find(&UserTacticalNPC::ID, tacticalID);
  // There is no `create` flag here: asking is enough to add the record.
  return support ? support : Data().TacticalNPCList.Add({std::string(tacticalID)});
}

Saved<UserFog> USER::GetFogData(std::string_view mapID) {
  const auto fog = Data().Fogs.Find(&UserFog::MapID, mapID);
  return fog ? fog : Data().Fogs.Add({std::string(mapID), {}});
}
