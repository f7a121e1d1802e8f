/*
 * Checks that an inventory keeps its items right through adding, using, moving, equipping,
 * upgrading, saving and loading. One long random run compares it with a simple count kept beside
 * it, and the shorter tests fix exact results for stacks, storages, gear and damaged saves. `Text`
 * and `Stacks` print the state for comparison, and `Reloaded` takes a document through reading and
 * `Init`, as loading does. The expected numbers come from the fixture's tables.
 */
#include <algorithm>
#include <map>
#include <set>

#include "core/math/Chance.h"
#include "core/text/Format.h"
#include "engine/base/Json.h"
#include "engine/base/Random.h"
#include "save/combat/PlayData.h"
#include "save/items/UserInventory.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

namespace {

using enum eStorageType;

// One line for each item, with all that can be seen of it.
std::string Text(const UserInventory& inventory) {
  // A saved inventory counts as equal to its source if these lines agree, so whatever isn't
  // printed here isn't checked by the random run.
  std::string text;
  for (const auto& item : inventory.Datas) {
    text += Format("{0}:{1} x{2} q{3} +{4} in {5}", item->Key(), item->ID, item->Count(), item->Quality(),
                   item->Upgrade(), static_cast<int>(item->StorageType()));
    if (item->HasOwner()) text += Format(" on {0}{1}/{2}", item->OwnerChar(), item->OwnerItem(), item->Slot());
    text += Format(" {0} {1} {2}\n", item->Durability(), item->Ammo(), item->BulletID());
  }
  return text;
}

UserInventory Reloaded(const std::string& document) {
  UserInventory inventory;
  EXPECT_TRUE(Json::Read(document, inventory));
  inventory.Init();
  return inventory;
}

// `told` gathers the id of each update, with a space after it, so a test can see both which items
// were reported and how often.
struct InventoryTest : SceneTest {
  InventoryTest() {
    inventory.UpdateEvent.Add([this](std::string_view id) { told += std::string(id) + " "; });
  }
  // What the stacks of an item hold.
  std::string Stacks(std::string_view id) const {
    std::string text;
    for (const auto& item : inventory.Datas)
      if (item->ID == id) text += Format("{0}:{1} ", static_cast<int>(item->StorageType()), item->Count());
    return text;
  }

