// Whatever a player does between two fights, no unit of anything appears or vanishes but by a rule.
#include <random>

#include "combat/rules/Interaction.h"
#include "combat/rules/Squad.h"
#include "data/items/ItemInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "data/trade/ShopTypeInfo.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Widget.h"
#include "flow/messages/UIWindowMessage.h"
#include "flow/services/HouseAds.h"
#include "flow/settings/UIWindowLanguage.h"
#include "screens/facilities/UIWindowNPC_BALab.h"
#include "screens/facilities/UIWindowNPC_Cooking.h"
#include "screens/facilities/UIWindowNPC_Drone.h"
#include "screens/facilities/UIWindowNPC_Storage.h"
#include "screens/facilities/UIWindowProduction.h"
#include "screens/inventory/UIWindowDisassemble.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "screens/inventory/UIWindowUpgrade.h"
#include "screens/shop/UIItemShopType.h"
#include "screens/shop/UIWindowShop.h"
#include "screens/shop/UIWindowShopConfirm.h"
#include "tests/screens/FacilityFixture.h"
#include "tests/screens/Ledger.h"

namespace {

constexpr std::string_view Voss = "10001", Kitchen = "2002", SortingRoom = "2003", Workbench = "2004";
constexpr std::string_view Tool = "41001", Stamps = "70001";

// The window has to exist, though not to be shown: Allowed asks for several just to compare their
// addresses with the top one.
template <class Window>
Window& The() {
  return *UIWindowManager::Find<Window>();
}

class Ledgers : public FacilityFixture {
 protected:
  // The steps come before the camp is entered, so the camp is built with them already done.
  void InCamp(std::string_view steps) {
    Run("taught; done M0000 M0001 M0002 Found_10002 Found_10003 Found_10004 Join_4001");
    Run(steps);
    Game.Enter(Camp, {7.8f, 5.3f});
  }
  void TapOn(const Component* widget) {
    // A window that has just opened or changed gets time to settle before the tap.
    Game.Pass(0.3);
    Game.Tap(*widget);
  }
  // The choice is made with whatever is open left as it is, which is more than a player can do.
  void ChangeLanguage(eLanguage language) {
    UIWindowManager::Find<UIWindowLanguage>()->SelectLanguge(language);
    // The change leads back to the title, so this waits for it and then enters the world again
    // before the caller goes on.
    Run("wait 0.3; tap oKBtn; until TXT_TOUCH_TO_START; wait 1; world");
  }
};

TEST_F(Ledgers, AnEveningInCampAddsUp) {
  constexpr std::string_view Rifle = "10003", OldRifle = "10001", Soup = "43001";
  InCamp("level 2; facility 2004 1; give 50001 200; give 50003 60; give 50011 20; give 44001 2; give 70001 5");
  Ledger expected = Ledger::Now();
  // This compares what changed since the last check with the rule, then moves on by the rule and
  // not by the count. A unit too many or too few therefore fails the later checks as well. An
  // empty change means that nothing may be won or lost.
  const auto check = [&](std::string_view what, const Ledger& change) {
    Game.Pass(0.3);
    EXPECT_EQ(Ledger::Now() - expected, change) << what;
    expected = expected + change;
  };
  const auto leave = [&] {
    while (UIWindow::TopWindow()) Run("key Back; wait 0.3");
  };

  GameUtil::OnFunction(eFunction::BC_Work, Workbench);
  for (const LayoutItemProduction* const row : The<UIWindowProduction>().LayoutItemList)
    if (row->Data->ProductItemID == Rifle) TapOn(row);
  Run("tap action");
  check("craft", Ledger::Making(*PRODUCTION_INFO::Get(Rifle)));
  leave();

  Run("tap backpack; wait 0.3; cell 10003; wait 0.3; tap btnNode/equip");
  // The ledger counts worn gear too, so a swap between bag and hand must not show.
  check("equip", {});
  const Saved<UserItemData> gun = USER::Inventory().GetWeapon(Voss, 0);
  ASSERT_EQ(gun->ID, Rifle);

  Run("tap weapon/weapon/btn; wait 0.3; tap TXT_UPGRADE; wait 0.3");
  Game.Tap("info/action", 2);
  // Each of the two taps buys a step of its own, and the steps have separate prices.
  check("upgrade twice", Ledger::Upgrading(Rifle, 1) + Ledger::Upgrading(Rifle, 2));

  Run("key Back; give 41001 5");
  gun->Durability(40);
  Game.Pass(0.3);
  Game.Tap("btnNode/repair", 2);
  // The 5 tools given above are not yet in the expected stock, so they belong to this change; the
  // missing 60 points take 3 of them.
  check("repair", Ledger::Of(Tool, 5 - 3));

  Run("key Back; wait 0.3; cell 10001; wait 0.3; tap btnNode/disassemble; wait 0.3; key Back");
  check("think better of it", {});
  Run("tap btnNode/disassemble; wait 0.3; tap oKBtn");
  check("take apart", Ledger::Yield(OldRifle, 0) - Ledger::Of(OldRifle, 1));
  Run("tap TXT_WATCH_ADS; wait 7");
  // The wait outlasts the ad, whose bonus comes on top of the yield already checked.
  check("watch an ad", Ledger::Yield(OldRifle, 0).AdBonus());
  leave();

  GameUtil::OnFunction(eFunction::BC_Storage, SortingRoom);
  Run("wait 0.3; cell 44001 UIWindowInventory_Overlay");
  check("store", {});
  // The storage counts in the ledger, so moving goods there changes nothing; this shows that they
  // did leave the bag.
  EXPECT_EQ(Held("44001"), 0);
  leave();

  GameUtil::OnFunction(eFunction::BC_Campfire, Kitchen);
  Game.Pass(0.3);
  Game.Tap("action", 2);
  // The 2 units on the shelves are enough for one soup, so the second tap must neither cook nor
  // take anything.
  check("cook from the shelves", Ledger::Of(Soup, 1) - Ledger::Of("44001", 2));
  leave();

  Run("tap btnShop");
  TapOn(The<UIWindowShop>().Types[1]);
  const LayoutItemShop* offer = The<UIWindowShop>().LayoutItemList[0];
  // The goods are noted before the purchase, so the rule is that of the offer that was tapped.
  const ShopItemInfo* const goods = offer->ItemData;
  TapOn(offer->BtnItem);
  Run("wait 0.3; tap TXT_SHOP_BUY");
  check("buy", Ledger::Buying(*goods));
  leave();

  Run("tap btnSkillUp; wait 0.3");
  Game.Tap("skillInfoBottom/action", 2);
  check("learn", {});
  leave();

  Run("tap btnShop; wait 0.3");
  TapOn(The<UIWindowShop>().LayoutItemList[0]->BtnItem);
  // The purchase must still be open when the language changes, or the next check would not test
  // it.
  ASSERT_TRUE(The<UIWindowShopConfirm>().IsShow());
  ChangeLanguage(eLanguage::DEU);
  check("change the language at the counter", {});
  EXPECT_EQ(USER::Inventory().GetWeapon(Voss, 0)->Upgrade(), 2);
  EXPECT_EQ(USER::Inventory().GetWeapon(Voss, 0)->Durability(), 100);
  // Two taps on the skill have spent one point, and that too has survived the change of language.
  EXPECT_EQ(USER::GetChar(Voss)->UsedSkillPoint(), 1);
}

// What the rules allow one tap to change depends on the window that it meets, and on what that shows.
class Allowed {
 public:
  // Build this before the tap: it reads the open window and its selection, and the tap may change
  // both. Several rules can hold at once, as a facility may be built up as well as used.
  Allowed() {
    UIWindow* const top = UIWindow::TopWindow();
    if (top == &The<UIWindowProduction>()) AtFacility(Workbench);
    if (top == &The<UIWindowNPC_Cooking>()) AtFacility(Kitchen);
    if (top == &The<UIWindowNPC_Storage>()) AtFacility(SortingRoom);
    if (top == &The<UIWindowItemInfo>()) OnCard();
    if (top == &The<UIWindowMessage>()) OnQuestion();
    if (top == &The<UIWindowUpgrade>()) {
      const UserItemData& item = *The<UIWindowUpgrade>().UserData;
      // The rule is for the step after the present one, so it has to be worked out before the tap
      // raises the item.
      once_.emplace("upgrade", Ledger::Upgrading(item.ID, item.Upgrade() + 1));
    }
    // The cast gives null for other windows, and also when no window is open.
    if (auto* const machine = dynamic_cast<UIWindowBaseNPC*>(top)) WhatItAsksFor(*machine->Info);
    if (top == &The<UIWindowNPC_BALab>()) WhatItAsksFor(*The<UIWindowNPC_BALab>().DevelopInfo);
    if (top == &The<UIWindowShopConfirm>()) {
      Goods("buy", ePriceType::Item);
      // The looks of the drone are bought through the same window as the goods of the shop, so
      // both count here.
      for (const UIItemDroneSkin* const look : The<UIWindowNPC_Drone>().SkinItems)
        if (look->ShopItemData) once_.emplace("buy a look", Ledger::Buying(*look->ShopItemData));
    }
    if (top == &The<UIWindowShop>()) Goods("sample", ePriceType::AD);
    if (top == &The<UIWindowDisassemble>()) {
      const UIWindowDisassemble& result = The<UIWindowDisassemble>();
      once_.emplace("ad", Ledger::Yield(result.SourceItemData->ItemID(), result.SourceItemUpgrade).AdBonus());
    }
  }

