/*
 * Progress is written straight into the `USER` data instead of being played. `TakeShortcut` has
 * the squad join before it is outfitted, completes the story up to the given step, enters a map
 * that depends on that step, and saves last so that the save holds all of it.
 */
#include "tools/autoplay/story/Shortcut.h"

#include "data/items/ItemInfo.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/squad/CharInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "engine/base/Text.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "tools/autoplay/story/Steps.h"
#include "tools/play/Script.h"

namespace Autoplay {

namespace {

constexpr int LevelsPerMark = 5, HighestMark = 8, OfEachMaterial = 99, FirstShortcut = 4, FarSide = 10;
constexpr int Fine = 2, HighestUpgrade = 10, Kits = 50, FirstPatches = 30;
constexpr size_t RoundsFlown = 5;

// M1002 runs beside M1001, so nothing names it as the next.
const MissionInfo& After(const MissionInfo& mission) {
  return *MISSION_INFO::Get(mission.MissionID == "M1001" ? "M1002" : mission.NextMissionID());
}

// Besides the story steps, the counter is set to the full count and an upgraded NPC gets grade 1,
// so that the data agrees with a mission that was really played.
void Complete(const MissionInfo& mission) {
  USER::SaveStoryStep(mission.MissionID(), eStoryStepState::End);
  if (mission.StoryStepState == eStoryStepState::End)
    USER::SaveStoryStep(mission.EndStoryStepID(), eStoryStepState::End);
  if (mission.MissionType == eMissionType::NPCUpgrade) USER::GetNPC(mission.MissionValue(), true)->Grade = 1;
  USER::Data().MissionCounter.SetCount(mission.MissionType, mission.MissionValue(), mission.WMissionAID(),
                                       mission.MIssionCount());
}

// `step` counts from 1. The loop also advances after the last mission, so `mission` ends up on the
// one that follows, which is then started. The step's `LastMission` must lie on this chain, or the
// loop finds no end.
void CompleteStory(int step) {
  const MissionInfo* mission = MISSION_INFO::Get("M0001");
  for (bool isLast = false; !isLast; mission = &After(*mission)) {
    Complete(*mission);
    isLast = mission->MissionID == Step::All()[step - 1].LastMission;
  }
  USER::SaveStoryStep(mission->MissionID(), eStoryStepState::Start);
  if (mission->MissionID == "M1001") USER::SaveStoryStep("M1002", eStoryStepState::Start);
  if (step < FarSide) return;
  for (const WorldMissionAInfo* const round : WORLD_MISSION_A_INFO::GetList(1) | std::views::take(RoundsFlown))
    for (const std::string& task : WORLD_MISSION_A_INFO::GetMissionIDs(*round)) Complete(*MISSION_INFO::Get(task));
}

void Outfit(UserChar& member, int level) {
  const bool isStrong = level == Strong;
  // This rounds up: level 10 gives mark 2, level 11 gives 3, and from level 36 on it stays at 8.
  const int mark = std::min((level + LevelsPerMark - 1) / LevelsPerMark, HighestMark);
  // The gun's line is taken from the weapon already held, so each member keeps his kind of gun.
  // Line plus mark is the item's ID, which works only if that weapon is the line's mark 1.
  const int gun = *ParseNumber<int>(USER::Inventory().GetWeapon(member.CharID, 0)->ID) - 1;
  for (const int line : {gun, 20000, 21000, 22000, 23000, 24000}) {
    const auto item = USER::AddItem(std::to_string(line + mark), isStrong ? Fine : 0, isStrong ? HighestUpgrade : 0);
    USER::Inventory().Equip(item->Key(), member.CharID, 0);
  }
  member.SetLevel(level);
  member.HP = std::numeric_limits<short>::max();
  // Skills are raised to their highest level only for `Strong`.
  if (!isStrong) return;
  for (const SkillTreeInfo* const slot : SKILL_TREE_INFO::Get(member.Data()->SkillID()))
    member.SetSkillLevel(slot->SkillID(), SKILL_INFO::GetMaxLevel(slot->SkillID()));
}

// Kits are given at every level, materials only at `Strong`.
void FillBag(int level) {
  USER::AddItem(level < FirstPatches ? "42002" : "42004", Kits, 0, 0);
  for (const ItemInfo& item : ITEM_INFO::Rows())
    if (item.ItemType == eItemType::Material && level == Strong) USER::AddItem(item.ItemID(), OfEachMaterial, 0, 0);
}

// Steps 10 and 11 share a map, 12 has its own, and all later ones share the last.
void EnterWorld(Play& game, int step) {
  if (step < FarSide) return game.Enter("Zone_X11Y15", {7.8f, 5.3f});
  if (step < 12) return game.Enter("Zone_KX01Y01", {7.8f, 5.3f});
  step == 12 ? game.Enter("Zone_CD_X06Y03", {-11.87f, -75.17f}) : game.Enter("Zone_CD_X03Y09", {-3.5f, -3.5f});
}

}  // namespace

void TakeShortcut(Play& game, int step, int level) {
  // The check comes before any change to the data, so a refused step leaves the game as it was.
  if (step < FirstShortcut || step >= Step::Ending) throw std::runtime_error("no progress is made up for that step");
  Script(game).Run("taught; join 10002 10003 10004; facility 2004");
  for (const auto& member : USER::GetTeams()) Outfit(*member, level);
  FillBag(level);
  CompleteStory(step);
  EnterWorld(game, step);
  USER::SAVE(true);
}

}  // namespace Autoplay
