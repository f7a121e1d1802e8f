/*
 * Decides what is behind a door. `MakeData` turns the rate columns into possible outcomes, and
 * `Open` draws one of them by rate. The outcome's index then leads to the survivor or the monster
 * group, while items are rolled separately by `GetRewardItems`.
 */
#include "data/places/DoorInfo.h"

#include <algorithm>

#include "core/math/Chance.h"
#include "data/Drops.h"

TABLE(DoorInfo);

std::optional<DoorOpenData> DoorOpenData::Create(eDoorOpenType type, float rate, int index) {
  return rate > 0 ? std::optional(DoorOpenData{type, rate, index}) : std::nullopt;
}

std::vector<DoorOpenData> DOOR_INFO::MakeData(const DoorInfo& data) {
  std::vector<DoorOpenData> outcomes;
  const auto add = [&](eDoorOpenType type, const auto& rates) {
    // The index also counts rates that give no outcome, so it keeps matching the columns. With
    // survivor rates 0 and 0.3, the only outcome has index 1, which `GetSurvivor` reads from
    // column 2.
    int index = 0;
    for (const float rate : rates)
      if (const auto outcome = DoorOpenData::Create(type, rate, index++)) outcomes.push_back(*outcome);
  };
  add(eDoorOpenType::Survivor, data.SurvivorRate);
  add(eDoorOpenType::Monster, data.MonsterGRate);
  add(eDoorOpenType::Item, std::array{data.RewardRate});
  return outcomes;
}

std::optional<DoorOpenData> DOOR_INFO::Open(const DoorInfo* data) {
  if (!data) return {};
  const auto outcomes = MakeData(*data);
  std::vector<float> rates;
  for (const DoorOpenData& outcome : outcomes) rates.push_back(outcome.Rate);
  const DoorOpenData drawn = Util::RandRate(outcomes, rates);
  // The type `None` is that of a default value, and callers get it as no outcome.
  return drawn.Type == eDoorOpenType::None ? std::nullopt : std::optional(drawn);
}

DOOR_INFO::MonsterGroup DOOR_INFO::GetMonsterGroup(const DoorInfo& data, int index) {
  MonsterGroup group;
  for (const auto& monster : data.G[index + 1].Monster) {
    if (monster.ID.Empty()) continue;
    const std::string id = monster.ID();
    // An id that occurs twice is merged: 2 and 3 of the same monster make one entry of 5.
    const auto known = std::ranges::find(group, id, &MonsterGroup::value_type::first);
    if (known == group.end())
      group.emplace_back(id, monster.Num());
    else
      known->second += monster.Num();
  }
  return group;
}

RewardList DOOR_INFO::GetRewardItems(const DoorInfo* data) {
  if (!data) return {};
  return DropsOf(data->Reward, QUALITY_RAND_INFO::GetDropQuality, data->RandItemID, data->RandItemBonus);
}
