#include "tools/autoplay/story/Shortcut.h"

#include "core/text/Format.h"
#include "data/items/ItemInfo.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "engine/base/Text.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "tools/autoplay/story/Steps.h"
#include "tools/play/Script.h"

namespace Autoplay {

namespace {

constexpr int LevelsPerMark = 5, HighestMark = 8, OfEachMaterial = 99, FirstShortcut = 4, FarSide = 10;
constexpr size_t RoundsFlown = 5;

// M1002 runs beside M1001, so nothing names it as the next.
const MissionInfo& After(const MissionInfo& mission) {
  return *MISSION_INFO::Get(mission.MissionID == "M1001" ? "M1002" : mission.NextMissionID());
}

void Complete(const MissionInfo& mission) {
  USER::SaveStoryStep(mission.MissionID(), eStoryStepState::End);
  if (mission.StoryStepState == eStoryStepState::End)
    USER::SaveStoryStep(mission.EndStoryStepID(), eStoryStepState::End);
  if (mission.MissionType == eMissionType::NPCUpgrade) USER::GetNPC(mission.MissionValue(), true)->Grade = 1;
  USER::Data().MissionCounter.SetCount(mission.MissionType, mission.MissionValue(), mission.WMissionAID(),
                                       mission.MIssionCount());
}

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

void Outfit(Script& script, int level) {
  const int mark = std::min((level + LevelsPerMark - 1) / LevelsPerMark, HighestMark);
  script.Run(Format("taught; join 10002 10003 10004; level {0}; facility 2004; give 42003 20", level));
  for (const auto& member : USER::GetTeams()) {
    const int gun = *ParseNumber<int>(USER::Inventory().GetWeapon(member->CharID, 0)->ID) - 1;
    for (const int line : {gun, 20000, 21000, 22000, 23000, 24000})
      script.Run(Format("equip {0} {1}", member->CharID, line + mark));
    member->HP = std::numeric_limits<short>::max();
  }
  for (const ItemInfo& item : ITEM_INFO::Rows())
    if (item.ItemType == eItemType::Material && level == Strong) USER::AddItem(item.ItemID(), OfEachMaterial, 0, 0);
}

void EnterWorld(Play& game, int step) {
  if (step < FarSide) return game.Enter("Zone_X11Y15", {7.8f, 5.3f});
  if (step < 12) return game.Enter("Zone_KX01Y01", {7.8f, 5.3f});
  step == 12 ? game.Enter("Zone_CD_X06Y03", {-11.87f, -75.17f}) : game.Enter("Zone_CD_X03Y09", {-3.5f, -3.5f});
}

}  // namespace

void TakeShortcut(Play& game, int step, int level) {
  if (step < FirstShortcut || step >= Step::Ending) throw std::runtime_error("no progress is made up for that step");
  Script script(game);
  Outfit(script, level);
  CompleteStory(step);
  EnterWorld(game, step);
  USER::SAVE(true);
}

}  // namespace Autoplay
