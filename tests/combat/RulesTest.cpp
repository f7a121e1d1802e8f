/*
 * Checks the rules that work on the saved game: stats, experience, squad, bag, salvage, upgrades
 * and story events. The tests of the Rules fixture begin an arena, call into GameUtil and then
 * look at the USER save, the characters on the map or both, which have to agree after a change.
 * Held() and Dropped() read the two places where an item can end up, the storages and the ground
 * of the current map. The two suites at the end need no arena: one divides rectangles, the other
 * searches routes through a table of its own.
 */
#include <gmock/gmock.h>

#include "combat/rules/Basecamp.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Progress.h"
#include "combat/rules/Salvage.h"
#include "combat/rules/Squad.h"
#include "combat/rules/Stats.h"
#include "combat/rules/Story.h"
#include "combat/rules/Surroundings.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/squad/CharInfo.h"
#include "engine/ui/UiRect.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowDisassemble.h"
#include "tests/data/EditRow.h"
#include "tests/data/Tables.h"
#include "tests/play/ArenaFixture.h"
#include "world/map/BgManager.h"

namespace {

using testing::ElementsAre;

class Rules : public ArenaFixture {
 protected:
  static constexpr std::string_view Scrap = "50001", Dressing = "42001";

  static int Held(std::string_view itemID) { return USER::Inventory().GetTotalCount(itemID, eStorageType::All); }
  // Reads the boxes from the save and not from the scene, as copies and in the order in which the
  // save lists them.
  static std::vector<DropItemBoxData> Dropped() {
    std::vector<DropItemBoxData> boxes;
    for (const auto& record : USER::Data().World.GetDropItems(BgManager::Inst().CurMapID))
      boxes.push_back(record->Item);
    return boxes;
  }
  static std::vector<int> DroppedCounts() {
    std::vector<int> counts;
    for (const DropItemBoxData& box : Dropped()) counts.push_back(box.Count);
    return counts;
  }
};

TEST_F(Rules, TheSavedStatsAreThoseOfTheMemberOnTheMap) {
  Begin("join 10002; level 9; equip 10001 20001");
  Script(Game).Run("fit 10001 30201; buff 10001 FLATBREAD 60");
  // A stat can be asked of the save and of the living member, and both must take gear, fitted
  // parts and buffs into account alike.
  for (const TeamChar* const member : CharManager::Inst().Teams)
    for (const eOptionType type : {eOptionType::Health, eOptionType::Control, eOptionType::Defense})
      EXPECT_FLOAT_EQ(GameUtil::GetValue<float>(member->UserCharData.get(), type, true), member->GetValue(type));

  const UserChar* const voss = USER::GetChar(VossID).get();
  const auto defense = [&] { return GameUtil::GetValue<float>(voss, eOptionType::Defense, false); };
  const float whole = defense();
  const auto vest = USER::Inventory().GetPart(VossID, eItemSubType::Armor);
  vest->Durability(0);
  EXPECT_NEAR(whole - defense(), 0.03, 1e-6) << "what is broken gives nothing";
  vest->Durability(1);
  USER::Inventory().UnequipWeapon(VossID, 0);
  // The vest is mended to 1, but with the weapon slot emptied the expected value is 0 and not the
  // vest's 0.03.
  EXPECT_EQ(defense(), 0);
}

TEST_F(Rules, ExperienceGoesToEverybodyAndMasteryToTheWeaponInHand) {
  Begin("join 10002; level 20");
  const auto behind = GameUtil::UnlockChar(LindID);
  Edit(CHAR_INFO::Get(OkoroID)).EXP = 0.25f;
  // Every call rounds down what each one gets. Okoro's 1.25 and 12.5 become 1 and 12, 13 in all;
  // the one who has not joined gets four fifths, 0.8 and 8, which become 0 and 8.
  GameUtil::AddExp(1);
  EXPECT_EQ(behind->Exp, 0);
  GameUtil::AddExp(10);
  EXPECT_EQ(USER::GetChar(VossID)->Exp, 11);
  EXPECT_EQ(USER::GetChar(OkoroID)->Exp, 13);
  EXPECT_EQ(behind->Exp, 8);
  Leader().UserCharData->SetSkillLevel("CAPTAIN_1", 4);  // Everybody in the squad learns faster by 8 %.
  GameUtil::AddExp(100);
  EXPECT_EQ(USER::GetChar(VossID)->Exp, 11 + 108);

  const float bonus = Leader().GetValue(eOptionType::DamageBonus);
  GameUtil::AddMasteryExp(3000);
  EXPECT_GT(USER::GetChar(VossID)->GetWMLevel("AR"), 0);
  EXPECT_EQ(USER::GetChar(VossID)->GetWMLevel("HG"), 0);
  EXPECT_GT(USER::GetChar(OkoroID)->GetWMLevel("HG"), 0);
  EXPECT_GT(Leader().GetValue(eOptionType::DamageBonus), bonus) << "the new level counts at once";
}

TEST_F(Rules, ANewMemberTakesTheLowestFreeSlotAndTheOthersCloseUpWhenOneLeaves) {
  Begin("join 10002");
  bool joined = false;
  GameUtil::AddTeam(GameUtil::UnlockChar(SanoID), [&](bool answer) { joined = answer; });
  EXPECT_TRUE(joined);
  EXPECT_EQ(Arena::Member(SanoID).TeamSlot(), 3);
  GameUtil::SendBaseCamp(&Arena::Member(OkoroID));
  EXPECT_EQ(Arena::Member(SanoID).TeamSlot(), 2);
  EXPECT_EQ(CharManager::Inst().Teams.size(), 2u);
  Game.Pass(1);
}

TEST_F(Rules, ANewcomerJoinsWithFullHealthAndAWholeShieldWhereHeIsSeen) {
  Begin();
  const Vec2 leader = Leader().Trans().Position();
  Arena::AddWall(Rect::Between(leader - Arena::Middle + Vec2(-0.4f, -2), leader - Arena::Middle + Vec2(-0.3f, 2)));
  GameUtil::AddTeam(GameUtil::UnlockChar(OkoroID));
  TeamChar& okoro = Arena::Member(OkoroID);
  EXPECT_GT(okoro.Trans().Position().x, leader.x + 0.4f) << "his usual place lies behind the wall";
  EXPECT_TRUE(okoro.IsMaxHP());
  EXPECT_TRUE(okoro.IsMaxShield());

  okoro.ChangeHP(10, true);
  // Unlocking somebody who is already there hands back his record as it is, without filling up his
  // health.
  EXPECT_EQ(GameUtil::UnlockChar(OkoroID)->HP, 10) << "he is no newcomer any more";
}

TEST_F(Rules, InANarrowPlaceTheSquadArrivesOneBehindTheOther) {
  Begin("join 10002 10003 10004");
  // They leave a lane 0.6 wide, from x -0.3 to 0.3, and even there no two may stand closer than
  // 0.2.
  for (const float x : {-0.4f, 0.3f}) Arena::AddWall({x, -3, 0.1f, 6});
  CharManager::Inst().MoveTeams(Arena::Middle, true);
  for (const TeamChar* const a : CharManager::Inst().Teams)
    for (const TeamChar* const b : CharManager::Inst().Teams)
      if (a != b) EXPECT_GT((a->Trans().Position() - b->Trans().Position()).Length(), 0.2f);
}

TEST_F(Rules, ADroppedWeaponTakesItsPartsAndItsRoundsAlong) {
  Begin();
  UserInventory& inventory = USER::Inventory();
  const size_t before = inventory.Datas.size();
  const auto gun = GameUtil::AddItem("11002", 1, 0);
  gun->Ammo(7);
  gun->Durability(40);
  for (const char* const part : {"30101", "30401"}) inventory.Equip(GameUtil::AddItem(part, 0, 0)->Key(), gun->Key());
  GameUtil::DestroyItem(gun);
  EXPECT_EQ(Held("11002"), 1) << "its parts would be lost";

  GameUtil::DropItem(gun, Arena::Middle + Vec2(5, 0), false);
  // The count was taken before the weapon and its two parts came in, so all three entries must
  // have gone.
  EXPECT_EQ(inventory.Datas.size(), before);
  const DropItemBoxData box = Dropped().at(0);
  EXPECT_EQ(std::tuple(box.ItemID, box.Quality, box.Magazine, box.Durability), std::tuple("11002", 1, 7, 40));
  EXPECT_THAT(box.TuningParts, ElementsAre("30101", "30401"));
}

TEST_F(Rules, DroppingACountEmptiesTheSmallestStacksFirst) {
  Begin();
  Write(Edit(ITEM_INFO::Get(Scrap)).StackMax, 30);
  const auto stacks = GameUtil::AddItem(Scrap, 90, 0, 0);
  stacks.at(0)->Count(10);
  stacks.at(1)->Count(4);
  // The stacks now hold 10, 4 and 30. Dropping 25 takes the 4, the 10 and 11 of the 30, which
  // leaves 19. The new limit of 20 applies to the boxes, so 25 becomes 20 and 5, and the second
  // call finds just 19.
  Write(Edit(ITEM_INFO::Get(Scrap)).StackMax, 20);

  GameUtil::DropItem(Arena::Middle, Scrap, 0, 0, 25, true);
  EXPECT_THAT(DroppedCounts(), ElementsAre(20, 5));
  EXPECT_EQ(stacks.at(2)->Count(), 19);
  GameUtil::DropItem(Arena::Middle, Scrap, 0, 0, 25, true);
  EXPECT_THAT(DroppedCounts(), ElementsAre(20, 5, 19));
  EXPECT_EQ(Held(Scrap), 0);
}

TEST_F(Rules, NothingLeavesTheBagWhenNoBoxCanBeMade) {
  Begin("give 50001 12");
  const auto gun = GameUtil::AddItem("11002", 0, 0);
  // With the pool emptied no box can be made, so both ways of dropping have to give up without
  // taking anything out.
  ObjectPool::ClearPool();
  GameUtil::DropItem(gun, Arena::Middle, false);
  GameUtil::DropItem(Arena::Middle, Scrap, 0, 0, 12, false);
  EXPECT_EQ(Held("11002"), 1);
  EXPECT_EQ(Held(Scrap), 12);
}

TEST_F(Rules, TakingApartYieldsRecipeAndUpgradeAndDropsWhatDoesNotFit) {
  Begin();
  const ItemInfo* const gun = ITEM_INFO::Get("11003");
  std::map<std::string, int> each;
  for (const auto& [id, count] : PRODUCTION_INFO::GetMaterials(*PRODUCTION_INFO::GetDisassemble("11003"), true, 1))
    each[id] += count;
  for (const auto& [id, count] :
       ITEM_UPGRADE_INFO::GetMaterials(*ITEM_UPGRADE_INFO::Get(gun->ItemUpgradeID(), 9), true))
    each[id] += count;

  int removals = 0;
  GameUtil::Disassemble(gun, 0, 9, 3, false, false, [&] { ++removals; });
  // This call pays out just two fifths extra, rounded down: for 3 pieces with 1 of a material
  // each, 3 * 2 / 5 = 1 on top of the 3 from before.
  GameUtil::Disassemble(gun, 0, 9, 3, true, false);
  GameUtil::Disassemble(ITEM_INFO::Get(Scrap), 0, 0, 1, false, false, [&] { ++removals; });
  EXPECT_EQ(removals, 1);
  for (const auto& [id, count] : each) EXPECT_EQ(Held(id), 3 * count + 3 * count * 2 / 5) << id;

  GameUtil::AddItem("11002", PlayData::SquadInst().InvenSlotRemain(), 0, 0);
  // The bag is full now: the first item needs a slot and gets none, while all 500 of the second go
  // in without one.
  EXPECT_EQ(GameUtil::ConfirmInventorySlot("51001", 5, 0), 0);
  EXPECT_EQ(GameUtil::ConfirmInventorySlot("38002", 500, 0), 500);
  GameUtil::Disassemble(ITEM_INFO::Get("11005"), 0, 0, 1, false, false);
  EXPECT_EQ(Held("51001"), 0);
  EXPECT_EQ(Dropped().at(0).ItemID, "51001");
}

TEST_F(Rules, AnAdIsOfferedOnlyWhereItAddsSomething) {
  Begin();
  const ItemInfo& cap = *ITEM_INFO::Get("20004");
  for (const int count : {1, 10}) {
    GameUtil::Disassemble(&cap, 0, 0, count, false, false);
    // From one cap the extra two fifths round down to nothing; from ten there is something left to
    // offer.
    EXPECT_EQ(UIWindowManager::Find<UIWindowDisassemble>()->RectAds->Host().Active(), count == 10) << count;
  }
}

TEST_F(Rules, RepairToolsAreCountedUpAndNotForAScratch) {
  Begin();
  const auto gun = GameUtil::AddItem("11002", 0, 0), other = GameUtil::AddItem("11002", 0, 0);
  // One tool mends up to 25 points, and a part of 25 costs a whole one: 25 missing take 1, 26 take
  // 2. The half point missing at 99.5 takes none.
  for (const auto& [left, tools] : {std::pair(99.5f, 0), {98.9f, 1}, {75.f, 1}, {74.f, 2}, {0.f, 4}}) {
    gun->Durability(left);
    EXPECT_EQ(GameUtil::CalRepairTools(*gun), tools) << left;
  }
  gun->Durability(90);
  other->Durability(90);
  // The 10 points missing on either gun are added up first, 20 in all, instead of one tool for
  // each.
  EXPECT_EQ(GameUtil::CalRepairTools({gun, other}), 1);
}

TEST_F(Rules, ARecoveryItemIsNotSpentWhereItWouldDoNothing) {
  Begin("join 10002 10003");
  USER::Inventory().UseStack(Dressing, Held(Dressing), 0, eStorageType::All);
  GameUtil::AddItem(Dressing, 2, 0, 0);
  EXPECT_FALSE(GameUtil::UseCharItem(CharManager::Inst().GetValidTeams(), Dressing, 0, false));
  Leader().ChangeHP(10, true);
  Leader().PlayRecovery(1, 2, 1);  // This is how a skill heals.
  EXPECT_FALSE(GameUtil::UseCharItem(&Leader(), Dressing, 0, false));
  EXPECT_EQ(CharManager::Inst().GetEatTeams().size(), 2) << "a meal for all passes over him";
  EXPECT_EQ(Held(Dressing), 2);

  // The recovery from the skill has run out by then, so the item has something to do again.
  Game.Pass(3);
  EXPECT_TRUE(GameUtil::UseCharItem(&Leader(), Dressing, 0, false));
  Game.Pass(10);
  EXPECT_EQ(Held(Dressing), 1);
  EXPECT_GT(Leader().HP, 100);
}

TEST_F(Rules, AnUpgradeSpendsItsMaterialsOnlyIfAllElseHolds) {
  Begin();
  const auto workbench = USER::GetNPC(GameType::NPC_PRODUCT, true);
  const int grade = workbench->Grade;
  NPCUpgradeInfo& step = Edit(NPC_UPGRADE_INFO::Get(workbench->ID, grade));
  Write(step.EndStoryStepID, "Join_4001");
  const ItemCounts price = NPC_UPGRADE_INFO::GetMaterials(step);
  // The bag gets what the price asks for, so materials spent before the checks would show in the
  // count.
  for (const auto& [id, count] : price) GameUtil::AddItem(id, count, 0, 0);

  EXPECT_FALSE(GameUtil::UpgradeNPC(workbench, &step, true));
  EXPECT_EQ(Held(price.at(0).first), price.at(0).second);
  USER::SaveStoryStep("Join_4001", eStoryStepState::End);
  EXPECT_TRUE(GameUtil::UpgradeNPC(workbench, &step, true));
  EXPECT_EQ(workbench->Grade, grade + 1);
  EXPECT_EQ(Held(price.at(0).first), 0);
  EXPECT_FALSE(GameUtil::UpgradeNPC(workbench, &step, true));
}

TEST_F(Rules, AStoryEventThatIsNotDueCanStillPlayLater) {
  Begin("done M0004");
  std::vector<bool> answers;
  const auto note = [&](bool played) { answers.push_back(played); };
  GameUtil::PlayEvent(eEventType::All_Member, note);
  EXPECT_FALSE(USER::Event().IsDone(eEventType::All_Member)) << "it needs the basecamp";
  GameUtil::PlayEvent(eEventType::Kill_Marcus, note);
  EXPECT_TRUE(USER::Event().IsDone(eEventType::Kill_Marcus));
  GameUtil::PlayEvent(eEventType::Kill_Marcus, note);
  // The first call is refused without a basecamp and the third because the event is done; the
  // second has not answered yet.
  EXPECT_THAT(answers, ElementsAre(false, false)) << "the one that plays answers after its dialogue";
}

TEST(Placing, RectanglesAreDividedFromTheUpperLeftAndCutBesideAnother) {
  // The y axis points upwards, so the upper row is the one at y 1 and comes first.
  EXPECT_THAT(GameUtil::DivideRect({0, 0, 4, 2}, 2, 2),
              ElementsAre(Rect{0, 1, 2, 1}, Rect{2, 1, 2, 1}, Rect{0, 0, 2, 1}, Rect{2, 0, 2, 1}));
  // The other one covers x 6 to 15 and y -1 to 7. What remains is a strip of 6 to the left and one
  // of 3 above; both run the full length and share the upper left corner.
  EXPECT_THAT(GameUtil::StripsBeside({0, 0, 10, 10}, {6, -1, 9, 8}), ElementsAre(Rect{0, 0, 6, 10}, Rect{0, 7, 10, 3}));
  EXPECT_THAT(GameUtil::StripsBeside({0, 0, 10, 10}, {20, 0, 5, 5}), ElementsAre());
}

// A B C
// D . E     F lies on another map.
// G
TEST(Routes, LeadAroundGapsAndNeverToAnotherMap) {
  const Tables tables{{"MapZonePosInfo",
                       {"MapID=1|MapPosX=1|MapPosY=3|ZoneID=A", "MapID=1|MapPosX=2|MapPosY=3|ZoneID=B",
                        "MapID=1|MapPosX=3|MapPosY=3|ZoneID=C", "MapID=1|MapPosX=1|MapPosY=2|ZoneID=D",
                        "MapID=1|MapPosX=3|MapPosY=2|ZoneID=E", "MapID=2|MapPosX=2|MapPosY=2|ZoneID=F",
                        "MapID=1|MapPosX=1|MapPosY=1|ZoneID=G"}}};
  // The answer is the next zone to enter, not the whole route. D and E lie in one row, but the
  // place between them is empty on their map, so the way leads over A, B and C.
  for (const auto& [from, to, next] :
       {std::tuple("D", "E", "A"), {"E", "G", "C"}, {"A", "B", "B"}, {"D", "F", ""}, {"D", "Nowhere", ""}})
    EXPECT_EQ(GameUtil::GetLinkPathfindGate(from, to), next) << from << " to " << to;
}

}  // namespace
