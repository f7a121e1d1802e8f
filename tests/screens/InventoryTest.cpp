/*
 * Taps its way through the inventory, the item card and the windows behind them, and checks that
 * the save, the figure on the map and the text on the screen agree. Each test of the fixture
 * starts with Begin, which prepares the stock by script steps and then opens the backpack. After
 * that the helpers find cells by the ID they show and keys by their names. Gun and Item look their
 * item up anew at each call, so a handle has to be kept where a test follows one item through a
 * swap. Direct calls to USER, GameUtil or Durability set up what happens outside the window.
 */
#include <gmock/gmock.h>

#include "combat/rules/Inventory.h"
#include "combat/rules/Squad.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/production/ProductionInfo.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UiGroup.h"
#include "flow/messages/UIWindowMessage.h"
#include "save/combat/FireData.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/UIWindowInventory_Overlay.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "screens/inventory/card/UIItemCompareBar.h"
#include "screens/inventory/card/UIItemItemInfo.h"
#include "screens/inventory/card/UIItemItemInfoTeam.h"
#include "screens/inventory/panels/UIItemInventoryChar.h"
#include "screens/inventory/panels/UIItemInventoryWeapon.h"
#include "screens/widgets/Shares.h"
#include "screens/widgets/UIGun.h"
#include "screens/widgets/UIItemWeapon.h"
#include "tests/data/EditRow.h"
#include "tests/hud/Notices.h"
#include "tests/play/ArenaFixture.h"
#include "world/pickups/GunSprite.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr std::string_view Voss = "10001", Rifle = "10004", Pistol = "14002", Shield = "18002", Vest = "22007",
                           Sight = "30401", Grip = "30201", Laser = "30501", Lamp = "30601", NeedleRounds = "38002",
                           Tool = "41001", Dressing = "42001", Scrap = "50001";

// The player stands in an empty field with the inventory open, and does everything there with his fingers.
class Inventory : public ArenaFixture {
 protected:
  // The backpack is tapped last, so the window opens on the finished stock.
  void Begin(std::string_view steps) {
    ArenaFixture::Begin("taught; facility 2004 4; " + std::string(steps));
    Game.Tap("backpack");
  }

  static UserInventory& Owned() { return USER::Inventory(); }
  static int Held(std::string_view id) { return Owned().GetTotalCount(id, eStorageType::All); }
  // With several stacks this is the first one found; at(0) throws if there is none, which ends the
  // test.
  static Saved<UserItemData> Item(std::string_view id) { return Owned().FindAll(id, 0, eStorageType::All).at(0); }
  static Saved<UserItemData> Gun(int slot = 0) { return Owned().GetWeapon(Voss, slot); }
  static UIWindowInventory& Window() { return *UIWindowManager::Find<UIWindowInventory>(); }
  static UIWindowItemInfo& Card() { return *UIWindowManager::Find<UIWindowItemInfo>(); }

  static std::vector<std::string> Cells(const UIWindowBackpack& window = Window()) {
    std::vector<std::string> ids;
    // Free cells have no Data and are left out, so the result is what the cells show, in their
    // order.
    for (const auto& cell : window.LayoutItemList)
      if (cell->Data) ids.push_back(cell->Data->ID);
    return ids;
  }
  static std::vector<std::string> Keys() {
    std::vector<std::string> names;
    for (const Object* key : Card().BtnNode->Host().Children())
      if (key->Name() != "lines") names.push_back(key->Name());
    return names;
  }

  void TapCell(std::string_view id, const UIWindowBackpack& window = Window()) {
    for (const auto& cell : window.LayoutItemList)
      if (cell->Data && cell->Data->ID == id) return Game.Tap(*cell);
    // FAIL leaves just this method; the caller goes on with its next line.
    FAIL() << "no cell shows " << id;
  }
  void Command(std::string_view id, std::string_view key) {
    // The cell has to be tapped first, because the keys below btnNode belong to the card that this
    // brings up.
    TapCell(id);
    Game.Tap("btnNode/" + std::string(key));
  }
  void Equip(std::string_view id) {
    Command(id, "equip");
    // A card that is still shown means that the item was refused. It is left open, so a test can
    // look at it or has to close it.
    if (UIWindow::TopWindow() != &Window() && !Card().IsShow()) Game.Tap(Key::Back);  // A page of help has opened.
  }
  void WatchAd() {
    // Two taps in a row let the tests show that one ad pays once.
    Game.Tap("TXT_WATCH_ADS", 2);
    Game.Until("the ad is over", [] { return USER::Data().AdsEndTime > 0; });
  }
};

