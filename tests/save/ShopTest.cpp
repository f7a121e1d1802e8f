/*
 * Checks how shop offers run out, are restored from a save and count what is bought. The tests
 * move a clock of their own through Hooks::ServerMs and count the calls of Hooks::UpdateShop, so
 * no real time passes. Offer sums up the state of type T in one line, which most checks compare. T
 * changes after 30 minutes and allows three purchases in total, two of them of item a.
 */
#include <gtest/gtest.h>

#include "core/text/Format.h"
#include "save/Hooks.h"
#include "save/items/UserShop.h"
#include "save/items/UserShopLimit.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

constexpr int64_t Minute = 60'000, Day = 24 * 60 * Minute;
// Kept outside the fixture because the hooks' lambdas capture nothing; the constructor sets both
// again for the next test.
int64_t now;
int shown;

struct ShopTest : testing::Test {
  ShopTest() { now = 1000 * Day, shown = 0; }

  // How long the offer still lasts, what was bought from it and what is in it.
  std::string Offer() const {
    const auto type = shop.GetType("T");
    std::string text = Format("{0}m {1}:", (type->EndTime - now) / Minute, type->TotalBuyCount);
    for (const UserShopItem& item : type->ItemList) text += Format(" {0}x{1}", item.ID, item.BuyCount());
    return text;
  }

  const Override<decltype(Hooks::ServerMs)> clock{Hooks::ServerMs, [] { return now; }};
  const Override<decltype(Hooks::UpdateShop)> window{Hooks::UpdateShop, [] { ++shown; }};
  const Tables tables{
      {"ShopTypeInfo",
       {"ShopTypeID=T|IsReset=true|IsPayReset=true|ResetTime=30|IsLimit=true|LimitedValue=3", "ShopTypeID=Fixed"}},
      {"ShopItemListInfo", {"ShopTypeID=T|MaxLv=9|ShopItemID=a", "ShopTypeID=T|MaxLv=9|ShopItemID=b"}},
      {"ShopItemInfo", {"ShopItemID=a|IsLimited=true|LimitedValue=2", "ShopItemID=b", "ShopItemID=once|Only=true"}}};
  UserShop shop;
};

TEST_F(ShopTest, OffersChangeWithTheirPeriod) {
  shop.Init();
  EXPECT_EQ(Offer(), "30m 0: ax0 bx0");
  const int64_t key = shop.GetKey("T");
  shop.OnBuy("T", "a", key);
  shop.OnBuy("T", "a", key);
  EXPECT_TRUE(shop.IsDone("T", "a"));
  EXPECT_FALSE(shop.IsDone("T"));
  shop.OnBuy("T", "b", key);
  // Two of a and one of b reach the limit of 3 for the whole offer, though b has no limit itself.
  EXPECT_TRUE(shop.IsDone("T"));
  EXPECT_EQ(Offer(), "30m 3: ax2 bx1");

  now += 31 * Minute;
  shop.Update();
  // The second call finds the new period running and must not show the change again.
  shop.Update();
  EXPECT_EQ(Offer(), "30m 0: ax0 bx0");
  EXPECT_EQ(shown, 1);
  // The key belongs to the period that has ended, so the purchase isn't counted.
  shop.OnBuy("T", "a", key);  // offered before the change
  EXPECT_EQ(Offer(), "30m 0: ax0 bx0");

  now += 10 * Minute;
  shop.OnPayReset("T");
  // Twenty minutes were left; the paid reset starts a full period.
  EXPECT_EQ(Offer(), "30m 0: ax0 bx0");
}

TEST_F(ShopTest, WhatWasSavedGoesOnWhereItWouldBe) {
  const struct {
    int64_t Left;
    // The time left is cut to the 30 minutes of today's table. An offer that ended 50 minutes ago
    // goes on in steps of 30, to -20 and then 10, and loses its purchases; one with a negative end
    // time starts afresh.
    std::string_view Offer;
  } cases[] = {
      {12 * Minute, "12m 2: ax1"},  // nothing happened
      {99 * Minute, "30m 2: ax1"},  // the period was longer once
      {-50 * Minute, "10m 0: ax0 bx0"},
      {-now - 1, "30m 0: ax0 bx0"},
  };
  for (const auto& [left, offer] : cases) {
    shop = {};
    // "gone" is in no table, and Init has to cope with it.
    for (const std::string_view id : {"T", "gone"}) {
      const auto type = shop.Types.Add();
      type->ShopTypeID = id;
      type->EndTime = now + left;
      type->TotalBuyCount = 2;
      type->ItemList.Add(UserShopItem::Create("a"))->Buy();
    }
    shop.Init();
    EXPECT_EQ(Offer(), offer);
  }
}

TEST_F(ShopTest, GoodsOutsideOfOffersAreRememberedForGood) {
  shop.OnBuy("Fixed", "once", 7);
  EXPECT_FALSE(shop.HasBuyedShopItem("once"));
  // An offer without a reset goes by key 0, so the purchase with key 7 left no trace. The item is
  // marked Only, and buying it twice still counts as one.
  shop.OnBuy("Fixed", "once", 0);
  shop.OnBuy("Fixed", "once", 0);
  EXPECT_EQ(shop.GetItem("Fixed", "once", false)->BuyCount(), 1);
}

TEST_F(ShopTest, DailyLimitsBeginAnewEachDay) {
  UserShopLimit limit{"ads", eLimitedType::Daily, 0, 2};
  EXPECT_TRUE(limit.CountUp() && limit.CountUp());
  EXPECT_FALSE(limit.CountUp());
  now += Day;
  EXPECT_TRUE(limit.CountUp());
}

}  // namespace
