/*
 * Provides the common ground for the tests of saved progress: a scene, a small set of tables and
 * helpers around the stored user. The constructor resets the device before a test's own code runs,
 * and the test then calls Start to get a user. To see what a save really kept, a test saves, calls
 * Start again and fetches its objects anew, because those from before belong to the earlier user.
 */
#pragma once

#include <string>

#include "save/facade/USER.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

class User;

// A small game, its map, and the device that keeps its progress.
class SaveTest : public SceneTest {
 public:
  // Returns the decrypted text, so that tests can look at the JSON itself; Store is its
  // counterpart and writes under "UserData" only.
  static std::string Stored(std::string_view key = "UserData");
  static void Store(const std::string& json);

 protected:
  SaveTest();

  static User& Start();  // as each start of "Load" does

  // Rows are written as "Column=Value" parted by "|", and "&" parts the entries of a list; columns
  // left out keep their defaults, such as the StartGrade of 3002. Many tests expect numbers worked
  // out from these rows: the first level costs 100 Exp, and drones 3001 and 3002 add 2.5 and 1. A
  // changed value therefore has to be followed into the tests. A test that needs other rows
  // declares a Tables of its own, as StatsTest does.
  const Tables tables{
      {"CharInfo", {"CharID=10001|Health=300|ItemSet=R1&V1", "CharID=10002", "CharID=10008|ItemSet=P1&S1"}},
      {"CharLvInfo", {"CharLv=1|Exp=100|GrenadeDmg=500", "CharLv=2|Exp=200", "CharLv=3|Exp=300"}},
      {"WeaponLvInfo", {"WeaponLv=1|Exp=10", "WeaponLv=2|Exp=20"}},
      {"ItemInfo",
       {"ItemID=R1|ItemType=Weapon|ItemSubType=AR|Durability=100", "ItemID=P1|ItemType=Weapon|ItemSubType=HG",
        "ItemID=S1|ItemType=Shield|ItemSubType=Shield|Durability=50", "ItemID=V1|ItemType=Armor|ItemSubType=Armor",
        "ItemID=M1|ItemType=Material|ItemSubType=Material|IsStack=true|StackMax=10"}},
      {"WeaponInfo", {"WeaponID=R1|Magazine=30", "WeaponID=P1|Magazine=12"}},
      {"FireTypeInfo", {"FireTypeID=FT1003"}},
      {"FormationInfo",
       {"FormationID=C1|FormationType=CP|CombatPointMax=100", "FormationID=F1", "FormationID=F2",
        "FormationID=C2|FormationType=CP|CombatPointMax=50"}},
      {"SkillInfo", {"SkillID=S1|SkillMaxLv=2|Option1Type=Damage|Option1Value=5&9", "SkillID=S2|SkillMaxLv=5"}},
      {"ActiveSkillInfo",
       {"ActiveSkillID=AS10001|CoolTime=40|BuffDuration=10|IsChangeTracer=true|TracerType=TracerRed"}},
      {"AbilityInfo",
       {"OptionType=Damage|Name=Damage|ValueFormat={0:+0;-0}|ValueRate=1",
        "OptionType=Health|Name=Health|ValueFormat={0:+0;-0}|ValueRate=1"}},
      {"BuffInfo", {"BuffID=B1|Option1Type=Damage|Option3Type=Health"}},
      {"GoalInfo",
       {"GoalID=G1|GoalName=Walk|GoalType=Exploring|GoalMaxLv=2|Lv1GoalCount=2|Lv2GoalCount=10|Lv1RewardValue=3|"
        "Lv2RewardValue=4|RewardOptionType=Health",
        "GoalID=G2|GoalName=Hunt|GoalType=Kill_Elite|GoalMaxLv=1|Lv1GoalCount=1"}},
      {"MissionInfo",
       {"MissionID=Q1|MissionType=Kill|MissionValue=A&B|MIssionCount=10|FocusNPCID=2001&2002",
        "MissionID=Q2|IsWMissionA=true|WMissionAID=W1|MissionType=Talking",
        "MissionID=Q3|IsActiveLocation=true|MissionZoneID=Z1|LocationX=3|LocationY=-4"}},
      {"MonsterInfo",
       {"MonsterID=Wolf", "MonsterID=Boss|MonsterType=Boss", "MonsterID=Chief|MonsterType=Elite",
        "MonsterID=Walker|Health=900|WeaponIDList=R1"}},
      {"NPCInfo",
       {"NPCID=2001|StartGrade=1|UpgradeMax=2|NPCEffect1=5|NPCEffect2=7", "NPCID=3001|StartGrade=1", "NPCID=3002",
        "NPCID=5001|StatID=Walker"}},
      {"StatObjectInfo", {"NPCID=2001|Grade=1|Option1Type=Health|Option1Value=20"}},
      {"DroneStatInfo",
       {"DroneID=3001|Upgrade=1|DroneSkill1=InvenSlot|DroneSkill1Value=2.5",
        "DroneID=3002|Upgrade=1|DroneSkill1=InvenSlot|DroneSkill1Value=1"}},
      {"BAUpgradeInfo", {"BAUpgradeID=U1|UpgradeNum=1|UpgradeMAX=1|Option1Type=Health|Option1Value=50"}},
      {"WeatherInfo", {"WeatherID=Wet|Weather1Rate=1|Weather1=Rain"}},
  };
};