  // The answer is the name of the rule, or empty if there is none.
  std::string RuleFor(const Ledger& change) const {
    // A rule in once_ has to match exactly, while one in repeated_ may apply several times in one
    // tap, as with three dishes cooked together. The exact ones are tried first.
    for (const auto& [rule, allowed] : once_)
      if (change == allowed) return rule;
    for (const auto& [rule, allowed] : repeated_)
      if (change.IsMultipleOf(allowed)) return rule;
    return {};
  }

 private:
  void AtFacility(std::string_view npcID) {
    if (const NPCUpgradeInfo* const step = NPC_UPGRADE_INFO::Get(npcID, USER::GetNPCGrade(npcID)))
      once_.emplace("build", Ledger::Paying(NPC_UPGRADE_INFO::GetMaterials(*step)));
    // Consumables may be made in any number by one tap, other products one at a time; the
    // conditional picks the map to fit.
    if (const auto* const recipe = npcID == Workbench ? The<UIWindowProduction>().SelectedData : nullptr)
      (PRODUCTION_INFO::IsConsumables(recipe) ? repeated_ : once_).emplace("craft", Ledger::Making(*recipe));
    if (const auto* const dish = npcID == Kitchen ? The<UIWindowNPC_Cooking>().SelectedData : nullptr)
      repeated_.emplace("cook", Ledger::Cooking(*dish));
  }

