#include "combat/rules/Interaction.h"
#include "core/object/SceneObjects.h"
#include "data/monsters/MonsterInfo.h"
#include "data/zones/ZoneInfo.h"
#include "screens/facilities/UIWindowNPC_Drone.h"
#include "tests/data/EditRow.h"
#include "tests/data/Tables.h"
#include "tests/screens/FacilityFixture.h"

namespace {

using testing::ElementsAre;

constexpr std::string_view Scrap = "50001", Wire = "50003";

// The machines stand in no camp, so their windows are opened as the context button would open them.
class Machines : public FacilityFixture {
 protected:
  Machines() {
    rows_.emplace(
        Tables::Added(),
        Tables::Content{
            {"NPCInfo",
             {"NPCID=Ox|NPCName=NPC_2001|UpgradeTarget=Ox|NPCResourceType=Anim|UpgradeMax=1|StatID=M30001|"
              "BAUpgrade1ID=Plates",
              "NPCID=3001|NPCName=NPC_2001|UpgradeTarget=3001|NPCResourceType=Anim|StartGrade=2|UpgradeMax=3",
              "NPCID=Mortar|UpgradeTarget=Mortar|NPCResourceType=Anim|StartGrade=1|UpgradeMax=1",
              "NPCID=Swift|NPCName=NPC_2001|UpgradeTarget=Swift|NPCResourceType=Anim|StartGrade=1|UpgradeMax=1"}},
            {"NPCUpgradeInfo",
             {"NPCID=Ox|Name=NPC_2001|UpgradeDECS=NPC_2001|Grade=0|Material1ID=50001|Material1Count=20",
              "NPCID=Ox|Name=NPC_2001|UpgradeDECS=NPC_2001|Grade=99|Material1ID=50001|Material1Count=10",
              "NPCID=Swift|Grade=99|Material1ID=50001|Material1Count=10"}},
            {"BAUpgradeInfo",
             {"BAUpgradeID=Plates|UpgradeNum=1|UpgradeMAX=2|UpgradeName=NPC_2001|Material1ID=50003|"
              "Material1Count=3",
              "BAUpgradeID=Plates|UpgradeNum=2|UpgradeMAX=2|UpgradeName=NPC_2001|Material1ID=50003|"
              "Material1Count=5"}},
            {"TacticalInfo",
             {"TacticalID=Mortar|TacticalName=NPC_2001|MaxCharge=3|ChargeItem1ID=50001|ChargeItem1Count=4"}},
            {"DroneSkinInfo",
             {"DroneSkinID=Red|DroneID=3001", "DroneSkinID=Blue|DroneID=3001|IsSell=true|ShopItemID=Blue"}},
            {"ShopItemInfo",
             {"ShopItemID=Blue|Name=NPC_2001|DECS=NPC_2001|Only=true|PriceType=Item|PayItemID=50001|PayItemCount=6"}},
            {"ZoneInfo", {"ZoneID=O_X06Y01"}},
        });
    Game.Quit();
  }

  void Open(eFunction function, std::string_view npcID) {
    GameUtil::OnFunction(function, npcID);
    Game.Pass(0.3);
  }

  static UserGoliathNPC& ParkOx() {
    return *USER::Data().GoliathNPCList.Add(UserGoliathNPC::Create("Ox", "", {}, false));
  }

