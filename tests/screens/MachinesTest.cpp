/*
 * Plays the camp's machines through the windows a player would use and checks what they take and
 * what they leave behind. A test begins a game with a script of finished steps, hands out
 * materials, opens a machine by its ID and taps keys by name. Then it compares the materials still
 * held with the price, and the saved machine with what was asked for. Prices come either from the
 * upgrade table or as plain numbers in the test, so a changed table row can break the numeric
 * ones.
 */
#include "combat/rules/Interaction.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/supports/DroneSkinInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/combat/PlayData.h"
#include "screens/facilities/UIWindowNPC_Drone.h"
#include "screens/facilities/UIWindowRepair.h"
#include "tests/data/EditRow.h"
#include "tests/data/Tables.h"
#include "tests/screens/FacilityFixture.h"
#include "units/support/TeamDrone.h"
#include "world/npcs/NPC.h"

namespace {

using testing::ElementsAre;

constexpr std::string_view Scrap = "50001", Resin = "50004", Plate = "50011", Fuel = "50014", Stamps = "70001";
constexpr std::string_view Ox = "3101", Wren = "3001", Mule = "3002", Thump = "2009", Plover = "3007";

class Machines : public FacilityFixture {
 protected:
  // By then every machine of the Near Side stands in the camp.
  void BeginLate(std::string_view steps) {
    // The story steps come first and the test's own are appended to the same script, so a facility
    // is set up in a camp where that part of the story is done. Empty steps leave just the story.
    Begin(Camp, "done Join_4001 M0019-1 M0019-2 M0020 M0023; " + std::string(steps));
  }
  void BeginWithOx(std::string_view steps) { BeginLate("facility 3101 1; done Repaired_3101; " + std::string(steps)); }