TEST(Shares, PercentagesAreExactWhereTheShareIs) {
  // A share such as 29/100 has no exact float, and rounding up or down could then end at a
  // neighbour. Each whole percentage has to come back unchanged both ways.
  for (int percent = 0; percent <= 100; ++percent) {
    EXPECT_EQ(Shares::PercentUp(Shares::Of(percent, 100)), percent);
    EXPECT_EQ(Shares::PercentDown(Shares::Of(percent, 100)), percent);
  }
  EXPECT_EQ(Shares::PercentUp(0.281f), 29);
  // A total of 0 gives a share of 0 instead of a division by zero.
  EXPECT_EQ(Shares::Of(3, 0), 0);
}

TEST_F(Inventory, CellsAreFilteredSortedAndFilledUpWithFreeOnes) {
  Begin("give 50001 5; give 22007; give 38002 30; give 40001 2; give 10004");
  // Rounds and grenades take no cell; the rest stands in the order in which it came.
  EXPECT_THAT(Cells(), ElementsAre(Scrap, Vest, Rifle));
  // Three cells are filled, and free ones make up the rest of the room.
  EXPECT_EQ(std::ssize(Window().LayoutItemList), PlayData::SquadInst().InvenSlotMax);
  EXPECT_EQ(Window().BulletCounts[0]->Text, "30");

  Game.Tap(*Window().Tabs[1]);
  EXPECT_THAT(Cells(), ElementsAre(Vest, Rifle));
  Game.Tap("sorting");
  EXPECT_THAT(Cells(), ElementsAre(Rifle, Vest));
  Game.Tap(*Window().Tabs[2]);
  EXPECT_THAT(Cells(), ElementsAre(Scrap));

  Game.Tap(Key::Back);
  GameUtil::AddItem(Tool, 1, 0, 0);
  Game.Tap("backpack");
  // The tab and the sorting outlast the window: the gear is still hidden, and the tool stands
  // first although it came last.
  EXPECT_THAT(Cells(), ElementsAre(Tool, Scrap));

  Game.Tap(Key::Back);
  USER::UseStack(Scrap, 5, 0, eStorageType::All);  // A facility or the shop takes its price like this.
  Game.Tap("backpack");
  // The whole stack of 5 is gone, so its cell must go too instead of showing 0.
  EXPECT_THAT(Cells(), ElementsAre(Tool));
}

TEST_F(Inventory, ARifleTakesThePlaceOfPistolAndShieldInTheSaveAndOnTheMap) {
  Begin("give 14002; give 18002; give 10004");
  // Putting gear on or off moves entries between the bag and the member, so their number must be
  // the same at the end.
  const size_t itemsBefore = Owned().Datas.size();
  // The gun from the start leaves no hand for a shield; the same shield is accepted below, once
  // the pistol has replaced that gun.
  Equip(Shield);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_EQUIP_03"));
  Game.Tap(Key::Back);

  Equip(Pistol);
  Equip(Shield);
  EXPECT_TRUE(Leader().IsEquiped(eItemType::Shield));
  EXPECT_EQ(Window().Char->GetUserItem(eItemSubType::Shield), Item(Shield));

  Equip(Rifle);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_EQUIP_01"));
  EXPECT_EQ(Gun()->ID, Rifle);
  // The figure has to fire the very item that the save names, not another one with the same ID.
  EXPECT_EQ(Leader().MainFireData->Item, Gun());
  EXPECT_FALSE(Leader().IsEquiped(eItemType::Shield));
  // The gun from the start lies in the bag as well, so these two are just a part of the cells.
  EXPECT_THAT(Cells(), testing::IsSupersetOf({Pistol, Shield}));
  EXPECT_EQ(Owned().Datas.size(), itemsBefore);
}