 private:
  std::optional<Tables> rows_;
};

TEST_F(Machines, AWreckNeedsTheDroneAndLaterRepairsGoByTheDamage) {
  Begin(Camp, "give 50001 99; facility 3001 2");
  UserGoliathNPC& ox = ParkOx();
  Open(eFunction::Goliath_Repair, "Ox");
  EXPECT_TRUE(Play::Find("TXT_GOLIATH_FAIL_MSG_05"));
  EXPECT_FALSE(Play::Find("action"));

  Run("key Back; facility 3001 3");
  Open(eFunction::Goliath_Repair, "Ox");
  Game.Tap("action");
  EXPECT_EQ(Offer::Held(Scrap), 79);
  EXPECT_TRUE(Play::Find("TXT_RIDE"));

  Write(Edit(ox.MonsterData()).Health, 1000);
  const struct {
    int HP, Percent, Price;
  } cases[] = {{0, 0, 10}, {1, 1, 10}, {455, 46, 6}, {700, 70, 3}, {998, 100, 0}};
  for (const auto& [hp, percent, price] : cases) {
    SCOPED_TRACE(hp);
    Game.Tap(Key::Back);
    ox.HP = hp;
    const int before = Offer::Held(Scrap);
    Open(eFunction::Goliath_Repair, "Ox");
    EXPECT_EQ(Shown("itemRepair"), "Repair (" + std::to_string(percent) + "%)");
    if (Play::Find("action")) DoubleTap("action");
    EXPECT_EQ(before - Offer::Held(Scrap), price);
    EXPECT_EQ(ox.HP, price > 0 ? 1000 : hp);
  }

  Run("tap itemNPC; tap TXT_RIDE");
  EXPECT_TRUE(Leader().IsRidingGoliath());
  EXPECT_FALSE(UIWindow::TopWindow());
}

TEST_F(Machines, TheLabDevelopsALineUpToItsLastLevel) {
  Begin(Camp, "give 50003 20");
  UserGoliathNPC& ox = ParkOx();
  Open(eFunction::BC_BALab, "2001");
  EXPECT_TRUE(Play::Find("noList"));

  Run("key Back; facility Ox 1");
  Open(eFunction::BC_BALab, "2001");
  Game.Tap("action");
  DoubleTap("action");
  EXPECT_EQ(ox.GetUpgradeLv("Plates"), 2);
  EXPECT_EQ(Offer::Held(Wire), 12);
  EXPECT_TRUE(Play::Find("complete"));
}

TEST_F(Machines, AMortarIsLoadedWithMaterialsOrByAnAd) {
  Begin(Camp, "give 50001 7");
  const Saved<UserNPC> mortar = USER::GetNPC("Mortar", true);
  Open(eFunction::TW_Artillery, "Mortar");
  Game.Tap("itemCharge");
  DoubleTap("charge");
  EXPECT_THAT((std::array{mortar->TW_Charge(), Offer::Held(Scrap)}), ElementsAre(1, 3));

  Game.Tap("adsBtn/btn");
  Game.Until("the ad has paid", [&] { return mortar->TW_Charge() == 3; });
  Run("give 50001 9; wait 0.5; tap charge");
  EXPECT_THAT((std::array{mortar->TW_Charge(), Offer::Held(Scrap)}), ElementsAre(3, 12));
  EXPECT_TRUE(Play::Find("cooltime"));
}

TEST_F(Machines, ALaunchIsOnlyPaidIfItCanArrive) {
  Begin(Camp, "give 50001 10");
  Open(eFunction::Spacecraft_Launch, "Swift");
  EXPECT_EQ(Shown("itemNPC"), "Launch (1)");
  Game.Tap("action");
  EXPECT_EQ(Offer::Held(Scrap), 10);

  Write(Edit(ZONE_INFO::Get("O_X06Y01")).ZoneDateID, Weir);
  DoubleTap("action");
  Game.Until("the squad has arrived", [] { return Map().CurMapID == Weir; });
  EXPECT_EQ(Offer::Held(Scrap), 0);
}

TEST_F(Machines, ADroneWearsOneLookAtATimeFromItsSecondGradeOn) {
  Begin(Camp, "give 50001 13");
  Open(eFunction::Drone_EB, "3001");
  Run("tap itemSkin; tap TXT_SKIN_PUT_ON");
  EXPECT_EQ(USER::GetDroneNPC("3001", false)->SkinID, "Red");
  Run("tap btnItem; wait 0.3; key Confirm; wait 0.3; tap TXT_SKIN_PUT_ON");
  EXPECT_EQ(Offer::Held(Scrap), 7);
  EXPECT_EQ(USER::GetDroneNPC("3001", false)->SkinID, "Blue");
  EXPECT_TRUE(Util::IsActive(UIWindowManager::Find<UIWindowNPC_Drone>()->SkinItems[0]->Own));

  Run("key Back; facility 3001 1");
  Open(eFunction::Drone_EB, "3001");
  EXPECT_FALSE(Play::Find("itemSkin"));
  EXPECT_FALSE(Play::Find("skinList"));
  EXPECT_TRUE(Play::Find("info"));
}

}  // namespace
