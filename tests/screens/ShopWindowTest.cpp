/*
 * Tests the shop window from the tap on an offer to the goods in the bag, with two tabs of known
 * goods in front of the real ones. Open starts a game in the camp with a given number of stamps
 * and opens the shop; Buy taps an offer and confirms if a question comes up. The tests then
 * compare stamps, goods, limits and the last notice, also when a restock falls between the steps.
 * The last test needs no window and compares material prices across the whole offer table.
 */
#include "data/items/ItemInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "engine/ui/Button.h"
#include "flow/services/Server.h"
#include "presentation/windows/UITimers.h"
#include "screens/shop/UIItemShopType.h"
#include "screens/shop/UIWindowShop.h"
#include "screens/shop/UIWindowShopConfirm.h"
#include "screens/squad/UIItemSkillInfo.h"
#include "screens/squad/UIWindowSkill.h"
#include "tests/data/EditRow.h"
#include "tests/data/Tables.h"
#include "tests/screens/CrewFixture.h"

using testing::HasSubstr;

namespace {

// The real shelves are filled by chance, so the tests put two tabs of their own in front of them.
Tables Shelves() {
  // Daily allows 5 purchases until it restocks after 120 minutes, or at once for 5 stamps. Shell
  // has a limit of 1 besides, and Tools is paid by an ad. Always holds just SCRAP, whose offer
  // comes from the tables underneath. The stamp sums in the tests rest on the prices here.
  return {
      Tables::Added(),
      {{"ShopTypeInfo",
        {"ShopTypeID=Daily|Name=SHOP_TODAY|DisplayNum=-2|IsLimit=true|LimitedValue=5|IsReset=true|ResetTime=120|"
         "IsPayReset=true|PayItemID=70001|PayItemCount=5",
         "ShopTypeID=Always|Name=SHOP_MATERIALS|DisplayNum=-1"}},
       {"ShopItemInfo",
        {"ShopItemID=Kit|Name=ITEM_FIELD_KIT|IsSell=true|PayItemID=70001|PayItemCount=6|Item1ID=42002|Item1Count=3",
         "ShopItemID=Dressing|Name=ITEM_DRESSING|IsSell=true|PayItemID=70001|PayItemCount=3|Item1ID=42001|Item1Count=5",
         "ShopItemID=Sight|Name=ITEM_NOTCH_SIGHT|IsSell=true|PayItemID=70001|PayItemCount=18|Item1ID=30401|Item1Count="
         "1",
         "ShopItemID=Tools|Name=ITEM_REPAIR_TOOL|IsSell=true|PriceType=AD|Item1ID=41001|Item1Count=10",
         "ShopItemID=Shell|Name=ITEM_SHELL|IsSell=true|IsLimited=true|LimitedValue=1|PayItemID=70001|PayItemCount=3|"
         "Item1ID=51001|Item1Count=5"}},
       {"ShopItemListInfo",
        {"Index=9001|ShopTypeID=Daily|MaxLv=99|ShopItemID=Kit",
         "Index=9002|ShopTypeID=Daily|MaxLv=99|ShopItemID=Dressing",
         "Index=9003|ShopTypeID=Daily|MaxLv=99|ShopItemID=Sight",
         "Index=9004|ShopTypeID=Daily|MaxLv=99|ShopItemID=Tools",
         "Index=9005|ShopTypeID=Daily|MaxLv=99|ShopItemID=Shell",
         "Index=9006|ShopTypeID=Always|MaxLv=99|ShopItemID=SCRAP"}}}};
}

class ShopWindow : public CrewFixture {
 protected:
  // The member shelves_ is set up before this body runs, so the next game begins with the new
  // shelves in place.
  ShopWindow() { Game.Quit(); }

  static constexpr std::string_view Stamps = "70001", Shell = "51001", Scrap = "50001", Tool = "41001";

