/*
 * Tests how things move between the bag and the shelves of the storage facilities, and how an
 * upgrade is paid from there. The two windows lie side by side: a tap on a cell of one sends its
 * item to the other. The tests compare the count on the window with what the inventory holds in
 * each place, so that nothing is doubled or lost on the way.
 */
#include <map>
#include <random>

#include "combat/rules/Interaction.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "save/combat/PlayData.h"
#include "screens/facilities/UIWindowNPC_Storage.h"
#include "screens/inventory/UIWindowInventory_Overlay.h"
#include "tests/data/EditRow.h"
#include "tests/screens/FacilityFixture.h"

namespace {

using testing::ElementsAre;

constexpr std::string_view SortingRoom = "2003", Scrap = "50001", Soup = "43001", Grenade = "40001";

class Storage : public FacilityFixture {
 protected:
  static UIWindowNPC_Storage& Shelves() { return *UIWindowManager::Find<UIWindowNPC_Storage>(); }
  static UIWindowInventory_Overlay& Bag() { return *UIWindowManager::Find<UIWindowInventory_Overlay>(); }
  static int Stored(std::string_view itemID, eStorageType where = eStorageType::Storage) {
    return USER::Inventory().GetTotalCount(itemID, where);
  }

  // Taps the first cell that holds the item; cells without data are passed over. An item that
  // isn't shown fails the test.
  void TapItem(const UIWindowItemGrid& grid, std::string_view itemID) {
    for (const LayoutItemInventory* const cell : grid.LayoutItemList)
      if (cell->Data && cell->Data->ID == itemID) return Game.Tap(*cell);
    FAIL() << itemID << " isn't in a cell";
  }
};

TEST_F(Storage, AFullLarderStillFillsItsStacksAndTakesOnlyFood) {
  Begin(Camp, "facility 2003-1 1; facility 2007 1; give 43001 90; give 50001 5");
  // Room for 1.9 stacks has to count as 1: the fraction is cut off, not rounded up.
  Edit(&NPC_INFO::Get("2007")->NPCEffect[1]) = 1.9f;
  Open(SortingRoom);
  EXPECT_EQ(Shown("storage/inventoryCount"), "0/80");
  Game.Tap(Key::Back);
  EXPECT_FALSE(Bag().IsShow());

  Open("2007");
  TapItem(Bag(), Scrap);
  EXPECT_TRUE(Play::Find("TXT_SYSMSG_FOODSTORAGE_FAIL_01"));
  TapItem(Bag(), Soup);
  EXPECT_EQ(Shown("storage/inventoryCount"), "1/1");

  Run("give 43001 20");
  // The soup was given past the window, so its lists have to be read anew before the cell can be
  // tapped.
  Shelves().UpdateList();
  TapItem(Bag(), Soup);
  EXPECT_TRUE(Play::Find("TXT_E_STORAGE_02"));
  // The one stack held 90 and is filled up to 99. Of the 20 new ones 9 fit and 11 stay in the bag,
  // and the message about the full larder comes up all the same.
  EXPECT_THAT((std::array{Stored(Soup, eStorageType::StorageFood), Held(Soup), Held(Scrap)}), ElementsAre(99, 11, 5));
}

TEST_F(Storage, GrenadesMoveOneByOneAndOnlyWhereThereIsRoom) {
  Begin(Camp, "give 40001 2");
  Open(SortingRoom);
  Game.Tap("grenadeCount", 2);
  // Both grenades are stored by now, so this third tap must change nothing.
  Game.Tap("grenadeCount");
  EXPECT_THAT((std::array{Stored(Grenade), Held(Grenade)}), ElementsAre(2, 0));

  const int most = PlayData::SquadInst().GrenadeMax;
  // One short of what the squad can carry. The first tap brings a grenade back and the second
  // finds no room, so one stays on the shelf.
  USER::AddItem(Grenade, most - 1, 0, 0);
  TapItem(Shelves(), Grenade);
  TapItem(Shelves(), Grenade);
  EXPECT_THAT((std::array{Stored(Grenade), Held(Grenade)}), ElementsAre(1, most));
}

TEST_F(Storage, AnUpgradeIsPaidFromTheShelvesAndOpensTheOnesForLooks) {
  Begin(Camp);
  const ItemCounts price = NPC_UPGRADE_INFO::GetMaterials(*NPC_UPGRADE_INFO::Get(SortingRoom, 1));
  Give(price);
  Open(SortingRoom);
  EXPECT_FALSE(Play::Find("itemSkin"));
  // Part of the price goes onto the shelves, so the upgrade has to count and take materials from
  // there as well as from the bag.
  TapItem(Bag(), price.front().first);
  Game.Tap("itemUpgrade");
  EXPECT_FALSE(Bag().IsShow());
  Game.Tap("action", 2);
  Game.Tap("itemNPC");
  // Grade 1 raises the room from 80 to 90, and the count of 0 shows that the stored material was
  // spent.
  EXPECT_EQ(Shown("storage/inventoryCount"), "0/90");
  EXPECT_TRUE(Bag().IsShow());
  Game.Tap("itemSkin");
  EXPECT_EQ(Shown("storage/inventoryCount"), "0/30");
}

TEST_F(Storage, NoTapMakesOrLosesAnything) {
  Begin(Camp, "facility 2003 5; give 50001 2500; give 43001 250; give 10001 6; give 40001 5; give 38002 40");
  const auto everything = [] {
    std::map<std::string, int> totals;
    // Sums up the inventory by item, wherever a piece lies. Moving or splitting a stack leaves the
    // sums alone; making or losing a piece doesn't.
    for (const auto& item : USER::Inventory().Datas) totals[item->ID] += item->Count();
    return totals;
  };
  const auto before = everything();
  // The fixed seed gives the same row of taps in each run, so a step that fails can be reached
  // again.
  std::mt19937 chance(1);
  bool stored = false;
  for (int step = 0; step < 400; ++step) {
    if (!UIWindow::TopWindow()) Open(SortingRoom);
    // Another window on top is closed at once, and now and then the storage itself, so that
    // opening and closing is tried too.
    if (UIWindow::TopWindow() != &Shelves() || chance() % 40 == 0)
      Game.Tap(Key::Back);
    else
      Game.TapAt(Vec2(static_cast<float>(chance() % 1280), static_cast<float>(380 + chance() % 250)));
    // Remembers whether more than 3 places were ever filled. Without it the test would also pass
    // if the taps had hit nothing.
    stored |= USER::Inventory().ShowStorageCount() > 3;
    ASSERT_EQ(everything(), before) << step;
  }
  EXPECT_TRUE(stored);
}

}  // namespace