  // Expected values rest on these rows: a stack of Iron ends at 10, the Rifle's damage is 10 or,
  // at quality 2, 20, and upgrade U has two steps.
  const Tables tables{
      {"ItemInfo",
       {"ItemID=Rifle|ItemType=Weapon|ItemSubType=AR|Durability=80|CanItemUpgrade=true|ItemUpgradeID=U|"
        "Option1Type=Damage|Option1Q0Value=10|Option1Q2Value=20",
        "ItemID=Pistol|ItemType=Weapon|ItemSubType=HG", "ItemID=Vest|ItemType=Armor|ItemSubType=Armor|Durability=50",
        "ItemID=Mag|ItemType=TuningParts|ItemSubType=Mag", "ItemID=Brake|ItemType=TuningParts|ItemSubType=MuzzleBrake",
        "ItemID=Suppressor|ItemType=TuningParts|ItemSubType=Suppressor",
        "ItemID=38002|ItemType=TuningParts|ItemSubType=Bullet|IsStack=true|StackMax=999",
        "ItemID=40001|ItemType=Grenade|ItemSubType=Grenade|IsStack=true|StackMax=99",
        "ItemID=Iron|ItemType=Material|ItemSubType=Material|IsStack=true|StackMax=10",
        "ItemID=Soup|ItemType=Recovery|ItemSubType=Food|IsStack=true|StackMax=3",
        "ItemID=Paint|ItemType=Skin|ItemSubType=Skin"}},
      {"WeaponInfo", {"WeaponID=Rifle|Magazine=30"}},
      {"ItemUpgradeInfo",
       {"ItemUpgradeID=U|UpgradeNum=1|Option1Type=Damage|Option1Value=5",
        "ItemUpgradeID=U|UpgradeNum=2|Option1Type=Damage|Option1Value=7|Option1Q2Value=9"}}};
  UserInventory inventory;
  std::string told;
};

// Each deed changes the inventory and also `held`, by what ought to have happened. After each step
// the two must agree, and so must the inventory's own lists. The fixed seed makes a failure come
// back at the same step.
TEST_F(InventoryTest, NoUnitAppearsOrVanishesWhateverHappensToTheItems) {
  Random::Seed(7);
  std::map<std::pair<std::string, int>, int> held;  // by item and quality
  const std::vector<std::string> ids{"Rifle", "Pistol", "Vest", "Mag",  "Brake", "Suppressor",
                                     "38002", "40001",  "Iron", "Soup", "Paint"};
  // Anything else is expected to have quality 0, even when it is added with another.
  const std::set<std::string> graded{"Rifle", "Pistol", "Vest", "Soup", "Paint"};
  const std::set<std::string> worn{"Rifle", "Pistol", "Vest", "Paint"}, fitted{"Mag", "Brake", "Suppressor"};
  const std::vector<std::string> people{"10001", "10002"};

  // All deeds take the same arguments and ignore those they don't need. Adding has to stay first,
  // because it is the only one that can do without an item.
  const std::function<void(std::string, int, int, UserInventory::Item)> deeds[] = {
      [&](auto id, int count, int quality, auto) {
        inventory.AddItem(id, count, quality, Random::Below(3));
        held[{id, graded.contains(id) ? quality : 0}] += count;
      },
      [&](auto id, int count, int quality, auto) {
        const eStorageType storage{Random::Below(5)};
        // This has to be asked before the use changes the total. `UseStack` takes either the whole
        // count or nothing.
        const bool isEnough = inventory.GetTotalCount(id, quality, storage) >= count;
        EXPECT_EQ(inventory.UseStack(id, count, quality, storage), isEnough);
        if (isEnough) held[{id, quality}] -= count;
      },
      [&](auto id, int count, int, auto) {
        // Unlike `UseStack`, this takes what there is when too little is left: 30 asked of 20 uses
        // up the 20. The total is read first, as it is gone afterwards.
        const int loaded = inventory.GetTotalBullet(id, Inventory);
        if (inventory.UseBullet(id, count)) held[{id, 0}] -= std::min(count, loaded);
      },
      [&](auto, int count, int, auto item) {
        // Deleting more than the stack holds must leave it untouched. The count is booked first,
        // since the item changes with the call.
        if (count <= item->Count()) held[{item->ID, item->Quality()}] -= count;
        inventory.DelItem(item->Key(), count);
      },
      [&](auto, int, int, auto item) { inventory.MoveItem(item, eStorageType{Random::Below(4)}, Random::Below(2)); },
      [&](auto, int, int, auto item) {
        if (worn.contains(item->ID)) inventory.Equip(item->Key(), Util::Rand(people), Random::Below(2));
      },
      [&](auto, int, int, auto item) {
        // The person may hold no weapon in that slot, and then nothing is fitted.
        const auto weapon = inventory.GetWeapon(Util::Rand(people), Random::Below(2));
        if (weapon && fitted.contains(item->ID)) inventory.Equip(item->Key(), weapon->Key());
      },
      [&](auto, int, int, auto item) { inventory.Unequip(item); },
      [&](auto, int, int, auto item) { inventory.OnUpgrade(item); },
      [&](auto, int, int, auto) {
        // The reloaded inventory takes over for the steps that follow, so a loss that `Text`
        // doesn't show can still come out later.
        UserInventory reloaded = Reloaded(Json::Write(inventory));
        EXPECT_EQ(Text(reloaded), Text(inventory));
        inventory = std::move(reloaded);
      },
  };
  // The run stops at the first failure, as each later step would only repeat it.
  for (int step = 0; step < 1500 && !HasFailure(); ++step) {
    const auto item = Util::Rand(inventory.Datas);
    // Without an item there is nothing to use or move, so the step adds one.
    const int deed = item ? Random::Below(std::size(deeds)) : 0;
    deeds[deed](Util::Rand(ids), Random::Range(1, 15), Random::Below(3), item);

    SCOPED_TRACE(Format("deed {0} in step {1}", deed, step));
    std::map<std::pair<std::string, int>, int> found;
    std::set<std::string> places;
    // A kind that is used up stays in `held` with 0, so it needs an entry here too, or the maps
    // would differ.
    for (const auto& [kind, count] : held) found[kind] = 0;
    for (const auto& owned : inventory.Datas) {
      found[{owned->ID, owned->Quality()}] += owned->Count();
      EXPECT_GT(owned->Count(), 0);
      EXPECT_GE(owned->Remain(), 0);
      const bool isWeapon = owned->Type() == eItemType::Weapon;
      // A person may have one weapon in each slot, but only one piece of other gear of each
      // subtype. A second item in the same place makes `insert` fail.
      const std::string place = isWeapon ? std::to_string(owned->Slot()) : std::string(NameOf(owned->SubType()));
      EXPECT_TRUE(owned->OwnerChar().empty() || places.insert(owned->OwnerChar() + " " + place).second);
    }
    EXPECT_EQ(found, held);
    EXPECT_EQ(inventory.Items.size(), inventory.Datas.size());
    // Owners, counts and upgrades are kept in lists apart from the items, and a deleted item must
    // not leave its rows behind.
    const auto belongs = [&](const auto& row) { return inventory.GetItem(row.Key) != nullptr; };
    EXPECT_TRUE(std::ranges::all_of(inventory.OwnerChars, belongs) &&
                std::ranges::all_of(inventory.OwnerItems, belongs) && std::ranges::all_of(inventory.Counts, belongs) &&
                std::ranges::all_of(inventory.Upgrades, belongs));
  }
}

TEST_F(InventoryTest, StacksFillUpInTurnAndTheSmallestAreUsedFirst) {
  inventory.AddItem("Iron", 7, 0, 0);
  // 7 and 18 make 25: the first stack is filled up with 3, then come a new one of 10 and one of 5.
  // All three are returned, the old one included.
  EXPECT_EQ(inventory.AddItem("Iron", 18, 0, 0).size(), 3);
  EXPECT_EQ(Stacks("Iron"), "0:10 0:10 0:5 ");
  // The 5 go first, and the remaining 2 come from the first of the equal stacks.
  EXPECT_TRUE(inventory.UseStack("Iron", 7, 0, Inventory));
  EXPECT_EQ(Stacks("Iron"), "0:8 0:10 ");
  // Only 18 are left, so nothing is taken.
  EXPECT_FALSE(inventory.UseStack("Iron", 19, 0, All));

  // The 2 fill the stack of 8, and `front` is that stack, so 10 move to the storage. The use of 11
  // below then takes 10 from the bag and 1 from the storage.
  inventory.MoveItem(inventory.AddItem("Iron", 2, 0, 0).front(), Storage, 1);
  EXPECT_EQ(Stacks("Iron"), "1:10 0:10 ");
  EXPECT_TRUE(inventory.UseStack("Iron", 11, 0, All));  // the bag's larger stack before the storage's
  EXPECT_EQ(Stacks("Iron"), "1:9 ");

  inventory.AddItem("38002", 20, 0, 0);
  // More is asked than there is, which still counts as a success as long as one is left.
  EXPECT_TRUE(inventory.UseBullet("38002", 30));
  EXPECT_FALSE(inventory.UseBullet("38002", 1));
  EXPECT_EQ(inventory.AddItem("gone", 3, 0, 0).size(), 0);
}

TEST_F(InventoryTest, StoragesTakeWhatBelongsThereAndHasRoom) {
  const auto soup = inventory.AddItem("Soup", 0, 0), grenades = inventory.AddItem("40001", 4, 0, 0).front();
  told.clear();
  // Food doesn't belong among the skins, and the next move fails because the soup is already in
  // the bag. Neither may report an update.
  EXPECT_FALSE(inventory.MoveItem(soup, StorageSkin, 5));
  EXPECT_FALSE(inventory.MoveItem(soup, Inventory, 5));
  EXPECT_EQ(told, "");
  EXPECT_TRUE(inventory.MoveItem(soup, StorageFood, 5));
  // The grenades need a new place in the storage, and there is room for none.
  EXPECT_FALSE(inventory.MoveItem(grenades, Storage, 0));
  EXPECT_EQ(Stacks("40001"), "0:4 ");
  EXPECT_TRUE(inventory.MoveItem(grenades, Storage, 1));
  // Grenades move one at a time. The second joins the stack that the first has started, so it
  // needs no room.
  EXPECT_TRUE(inventory.MoveItem(grenades, Storage, 0));
  EXPECT_EQ(Stacks("40001"), "0:2 1:2 ");
  EXPECT_EQ(told, "Soup 40001 40001 40001 ");
  EXPECT_EQ(inventory.ShowCount(), 0);
  EXPECT_EQ(inventory.ShowStorageCount(), 1);
}

TEST_F(InventoryTest, GearReplacesWhatHoldsItsPlace) {
  const auto rifle = inventory.AddItem("Rifle", 2, 0), other = inventory.AddItem("Rifle", 0, 0);
  const auto vest = inventory.AddItem("Vest", 0, 0);
  inventory.Equip(rifle->Key(), "10001", 1);
  inventory.Equip(vest->Key(), "10001", 0);
  const auto brake = inventory.AddItem("Brake", 0, 0), suppressor = inventory.AddItem("Suppressor", 0, 0);
  inventory.Equip(brake->Key(), rifle->Key());
  inventory.Equip(suppressor->Key(), rifle->Key());  // both go on the muzzle
  EXPECT_FALSE(brake->IsEquiped());
  // The parts on the weapon are listed along with what the person wears, and the brake has lost
  // its place to the suppressor.
  EXPECT_EQ(inventory.GetEquipedAll("10001"), (UserInventory::ItemList{rifle, vest, suppressor}));
  EXPECT_EQ(inventory.GetParent(suppressor->Key()), rifle);

  inventory.Equip(rifle->Key(), "10002", 0);  // taken over from the first
  EXPECT_EQ(inventory.GetItems("10001"), UserInventory::ItemList{vest});
  // The second rifle takes the same slot, so the first ends up with nobody.
  inventory.Equip(other->Key(), "10002", 0);
  EXPECT_FALSE(rifle->IsEquiped());

  // This is the answer for an item whose bullet hasn't been set.
  EXPECT_EQ(rifle->BulletID(), "38001");
  inventory.SetBullet(rifle->Key(), "38002");
  EXPECT_EQ(rifle->BulletID(), "38002");
  // The rifle has quality 2, so the value comes from Option1Q2Value.
  EXPECT_EQ(rifle->GetValue<int>(eOptionType::Damage), 20);
  EXPECT_TRUE(inventory.OnUpgrade(rifle) && inventory.OnUpgrade(rifle));
  EXPECT_FALSE(inventory.OnUpgrade(rifle));
  // The last step's bonus replaces the one before it: 20 + 9 = 29, with the 9 from Option1Q2Value.
  // The third upgrade above fails because the table ends at two.
  EXPECT_EQ(rifle->GetValue<int>(eOptionType::Damage), 29);
  EXPECT_EQ(Reloaded(Json::Write(inventory)).GetItem(rifle->Key())->GetValue<int>(eOptionType::Damage), 29);
  rifle->Durability(0);
  EXPECT_TRUE(rifle->IsBroken());
  // Its row names no durability, and such an item doesn't count as broken.
  EXPECT_FALSE(suppressor->IsBroken());
}

TEST_F(InventoryTest, NewItemsKnowThatTheBagIsFull) {
  // Pistols don't stack, so three need three slots. The third is still added and only marked.
  const Override slots(PlayData::SquadInst().InvenSlotMax, 2);
  const auto added = inventory.AddItem("Pistol", 3, 0, 0);
  EXPECT_FALSE(added[1]->Overflow);
  EXPECT_TRUE(added[2]->Overflow);
}

TEST_F(InventoryTest, DamagedDocumentsBecomeSound) {
  // The first row with a key wins, for items as for counts, so key 1 is Iron with 4. Items without
  // a key or with the largest possible one are dropped, and storages that don't fit become the
  // bag. A count that is too large is cut to 1000000000, and a missing one means 1.
  UserInventory loaded = Reloaded(R"json({"LastItemKey":2,"Items":[
    {"Key":1,"ID":"Iron","Date":"soon","IsStorage":true},{"Key":1,"ID":"Rifle"},{"ID":"Rifle"},
    {"Key":5,"ID":"Iron","StorageType":9},{"Key":6,"ID":"38002","StorageType":4},
    {"Key":7,"ID":"gone"},{"Key":9223372036854775807,"ID":"Vest"}],
    "Counts":[{"Key":1,"Value":4},{"Key":1,"Value":9},{"Key":6,"Value":2147483647},{"Key":9,"Value":3}]})json");
  EXPECT_EQ(Text(loaded),
            "1:Iron x4 q0 +0 in 1 0 0 38001\n5:Iron x1 q0 +0 in 0 0 0 38001\n"
            "6:38002 x1000000000 q0 +0 in 0 0 0 38001\n");
  // The stack is at the limit already, so the addition neither grows it nor starts another, as the
  // size below shows.
  EXPECT_EQ(loaded.AddItem("38002", 2'000'000'000, 0, 0).front()->Count(), 1'000'000'000);
  EXPECT_EQ(loaded.Items.size(), 4);  // what the game no longer knows is kept for the day it does again
  // The 3 join the single Iron in the bag, key 5, and not the 4 in the storage.
  EXPECT_EQ(loaded.AddItem("Iron", 3, 0, 0).front()->Count(), 4);
  // The next key lies above each key still taken into account, even that of the count for key 9,
  // which has no item. LastItemKey, at 2, is too low to be used.
  EXPECT_EQ(loaded.AddItem("Pistol", 0, 0)->Key(), 10);
  // A second `Init` must not list the items twice: two stacks of Iron, the bullets and the pistol.
  loaded.Init();
  EXPECT_EQ(loaded.Datas.size(), 4);

  loaded = Reloaded(R"({"Items":[{"Key":1,"ID":"Rifle"}],"Upgrades":[{"Key":1,"Value":-1000}]})");
  // The saved -1000 is taken as no upgrade at all, so this one makes 1 and not -999.
  EXPECT_TRUE(loaded.OnUpgrade(loaded.GetItem(1)));
  EXPECT_EQ(loaded.GetItem(1)->Upgrade(), 1) << "an upgrade that is paid for has to count";
}

}  // namespace
