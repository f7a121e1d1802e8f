/*
 * Checks the tables for tactical support, drones, and the bed and stat objects. Each test stores
 * its rows through Tables and compares what the lookups give for filled, blank and absent columns.
 * Several lookups gather numbered columns into one answer, and the rows leave gaps in the
 * numbering to exercise that.
 */
#include <gtest/gtest.h>

#include "data/supports/BedInfo.h"
#include "data/supports/DroneSkinInfo.h"
#include "data/supports/DroneStatInfo.h"
#include "data/supports/StatObjectInfo.h"
#include "data/supports/TacticalInfo.h"
#include "tests/data/Tables.h"

namespace {

TEST(SupportTables, SupportDependsOnMapAndLevel) {
  const Tables tables{
      {"TextData", {"Index=TXT_HELI|Eng=Helicopter", "Index=TXT_LV3|Eng=Two guns"}},
      {"ItemInfo", {"ItemID=1", "ItemID=2"}},
      {"TacticalInfo",
       {"TacticalID=A|TacticalName=TXT_HELI|ActiveNormal=true|IsSummon=true|SummonLv3ID=M3|WeaponLv3ID=W"
        "|Lv3DECS=TXT_LV3|ChargeItem1ID=2|ChargeItem1Count=5|ChargeItem2ID=?|ChargeItem2Count=6"
        "|ChargeItem3ID=1|ChargeItem3Count=7",
        "TacticalID=B|ActiveNormal=true|ActiveOlympus=true|WeaponLv8ID=W8|ChargeItem1ID=1"
        "|ChargeItem1Count=1|ChargeItem3ID=1|ChargeItem3Count=3"}}};
  const TacticalInfo &heli = *TACTICAL_INFO::Get("A"), &strike = *TACTICAL_INFO::Get("B");
  EXPECT_EQ(TACTICAL_INFO::Get(eMapCategory::Normal).size(), 2u);
  EXPECT_EQ(TACTICAL_INFO::Get(eMapCategory::Olympus), std::vector{&strike});
  EXPECT_TRUE(TACTICAL_INFO::Get(eMapCategory::Citadel).empty());

  EXPECT_EQ(TACTICAL_INFO::GetName(&heli), "Helicopter");
  EXPECT_EQ(TACTICAL_INFO::GetDesc(heli, 3), "Two guns");
  EXPECT_EQ(TACTICAL_INFO::GetDesc(heli, 9), "");
  // Heli names both a summon and a weapon for level 3, and IsSummon decides for the summon. Strike
  // isn't a summon, so level 8 gives its weapon.
  EXPECT_EQ(TACTICAL_INFO::GetSpawnID(&heli, 3), "M3");
  EXPECT_EQ(TACTICAL_INFO::GetSpawnID(&heli, 0), "");
  EXPECT_EQ(TACTICAL_INFO::GetSpawnID(&strike, 8), "W8");
  EXPECT_FALSE(TACTICAL_INFO::UseLockOn(&heli));
  // A null row counts as using lock-on, unlike heli's row.
  EXPECT_TRUE(TACTICAL_INFO::UseLockOn(nullptr));
  // The second item is dropped because "?" has no row in ItemInfo.
  EXPECT_EQ(TACTICAL_INFO::GetChargeItems(heli), (ItemCounts{{"2", 5}, {"1", 7}}));
  // Item 1 is named twice, with 1 and with 3. The later count stands; they aren't added up to 4.
  EXPECT_EQ(TACTICAL_INFO::GetChargeItems(strike), (ItemCounts{{"1", 3}}));
}

TEST(SupportTables, DronesFollowGradeAndSkin) {
  const Tables tables{
      {"DroneSkinInfo",
       {"DroneSkinID=S|Scale=1.5|Skin7Resource=r7|DroneStat1ID=m1|Option1Type=Damage|Option1Value=0.5"
        "|Option2Type=Damage|Option2Value=2"}},
      {"DroneStatInfo",
       {"DroneID=3001|Upgrade=1|DroneSkill1=Scan|DroneSkill1Value=5|DroneSkill2Value=9",
        "DroneID=3001|Upgrade=2|DroneSkill7=Scan|DroneSkill7Value=10|DroneSkill2=Minimap", "DroneID=3001|Upgrade=2"}}};
  EXPECT_EQ(DRONE_SKIN_INFO::GetScale("S"), 1.5f);
  // Without a skin the scale is 1, not 0, so whatever is multiplied by it keeps its size.
  EXPECT_EQ(DRONE_SKIN_INFO::GetScale(""), 1);
  EXPECT_EQ(DRONE_SKIN_INFO::GetResource("S", 7), "r7");
  EXPECT_EQ(DRONE_SKIN_INFO::GetResource("S", 8), "");
  EXPECT_EQ(DRONE_SKIN_INFO::GetStat("S", 1), "m1");
  // Both options are of type Damage and add up: 0.5 + 2 = 2.5. The int form of the same lookup
  // loses the fraction and gives 2.
  EXPECT_EQ(DRONE_SKIN_INFO::GetValue<float>(DRONE_SKIN_INFO::Get("S"), eOptionType::Damage), 2.5f);
  EXPECT_EQ(DRONE_SKIN_INFO::GetValue<int>(DRONE_SKIN_INFO::Get("S"), eOptionType::Damage), 2);
  EXPECT_EQ(DRONE_SKIN_INFO::GetValue<float>(nullptr, eOptionType::Damage), 0);

  // GetDroneSkills adds to the dictionary it is given, so one dictionary collects all grades.
  DRONE_STAT_INFO::SkillDic skills;
  for (const int grade : {1, 2, 3}) DRONE_STAT_INFO::GetDroneSkills(DRONE_STAT_INFO::Get("3001", grade), skills);
  // Scan is 5 from grade 1 plus 10 from grade 2, though it sits in different slots. The 9 in grade
  // 1 has no skill beside it and is ignored, and Minimap without a value is listed with 0. The
  // second row for grade 2 is blank and doesn't hide the first, and grade 3, which has no row,
  // adds nothing.
  EXPECT_EQ(skills, (DRONE_STAT_INFO::SkillDic{{eDroneSkill::Scan, 15}, {eDroneSkill::Minimap, 0}}));
}

TEST(SupportTables, FacilitiesHelpTheSquad) {
  const Tables tables{{"TextData", {"Index=TXT_HP|Eng=Health"}},
                      {"AbilityInfo", {"OptionType=Health|Name=TXT_HP|ValueFormat={0:+0;-0}|ValueRate=1"}},
                      {"BedInfo", {"Grade=1", "Grade=2"}},
                      {"StatObjectInfo",
                       {"NPCID=N1|Grade=1|Option1Type=Health|Option1Value=1|Option4Type=Health|Option4Value=2",
                        "NPCID=N2", "NPCID=N1|Grade=2|Option2Value=7"}}};
  EXPECT_FALSE(BED_INFO::MaxGrade(*BED_INFO::Get(1)));
  EXPECT_TRUE(BED_INFO::MaxGrade(*BED_INFO::Get(2)));

  const StatObjectInfo* const data = STAT_OBJECT_INFO::Get("N1", 1);
  EXPECT_EQ(STAT_OBJECT_INFO::GetValue(data, eOptionType::Health), 3);
  // The 7 in this row has no type, and asking for None must not find it.
  EXPECT_EQ(STAT_OBJECT_INFO::GetValue(STAT_OBJECT_INFO::Get("N1", 2), eOptionType::None), 0);
  EXPECT_EQ(STAT_OBJECT_INFO::GetValue(STAT_OBJECT_INFO::Get("N1", 3), eOptionType::Health), 0);
  EXPECT_EQ(STAT_OBJECT_INFO::GetOptionString(data), "Health +1\nHealth +2\n");
  EXPECT_EQ(STAT_OBJECT_INFO::GetOptionString(nullptr), "");

  // Clearing to nullopt isn't the same as storing an empty list. Init fills the list when it is
  // unset, naming N1 once although it has two rows, but leaves a list that was set, even an empty
  // one. So the reset has to come before the first Init.
  STAT_OBJECT_INFO::IDList(std::nullopt);
  STAT_OBJECT_INFO::Init();
  EXPECT_EQ(STAT_OBJECT_INFO::IDList(), (std::vector<std::string>{"N1", "N2"}));
  STAT_OBJECT_INFO::IDList(STAT_OBJECT_INFO::IDs());
  STAT_OBJECT_INFO::Init();
  EXPECT_TRUE(STAT_OBJECT_INFO::IDList().empty());
}

}  // namespace