TEST_F(Inventory, TheTabWithAWeaponPutsItIntoTheHand) {
  Begin("give 14002");
  const auto& tabs = Window().Weapon->Tabs;
  Game.Tap(*tabs[1]);
  // The second slot is still empty, so choosing its tab leaves the first gun in the hand.
  EXPECT_EQ(Leader().GetCurWeaponSlot(), 0);
  Equip(Pistol);
  EXPECT_EQ(Leader().MainFireData->Item->ID, Pistol);
  // A pistol in the second slot does not open the place for a shield, as one in the first slot
  // does.
  EXPECT_FALSE(Window().Char->SlotShield->IsUse);

  Game.Tap(*tabs[0]);
  EXPECT_EQ(Leader().MainFireData->Item, Gun(0));
  Game.Tap(*tabs[1]);
  Game.Tap("weapon/weapon/btn");
  Game.Tap("unequip");
  // The gun that was in the hand is gone, so the hand and the chosen tab both have to fall back to
  // the first slot.
  EXPECT_FALSE(Gun(1));
  EXPECT_EQ(Leader().MainFireData->Item, Gun(0));
  EXPECT_TRUE(tabs[0]->On());
}

TEST_F(Inventory, APartIsMountedAndItsCardLeadsBackToTheWeapon) {
  Begin("give 30401; give 38002 30");
  Equip(Sight);
  EXPECT_THAT(Owned().GetPartIDs(Gun()->Key()), ElementsAre(Sight));
  EXPECT_TRUE(Leader().IsEquipedPart(eItemSubType::Sight, 0));
  // Rounds are reached through their counter, as they have no cell.
  Game.Tap("needleRounds");
  Game.Tap("equip");
  EXPECT_EQ(Gun()->BulletID(), NeedleRounds);

  Game.Tap("weapon/weapon/btn");
  Game.Tap("mainItemInfo/slot_Sight");
  EXPECT_THAT(Keys(), ElementsAre("unequip"));
  Game.Tap("unequip");
  // Once the part is off, its card has nothing left to show there, and the card of the gun
  // returns. That gun offers no "unequip", because the first slot is never left empty.
  EXPECT_EQ(Card().UserData(), Gun());
  EXPECT_THAT(Keys(), ElementsAre("upgrade", "repair"));
  EXPECT_FALSE(Leader().IsEquipedPart(eItemSubType::Sight, 0));
  EXPECT_THAT(Cells(), ElementsAre(Sight));

  Game.Tap(Key::Back);
  EXPECT_EQ(UIWindow::TopWindow(), &Window());
  Game.Tap(Key::Back);
  // A window that left its own time scale behind when it closed would show here.
  EXPECT_EQ(Time::Scale(), 1);
}

TEST_F(Inventory, AHandgunTakesALaserOrALampButNoGrip) {
  Begin("equip 10001 14002; give 30501; give 30601; give 30201");
  Equip(Laser);
  Equip(Lamp);
  // Laser and lamp share one place on this gun, so the lamp has pushed the laser out.
  EXPECT_FALSE(Leader().IsEquipedPart(eItemSubType::LaserPointer, 0));
  Equip(Grip);
  // The grip was refused: its card is still open and the lamp is the one part on the gun.
  EXPECT_TRUE(Card().IsShow());
  EXPECT_THAT(Owned().GetPartIDs(Gun()->Key()), ElementsAre(Lamp));
}

TEST_F(Inventory, AGunInTheBackpackGivesUpItsPartsBeforeItIsDestroyed) {
  Begin("give 10004; give 30401 2");
  Equip(Sight);
  // This handle is taken before the swap, since Gun() names the new rifle afterwards.
  const auto old = Gun();
  Equip(Rifle);
  // Of the two sights, the first has gone into the bag on the old gun, so this is the second.
  Equip(Sight);

  Command(old->ID, "disassemble");
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_DISASSEMBLE_01"));
  Game.Tap("mainItemInfo/slot_Sight");
  Game.Tap("unequip");
  // The sight came off the gun in the bag; the equal one on the gun in the hand must not be
  // touched.
  EXPECT_TRUE(Leader().IsEquipedPart(eItemSubType::Sight, 0));

  Game.Tap("trash");
  Game.Tap(Key::Back);
  // Back answers the question with no, so the gun is still there.
  EXPECT_TRUE(Owned().GetItem(old->Key()));
  Game.Tap("trash");
  Game.Tap("trashBtn", 2);
  EXPECT_FALSE(Owned().GetItem(old->Key()));
  EXPECT_THAT(Cells(), ElementsAre(Sight));
}

TEST_F(Inventory, ARepairGoesAsFarAsTheTools) {
  Begin("give 22007; give 41001 1");
  Item(Vest)->Durability(28);
  Command(Vest, "repair");
  // One tool mends 25 points, and 28 + 25 = 53 is as far as a single one goes.
  EXPECT_EQ(Item(Vest)->Durability(), 53);
  Game.Tap("btnNode/repair");
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_REPAIR_02"));

  GameUtil::AddItem(Tool, 5, 0, 0);
  Game.Tap("btnNode/repair", 2);
  // The missing 47 points take 2 tools at 25 each. Durability stops at 100 instead of 103, and
  // both taps together leave 5 - 2 = 3 tools.
  EXPECT_EQ(Item(Vest)->Durability(), 100);
  EXPECT_EQ(Held(Tool), 3);
}

