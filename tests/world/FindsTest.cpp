/*
 * Tests what can be taken on a map: dropped items, finds to search, supply crates and the plane
 * that drops cargo. The tests share a fixture that starts on Weir without enemies, drive the game
 * by steps, taps and passing time, and then compare the objects on the map with the saved world
 * data and with what the player holds. Boxes are picked up through WalkOver, because a box reacts
 * to being stepped on and not to being stood on.
 */
#include "combat/objects/ObjMinimapIcon.h"
#include "combat/rules/Salvage.h"
#include "data/items/ItemInfo.h"
#include "engine/physics/Trigger.h"
#include "hud/minimap/UIItemPinArrow.h"
#include "hud/popups/UIPopupGathering.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/combat/PlayData.h"
#include "tests/play/WorldFixture.h"
#include "world/finds/Cargo.h"
#include "world/finds/Supplies.h"
#include "world/interaction/InteractionManager.h"
#include "world/pickups/DropItemBox.h"

namespace {

class Finds : public WorldFixture {
 protected:
  void SetUp() override {
    Begin(Weir);
    CharManager::ClearAllEnemys();
  }

  // Steps 3 units aside first, so that the leader enters the box anew even if he already stands on
  // it. The place is copied beforehand because the box may be gone once he has touched it.
  void WalkOver(const DropItemBox& box) {
    const Vec2 place = box.Trans().Position();
    StopAt(place + Vec2{3, 0});
    StopAt(place);
    Game.Frames(3);
  }
};

TEST_F(Finds, AFullBagTakesWhatFitsAndLeavesTheRest) {
  const int stack = ITEM_INFO::Get("50001")->StackMax();
  // Leaves room for two more in this stack, and the loop below fills the other slots, so that of
  // the five dropped only two fit and 5 - 2 = 3 stay on the ground.
  USER::AddItem("50001", stack - 2, 0, 0);
  while (PlayData::SquadInst().InvenSlotRemain() > 0) USER::AddItem("10001", 0, 0);
  Run("loot 50001 2,0 5; wait 0.5");
  WalkOver(*Map().DropItems.back());
  EXPECT_EQ(Held("50001"), stack);
  ASSERT_EQ(USER::Data().World.GetDropItems(Weir).size(), 1);
  EXPECT_EQ(USER::Data().World.GetDropItems(Weir)[0]->Item.Count, 3);

  USER::UseStack("50001", 3, 0, eStorageType::Inventory);
  // He still stands on the box while there is room again, yet nothing is taken: the count stays at
  // stack - 3 until WalkOver makes him enter once more.
  Game.Frames(3);
  EXPECT_EQ(Held("50001"), stack - 3);
  WalkOver(*Map().DropItems.back());
  EXPECT_EQ(Held("50001"), stack);
  EXPECT_TRUE(USER::Data().World.GetDropItems(Weir).empty());
}

TEST_F(Finds, AGunComesBackAsItWasDroppedButNotAtOnce) {
  const auto gun = USER::AddItem("11001", 0, 0);
  USER::Inventory().Equip(USER::AddItem("30401", 0, 0)->Key(), gun->Key());
  gun->Durability(37);
  gun->Ammo(11);
  GameUtil::DropItem(gun, CharManager::LeaderPos(), false);
  // The reference turns false when the box is destroyed, which is how the test sees that the gun
  // was taken.
  const LifeRef<DropItemBox> box = Map().DropItems.back().Get();
  Game.Until("it has landed", [&] { return box->EndDropDelay > 0; });
  WalkOver(*box);
  ASSERT_TRUE(box);

  Game.Pass(1);
  ASSERT_TRUE(box) << "she only stands on it";
  WalkOver(*box);
  ASSERT_FALSE(box);
  const auto& items = USER::Inventory().Datas;
  // Skips a gun of the same ID that somebody has equipped. The assertion above has shown that the
  // box is gone, so an entry is expected here.
  const auto back =
      *std::ranges::find_if(items, [](const auto& item) { return item->ID == "11001" && !item->HasOwner(); });
  EXPECT_EQ(back->Durability(), 37);
  EXPECT_EQ(back->Ammo(), 11);
  EXPECT_THAT(USER::Inventory().GetPartIDs(back->Key()), testing::ElementsAre("30401"));
}

TEST_F(Finds, SearchingTakesItsTimeAndMovingBreaksItOff) {
  GatheringObject& find = *Map().GatheringObjs.front();
  Use(*find.Interaction);
  // Stops half a second before the end. The step and the waiting that follow last more than a
  // second, so a search that wasn't broken off would have opened the find by then.
  Game.Pass(find.GatheringTime() - 0.5);
  Run("stick 0,-1; wait 0.05; stick 0,0; wait 1");
  EXPECT_FALSE(find.IsOpened());

  Use(*find.Interaction);
  Game.Pass(find.GatheringTime() + 0.1);
  ASSERT_FALSE(find.IsEmpty());
  // A copy, so that the comparison after everything is taken doesn't depend on the find's own
  // list.
  const RewardItemData first = find.UserData->Items.front();
  Game.Tap("controlBtn");
  EXPECT_TRUE(UIPopupGathering::Inst()) << "a finger there has nothing more to do";
  Game.Tap(Key::Act);  // On the keyboard, the same key takes all.
  // At least as many, because the squad may already hold some or the find may list the same ID
  // twice.
  EXPECT_GE(Held(first.ID), first.Count);
  EXPECT_TRUE(find.UserData->Clear);
  EXPECT_NE(InteractionManager::Inst().NearObj, find.Interaction);
  for (const auto& icon : ObjMinimapIcon::List) EXPECT_NE(icon->Owner, &find) << "a scan would still show it";
  EXPECT_FALSE(InteractionManager::Inst().StopAll(false));

  PlayData::SquadInst().GatheringSpeed = 1.5f;  // So much comes together late in the game.
  EXPECT_GT(find.GatheringTime(), 0);
}

TEST_F(Finds, AnotherSearchClosesTheListOfTheLast) {
  GatheringObject &first = *Map().GatheringObjs[0], &second = *Map().GatheringObjs[1];
  Use(*first.Interaction);
  Game.Pass(first.GatheringTime() + 0.1);
  ASSERT_TRUE(UIPopupGathering::Inst());
  // Puts both finds in one place, so distance can't decide between them and the second has to be
  // chosen by hand below.
  second.SetPos(first.Trans().Position());
  Run("stick 0,-1; wait 0.05; stick 0,0");  // He stays within reach of both.
  InteractionManager::Inst().SetNearObj(second.Interaction);
  Game.Tap(Key::Act);
  Run("stick 0,-1; wait 0.05; stick 0,0; wait 0.2");
  EXPECT_FALSE(UIPopupGathering::Inst());
}

TEST_F(Finds, SuppliesFallAndLieThereUntilTheNextDay) {
  Run("crate SUPPLIES_1 3,0; wait 2");
  const Vec2 place = Map().SuppliesList.front()->Trans().Position();
  // After two seconds the crate is still not open to interaction, as its collider is off. Two more
  // seconds later it smokes.
  EXPECT_FALSE(Map().SuppliesList.front()->Interaction->Col->On());
  Game.Pass(2);
  EXPECT_TRUE(Map().SuppliesList.front()->Smoke);

  PassGateTo(Camp);
  // Leaving and returning builds the map again, so the crate must come from the saved data, at the
  // same place and only once.
  PassGateTo(Weir);
  ASSERT_EQ(Map().SuppliesList.size(), 1);
  EXPECT_LT((Vec2(Map().SuppliesList.front()->Trans().Position()) - place).Length(), 0.01f);
  ++USER::Data().World.Day;
  Restart();
  EXPECT_TRUE(Map().SuppliesList.empty());
}

TEST_F(Finds, SuppliesComeSoonAfterArrivingButNeverTwoAtOnce) {
  UserREvent& event = USER::REvent();
  EXPECT_THAT(event.RemainTime, testing::AllOf(testing::Gt(29), testing::Le(60)));
  Run("move Zone_X12Y15");  // entering the same map again must not stop the countdown
  event.RemainTime = 0.5f;
  Game.Until("a crate comes down", [] { return !Map().SuppliesList.empty(); }, 10);
  EXPECT_GT(event.RemainTime, 280);

  event.RemainTime = 0.5f;
  // Ten seconds are far more than the half second left. With the first crate still lying there the
  // event waits instead of sending a second one.
  Game.Pass(10);
  EXPECT_EQ(USER::Data().World.Supplies.size(), 1);
  EXPECT_TRUE(event.Wait);
  EXPECT_EQ(UIWindowWorldMain::Inst()->PinArrowList.size(), 1);
  Map().SuppliesList.front()->Clear();
  EXPECT_TRUE(USER::Data().World.Supplies.empty());
  EXPECT_TRUE(UIWindowWorldMain::Inst()->PinArrowList.empty()) << "it would lead to an empty crate";
  // Clearing the crate ends the waiting and starts a new countdown, shorter than the one of over
  // 280 that followed the drop.
  EXPECT_THAT(event.RemainTime, testing::AllOf(testing::Ge(90), testing::Le(180)));
}

TEST_F(Finds, TheCargoPlaneDropsOnceWhenItIsOverThePoint) {
  const Vec2 point = Map().BgRect.Min() + Vec2{9, 2};
  std::vector<Vec2> dropped;
  // Declared before Create is called because the callback captures it by reference. The callback
  // reads it in flight, when the assignment has already been made.
  LifeRef<Cargo> plane;
  plane = Cargo::Create(point, [&] { dropped.push_back(plane->Trans().Position()); });
  EXPECT_FALSE(Map().BgRect.Contains(plane->Trans().Position()));
  Game.Until("it has left", [&] { return !plane; });
  ASSERT_EQ(dropped.size(), 1);
  EXPECT_LT((dropped[0] - point).Length(), 0.5f);
}

}  // namespace
