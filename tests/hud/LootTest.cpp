/*
 * Fills a chest with chosen rewards, opens it and checks what moves into the bag and what stays
 * behind. Open prepares the chest and LeaveSlots sets the room in the bag; Left then shows the
 * chest's own record, which has to agree with the rows on screen.
 */
#include "core/text/STRING.h"
#include "data/GameType.h"
#include "hud/popups/UIItemGathering.h"
#include "hud/popups/UIPopupGathering.h"
#include "save/combat/PlayData.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"
#include "world/finds/GatheringObject.h"

namespace {

using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;

class Loot : public WorldFixture {
 protected:
  static constexpr const char *Rifle = "10003", *Scrap = "50001", *Grenade = "40001";

  // The rewards must be in the record before the chest is used, as the popup lists what it finds
  // there. The one scrap given at the start provides a stack that more scrap can join.
  void Open(RewardList rewards) {
    Begin(Weir, "give 50001 1");
    CharManager::ClearAllEnemys();
    Chest = Map().GatheringObjs.front();
    Chest->UserData->Open = true;
    Chest->UserData->Items = std::move(rewards);
    Use(*Chest->Interaction);
    Game.Until("the list is open", [] { return UIPopupGathering::Inst(); }, 5);
    Game.Pass(0.2);
  }
  // Counts from what the bag holds at the moment of the call, so it has to be called again once
  // items have come in.
  static void LeaveSlots(int free) { PlayData::SquadInst().InvenSlotMax = USER::Inventory().ShowCount() + free; }
  const RewardList& Left() const { return Chest->UserData->Items; }

  Ref<GatheringObject> Chest;
};

TEST_F(Loot, ARowKeepsWhatDoesNotFit) {
  Open({{Grenade, 10}});
  // Six of ten grenades fit and four remain. The second tap finds no room and must change neither
  // number.
  for (int tap = 0; tap < 2; ++tap) {
    Game.Tap("UIItemGathering");
    EXPECT_EQ(Held(Grenade), 6);
    EXPECT_THAT(Left(), ElementsAre(Field(&RewardItemData::Count, 4)));
    EXPECT_THAT(UIPopupGathering::Inst()->Items[0]->Title->Text, HasSubstr("x4"));
    EXPECT_EQ(LastNotice(), STRING::Get("TXT_LACK_GRENADE_SLOT"));
  }
}

TEST_F(Loot, TakingAllLeavesOnlyWhatHasNoRoomAndTheLastRowClearsTheChest) {
  Open({{Rifle, 1, 0, 0}, {Scrap, 5}, {Rifle, 1, 1, 3}});
  LeaveSlots(0);
  // Without a free slot the five scraps still join the one already held, making 6; the two rifles
  // need slots of their own and stay.
  Game.Tap("takeAll");
  EXPECT_EQ(Held(Scrap), 6);
  EXPECT_EQ(Left().size(), 2u);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_LACK_INVENTORY"));

  LeaveSlots(2);
  // The scrap's row is gone, so index 1 is now the better rifle, the one with upgrade 3.
  UIPopupGathering::Inst()->Items[1]->Click();
  EXPECT_EQ(USER::Inventory().Find(Rifle, 1, false)->Upgrade(), 3);
  Game.Tap("takeAll");
  EXPECT_EQ(Held(Rifle), 2);
  EXPECT_TRUE(Chest->UserData->Clear);
  EXPECT_FALSE(UIPopupGathering::Inst());
}

}  // namespace
