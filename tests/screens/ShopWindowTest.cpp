#include "combat/rules/Squad.h"
#include "data/trade/ShopItemInfo.h"
#include "engine/ui/Button.h"
#include "screens/shop/UIItemShopType.h"
#include "screens/shop/UIWindowShop.h"
#include "screens/shop/UIWindowShopConfirm.h"
#include "screens/squad/UIItemSkillInfo.h"
#include "screens/squad/UIWindowSkill.h"
#include "tests/data/EditRow.h"
#include "tests/screens/CrewFixture.h"

using testing::HasSubstr;

namespace {

class ShopWindow : public CrewFixture {
 protected:
  static constexpr std::string_view Stamps = "70001", Shell = "51001", Scrap = "50001", Tool = "41001";

  void Open(int stamps) {
    InCamp("give 70001 " + std::to_string(stamps));
    Game.Tap("btnShop");
  }
  static UIWindowShop& Shop() { return *UIWindowManager::Find<UIWindowShop>(); }
  static UIWindowShopConfirm& Question() { return *UIWindowManager::Find<UIWindowShopConfirm>(); }
  static LayoutItemShop& Row(std::string_view goods) {
    for (LayoutItemShop* const row : Shop().LayoutItemList)
      if (row->ItemData->ShopItemID() == goods) return *row;
    throw std::logic_error("that isn't on offer");
  }
  void Buy(std::string_view goods) {
    TapOn(Row(goods).BtnItem);
    if (Question().IsShow()) Game.Tap("TXT_SHOP_BUY");
  }
  void EndRotation() {
    USER::Shop().GetType("TODAY")->EndTime = 0;
    Game.Frames(2);
  }
};

TEST_F(ShopWindow, GoodsArePaidOnceAndOnlyWhenConfirmed) {
  Open(10);
  TapOn(Row("SHELL").BtnItem);
  Game.Tap(Key::Back);
  EXPECT_EQ(Held(Stamps), 10);
  TapOn(Row("SHELL").BtnItem);
  DoubleTap(Question().BtnItem);
  UIWindowManager::Close<UIWindowShopConfirm>();
  EXPECT_EQ(Held(Stamps), 7);
  EXPECT_EQ(Held(Shell), 5);
  EXPECT_EQ(Row("SHELL").LimitText->Text, "1/1");
  EXPECT_TRUE(Util::IsActive(Row("SHELL").Purchased));
}

TEST_F(ShopWindow, WhatCantBePaidOrIsOverTheLimitIsRefusedUntilTheRestock) {
  Open(24);
  for (const char* const goods : {"DRESSING", "DRESSING", "DRESSING", "SHELL", "NOTCH_SIGHT"}) Buy(goods);
  EXPECT_THAT(LastNotice(), HasSubstr("can't pay"));
  const int tools = Held(Tool);
  TapOn(Row("REPAIR_TOOL").BtnAds);
  WatchAd();
  EXPECT_EQ(Held(Tool), tools + 10);
  EXPECT_EQ(Shop().Title->Text, "Today (5/5)");
  Buy("FIELD_KIT");
  EXPECT_THAT(LastNotice(), HasSubstr("119 min"));
  EXPECT_EQ(Held(Stamps), 12);

  for (int i = 0; i < 3; ++i) Run("tap TXT_SHOP_PAY_RESET; tap useItemBtn");
  EXPECT_EQ(Held(Stamps), 2);
  EXPECT_THAT(LastNotice(), HasSubstr("Not enough"));
  EXPECT_EQ(Shop().Title->Text, "Today (0/5)");
}

TEST_F(ShopWindow, APurchaseAcrossARestockIsHandedOverButNotCounted) {
  Open(3);
  TapOn(Row("SHELL").BtnItem);
  EndRotation();
  Game.Tap("TXT_SHOP_BUY");
  EXPECT_EQ(Held(Shell), 5);
  EXPECT_EQ(Held(Stamps), 0);
  EXPECT_EQ(Shop().Title->Text, "Today (0/5)");
  EXPECT_TRUE(Row("SHELL").NotEnought);
}

TEST_F(ShopWindow, OneTimeGoodsAreSoldOutAfterThatTime) {
  Open(5);
  Edit(SHOP_ITEM_INFO::Get("SCRAP")).Only = true;
  const int scrap = Held(Scrap);
  TapOn(Shop().Types[1]);
  Buy("SCRAP");
  Buy("SCRAP");
  EXPECT_THAT(LastNotice(), HasSubstr("last one"));
  EXPECT_EQ(Held(Stamps), 4);
  EXPECT_EQ(Held(Scrap), scrap + 20);
}

TEST_F(ShopWindow, ACharacterAmongOtherGoodsIsPreviewedBoughtAndTakenAlong) {
  Open(3);
  ShopItemInfo& offer = Edit(SHOP_ITEM_INFO::Get("SHELL"));
  offer.IsCharUnlock = true;
  Write(offer.CharUnlockID, Lind);
  Write(Edit(&offer.Item[1]).ID, "");
  TapOn(Row("SHELL").ItemIcon);
  const UIWindowSkill& preview = *UIWindowManager::Find<UIWindowSkill>();
  ASSERT_TRUE(preview.IsShow());
  EXPECT_EQ(preview.SelectedData->CharID, Lind);
  EXPECT_EQ(preview.SkillInfo->CurTitle->Text, "Level 4");
  EXPECT_FALSE(Play::Find("TXT_SKILL_RESET"));

  EndRotation();  // The shop is hidden just now, and has to notice all the same.
  Game.Tap(Key::Back);
  Buy("SHELL");
  EXPECT_EQ(Row("SHELL").LimitText->Text, "1/1");
  Game.Tap("TXT_SHOP_ADD_MEMBER");
  EXPECT_EQ(USER::GetTeamSlot(Lind), 2);
  EXPECT_TRUE(Util::IsActive(Row("SHELL").Member));
}

}  // namespace
