/*
 * Plays the windows of the bunkroom, the kitchen and the workbench as a player would, by taps and
 * keys, and compares stock, grades and clock before and after. A test begins in the camp with
 * commands that give items or set grades, opens a facility and acts on what it shows. Where the
 * real tables don't offer the case that is needed, a row is changed with Edit. Amounts are counted
 * over everything the squad holds, so things lying about in the camp have to be cleared where they
 * would count.
 */
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "screens/facilities/UIWindowProduction.h"
#include "tests/data/EditRow.h"
#include "tests/screens/FacilityFixture.h"
#include "world/pickups/DropItemBox.h"

namespace {

using testing::ElementsAre;

constexpr std::string_view Bunkroom = "2001", Kitchen = "2002", Workbench = "2004";
constexpr std::string_view Scrap = "50001", Wire = "50003", Resin = "50004", Roots = "44001", Soup = "43001",
                           Tool = "41001", Grenade = "40001";

class Facilities : public FacilityFixture {
 protected:
  static UIWindowProduction& Bench() { return *UIWindowManager::Find<UIWindowProduction>(); }
  // The row of a grade holds the price for leaving it, so the present grade is passed and not the
  // one to be reached.
  static ItemCounts PriceOf(std::string_view npcID, int grade) {
    return NPC_UPGRADE_INFO::GetMaterials(*NPC_UPGRADE_INFO::Get(npcID, grade));
  }

  void Choose(std::string_view itemID) {
    for (const LayoutItemProduction* const row : Bench().LayoutItemList)
      if (row->Data->ProductItemID == itemID) return Game.Tap(*row);
    // Reached when no row matched, since a match returns from the loop. FAIL itself returns
    // without a value, so this has to remain a void function.
    FAIL() << itemID << " isn't listed";
  }

  // The roots for the first soup lie where one stands to cook, and would be counted with what a test gives.
  static void ClearGround() {
    // Runs over a copy of the list, because removing a box changes the original.
    for (DropItemBox* const box : std::vector(Map().DropItems)) box->Remove();
  }