TEST_F(Inventory, AllGearIsRepairedForAllItsToolsOrForAnAd) {
  Begin("equip 10001 22007; give 41001 3");
  const auto vest = Owned().GetPart(Voss, eItemSubType::Armor);
  // This sets both durabilities and opens the question; the caller gives the answer.
  const auto repair = [&](float gun, float armour) {
    Gun()->Durability(gun);
    vest->Durability(armour);
    Game.Tap("repairAll");
  };
  repair(10, 90);
  Game.Tap("repairBtn");
  // Together 100 points are missing, which is 4 tools at 25 points each. With 3 the repair is
  // refused and no tool is taken.
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_REPAIR_01"));
  EXPECT_EQ(Held(Tool), 3);

  repair(60, 90);
  Game.Tap("repairBtn");
  // The missing points are added up before they are turned into tools: 40 + 10 = 50 takes 2, where
  // rounding up for each item would take 3.
  EXPECT_EQ(Held(Tool), 1);
  EXPECT_EQ(Gun()->Durability() + vest->Durability(), 200);

  repair(0, 0);
  WatchAd();
  // The ad mends 200 points, far more than the last tool could, and leaves that tool alone.
  EXPECT_EQ(Held(Tool), 1);
  EXPECT_EQ(Gun()->Durability() + vest->Durability(), 200);
}

TEST_F(Inventory, GearCountsFromTheMomentItChangesAndHealsNobody) {
  Begin("equip 10001 22007; equip 10001 25005; give 41001 90");
  const auto vest = Owned().GetPart(Voss, eItemSubType::Armor), pack = Owned().GetPart(Voss, eItemSubType::Backpack);
  const int most = Leader().MaxHP, room = PlayData::SquadInst().InvenSlotMax;
  // With so few HP left, a change of gear that also healed would show at once.
  Leader().ChangeHP(10, true);
  const auto expect = [&](bool isWorn) {
    // Both figures are compared with those from the start, so each has to hold while the gear
    // counts and to differ while it does not.
    EXPECT_EQ(Leader().MaxHP == most, isWorn);
    EXPECT_EQ(PlayData::SquadInst().InvenSlotMax == room, isWorn);
    EXPECT_THAT(Window().InventoryCount->Text, testing::EndsWith(Format("/{0}", PlayData::SquadInst().InvenSlotMax)));
    EXPECT_EQ(Leader().HP, 10);
  };
  for (const char* const slot : {"slotArmor/btn", "slotBackpack/btn"}) {
    Game.Tap(slot);
    Game.Tap("btnNode/unequip");
  }
  expect(false);
  Equip(Vest);
  Equip("25005");
  expect(true);

  // Worn out gear stays on but counts for nothing. The durability is changed behind the window's
  // back, so a frame has to pass before the figure notices.
  for (const auto& item : {vest, pack}) item->Durability(0);
  Game.Frames(1);
  expect(false);
  Game.Tap("repairAll");
  Game.Tap("repairBtn");
  expect(true);

  USER::GetChar(Voss)->SetSkillLevel("CAPTAIN_3", 1);
  Game.Frames(1);
  EXPECT_EQ(Leader().MaxHP, most + 25);
  // The skill raises the maximum by 25 and the HP by the same amount: 10 + 25 = 35.
  EXPECT_EQ(Leader().HP, 35) << "what is learned does heal";
}

TEST_F(Inventory, TheWalkerCarriesTheRidersPackButGainsNothingFromHisGun) {
  Begin("give 30201; equip 10001 25005");
  Game.Tap(Key::Back);
  Script(Game).Run("ride 3101; tap backpack");
  const float aim = Leader().GetControl();
  const size_t parts = Leader().GetParts(0).size();
  Equip(Grip);
  // The grip goes onto the rider's own gun in the save, while the parts and the aim of the walker
  // stay as they were.
  EXPECT_EQ(Owned().GetPartIDs(Gun()->Key()).size(), 1u);
  EXPECT_EQ(Leader().GetParts(0).size(), parts);
  EXPECT_EQ(Leader().GetControl(), aim);

  const int room = PlayData::SquadInst().InvenSlotMax;
  Owned().GetPart(Voss, eItemSubType::Backpack)->Durability(0);
  Game.Frames(1);
  // The room shrinks with the rider's pack, so that pack counts during the ride too.
  EXPECT_LT(PlayData::SquadInst().InvenSlotMax, room);
  GameUtil::QuitGoliath(false);
  // Back on foot, the figure has to carry the part that was mounted during the ride.
  EXPECT_TRUE(Leader().IsEquipedPart(eItemSubType::ForeGrip, 0));
}

