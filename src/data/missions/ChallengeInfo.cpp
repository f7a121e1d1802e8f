/*
 * Turns a challenge row into what the player sees and meets: its monsters with their names and
 * types, the unlock conditions and the rewards. The monster texts build on `GetMobDatas`, then
 * look up each ID in `MONSTER_INFO` and pass over those without a row. `GetUnlockStr` only words
 * the conditions, while `IsLock` compares them with the player's progress. The functions that take
 * a row pointer give an empty result for null.
 */
#include "data/missions/ChallengeInfo.h"

#include <algorithm>

#include "core/math/Geometry.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "core/util/Collections.h"
#include "data/Hooks.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/monsters/MonsterInfo.h"

TABLE(ChallengeInfo);

static const RowIndex byZone(&ChallengeInfo::ZoneID);

namespace {

std::string Joined(const std::vector<std::string>& parts) {
  std::string text;
  for (const std::string& part : parts) {
    Extension::AppendBefore(text, ", ");
    text += part;
  }
  return text;
}

}  // namespace

std::vector<const ChallengeInfo*> CHALLENGE_INFO::GetList() { return SortedBy(&ChallengeInfo::DisplayPriority); }

const ChallengeInfo* CHALLENGE_INFO::GetByZoneID(std::string_view zoneID) { return byZone.First(zoneID); }

std::vector<CHALLENGE_INFO::MobData> CHALLENGE_INFO::GetMobDatas(const ChallengeInfo* data, bool duplication) {
  std::vector<MobData> mobs;
  // The null check sits in the loop condition, so a missing row runs no pass. Slots count from 1,
  // like the columns.
  for (int slot = 1; data && slot <= 3; ++slot) {
    const std::string id = data->ChallengeMobID(slot);
    if (id.empty()) continue;
    // With `duplication` the search is skipped, so each filled slot adds its own entry. Otherwise
    // a repeated ID only raises the count of the first entry, whose position, scale and direction
    // stay. Slots A, A, B then give A with a count of 2 and B with 1.
    const auto known = duplication ? mobs.end() : std::ranges::find(mobs, id, &MobData::ID);
    const auto& mob = data->Mob[slot];
    if (known == mobs.end())
      mobs.push_back({id, mob.Pos, mob.Scale, mob.Reverse});
    else
      ++known->Count;
  }
  return mobs;
}

std::vector<std::string> CHALLENGE_INFO::GetMonsterIDs(const ChallengeInfo* data, bool duplication) {
  std::vector<std::string> ids;
  for (const MobData& mob : GetMobDatas(data, duplication)) ids.push_back(mob.ID);
  return ids;
}

std::string CHALLENGE_INFO::GetName(const ChallengeInfo* data) {
  std::vector<std::string> names;
  for (const MobData& mob : GetMobDatas(data, false))
    if (const MonsterInfo* const monster = MONSTER_INFO::Get(mob.ID)) {
      const std::string name = STRING::Get(monster->Name());
      names.push_back(mob.Count > 1 ? Format("{0} x{1}", name, mob.Count) : name);
    }
  return Joined(names);
}

std::string CHALLENGE_INFO::GetMonsterTypeStr(const ChallengeInfo* data) {
  std::vector<eMonsterSubType> types;
  // Repeated IDs are already merged here, but different monsters can still share a sub-type.
  for (const std::string& id : GetMonsterIDs(data, false))
    if (const MonsterInfo* const monster = MONSTER_INFO::Get(id))
      if (monster->MonsterSubType != eMonsterSubType::None) Extension::AddConfirm(types, monster->MonsterSubType);
  std::vector<std::string> names;
  std::ranges::transform(types, std::back_inserter(names), MONSTER_INFO::ToStringData);
  return Joined(names);
}

std::string CHALLENGE_INFO::GetUnlockStr(const ChallengeInfo* data) {
  if (!data) return {};
  std::vector<std::string> conditions;
  // The generic parameter lets one lambda take both numbers and looked-up names.
  const auto add = [&](std::string_view key, const auto& value) {
    conditions.push_back(STRING::GetFormat(key, value));
  };
  // A condition that is 0, or whose ID has no row, adds nothing to the text.
  if (data->MinLv() > 0) add("TXT_CHALLENGE_CONDITION_LV", data->MinLv());
  if (const MonsterInfo* const monster = MONSTER_INFO::Get(data->KillID()))
    add("TXT_CHALLENGE_CONDITION_KILL", STRING::Get(monster->Name()));
  if (const WorldMissionAInfo* const stage = WORLD_MISSION_A_INFO::Get(data->ClearWMID()))
    add("TXT_CHALLENGE_CONDITION_WM", STRING::Get(stage->Name()));
  if (data->ClearChallenge() > 0) add("TXT_CHALLENGE_CONDITION_CHALLENGE", data->ClearChallenge());
  return Joined(conditions);
}

bool CHALLENGE_INFO::IsLock(const ChallengeInfo& data) {
  // One unmet condition is enough to lock. Reaching the level exactly suffices: a `MinLv` of 20
  // locks at 19 and not at 20. `KillID` is checked for being empty first, so that a challenge
  // without a required kill is not locked by it.
  return Hooks::MaxCharLv() < data.MinLv() || (!data.KillID.Empty() && !Hooks::IsMobDead(data.KillID())) ||
         WORLD_MISSION_A_INFO::IsProgress(data.ClearWMID()) || Hooks::ChallengesDone() < data.ClearChallenge();
}

bool CHALLENGE_INFO::TryGetReward(const ChallengeInfo& data, int index, RewardItemData& reward) {
  // `index` counts from 0 and the columns from 1, so index 0 reads `Reward` 1.
  const auto& item = data.Reward[index + 1];
  reward = {item.ItemID(), item.ItemCount(), item.ItemQuailty()};
  return Util::Compare(index, 0, 5);
}