  void Open(int stamps) {
    InCamp("give 70001 " + std::to_string(stamps));
    Game.Tap("btnShop");
  }
  static UIWindowShop& Shop() { return *UIWindowManager::Find<UIWindowShop>(); }
  static UIWindowShopConfirm& Question() { return *UIWindowManager::Find<UIWindowShopConfirm>(); }
  // Throws for goods that aren't in the list, which fails the test at that point instead of
  // handing out a null row. The tests ask again after a step that may rebuild the list.
  static LayoutItemShop& Row(std::string_view goods) {
    for (LayoutItemShop* const row : Shop().LayoutItemList)
      if (row->ItemData->ShopItemID() == goods) return *row;
    throw std::logic_error("that isn't on offer");
  }
  void Buy(std::string_view goods) {
    TapOn(Row(goods).BtnItem);
    // Refused goods may bring up no question, and then the reason is left in the last notice.
    if (Question().IsShow()) Game.Tap("TXT_SHOP_BUY");
  }
  // Turns the Shell offer into one for Lind. Its price of 3 stamps and its limit of 1 stay, which
  // the tests count on.
  static void OfferLind() {
    ShopItemInfo& offer = Edit(SHOP_ITEM_INFO::Get("Shell"));
    offer.IsCharUnlock = true;
    Write(offer.CharUnlockID, Lind);
    Write(Edit(&offer.Item[1]).ID, "");
  }
  void EndRotation() {
    // An end time of 0 has long passed. The frames after it give the game time to notice and
    // restock.
    USER::Shop().GetType("Daily")->EndTime = 0;
    Game.Frames(2);
  }