TEST_F(Inventory, AnUpgradeIsPaidOnceAndLeadsBackToTheCard) {
  Begin("equip 10001 10004");
  const ItemCounts cost =
      ITEM_UPGRADE_INFO::GetMaterials(*ITEM_UPGRADE_INFO::Get(Gun()->Data()->ItemUpgradeID(), 1), false);
  // The bag gets the price of exactly one step, so the two taps below can pay just once and must
  // leave 0 of each material.
  for (const auto& [id, count] : cost) GameUtil::AddItem(id, count, 0, 0);
  Game.Tap("weapon/weapon/btn");
  Game.Tap("TXT_UPGRADE");
  Game.Tap("info/action", 2);
  EXPECT_EQ(Gun()->Upgrade(), 1);
  for (const auto& [id, count] : cost) EXPECT_EQ(Held(id), 0) << id;
  EXPECT_THAT(Window().Weapon->Name->Text, testing::HasSubstr("+1"));

  Game.Tap(Key::Back);
  EXPECT_EQ(Card().MainItemInfo->Upgrade, 1);
  EXPECT_THAT(Keys(), ElementsAre("upgrade", "repair"));
  Game.Kill();
  // The step has to be in the save, not just in the window that showed it.
  EXPECT_EQ(Gun()->Upgrade(), 1);
}

TEST_F(Inventory, TakingApartYieldsOnceAndAnAdAddsItsShareOnce) {
  Begin("give 10004");
  const ItemCounts yield = PRODUCTION_INFO::GetMaterials(*PRODUCTION_INFO::GetDisassemble(Rifle), true, 1);
  // The ad adds count * 2 / 5 in whole numbers: 2 units bring 0 and 3 bring 1. Without a yield of
  // at least 3, the check of the bonus would prove nothing.
  ASSERT_TRUE(std::ranges::any_of(yield, [](const auto& won) { return won.second >= 3; }));
  Command(Rifle, "disassemble");
  Game.Tap("oKBtn");
  EXPECT_THAT(Cells(), testing::Not(testing::Contains(Rifle)));
  for (const auto& [id, count] : yield) EXPECT_EQ(Held(id), count) << id;

  WatchAd();
  for (const auto& [id, count] : yield) EXPECT_EQ(Held(id), count + count * 2 / 5) << id;
  EXPECT_EQ(UIWindow::TopWindow(), &Window());
}

TEST_F(Inventory, AnAdIsPromisedOnlyWhereOneIsOffered) {
  Begin("give 10004; give 20004");
  // The question before and the result after have to agree about the ad, once for an item with an
  // ad and once for one without.
  for (const auto& [id, isOffered] : {std::pair(Rifle, true), {std::string_view("20004"), false}}) {
    SCOPED_TRACE(id);
    Command(id, "disassemble");
    const std::string question = UIWindowManager::Find<UIWindowMessage>()->Content->Text;
    EXPECT_EQ(question.find(STRING::Get("TXT_COOLTIME_ADS_ENABLE")) != std::string::npos, isOffered);
    Game.Tap("oKBtn");
    EXPECT_EQ(Play::Find("TXT_WATCH_ADS") != nullptr, isOffered);
    Game.Tap(Key::Back);
  }
}

TEST_F(Inventory, AStackThatOnceCameIntoAFullBagStaysThereWhenMoreIsWon) {
  Begin("give 30101; give 50001 5");
  // The mark is set by hand here, as it is left on a stack that found the bag full. The 4 units
  // won below have to join the 5 under it.
  Item(Scrap)->Overflow = true;
  Command("30101", "disassemble");
  Game.Tap("oKBtn");
  EXPECT_EQ(Held(Scrap), 9);
}

