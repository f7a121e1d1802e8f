/*
 * Checks which goods a shop tab offers, how they are named and when they are sold out. The offer
 * depends on the squad's level and on earlier purchases, so the fixture answers purchase questions
 * from the set `bought`, which the tests fill as they go. Rows come from `Tables`.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "core/text/Format.h"
#include "data/Hooks.h"
#include "data/trade/GachaInfo.h"
#include "data/trade/RandShopItemInfo.h"
#include "data/trade/ShopInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "data/trade/ShopItemListInfo.h"
#include "data/trade/ShopTypeInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

// `std::less<>` lets the set be searched with a `string_view` without building a string.
std::set<std::string, std::less<>> bought;

// A save that only knows what was bought.
struct ShopTables : testing::Test {
  // The set outlives each test, so what one bought must not reach the next.
  ShopTables() { bought.clear(); }

  // The type is written out because a data member can't have its template arguments deduced.
  Override<decltype(Hooks::HasBuyedShopItem)> has{Hooks::HasBuyedShopItem,
                                                  [](std::string_view goods) { return bought.contains(goods); }};
};

TEST_F(ShopTables, TabsOfferWhatTheSquadCanGet) {
  const Tables tables{
      {"ShopTypeInfo",
       {"ShopTypeID=T|DisplayNum=2|IsShopBT=true", "ShopTypeID=A|DisplayNum=2", "ShopTypeID=B|DisplayNum=1"}},
      {"RandShopItemInfo",
       {"RandShopItemID=P|Probability=0.1|ShopItemID=p1", "RandShopItemID=P|Probability=5|ShopItemID=fixed",
        "RandShopItemID=P|ShopItemID=p2"}},
      {"ShopItemListInfo",
       {"ShopTypeID=T|MinLv=1|MaxLv=10|ShopItemID=fixed", "ShopTypeID=T|MinLv=11|MaxLv=20|ShopItemID=later",
        "ShopTypeID=T|MinLv=10|MaxLv=10|IsSPShow=true|ShowPurchaseID=key|ShopItemID=more",
        "ShopTypeID=T|MaxLv=10|IsRandom=true|RandShopItemID=P", "ShopTypeID=B|MaxLv=10|ShopItemID=other",
        "ShopTypeID=T|MaxLv=10|IsRandom=true|RandShopItemID=P", "ShopTypeID=T|MaxLv=10|IsRandom=true|RandShopItemID=P",
        "ShopTypeID=T|MaxLv=10|IsRandom=true|RandShopItemID=gone", "ShopTypeID=T|MaxLv=10|ShopItemID=fixed"}}};
  const Override level(Hooks::MaxCharLv, [] { return 10; });
  // The pool has two goods that aren't in the list yet, so its third place stays empty.
  using IDs = std::vector<std::string>;
  // Level 10 is still within 1 to 10, but short of 11. The first pool row skips fixed, which is
  // already listed, and takes p1; the next takes p2. An unknown pool adds nothing. The last fixed
  // stays, as goods named directly aren't checked for repeats.
  EXPECT_EQ(SHOP_ITEM_LIST_INFO::GetShopItemIDList("T"), (IDs{"fixed", "p1", "p2", "fixed"}));
  bought.insert("key");
  // Buying key reveals more at its row's own place.
  EXPECT_EQ(SHOP_ITEM_LIST_INFO::GetShopItemIDList("T"), (IDs{"fixed", "more", "p1", "p2", "fixed"}));
  EXPECT_EQ(RAND_SHOP_ITEM_INFO::GetItemID("gone", 0), "");

  std::string tabs;
  for (const ShopTypeInfo* tab : SHOP_TYPE_INFO::Get(false)) tabs += tab->ShopTypeID();
  // T and A tie and keep the order of their rows.
  EXPECT_EQ(tabs, "BTA");
  EXPECT_EQ(SHOP_TYPE_INFO::Get(true), std::vector{SHOP_TYPE_INFO::Get("T")});
  // A table without rows in `Tables` can't be found at all.
  EXPECT_EQ(DataManager::Find<ShopInfoTable>(), nullptr);
  EXPECT_EQ(DataManager::Find<GachaInfoTable>(), nullptr);
}

TEST_F(ShopTables, GoodsAreNamedAndSoldOut) {
  const Tables tables{
      {"TextData", {"Index=TXT_QUALITY_FORMAT|Eng={0} {1}", "Index=TXT_QUALITY_1|Eng=Fine"}},
      {"ItemInfo", {"ItemID=I|ItemGrade=5", "ItemID=J"}},
      {"ShopItemInfo",
       {"ShopItemID=pack|Name=Pack|Count=3|Item1ID=I|Item1Quality=1|Item1Count=2|Item2ID=gone|Item3ID=J|Item3Count=1",
        "ShopItemID=once|Name=Once|Only=true|Count=1", "ShopItemID=few|IsLimited=true"}}};
  const ShopItemInfo &pack = *SHOP_ITEM_INFO::Get("pack"), &once = *SHOP_ITEM_INFO::Get("once"),
                     &few = *SHOP_ITEM_INFO::Get("few");
  // The first item's quality gives Fine, and the count is added at the end.
  EXPECT_EQ(SHOP_ITEM_INFO::GetName(pack, true), "<color=#FFD85DFF>Fine Pack x3</color>");
  EXPECT_EQ(SHOP_ITEM_INFO::GetCountStr(pack), "3");
  // A count of 1 isn't worth showing.
  EXPECT_EQ(SHOP_ITEM_INFO::GetCountStr(once), "");
  std::string rewards;
  for (const RewardItemData& reward : SHOP_ITEM_INFO::GetRewards(pack))
    rewards += Format("{0}x{1}q{2} ", reward.ID, reward.Count, reward.Quality);
  // The second item has no row and is skipped; a missing quality is 0.
  EXPECT_EQ(rewards, "Ix2q1 Jx1q0 ");

  // True means the limit is reached, so goods sold only once turn true after the purchase.
  EXPECT_FALSE(SHOP_ITEM_INFO::ConfirmLimit(once, "T"));
  bought.insert("once");
  EXPECT_TRUE(SHOP_ITEM_INFO::ConfirmLimit(once, "T"));
  const Override done(Hooks::IsShopItemDone, [](std::string_view tab, std::string_view) { return tab == "T"; });
  // Limited goods are judged by tab, done in T but not in U. The pack has no limit and ignores the
  // hook.
  EXPECT_TRUE(SHOP_ITEM_INFO::ConfirmLimit(few, "T"));
  EXPECT_FALSE(SHOP_ITEM_INFO::ConfirmLimit(few, "U"));
  EXPECT_FALSE(SHOP_ITEM_INFO::ConfirmLimit(pack, "T"));
}

}  // namespace
