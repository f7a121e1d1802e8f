/*
 * Checks the squad's side of the saved progress: levels, skills, buffs, combat points, order,
 * facilities and the walker. Each test begins with a fresh user from Start and works through USER,
 * whose calls change that one shared user. Time comes from the user's own GameTime, and the
 * outside world from hooks that are overridden until the end of a test. Most expected numbers
 * follow from the tables in SaveTest.
 */
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/CharLvInfo.h"
#include "save/Hooks.h"
#include "tests/Override.h"
#include "tests/save/SaveFixture.h"

namespace {

class SquadTest : public SaveTest {
 protected:
  SquadTest() { Start(); }
  // Pins the highest level to the three rows of CharLvInfo for the length of a test.
  const Override<std::optional<int>> lastLevel{CHAR_LV_INFO::LastLevel, 3};
};

TEST_F(SquadTest, ExperienceFillsLevelsUpToTheHighest) {
  const struct {
    int Level, Exp, More, ThenLevel, ThenExp;
  } cases[] = {{1, 0, 99, 1, 99}, {1, 0, 100, 2, 0}, {1, 40, 61, 2, 1}, {1, 0, 1000, 3, 0},
               {3, 0, 50, 3, 0},  {2, 7, 0, 2, 7},   {0, 0, 500, 0, 0}};
  for (const auto& c : cases) {
    UserChar character = UserChar::Create("10001", 1);
    character.SetLevel(c.Level);
    character.Exp = c.Exp;
    int gained = 0;
    // The callback receives the number of levels gained, not the new level.
    character.SetExp(c.More, [&](int levels) { gained = levels; });
    EXPECT_EQ(character.Level, c.ThenLevel) << c.Level << " + " << c.More;
    EXPECT_EQ(character.Exp, c.ThenExp) << c.Level << " + " << c.More;
    EXPECT_EQ(gained, c.ThenLevel - c.Level);
  }
  const auto leader = USER::GetTeam(1);
  // The first weapon level takes 10 of the 15, which makes level 2.
  leader->SetWMExp("AR", 15);
  EXPECT_EQ(leader->GetWMLevel("AR"), 2);
  EXPECT_FLOAT_EQ(leader->GetWMBonusRatio(), 0.02f);
  EXPECT_EQ(leader->GetGrenadeDmg(), 500);
}

TEST_F(SquadTest, SkillsCostPointsAndAddUp) {
  const auto leader = USER::GetTeam(1);
  // Level 5 brings four points, one for each level after the first. SetLevel isn't held back by
  // the highest level of 3.
  leader->SetLevel(5);
  EXPECT_TRUE(leader->UpSkillLevel("S1"));
  EXPECT_TRUE(leader->UpSkillLevel("S1"));
  // S1 ends at its SkillMaxLv of 2, so a refused step costs no point and S2 can still be raised.
  EXPECT_FALSE(leader->UpSkillLevel("S1"));
  EXPECT_TRUE(leader->UpSkillLevel("S2"));
  EXPECT_EQ(leader->UsedSkillPoint(), 3);
  EXPECT_EQ(leader->RemainSkillPoint(), 1);
  // "5&9" lists a value per skill level, and level 2 takes the 9 alone, not the sum.
  EXPECT_EQ(leader->GetSkillValue(eOptionType::Damage, eActiveCondition::AR, false, false), 9);
  EXPECT_EQ(leader->GetSkillOptions(eActiveCondition::AR, false, false).size(), 1u);
  EXPECT_TRUE(leader->ConfirmSkill("S1", 2));
  leader->ResetSkill();
  EXPECT_EQ(leader->RemainSkillPoint(), 4);
}

TEST_F(SquadTest, AnActiveSkillEndsByTheGameClock) {
  UserActiveSkill& skill = USER::GetTeam(1)->ActiveSkill;
  UserGameTime& clock = USER::Data().GameTime;
  clock.TotalTime = 100;
  skill.Set(*ACTIVE_SKILL_INFO::Get("AS10001"), 0.25f);
  // The bonus of 0.25 shortens the CoolTime of 40 to 30, counted from 100. The buff lasts its full
  // 10, until 110.
  EXPECT_EQ(skill.EndTime, 130);
  EXPECT_EQ(skill.Tracer, eTracerType::TracerRed);
  clock.TotalTime = 109;
  skill.Update();
  EXPECT_TRUE(skill.ConfirmBuff(eActiveSkillType::AS10001));
  clock.TotalTime = 110;
  skill.Update();
  // The end itself no longer counts. The buff and its tracer go at 110, but the ID stays until the
  // cooldown ends at 130, where the skill is cleared.
  EXPECT_FALSE(skill.ConfirmBuff(eActiveSkillType::AS10001));
  EXPECT_EQ(skill.Tracer, eTracerType::None);
  EXPECT_EQ(skill.ID, "AS10001");
  clock.TotalTime = 130;
  skill.Update();
  EXPECT_EQ(skill.ID, "");
  EXPECT_EQ(skill.EndTime, 0);
}

TEST_F(SquadTest, BuffsBelongToOneOrAll) {
  auto& list = USER::Data().BuffList;
  // The last three numbers belong to the option places 1 to 3. B1 leaves the second unused, so
  // Damage gets 2 and Health 4.
  list.Add(UserBuff::Create("10001", "10001", "B1", "Food", 5, 2, 0, 4));
  list.Add(UserBuff::Create("Team", "10001", "B2", "", 0, 1, 1, 1));
  EXPECT_EQ(USER::GetBuffs("10001").size(), 2u);
  EXPECT_EQ(USER::GetBuffs("10002").size(), 1u);
  EXPECT_EQ(USER::GetBuff("10001", "", "Food")->ID, "B1");
  // An empty kind finds nothing, although the Team buff has an empty kind too.
  EXPECT_FALSE(USER::GetBuff("10001", "", ""));
  // The extra 3 for Health is added to the buff's own 4.
  EXPECT_EQ(list[0].ToOptionString({{eOptionType::Health, 3.f}}, "; "), "Damage +2; Health +7");
  USER::RefreshBuff();
  EXPECT_EQ(list.size(), 1u);
}

TEST_F(SquadTest, CombatPointsFillTheirFormations) {
  UserCombat& combat = USER::Data().Combat;
  // Only the two formations of type CP collect points; F1 and F2 don't.
  ASSERT_EQ(combat.CPList.size(), 2u);
  combat.AddCP(37.9f);
  EXPECT_EQ(combat.GetCPValue("C1"), 37);
  combat.AddCP(70);
  // The fraction is kept inside and cut off only when read: 37.9 and 70 pass the maximum of 100,
  // while C2 stops at 50.
  EXPECT_EQ(combat.GetCPValue("C1"), 100);
  EXPECT_EQ(combat.GetCPValue("C2"), 50);
  combat.UseCP("C1");
  EXPECT_EQ(combat.GetCPValue("C1"), 0);
}

TEST_F(SquadTest, TheSquadKeepsItsOrder) {
  USER::UnlockChar("10008", 5);
  USER::UnlockChar("10002", 3);
  EXPECT_EQ(USER::GetMembers().front()->CharID, "10002");
  USER::SortMembers();
  // The slots 3 and 5 close up to 2 and 3 behind the leader, in the same order.
  EXPECT_EQ(USER::GetTeamSlot("10002"), 2);
  EXPECT_EQ(USER::GetTeamSlot("10008"), 3);
  EXPECT_FALSE(USER::IsTeam("10009"));

  EXPECT_TRUE(USER::AddFormationHotKey("F1"));
  EXPECT_FALSE(USER::AddFormationHotKey("F1"));
  EXPECT_TRUE(USER::AddFormationHotKey("F2"));
  EXPECT_FALSE(USER::AddFormationHotKey("C1"));
  USER::DelFormationHotKey("F1");
  EXPECT_FALSE(USER::IsFormationHotKey("F1"));
}

TEST_F(SquadTest, AFightThatTheStoryDecidesIsUndone) {
  const Override health(Hooks::BonusHealth, [](const UserChar&) { return 25; });
  USER::UnlockChar("10002", 2);
  const auto mob = USER::Data().World.GetMob("Here", 1, 0, 0, "Wolf", {}, true);
  const auto other = USER::Data().World.GetMob("There", 1, 0, 0, "Wolf", {}, true);
  USER::GetChar("10001")->HP = 1;
  // No event data is valid yet, so this call must leave the health at 1.
  USER::RestoreEventData();
  EXPECT_EQ(USER::GetChar("10001")->HP, 1);

  USER::Event().RestoreData = {true,     {"10001", "Nobody"}, {"10002", "Nobody", "10001"}, false, "Here",
                               "Zone_1", "(1, 2, 0)"};
  USER::RestoreEventData();
  // Full health is 300 from the table and 25 from the hook.
  EXPECT_EQ(USER::GetChar("10001")->HP, 325);
  // "Nobody" isn't in the squad but still takes up the second place, so 10001 lands in slot 3.
  EXPECT_EQ(USER::GetTeamSlot("10001"), 3);
  EXPECT_EQ(USER::GetTeam(1)->CharID, "10002");
  EXPECT_TRUE(mob->IsDead());
  EXPECT_TRUE(other->IsLive());
  EXPECT_EQ(USER::Data().World.LastPos, Vec3(1, 2));
  // The data is used up, so a second call won't undo anything again.
  EXPECT_FALSE(USER::Event().RestoreData.Valid);
}

TEST_F(SquadTest, FacilitiesAndDronesServeTheSquad) {
  EXPECT_FALSE(USER::GetNPC("2001", false));
  // Summing up the stats also creates the NPC that the lookup above didn't find.
  EXPECT_EQ(USER::GetNPCStatValue(eOptionType::Health), 20);
  const auto npc = USER::GetNPC("2001", false);
  ASSERT_TRUE(npc);
  EXPECT_EQ(npc->GetEffect(), 5);
  EXPECT_TRUE(npc->Upgrade());
  EXPECT_FALSE(npc->Upgrade());
  // Grade 2 has no row in StatObjectInfo, so the 20 of grade 1 is gone.
  EXPECT_EQ(USER::GetNPCStatValue(eOptionType::Health), 0);
  EXPECT_FALSE(USER::GetNPC("Nobody", true));

  USER::GetNPC("3001", true);
  USER::GetNPC("3002", true);
  USER::Data().UpdateDroneSkills();
  EXPECT_EQ(USER::Data().GetDroneSkillValue<int>(eDroneSkill::InvenSlot), 2);
  USER::GetNPC("3002", true)->Grade = 1;
  USER::Data().UpdateDroneSkills();
  // The sum is rounded once, with halves going to the even number: 2.5 gives 2, and 3.5 gives 4.
  // Drone 3002 counts only from grade 1 on.
  EXPECT_EQ(USER::Data().GetDroneSkillValue<int>(eDroneSkill::InvenSlot), 4);
  EXPECT_FALSE(USER::Data().HasDroneSkill(eDroneSkill::Scan));
}

TEST_F(SquadTest, AWalkerIsTakenFromTheMapAndParkedAgain) {
  // Without an NPC standing on the map there is nothing to take over, even when creating is
  // allowed.
  EXPECT_FALSE(USER::GetGoliathNPC("5001", true));
  const Override standing(Hooks::FindNPC,
                          [](std::string_view) { return std::optional(Hooks::Standing{{1, 2}, true}); });
  const Override map(Hooks::CurMapID, [] { return std::string("Zone_1"); });
  const auto walker = USER::GetGoliathNPC("5001", true);
  ASSERT_TRUE(walker);
  EXPECT_EQ(walker->HP, 900);
  // NPC 5001 names the monster Walker, whose weapon R1 has a magazine of 30.
  EXPECT_EQ(walker->Ammo, 30);
  EXPECT_EQ(walker->ZoneID, "Zone_1");
  EXPECT_EQ(walker->GetUpgradeLv("U1"), 0);
  walker->AddUpgradeLv("U1");
  walker->AddUpgradeLv("U1");
  EXPECT_EQ(walker->GetUpgradeLv("U1"), 1);
  // NotSet asks for full health at the next load, which then includes the upgrade: 900 and 50.
  walker->HP = UserGoliathNPC::NotSet;
  USER::SAVE(true);
  Start();
  const auto again = USER::GetGoliathNPC("5001", false);
  EXPECT_EQ(again->HP, 950);
  EXPECT_TRUE(again->OnRide());
  again->OnQuit("Zone_2", {3, 4}, false);
  again->HP = 0;
  EXPECT_FALSE(again->OnRide());
}

}  // namespace