  static ItemCounts Cost(std::string_view npcID, int grade) {
    return NPC_UPGRADE_INFO::GetMaterials(*NPC_UPGRADE_INFO::Get(npcID, grade));
  }
  // One leftover piece of one material is enough for true. Expecting false after Give(Cost(...))
  // therefore means the price was taken in full, which works as long as nothing of it was held
  // before.
  static bool HoldsAnyOf(const ItemCounts& items) {
    return std::ranges::any_of(items, [](const auto& item) { return Offer::Held(item.first) > 0; });
  }
};

TEST_F(Machines, EveryFacilityIsRepairedAndRaisedToItsLastGradeForExactlyItsPrice) {
  BeginLate({});
  for (const std::string_view id : {"2001", "2002", "2003", "2003-1", "2004", "2005", "2006", "2007", "2008", "2009",
                                    "2010", "3001", "3002", "3007"}) {
    const Saved<UserNPC> npc = USER::GetNPC(id, true);
    // The price in the row of a grade pays for the step to the next one, so the loop ends one
    // short of the last grade.
    for (int grade = npc->Grade; grade < npc->Data()->UpgradeMax(); ++grade) {
      SCOPED_TRACE(Format("{0} at grade {1}", id, grade));
      Give(Cost(id, grade));
      GameUtil::OnInteractionNPC(Map().GetNPC(id));
      Game.Pass(0.3);
      // The upgrade may sit behind a tab of its own. Where there is no such tab, the action key of
      // the window as it opened is used.
      for (UIItemNpcMenu* const tab : UIWindow::TopWindow()->Host().GetAllBelow<UIItemNpcMenu>(false))
        if (tab->ItemName == "Upgrade") tab->Open();
      Game.Tap("action");
      // An assertion, because the next round gives the price for a grade that must have been
      // reached by then.
      ASSERT_EQ(npc->Grade, grade + 1);
      EXPECT_FALSE(HoldsAnyOf(Cost(id, grade)));
      Game.Pass(0.3);
      if (UIWindow::TopWindow()) Run("key Back; wait 0.3");
    }
  }
}

TEST_F(Machines, NoneCanBeHadBeforeItsStepOfTheStory) {
  Begin(Camp, "done Join_4001 M0019-1");
  for (const std::string_view id : {"2009", "2010", "3002", "3006", "3101"}) EXPECT_FALSE(Map().GetNPC(id)) << id;
  EXPECT_FALSE(Play::Find("tactical1"));
  // These two are used instead of looked up on the map: before M0019-2, using them must open no
  // window.
  for (const std::string_view id : {"2008", "3007"}) {
    Use(id);
    Game.Pass(0.3);
    EXPECT_FALSE(UIWindow::TopWindow()) << id;
  }

  Run("mission M0019-2");
  Open(Plover);
  EXPECT_TRUE(UIWindowManager::IsShow<UIWindowRepair>());
}

TEST_F(Machines, AWreckNeedsTheDroneAndLaterRepairsGoByTheDamage) {
  // Grade 2 of 3001 isn't enough for the wreck, although the price is in hand. Below, grade 3
  // brings up the action key with the same materials.
  BeginLate("facility 3001 2");
  Give(Cost(Ox, 0));
  Open(Ox);
  EXPECT_TRUE(Play::Find("TXT_GOLIATH_FAIL_MSG_05"));
  EXPECT_FALSE(Play::Find("action"));

  Run("key Back; facility 3001 3");
  Open(Ox);
  Game.Tap("action");
  EXPECT_FALSE(HoldsAnyOf(Cost(Ox, 0)));
  EXPECT_TRUE(Play::Find("TXT_RIDE"));

  Run("give 50001 200; give 50011 99");
  UserGoliathNPC& ox = *USER::GetGoliathNPC(Ox, false);
  const struct {
    // The full 3000 HP give the percentage, rounded up: 1 HP shows 1%, 1365 (45.5%) shows 46%. The
    // price is the missing share of 30 by that shown percentage, again rounded up: 54% of 30 is
    // 16.2, so 17. With 2994 HP the window shows 100% and nothing is charged.
    int HP, Percent, Price;
  } cases[] = {{0, 0, 30}, {1, 1, 30}, {1365, 46, 17}, {2100, 70, 9}, {2994, 100, 0}};
  for (const auto& [hp, percent, price] : cases) {
    SCOPED_TRACE(hp);
    // The window left from the round before is closed first, so that the next one opens on the new
    // HP.
    Game.Tap(Key::Back);
    ox.HP = hp;
    const int before = Offer::Held(Scrap);
    Open(Ox);
    Game.Tap("itemRepair");
    EXPECT_EQ(Shown("itemRepair"), "Repair (" + std::to_string(percent) + "%)");
    // At 100% the key may be missing. Where it is there, the second tap must not charge again,
    // since the first has already brought the HP to 3000.
    if (Play::Find("action")) Game.Tap("action", 2);
    EXPECT_EQ(before - Offer::Held(Scrap), price);
    EXPECT_EQ(ox.HP, price > 0 ? 3000 : hp);
  }
  const int left = Offer::Held(Scrap);
  // The scrap paid has to stay paid when the game is killed right after the repair.
  Game.Kill();
  EXPECT_EQ(Offer::Held(Scrap), left);
}

TEST_F(Machines, TheOxIsRiddenToAnotherZoneAndLiesThereAsAWreck) {
  BeginWithOx({});
  Open(Ox);
  Game.Tap("TXT_RIDE");
  EXPECT_FALSE(UIWindow::TopWindow());
  PassGateTo(Weir);
  // The restart makes the ride come from the save and not from what was still in memory.
  Restart();
  ASSERT_TRUE(Leader().IsRidingGoliath());

  // Far more damage than the Ox has HP. The rider is thrown off with full health, so nothing of
  // the excess reaches him.
  Leader().OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  EXPECT_TRUE(Leader().IsMaxHP() && !Leader().IsRidingGoliath());
  Open(Ox);
  EXPECT_TRUE(Play::Find("TXT_GOLIATH_FAIL_MSG_04"));
  Game.Tap(Key::Back);
  PassGateTo(Camp);
  EXPECT_FALSE(Map().GetNPC(Ox));
}

TEST_F(Machines, TheLabDevelopsALineUpToItsLastLevelAndTheOxFeelsIt) {
  BeginWithOx(
      "facility 2008 1; give 51001 10; give 51013 19; give 50011 17; give 51002 25; give 51011 5; give 50013 50");
  Open("2008");
  EXPECT_TRUE(Play::Find("noList")) << "nobody has been to the Ox yet";

  Game.Tap(Key::Back);
  // Passing true here, unlike in the other tests, stands for the first visit to the Ox. The lab is
  // opened again afterwards to read its list anew.
  UserGoliathNPC& ox = *USER::GetGoliathNPC(Ox, true);
  Open("2008");
  for (int taps = 0; taps < 3; ++taps) Game.Tap("action", 2);
  EXPECT_EQ(ox.GetUpgradeLv("GUN"), 5);
  // Of the 10, 19 and 17 pieces given, the way to level 5 takes 9, 15 and 17. Taps beyond the last
  // level must not take more.
  EXPECT_THAT(Totals({"51001", "51013", Plate}), ElementsAre(1, 4, 0));
  EXPECT_TRUE(Play::Find("complete"));

  Game.Tap(Key::Back);
  Open(Ox);
  Game.Tap("TXT_RIDE");
  EXPECT_FLOAT_EQ(Leader().GetValue(eOptionType::DamageBonus), 1.75f);
}

TEST_F(Machines, AMortarIsLoadedWithMaterialsOrByAnAd) {
  BeginLate("facility 2009 1 0; give 50011 5; give 50004 40");
  const Saved<UserNPC> mortar = USER::GetNPC(Thump, true);
  Open(Thump);
  Game.Tap("itemCharge");
  Game.Tap("paidCharge", 2);
  // One charge costs 3 plates and 10 resin: 5 and 40 become 2 and 30. The second tap of the pair
  // pays for nothing more.
  EXPECT_THAT((std::array{mortar->TW_Charge(), Offer::Held(Plate), Offer::Held(Resin)}), ElementsAre(1, 2, 30));

  Game.Tap("adsBtn/btn");
  Game.Until("the ad has paid", [&] { return mortar->TW_Charge() == 5; });
  // The mortar is at 5 after the ad, so this tap must leave the 2 + 9 plates alone.
  Run("give 50011 9; wait 0.5; tap unpaidCharge");
  EXPECT_THAT((std::array{mortar->TW_Charge(), Offer::Held(Plate)}), ElementsAre(5, 11));
  EXPECT_TRUE(Play::Find("cooltime"));
}

TEST_F(Machines, ALaunchIsOnlyPaidIfItCanArrive) {
  const Tables station(Tables::Added(), {{"ZoneInfo", {"ZoneID=O_X06Y01"}}});
  // The game is quit and begun again so that it starts with the added zone in its tables.
  Game.Quit();
  Begin(Camp, "facility 3009 1; done Spacecraft_First");
  // Row 99 of this machine holds the price of a launch, and giving it once makes the key read
  // "Launch (1)".
  Give(Cost("3009", 99));
  Map().SpawnNPC("3009", -20, 0, false);
  Open("3009");
  EXPECT_EQ(Shown("itemNPC"), "Launch (1)");
  Game.Tap("action");
  EXPECT_GT(Offer::Held(Fuel), 0);

  // The added row had no ZoneDateID, and the launch before this was refused with the fuel kept.
  // With Weir entered, the same key launches, and the double tap uses up just the one price.
  Write(Edit(ZONE_INFO::Get("O_X06Y01")).ZoneDateID, Weir);
  Game.Tap("action", 2);
  Game.Until("the squad has arrived", [] { return Map().CurMapID == Weir; });
  EXPECT_EQ(Offer::Held(Fuel), 0);
}

TEST_F(Machines, ADroneWearsOneLookAtATimeFromItsSecondGradeOn) {
  BeginLate("facility 3001 2; give 70001 23");
  Open(Wren);
  Run("tap itemSkin; tap TXT_SKIN_PUT_ON");
  EXPECT_EQ(USER::GetDroneNPC(Wren, false)->SkinID, "EB1002");
  Run("tap btnItem; wait 0.3; key Confirm; wait 0.3; tap TXT_SKIN_PUT_ON");
  // From 23 stamps, putting on both looks has taken 20. The first look stays owned after the
  // change to the second.
  EXPECT_EQ(Offer::Held(Stamps), 3);
  EXPECT_EQ(USER::GetDroneNPC(Wren, false)->SkinID, "EB1003");
  EXPECT_TRUE(Util::IsActive(UIWindowManager::Find<UIWindowNPC_Drone>()->SkinItems[0]->Own));

  // Back at grade 1 the window offers no looks, although one is still owned, and the drone in the
  // next zone is the plain WrenOwl_1.
  Run("key Back; facility 3001 1");
  Open(Wren);
  EXPECT_FALSE(Play::Find("itemSkin"));
  EXPECT_FALSE(Play::Find("skinList"));
  EXPECT_TRUE(Play::Find("info"));

  Game.Tap(Key::Back);
  PassGateTo(Weir);
  EXPECT_EQ(CharManager::Inst().GetDroneEB()->MonsterData->MonsterID(), "WrenOwl_1");
}

TEST_F(Machines, WhatALookPromisesHoldsAsSoonAsItIsWorn) {
  BeginLate("facility 3001 2; facility 3002 2");
  // The tuple copies the three values, so the result taken before the loop stays as it was while
  // looks are put on and off.
  const auto bonuses = [] {
    const PlayData::SquadValue& squad = PlayData::SquadInst();
    return std::tuple(squad.MaterialDrop, squad.DroneScanTime, squad.GatheringSpeed);
  };
  const auto without = bonuses();
  for (const std::string_view drone : {Wren, Mule}) {
    Open(drone);
    Game.Tap("itemSkin");
    for (UIItemDroneSkin* const look : UIWindowManager::Find<UIWindowNPC_Drone>()->SkinItems) {
      look->SetEquip(true);
      // Works both ways: a look with an option in slot 1 has to move one of the three values, and
      // one without must leave them alone. A look with another kind of bonus would need its value
      // added to the tuple.
      EXPECT_EQ(bonuses() != without, look->Data->Option[1].Type != eOptionType::None) << look->Data->DroneSkinID();
      // Taken off again so that the next look is measured against the same starting values.
      look->SetEquip(false);
    }
    Run("key Back; wait 0.3");
  }
}

}  // namespace
