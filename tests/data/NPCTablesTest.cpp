/*
 * Checks how NPCs look, what their upgrades need and which action they take. Looks depend on grade
 * and on the drone skin, upgrades on materials and a story step, and actions on story and zone.
 * The rows come from `Tables`, while skin, story and zone are supplied by overridden hooks, so the
 * same row can be asked before and after the state changes.
 */
#include <gtest/gtest.h>

#include "data/Hooks.h"
#include "data/npcs/NPCActionInfo.h"
#include "data/npcs/NPCAnimInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

TEST(NPCTables, LooksFollowGradeAndSkin) {
  const Tables tables{{"SpriteInfo", {"Id=icon"}},
                      {"DroneSkinInfo", {"DroneSkinID=S|Scale=2|Skin3Resource=gold"}},
                      {"NPCInfo",
                       {"NPCID=3001|StartGrade=1|UpgradeMax=3|NPCResource1=r1|NPCResource3=r3|Scale=1.5|NPCMapIcon=icon"
                        "|UpgradeTarget=T|BAUpgrade1ID=U1|BAUpgrade7ID=U7",
                        "NPCID=2001|UpgradeMax=8|NPCResource0=r0|NPCResource3=r3|NPCResource8=r8|Scale=1"}}};
  const NPCInfo &drone = *NPC_INFO::Get("3001"), &bed = *NPC_INFO::Get("2001");
  EXPECT_EQ(NPC_INFO::GetResource(drone, 3), "r3");
  // 9 is above `UpgradeMax` and 0 below `StartGrade`. Both come out as the resource of grade 1,
  // where this NPC starts.
  EXPECT_EQ(NPC_INFO::GetResource(drone, 9), "r1");
  EXPECT_EQ(NPC_INFO::GetResource(drone, 0), "r1");
  EXPECT_EQ(NPC_INFO::GetScale(drone), 1.5f);
  // Answers S for whoever asks, so the bed's unchanged looks below show that it doesn't take a
  // drone skin.
  const Override skin(Hooks::DroneSkin, [](std::string_view) { return std::string("S"); });
  EXPECT_EQ(NPC_INFO::GetResource(drone, 3), "gold");
  // The skin's scale multiplies the NPC's own: 1.5 * 2 = 3.
  EXPECT_EQ(NPC_INFO::GetScale(drone), 3);
  EXPECT_EQ(NPC_INFO::GetResource(bed, 0) + NPC_INFO::GetResource(bed, 8), "r0r8");
  EXPECT_EQ(NPC_INFO::GetScale(bed), 1);

  EXPECT_TRUE(NPC_INFO::UseMapIcon(drone));
  EXPECT_FALSE(NPC_INFO::UseMapIcon(bed));
  EXPECT_EQ(NPC_INFO::GetUpgradeTarget("3001"), "T");
  // The empty columns between the first and the seventh leave no gaps in the list.
  EXPECT_EQ(NPC_INFO::GetBAUpgrades("3001"), (std::vector<std::string>{"U1", "U7"}));
  EXPECT_TRUE(NPC_INFO::GetBAUpgrades("?").empty());
}

TEST(NPCTables, UpgradesWaitForTheStory) {
  const Tables tables{{"ItemInfo", {"ItemID=1", "ItemID=2"}},
                      {"NPCAnimInfo", {"NPCID=N|Grade=1|Idle=sit"}},
                      {"NPCUpgradeInfo",
                       {"NPCID=N|Grade=1|EndStoryStepID=S|Material1ID=2|Material1Count=10|Material2ID=?"
                        "|Material2Count=1|Material5ID=1|Material5Count=4",
                        "NPCID=N|Grade=2", "NPCID=N|Grade=3|EndStoryStepID=All"}}};
  const NPCUpgradeInfo& first = *NPC_UPGRADE_INFO::Get("N", 1);
  EXPECT_EQ(NPC_UPGRADE_INFO::GetMaterials(first), (ItemCounts{{"2", 10}, {"1", 4}}));
  // A quarter of 10 is 2.5 and becomes 3; a quarter of 4 is exactly 1. Material 2 has no item row
  // and is left out of both lists.
  EXPECT_EQ(NPC_UPGRADE_INFO::GetMaterials(first, 0.25f), (ItemCounts{{"2", 3}, {"1", 1}}));
  // Must come before the override below, which reports each step as ended. A grade without a step,
  // or with All, doesn't wait for the story.
  EXPECT_FALSE(NPC_UPGRADE_INFO::ConfirmStory(first));
  EXPECT_TRUE(NPC_UPGRADE_INFO::ConfirmStory(*NPC_UPGRADE_INFO::Get("N", 2)));
  EXPECT_TRUE(NPC_UPGRADE_INFO::ConfirmStory(*NPC_UPGRADE_INFO::Get("N", 3)));
  const Override story(Hooks::StoryStepState, [](std::string_view) { return eStoryStepState::End; });
  EXPECT_TRUE(NPC_UPGRADE_INFO::ConfirmStory(first));
  EXPECT_EQ(NPC_UPGRADE_INFO::Get("N", 4), nullptr);

  EXPECT_EQ(NPC_ANIM_INFO::Get("N", 1)->Idle(), "sit");
  EXPECT_EQ(NPC_ANIM_INFO::Get("N", 2), nullptr);
}

TEST(NPCTables, WhatTheyDoDependsOnStoryAndPlace) {
  static std::string started, zone;
  const Override story(Hooks::StoryStepState, [](std::string_view step) {
    // `started` is empty in the first case, so without the check for an empty step a row that
    // names none would count as started.
    return !step.empty() && step == started ? eStoryStepState::Start : eStoryStepState::None;
  });
  const Override place(Hooks::ZoneID, [] { return zone; });
  // The first row that fits wins. N has its general row last, so the special ones go before it; M
  // has it first, so row 5 is never reached.
  const Tables tables{
      {"NPCActionInfo",
       {"Index=1|NPCID=N|StoryStepID=S|StoryStepState=Start",
        "Index=2|NPCID=N|StoryStepID=T|StoryStepState=Start|ZoneID=Z",
        "Index=3|NPCID=N|StoryStepID=All|StoryStepState=End", "Index=4|NPCID=M|StoryStepID=All",
        "Index=5|NPCID=M|StoryStepID=S|StoryStepState=Start", "Index=6|NPCID=O|StoryStepID=S|StoryStepState=End"}}};
  // T alone isn't enough for row 2, which also wants zone Z, so N falls back to row 3. O waits for
  // S to end, but the hook only ever reports a start, so it has no action, written as 0.
  const struct {
    std::string Started, Zone;
    std::string_view NPC;
    int Index;
  } cases[] = {{"", "", "N", 3},   {"S", "", "N", 1}, {"T", "", "N", 3},
               {"T", "Z", "N", 2}, {"S", "", "M", 4}, {"S", "", "O", 0}};
  for (const auto& c : cases) {
    started = c.Started, zone = c.Zone;
    const NPCActionInfo* const action = NPC_ACTION_INFO::Get(c.NPC);
    EXPECT_EQ(action ? action->Index : 0, c.Index) << c.NPC << " after " << c.Started;
  }
  EXPECT_EQ(NPC_ACTION_INFO::Get(4)->NPCID(), "M");
}

}  // namespace