  void WhatItAsksFor(const UIItemNpcInfo& panel) {
    // A panel without materials asks for nothing and adds no rule.
    if (panel.MaterialDatas) once_.emplace("machine", Ledger::Paying(*panel.MaterialDatas));
  }

  void OnCard() {
    const Saved<UserItemData> item = The<UIWindowItemInfo>().UserData();
    if (!item) return;
    // A remedy may be taken by one member or by several, one unit each: a team of 3 allows -1, -2
    // and -3. Other items can be repaired from here if they are worn down.
    if (item->Type() == eItemType::Recovery)
      for (int eaters = 1; eaters <= std::ssize(USER::GetTeams()); ++eaters)
        once_.emplace("eat", Ledger::Of(item->ID, -eaters));
    else if (item->DurabilityRate() < 1)
      repeated_.emplace("repair", Ledger::Of(Tool, -1));
  }

  void OnQuestion() {
    const Saved<UserItemData> item = The<UIWindowItemInfo>().UserData();
    // One window asks several different questions, and the button on it tells which one is open.
    if (Play::Find("repairBtn")) repeated_.emplace("repair all", Ledger::Of(Tool, -1));
    if (Play::Find("useItemBtn"))
      once_.emplace("restock", Ledger::Of(Stamps, -SHOP_TYPE_INFO::Get("TODAY")->PayItemCount()));
    // What somebody wears can be neither thrown away nor taken apart, so no rule is added for it.
    if (!item || item->HasOwner()) return;
    // Throwing away takes the whole stack, taking apart a single unit of it.
    if (Play::Find("trashBtn"))
      once_.emplace("throw away", Ledger::Of(item->ID, -item->Count()));
    else if (item->Data()->IsDisassemble)
      once_.emplace("take apart", Ledger::Yield(item->ID, item->Upgrade()) - Ledger::Of(item->ID, 1));
  }