 private:
  const Tables shelves_ = Shelves();
};

TEST_F(ShopWindow, GoodsArePaidOnceAndOnlyWhenConfirmed) {
  Open(10);
  TapOn(Row("Shell").BtnItem);
  // Leaving the question must cost nothing, hence the 10 stamps below.
  Game.Tap(Key::Back);
  EXPECT_EQ(Held(Stamps), 10);
  TapOn(Row("Shell").BtnItem);
  // The second tap falls on an offer already paid: 10 stamps become 7, not 4.
  TapOn(Question().BtnItem, 2);
  UIWindowManager::Close<UIWindowShopConfirm>();
  EXPECT_EQ(Held(Stamps), 7);
  EXPECT_EQ(Held(Shell), 5);
  EXPECT_EQ(Row("Shell").LimitText->Text, "1/1");
  EXPECT_TRUE(Util::IsActive(Row("Shell").Purchased));
}

TEST_F(ShopWindow, WhatCantBePaidOrIsOverTheLimitIsRefusedUntilTheRestock) {
  Open(24);
  // Three dressings and a shell cost 9 + 3, which leaves 12 of 24 stamps. Sight costs 18 and is
  // refused, so it doesn't count towards the limit.
  for (const char* const goods : {"Dressing", "Dressing", "Dressing", "Shell", "Sight"}) Buy(goods);
  EXPECT_THAT(LastNotice(), HasSubstr("can't pay"));
  const int tools = Held(Tool);
  // The ad needs no stamps but is the fifth purchase. Kit would cost 6 of the 12 stamps left, so
  // its refusal can come only from the limit of the tab.
  TapOn(Row("Tools").BtnAds);
  WatchAd();
  EXPECT_EQ(Held(Tool), tools + 10);
  EXPECT_EQ(Shop().Title->Text, "Today (5/5)");
  Buy("Kit");
  EXPECT_THAT(LastNotice(), HasSubstr("119 min"));
  EXPECT_EQ(Held(Stamps), 12);

  // A restock costs 5 stamps: 12 become 7, then 2, and the third is refused without taking the
  // rest.
  for (int i = 0; i < 3; ++i) Run("tap TXT_SHOP_PAY_RESET; tap useItemBtn");
  EXPECT_EQ(Held(Stamps), 2);
  EXPECT_THAT(LastNotice(), HasSubstr("Not enough"));
  EXPECT_EQ(Shop().Title->Text, "Today (0/5)");
}

TEST_F(ShopWindow, WhatIsSoldOnceIsHandedOverOnce) {
  Open(1);
  Edit(SHOP_ITEM_INFO::Get("SCRAP")).Only = true;
  const int scrap = Held(Scrap), pack = SHOP_ITEM_INFO::GetRewards(*SHOP_ITEM_INFO::Get("SCRAP")).front().Count;
  // Hands the goods over directly, past the window and its checks, so that the rule of one time
  // has to hold at this point too.
  for (int i = 0; i < 2; ++i) SHOP_ITEM_INFO::OnPurchaser("SCRAP", "Always", 0);
  EXPECT_EQ(Held(Scrap), scrap + pack);
}

TEST_F(ShopWindow, APurchaseAcrossARestockIsHandedOverButNotCounted) {
  Open(3);
  TapOn(Row("Shell").BtnItem);
  // The question is still open when the tab restocks. The confirmed purchase is paid and handed
  // over, but the new rotation starts at 0 of 5.
  EndRotation();
  Game.Tap("TXT_SHOP_BUY");
  EXPECT_EQ(Held(Shell), 5);
  EXPECT_EQ(Held(Stamps), 0);
  EXPECT_EQ(Shop().Title->Text, "Today (0/5)");
  // The three stamps are spent, so the restocked offer shows that it can't be paid, not that it is
  // sold out.
  EXPECT_TRUE(Row("Shell").NotEnought);
}

TEST_F(ShopWindow, OneTimeGoodsAreSoldOutAfterThatTime) {
  Open(5);
  Edit(SHOP_ITEM_INFO::Get("SCRAP")).Only = true;
  const int scrap = Held(Scrap);
  // Types[1] is the Always tab, the second of the two put in front.
  TapOn(Shop().Types[1]);
  Buy("SCRAP");
  Buy("SCRAP");
  EXPECT_THAT(LastNotice(), HasSubstr("last one"));
  // One pack costs 1 stamp and holds 8 pieces. The second try takes neither stamp nor goods.
  EXPECT_EQ(Held(Stamps), 4);
  EXPECT_EQ(Held(Scrap), scrap + 8);
}

TEST_F(ShopWindow, AnOfferWaitsVisiblyWhileTheServerIsAskedForTheTime) {
  Open(9);
  LayoutItemShop& kit = Row("Kit");
  // With the server's time marked invalid, the offer can't be confirmed and shows its loading
  // sign. The check itself has to get the time again, since nothing else here asks for it.
  Server::Inst().Data.Valid = false;
  EXPECT_FALSE(kit.CheckNetwork());
  EXPECT_FALSE(kit.Confirm());
  EXPECT_TRUE(Util::IsActive(kit.Loading) && kit.Loading->Value());
  Game.Until("the offer can be bought", [&] { return !Util::IsActive(kit.Loading) && kit.Confirm(); }, 1);
}

TEST_F(ShopWindow, ACharacterAmongOtherGoodsIsPreviewedBoughtAndTakenAlong) {
  Open(3);
  OfferLind();
  TapOn(Row("Shell").ItemIcon);
  const UIWindowSkill& preview = *UIWindowManager::Find<UIWindowSkill>();
  ASSERT_TRUE(preview.IsShow());
  EXPECT_EQ(preview.SelectedData->CharID, Lind);
  EXPECT_EQ(preview.SkillInfo->CurTitle->Text, "Level 4");
  // The preview is the ordinary skill window, but a character who isn't owned yet has no points to
  // reset.
  EXPECT_FALSE(Play::Find("TXT_SKILL_RESET"));

  EndRotation();  // The shop is hidden just now, and has to notice all the same.
  Game.Tap(Key::Back);
  Buy("Shell");
  EXPECT_EQ(Row("Shell").LimitText->Text, "1/1");
  Game.Tap("TXT_SHOP_ADD_MEMBER");
  EXPECT_EQ(USER::GetTeamSlot(Lind), 2);
  EXPECT_TRUE(Util::IsActive(Row("Shell").Member));
}

TEST_F(ShopWindow, LateInTheStoryACharacterAlsoJoinsAtTheSlip) {
  Run("taught; give 70001 3");
  // Away from the camp, the bought character is first shown as waiting at the base camp. Once
  // M2005 has ended, the same row offers to add her to the squad here.
  Game.Enter("Zone_CD_X03Y09", {-3.5f, -3.5f});
  OfferLind();
  Game.Tap("btnShop");
  Buy("Shell");
  EXPECT_TRUE(Util::IsActive(Row("Shell").BaseCamp));
  USER::SaveStoryStep("M2005", eStoryStepState::End);
  // The step was saved behind the window's back, so the row is told to look again.
  Row("Shell").UpdateBtn();
  EXPECT_TRUE(Util::IsActive(Row("Shell").BtnAddMember));
}

// What is rare would be cheap with a digit too few.
TEST(ShopPrices, ABetterMaterialCostsMore) {
  const Play game;
  std::map<int, std::vector<float>> prices;
  for (const ShopItemInfo& goods : SHOP_ITEM_INFO::Rows()) {
    const ItemInfo* const item = ITEM_INFO::Get(goods.Item[1].ID());
    // Compares the price of a single piece, since packs differ in size: 1 stamp for 8 pieces of
    // scrap is 0.125.
    if (item && item->ItemType == eItemType::Material && goods.PayItemCount() > 0)
      prices[item->ItemGrade()].push_back(static_cast<float>(goods.PayItemCount()) / goods.Item[1].Count());
  }
  float dearest = 0;
  // The map runs from the lowest grade to the highest. The cheapest offer of a grade has to cost
  // more than the dearest of the grade before, so the ranges may not even touch.
  for (const auto& [grade, each] : prices) {
    EXPECT_GT(std::ranges::min(each), dearest) << grade;
    dearest = std::ranges::max(each);
  }
}

}  // namespace