  void OpenSupplies() { Game.Tap(*Bench().MenuItems[3]); }
};

TEST_F(Facilities, ARepairIsPaidOnceFromBagAndStorage) {
  Begin(Camp, "give 50001 40; give 50003 9");
  // One piece of scrap goes to the storage, so the total is right only if both places are counted.
  // There is enough scrap, but 9 wires are too few for the repair.
  USER::Inventory().InventoryToStorage(eStorageType::Storage, USER::Inventory().Find(Scrap, 0, false), 1);
  Open(Workbench);
  EXPECT_EQ(Shown("itemRepair"), "Repair (0)");
  EXPECT_FALSE(Play::Find("action"));
  EXPECT_TRUE(Play::Find("TXT_NOT_ENOUGHT_MAT"));

  Run("key Back; give 50003 21");
  Open(Workbench);
  // The wires are now 30. The repair costs 15 scrap and 10 wire, which leaves 25 and 20; a second
  // tap that paid again would leave 10 and 10.
  Game.Tap("action", 2);
  EXPECT_THAT(Totals({Scrap, Wire}), ElementsAre(25, 20));

  // Grade and payment must both outlast the sudden end, so neither may wait for a later save.
  Game.Kill();
  EXPECT_EQ(USER::GetNPCGrade(Workbench), 1);
  EXPECT_THAT(Totals({Scrap, Wire}), ElementsAre(25, 20));
}

TEST_F(Facilities, TheKitchenCooksWhatTheSliderSaysAndThenShowsOneHelpingAgain) {
  Begin(Camp, "give 44001 7; facility 2002 2");
  ClearGround();
  Write(Edit(COOKING_INFO::Get("1")).CookingItemCount, 2);
  Open(Kitchen);
  // A helping needs 2 roots, so 7 are enough for 3 and one is left. With 2 soups per helping that
  // makes 6. The goal counts the 3 helpings and not the soups.
  SlideToEnd();
  EXPECT_EQ(Shown("materialItems/count"), "7/6");
  Game.Tap("action", 2);
  EXPECT_THAT(Totals({Roots, Soup}), ElementsAre(1, 6));
  EXPECT_EQ(USER::Inventory().GetTotalCount(Soup, 1), 6);
  EXPECT_EQ(USER::Data().Goal.GetCount(eGoalType::Cooking)->Count, 3);
  EXPECT_EQ(Shown("materialItems/count"), "1/2");
  EXPECT_EQ(Shown("countSlider/count"), "0/0");

  Game.Tap("TXT_SHOW_LACK_MATERIAL");
  // One root is too little for a helping, so the filtered list is empty and the details must go
  // with it.
  EXPECT_TRUE(Play::Find("noList"));
  EXPECT_FALSE(Play::Find("infoCooking"));
}

TEST_F(Facilities, MaterialsOfEveryQualityAreSpentTheLowestFirst) {
  Begin(Camp);
  ClearGround();
  Write(Edit(&COOKING_INFO::Get("2")->Material[1]).ItemID, Soup);
  // The recipe takes two of these three soups: the one of quality 1 and then one of quality 2. Had
  // the better ones gone first, none of quality 2 would be left.
  USER::AddItem(Soup, 2, 2, 0);
  USER::AddItem(Soup, 1, 1, 0);
  Open(Kitchen);
  Run("tap TXT_SHOW_LACK_MATERIAL; tap action");
  EXPECT_THAT(Totals({Soup, "43002"}), ElementsAre(1, 1));
  EXPECT_EQ(USER::Inventory().GetTotalCount(Soup, 2), 1);
}

TEST_F(Facilities, NeitherASecondTapNorTheBackKeyDisturbsSleep) {
  Begin(Camp);
  // A copy, because sleeping changes the clock of the game itself.
  const UserGameTime evening = USER::Data().GameTime;
  Open(Bunkroom);
  Game.Tap("action", 2);
  Game.Tap(Key::Back);
  EXPECT_TRUE(UIWindow::TopWindow());
  Game.Pass(6);
  EXPECT_FALSE(UIWindow::TopWindow());
  // The night is skipped once. A second sleep from the second tap would add hundreds of seconds
  // more, far beyond the tolerance of 10 for time that passes by itself.
  EXPECT_NEAR(USER::Data().GameTime.TotalTime, evening.TotalTime + evening.TomorrowRemainTime(), 10);

  Open(Bunkroom);
  Game.Tap(Key::Back);
  EXPECT_FALSE(UIWindow::TopWindow());
}

TEST_F(Facilities, TheLastUpgradeLeadsBackToTheFirstTab) {
  Begin(Camp, "facility 2001 4; facility 2002 4; facility 2004 3");
  for (const std::string_view npcID : {Bunkroom, Kitchen, Workbench}) {
    SCOPED_TRACE(npcID);
    const int grade = USER::GetNPCGrade(npcID);
    const ItemCounts price = PriceOf(npcID, grade);
    // Exactly the price is given, so one upgrade can be paid and nothing of it may be left
    // afterwards.
    Give(price);
    Open(npcID);
    const auto tabs = UIWindow::TopWindow()->Host().GetAllBelow<UIItemNpcMenu>();
    EXPECT_EQ(tabs[1]->ItemCount, 1);
    Game.Tap(*tabs[1]);
    Game.Tap("action");
    EXPECT_EQ(USER::GetNPCGrade(npcID), grade + 1);
    for (const auto& [itemID, count] : price) EXPECT_EQ(Offer::Held(itemID), 0) << itemID;
    EXPECT_TRUE(tabs[0]->IsOn());
    // No further grade follows, so the upgrade tab disappears and the window has to select another
    // one.
    EXPECT_FALSE(Util::IsActive(tabs[1]));
    Game.Tap(Key::Back);
  }
}

TEST_F(Facilities, TheWorkbenchMakesOnlyWhatFits) {
  Begin(Camp, "facility 2004; give 50001 99; give 50004 60");
  const int grenades = Offer::Held(Grenade), tools = Offer::Held(Tool);
  Open(Workbench);
  OpenSupplies();
  Choose(Grenade);
  // The slider allows more grenades than the squad can carry. The attempt is refused as a whole,
  // with no material spent and no part of the order made.
  SlideToEnd();
  Game.Tap("action");
  EXPECT_TRUE(Play::Find("TXT_LACK_GRENADE_SLOT"));
  EXPECT_THAT(Totals({Scrap, Resin, Grenade}), ElementsAre(99, 60, grenades));

  // Choosing something else and coming back sets the slider to one again. Each tap then makes one
  // grenade for 4 scrap and 2 resin, so two taps take 99 to 91 and 60 to 56.
  Choose(Tool);
  Choose(Grenade);
  Game.Tap("action", 2);
  EXPECT_THAT(Totals({Scrap, Resin, Grenade}), ElementsAre(91, 56, grenades + 2));

  Choose(Tool);
  SlideToEnd();
  // A tool costs 2 scrap, so 91 are enough for 45 and one is left. Closing the window right after
  // the tap and then ending the game must not cost the order.
  Run("tap action; key Back");
  Game.Kill();
  EXPECT_THAT(Totals({Scrap, Tool}), ElementsAre(1, tools + 45));
}

TEST_F(Facilities, TheWorkbenchLeavesOutTheGearOfStrangers) {
  Begin(Camp, "facility 2004 1");
  Open(Workbench);
  // Asks the first row anew on each call, so the second answer shows the change in the story
  // without reopening the window.
  const auto owned = [] {
    const auto& rows = Bench().LayoutItemList;
    return (*rows.begin())->GetTotalCount("14001");
  };
  EXPECT_EQ(owned(), 0);
  USER::SaveStoryStep("Found_10002", eStoryStepState::End);
  EXPECT_EQ(owned(), 1);
}

TEST_F(Facilities, FromTheHudTheWorkbenchOnlyShowsRecipes) {
  Begin(Camp, "facility 2004; give 50001 5");
  // The price is paid in advance, so what blocks the upgrade below is the story step and not a
  // lack of material.
  Give(PriceOf(Workbench, 1));
  Write(Edit(NPC_UPGRADE_INFO::Get(Workbench, 1)).EndStoryStepID, "M0004");
  Write(Edit(NPC_UPGRADE_INFO::Get(Workbench, 1)).StoryFailMSG, "TXT_NPC_BROKEN");
  Open(Workbench);
  Game.Tap(*Bench().MenuUpgrade);
  EXPECT_EQ(Bench().MenuUpgrade->ItemCount, 0);
  EXPECT_EQ(Shown("condition"), "Broken");
  EXPECT_FALSE(Play::Find("action"));

  // This time the same window is opened from the HUD, where the upgrade tab is hidden and nothing
  // can be made.
  Run("key Back; tap btnProduct; wait 0.3");
  EXPECT_FALSE(Util::IsActive(Bench().MenuUpgrade));
  EXPECT_EQ(Shown("productSubTitle"), "Guns");
  OpenSupplies();
  EXPECT_TRUE(Play::Find("onlyBasecamp"));
  EXPECT_FALSE(Play::Find("action"));

  Game.Tap(Key::Back);
  // The restriction belongs to that one visit and must be gone when the window is opened at the
  // workbench again.
  Open(Workbench);
  EXPECT_TRUE(Play::Find("action"));
}

}  // namespace