TEST_F(Inventory, WhatIsUsedUpLeavesAFreeCellAtTheEnd) {
  Begin("join 10002; give 42001 2; give 50001 5");
  Command(Dressing, "eatTeam");
  // Two members take one dressing each, which uses up both.
  EXPECT_EQ(Held(Dressing), 0);
  EXPECT_TRUE(Leader().IsRecovery);
  EXPECT_THAT(Cells(), ElementsAre(Scrap));
  EXPECT_THAT(Window().InventoryCount->Text, testing::StartsWith("1/"));
  TapCell(Scrap);
  // The cells have moved up, so the tap has to bring the scrap and not what stood in that place
  // before.
  EXPECT_EQ(Card().UserData(), Item(Scrap));
  Game.Tap(Key::Back);

  GameUtil::AddItem(Dressing, 1, 0, 0);
  Command(Dressing, "eat");
  // The leader is still recovering from the first dressing, so another is refused and not used up.
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_USEITEM_03"));
  EXPECT_EQ(Held(Dressing), 1);
}

TEST_F(Inventory, ElsewhereTheCardOnlyComparesWithTheMemberWhoIsChosen) {
  Begin("join 10002; equip 10002 10008");
  Game.Tap(Key::Back);
  GameUtil::ShowItemInfo(Rifle, 1, 0, 0);
  Game.Frames(1);
  // The reference is kept across the change of member, so the same bar is read again with its new
  // tint.
  const UiImage& difference = *Card().MainItemInfo->CompareDamage->CompareBar;
  EXPECT_THAT(Keys(), IsEmpty());
  EXPECT_EQ(Card().CompareItemInfo->UserData(), Gun());
  // More green than red means that the rifle beats the leader's gun; against the gun of the second
  // member it turns round.
  EXPECT_GT(difference.Tint.g, difference.Tint.r);

  Game.Tap(*Card().Teams[1]);
  EXPECT_EQ(Card().CompareItemInfo->UserData()->ID, "10008");
  EXPECT_LT(difference.Tint.g, difference.Tint.r);
}

TEST_F(Inventory, ABonusToTheRateOfFireReadsAsTheShareThatItIs) {
  Begin("");
  // No gun has such an upgrade yet.
  Edit(&ITEM_UPGRADE_INFO::Get("GUN_4", 1)->Option[1]).Type = eOptionType::FireRate;
  GameUtil::ShowItemInfo(Rifle, 1, 0, 1);
  EXPECT_THAT(Card().MainItemInfo->CompareFireRate->Title->Text, testing::HasSubstr("+3%"));
  // The bonus already stands beside the rate of fire and is not to be listed a second time.
  EXPECT_EQ(Card().MainItemInfo->UpgradeOption->Text, "");
}

TEST_F(Inventory, AGunIsShownWholeWithItsLargestParts) {
  Begin("equip 10001 13013");
  Game.Tap(Key::Back);
  Script(Game).Run("fit 10001 30104; fit 10001 30404; fit 10001 30804");
  Game.Tap("backpack");
  const UIGun& gun = *Window().Weapon->Weapon->Gun;
  // View and shape are in the units of the gun's camera, picture and stage in those of the screen.
  const Rect view = gun.Cam->View(), picture = gun.Img->Area().Place(), shape = gun.Gun->Bounds();
  const Rect stage = UiRect::Of(gun.Host().GetAbove<UiMask>()->Host())->Place();
  for (const Vec2 corner : {shape.Min(), shape.Max()}) {
    EXPECT_TRUE(view.Contains(corner));
    // This carries a corner over to the screen: with a view 2 high and a picture 300 high, a
    // corner 1 above the lower edge lands 150 above the picture's. It must not be cut off by the
    // mask.
    EXPECT_TRUE(stage.Contains(picture.Min() + (corner - view.Min()) * (picture.height / view.height)));
  }
}

TEST_F(Inventory, TheOverlayHandsOverCellsAndGrenadesButOnlyShowsRounds) {
  Begin("give 50001 5; give 40001 2; give 38002 30");
  Game.Tap(Key::Back);
  auto& overlay = *UIWindowManager::Find<UIWindowInventory_Overlay>();
  std::vector<std::string> handed;
  // The overlay calls this with what is tapped. Rounds never arrive here; they open the card
  // instead.
  overlay.Show([&](const Saved<UserItemData>& item) { handed.push_back(item->ID); });
  TapCell(Scrap, overlay);
  Game.Tap("grenades");
  Game.Tap("needleRounds");
  EXPECT_THAT(handed, ElementsAre(Scrap, "40001"));
  EXPECT_EQ(Card().MainItemInfo->StackCount, 30);
}

}  // namespace