  void Goods(const std::string& rule, ePriceType price) {
    // A row that is done has nothing more to sell, so a second purchase from it would find no
    // rule.
    for (const LayoutItemShop* const row : The<UIWindowShop>().LayoutItemList)
      if (row->ItemData->PriceType == price && !row->IsDone) once_.emplace(rule, Ledger::Buying(*row->ItemData));
  }

  // One name may stand for many changes, such as "buy" for each offer in the shop, hence the
  // multimaps.
  std::multimap<std::string, Ledger> once_, repeated_;
};

class RandomTaps : public Ledgers {
 protected:
  void Stock() {
    for (const ItemInfo& item : ITEM_INFO::Rows()) {
      // Raw materials are refilled when none is left, and then just half the time, so the walk
      // also meets facilities that it cannot pay for.
      const bool isRaw = item.ItemType == eItemType::Material || item.ItemType == eItemType::CookingMaterial;
      if (isRaw && Held(item.ItemID()) == 0 && OneIn(2)) Run("give " + item.ItemID() + " 90");
    }
    Run("give 70001 60; give 41001 9; give 42001 2; give 38002 50; wear 0.4");
  }

  void OpenSomething() {
    if (OneIn(2)) return OpenMachine();
    // Of the 9 cases, 5 to 8 all open the backpack, so that comes up 4 times as often as the shop.
    const size_t choice = Below(9);
    if (choice == 0) return GameUtil::OnFunction(eFunction::BC_Campfire, Kitchen);
    if (choice == 1) return GameUtil::OnFunction(eFunction::BC_Storage, SortingRoom);
    if (choice == 2) return GameUtil::OnFunction(eFunction::BC_Work, Workbench);
    Game.Tap(choice == 3 ? "btnShop" : choice == 4 ? OneIn(2) ? "btnSkillUp" : "btnFormation" : "backpack");
  }

  void OpenMachine() {
    using enum eFunction;
    constexpr std::pair<eFunction, std::string_view> Machines[] = {
        {BC_Training, "2005"},   {BC_Shooting, "2006"}, {BC_BALab, "2008"},      {TW_Artillery, "2009"},
        {TW_AttackHeli, "2010"}, {Drone_EB, "3001"},    {Drone_BigFoot, "3002"}, {Goliath_Ride, "3101"}};
    const auto& [function, npcID] = Machines[Below(std::size(Machines))];
    GameUtil::OnFunction(function, npcID);
  }

  // Every name of a control is as likely as any other, or the cells of a list would take all taps.
  Vec2 SomeControl() {
    std::map<std::string, std::vector<Vec2>> places;
    for (const Widget* const widget : UIWindowManager::Node()->GetAllBelow<Widget>(false)) {
      const Vec2 middle = UiRect::Of(widget->Host())->Middle();
      // The first hit has to belong to the widget; otherwise something covers it and a tap would
      // land there.
      const std::vector<Object*> hits = UiRoot::Hits(middle);
      const bool isCell = widget->Get<LayoutItemInventory>() != nullptr;
      if (!widget->Interactable() || hits.empty() || !hits.front()->IsBelow(widget->Host())) continue;
      // A cell enters under 6 keys and any other control under one. With 4 other names on the
      // screen, the cells together get 6 of 10 chances, however many they are.
      for (int weight = isCell ? 6 : 1; weight > 0; --weight)
        places[widget->Host().Name() + std::to_string(weight)].push_back(middle);
    }
    if (places.empty()) return {};
    // The keys are strings, so their order does not depend on addresses and the same seed can
    // repeat its walk.
    const std::vector<Vec2>& alike = std::next(places.begin(), static_cast<ptrdiff_t>(Below(places.size())))->second;
    return alike[Below(alike.size())];
  }

