/*
 * Looks up characters, buffs and formation keys in the saved data, and puts the squad back after
 * an event. A character's TeamSlot decides his place: 0 is outside the team, 1 leads, and 2 and
 * above follow. TeamFrom turns these numbers into ordered lists, on which GetTeams, GetMembers and
 * SortMembers rest.
 */
#include "data/squad/CharInfo.h"
#include "data/zones/MapZonePosInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "save/records/Place.h"

namespace {

std::vector<Saved<UserChar>> TeamFrom(int slot) {
  auto team = USER::Data().CharList.FindAll([&](const UserChar& character) { return character.TeamSlot >= slot; });
  // The sort is stable, so characters that share a slot stay in the order of the saved list.
  std::ranges::stable_sort(team, {}, [](const auto& character) { return character->TeamSlot; });
  return team;
}

}  // namespace

Saved<UserChar> USER::GetChar(std::string_view id) { return Data().CharList.Find(&UserChar::CharID, id); }
Saved<UserChar> USER::GetTeam(int teamSlot) { return Data().CharList.Find(&UserChar::TeamSlot, teamSlot); }
std::vector<Saved<UserChar>> USER::GetTeams() { return TeamFrom(1); }
std::vector<Saved<UserChar>> USER::GetMembers() { return TeamFrom(2); }

void USER::SortMembers() {
  int slot = 2;
  // Slots 2, 4 and 5 become 2, 3 and 4. The list is complete before the first slot changes, so the
  // new numbers can't disturb the search.
  for (const auto& member : GetMembers()) member->TeamSlot = slot++;
}

int USER::GetTeamSlot(std::string_view id) {
  const auto character = GetChar(id);
  // An unknown character gives 0, the same as one who is not in the team.
  return character ? character->TeamSlot : 0;
}

bool USER::IsTeam(std::string_view id) { return GetTeamSlot(id) > 0; }

int USER::GetMaxCharLv() {
  // The search starts at 1, so a list without characters still gives a valid level.
  int highest = 1;
  for (const UserChar& character : Data().CharList) highest = std::max(highest, character.Level);
  return highest;
}

Saved<UserChar> USER::UnlockChar(std::string_view id, int teamSlot) {
  const auto character = Data().UnlockChar(id, teamSlot);
  SAVE(true);
  return character;
}

std::vector<Saved<UserBuff>> USER::GetBuffs(std::string_view charID) {
  return Data().BuffList.FindAll([&](const UserBuff& buff) { return buff.IsSameOwner(charID); });
}

Saved<UserBuff> USER::GetBuff(std::string_view charID, std::string_view buffID, std::string_view buffTypeID) {
  // Either id is enough for a match. An empty one is skipped, or it would match buffs that have no
  // such id; with both empty nothing is found.
  return Data().BuffList.Find([&](const UserBuff& buff) {
    return buff.IsSameOwner(charID) &&
           ((!buffID.empty() && buff.ID == buffID) || (!buffTypeID.empty() && buff.TypeID == buffTypeID));
  });
}

void USER::RefreshBuff() {
  Data().BuffList.Remove([](const UserBuff& buff) { return !buff.Valid(); });
}

bool USER::IsFormationHotKey(std::string_view formationID) {
  return std::ranges::count(Option().FormationHotKeys, formationID) > 0;
}

bool USER::AddFormationHotKey(std::string_view formationID) {
  // At most two formations have a key, and none has both.
  if (Option().FormationHotKeys.size() >= 2 || IsFormationHotKey(formationID)) return false;
  Option().FormationHotKeys.emplace_back(formationID);
  return true;
}

void USER::DelFormationHotKey(std::string_view formationID) { std::erase(Option().FormationHotKeys, formationID); }

void USER::RestoreEventData() {
  // The stored data is taken out as it is read, which leaves a fresh record behind.
  const UserEventRestoreData before = std::exchange(Event().RestoreData, {});
  if (!before.Valid) return;
  // These resets must come before the slots are given out, so that a character in both lists ends
  // up in the team.
  for (const std::string& id : before.ResetChars)
    if (const auto character = GetChar(id)) {
      character->TeamSlot = 0;
      character->HP = CHAR_INFO::GetHP(id) + Hooks::BonusHealth(*character);
    }
  int slot = 0;
  for (const std::string& id : before.Teams) {
    // The slot moves on even if the character isn't found, so the others keep their places: with
    // the second of three missing, the slots are 1 and 3.
    ++slot;
    if (const auto character = GetChar(id)) character->TeamSlot = slot;
  }
  Option().IsDmgDisplay = before.IsDmgDisplay;
  for (UserSpawnMob& mob : Data().World.Mobs)
    if (mob.MapID == before.ClearZoneDataID) mob.OnDie();
  // A game that begins here makes no move that would tell it on which world map the zone lies.
  const ZoneInfo* const zone = ZONE_INFO::GetByDataID(before.MoveZoneDataID);
  Data().World.SetMap(zone ? MAP_ZONE_POS_INFO::GetMapID(zone->ZoneID()) : "", before.MoveZoneDataID,
                      Place::Read3(before.MoveZonePos));
}