  void Act(const std::function<void()>& action) {
    // Rules and stock are both taken before the action, which may close the window that explains
    // the change.
    const Allowed allowed;
    const Ledger before = Ledger::Now();
    action();
    // An ad that has started is waited out here, so its reward is booked to the tap that began it.
    if (Scene::Find<HouseAdCard>()) Game.Pass(7);
    const Ledger change = Ledger::Now() - before;
    if (change.Units.empty()) return;
    const std::string rule = allowed.RuleFor(change);
    // The assertion leaves just this method; the loop of the test stops because it asks
    // HasFailure.
    ASSERT_NE(rule, "") << "no rule explains " << change;
    ++Applied[rule];
  }

  // The figures on the map have lists of their own, which every change of gear has to keep in step with the save.
  static void ExpectDressedAsSaved() {
    for (const TeamChar* const member : CharManager::Inst().Teams) {
      // Multisets ignore the order but notice an item that is worn twice on one side and once on
      // the other.
      std::multiset<std::string> saved, worn;
      for (const auto& item : USER::Inventory().GetItems(member->CharID())) saved.insert(item->ID);
      for (const auto& item : member->EquipedItems) worn.insert(item->ID);
      ASSERT_EQ(worn, saved) << member->CharID();
      ASSERT_TRUE(USER::Inventory().GetWeapon(member->CharID(), 0)) << member->CharID();
    }
  }

  // The limit must not be 0, as the remainder would be undefined.
  size_t Below(size_t limit) { return Chance() % limit; }
  bool OneIn(size_t cases) { return Below(cases) == 0; }

  std::mt19937 Chance{static_cast<uint32_t>(GTEST_FLAG_GET(random_seed))};  // Another seed takes another walk.
  std::map<std::string, int> Applied;
};

TEST_F(RandomTaps, NoUnitAppearsOrVanishesButByARule) {
  InCamp(
      "done M0020 M0023; facility 2005 1; facility 2006 1; facility 2008 1; facility 2009 1; facility 2010 1; "
      "facility 3001 2; facility 3002 2; facility 3101 1; join 10002 10003; level 20; facility 2004 2; give 14003; "
      "give 18002; give 10010; give 22003; give 25002; "
      "give 30101; give 30501; give 30601; give 30701; give 31201");
  for (int step = 0; step < 4000 && !HasFailure(); ++step) {
    SCOPED_TRACE(step);
    if (!UIWindow::TopWindow()) {
      // This stays outside Act, because gifts follow no rule of the game.
      if (OneIn(12)) Stock();
      Act([&] { OpenSomething(); });
    } else if (step % 1000 == 999) {
      const Ledger before = Ledger::Now();
      // Steps 999 and 2999 choose THA, 1999 and 3999 DEU, so a later change is a real one; a step
      // that finds no window open skips it.
      ChangeLanguage(step % 2000 == 999 ? eLanguage::THA : eLanguage::DEU);
      ASSERT_EQ(Ledger::Now() - before, Ledger());
    } else if (OneIn(20)) {
      Act([&] { Game.Tap(Key::Back); });
    } else {
      const Vec2 place = SomeControl();
      // The place is chosen once, so a second tap may hit whatever the first has opened, as with a
      // hasty player. Each tap has its own Act, and without a window the taps end, or they would
      // reach the map.
      for (int taps = OneIn(4) ? 2 : 1; taps > 0 && UIWindow::TopWindow(); --taps) Act([&] { Game.TapAt(place); });
    }
    // Time passes under the same watch, so a change that comes late needs a rule as well. A single
    // frame lets the next tap fall into a window that is still moving.
    Act([&] { Game.Frames(OneIn(3) ? 1 : 14); });
    GameUtil::QuitGoliath(false);  // A rider has put his own gear away.
    ExpectDressedAsSaved();
  }
  // A walk that hardly changed anything would pass without proving much, so at least 8 different
  // rules must have applied.
  EXPECT_GE(Applied.size(), 8u) << "the taps have come to too few of the rules: " << testing::PrintToString(Applied);
}

}  // namespace
