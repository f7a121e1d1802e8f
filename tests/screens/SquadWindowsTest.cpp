/*
 * Tests the windows in which the squad is trained and arranged, and the portrait rigs. The tests
 * tap through the windows and then compare three places that must agree: the save, the people on
 * the map and what the window shows. For skills this means points, levels and the values of the
 * member; for formations the order of the slots, the leader and both cameras. Refusals are read
 * from the text in the window or from the last notice, and after them nothing may have changed.
 */
#include "combat/objects/MinimapCamera.h"
#include "combat/rules/Squad.h"
#include "data/squad/FormationInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "engine/ui/Button.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/UITimers.h"
#include "screens/squad/UIItemFormation.h"
#include "screens/squad/UIItemFormationTeam.h"
#include "screens/squad/UIItemSkill.h"
#include "screens/squad/UIItemSkillInfo.h"
#include "screens/squad/UIWindowFormation.h"
#include "screens/squad/UIWindowFormationChange.h"
#include "screens/squad/UIWindowSkill.h"
#include "screens/widgets/UIItemChar.h"
#include "tests/Override.h"
#include "tests/data/EditRow.h"
#include "tests/screens/CrewFixture.h"
#include "units/enemy/EnemyChar.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class SkillWindow : public CrewFixture {
 protected:
  static UIWindowSkill& Window() { return *UIWindowManager::Find<UIWindowSkill>(); }
  // The answer is what stands in the place of the learn key once that entry of the tree is chosen.
  std::string Refusal(size_t entry) {
    TapOn(Window().SkillTree[entry]);
    const UIItemSkillInfo& detail = *Window().SkillInfo;
    // The learn key and the reason share one place, so exactly one of them may be visible. An
    // empty answer means the entry can be learned.
    EXPECT_NE(Util::IsActive(detail.Action), Util::IsActive(detail.Condition));
    return Util::IsActive(detail.Condition) ? detail.Condition->Text : "";
  }
  void Learn() { TapOn(Window().SkillInfo->Action); }
};

TEST_F(SkillWindow, PointsAreSpentOneByOneAndTheFirstReasonAgainstItIsNamed) {
  InCamp("join 10002; level 6");
  const Saved<UserChar> voss = USER::GetChar(Voss);
  const float steadiness = Leader().GetControl();
  Game.Tap("btnSkillUp");
  // Entry 6 needs level 8 and the squad is at 6, so its level is named as the reason.
  EXPECT_THAT(Refusal(6), HasSubstr("Fill this in again"));
  EXPECT_EQ(Window().SkillTree[6]->Info->Text, "Lv. 8");
  EXPECT_EQ(Refusal(0), "");
  // One tap more than the skill has levels. The fifth must not cost a point, which leaves 1 of 5.
  for (int i = 0; i < 5; ++i) Learn();
  EXPECT_EQ(voss->GetSkillLevel("RIFLE_1"), 4);
  EXPECT_EQ(Window().SubTitle->Text, "Points: 1/5");
  EXPECT_GT(Leader().GetControl(), steadiness);

  EXPECT_EQ(Refusal(3), "");
  // The last point goes into RIFLE_2 with the first tap; the second finds none left.
  TapOn(Window().SkillInfo->Action, 2);
  EXPECT_EQ(voss->GetSkillLevel("RIFLE_2"), 1);
  EXPECT_EQ(voss->RemainSkillPoint(), 0);
  // Two reasons hold here, the full skill and the spent points, and the full skill is named. Entry
  // 14 isn't full, so there the points are the reason.
  EXPECT_THAT(Refusal(0), HasSubstr("highest"));
  EXPECT_THAT(Refusal(14), HasSubstr("No points"));

  // Points belong to the member: Okoro learns with her own, and the five Voss has used stay as
  // they are.
  TapOn(Window().LayoutItemList[1]);
  Learn();
  EXPECT_EQ(USER::GetChar(Okoro)->GetSkillLevel("PISTOL_1"), 1);
  EXPECT_EQ(voss->UsedSkillPoint(), 5);
  Game.Tap(Key::Back);
  Game.Tap("btnSkillUp");
  EXPECT_EQ(Window().SelectedData, voss);
}

class EveryTree : public SkillWindow, public testing::WithParamInterface<const char*> {};

// A skill whose condition its owner's gear never meets would take points and do nothing.
TEST_P(EveryTree, EachSkillCanBeLearnedAndCountsWithItsOwnersGear) {
  const std::string who = GetParam();
  // Conditions that the owner's first gun may not meet, with a gun that does. A skill with another
  // condition has to work with what its owner carries.
  const std::map<eActiveCondition, std::string> otherGuns{{eActiveCondition::BR, "10009"},
                                                          {eActiveCondition::SR, "13009"}};
  // Voss is in the squad from the start and isn't joined again. A joined member stands last in the
  // list, which is why the last entry is tapped below.
  InCamp((who == Voss ? "" : "join " + who + "; ") + "level 22");
  Run("night; tap btnSkillUp");
  TapOn(Window().LayoutItemList.back());
  TeamChar& member = *CharManager::Inst().GetTeamChar(who);
  const Saved<UserItemData> ownGun = USER::Inventory().GetWeapon(who, 0);
  for (int entry = 0; entry < 15; ++entry) {
    // The entries are learned in the order of the tree, so that what an entry builds on has been
    // learned by the time it is asked for.
    ASSERT_EQ(Refusal(static_cast<size_t>(entry)), "") << entry;
    const SkillInfo& skill = *SKILL_INFO::Get(Window().SkillInfo->SkillTreeData->SkillID());
    const auto other = otherGuns.find(skill.ActiveCondition);
    // The hint about missing gear has to appear for the skills that need another gun, and for no
    // others.
    EXPECT_EQ(Util::IsActive(Window().SkillInfo->Missing), other != otherGuns.end()) << skill.SkillID();
    if (other != otherGuns.end()) member.EquipItem(USER::AddItem(other->second, 0, 0), 0);
    const OptionList promised = SKILL_INFO::GetOptions(&skill, 1, skill.ActiveCondition, false, false);
    // Measured after the change of guns, or the values of the gun itself would be counted as an
    // effect of the skill.
    std::vector<float> before;
    for (const OptionData& option : promised) before.push_back(member.GetValue(option.OptionType));
    Learn();
    EXPECT_FALSE(Util::IsActive(Window().SkillInfo->Missing)) << skill.SkillID();
    // Without this, a skill that promises nothing would pass, because the loop below would have
    // nothing to compare.
    ASSERT_FALSE(promised.empty()) << skill.SkillID();
    for (size_t i = 0; i < promised.size(); ++i)
      EXPECT_NEAR(member.GetValue(promised[i].OptionType) - before[i], promised[i].Value, 1e-3) << skill.SkillID();
    // The next entry has to start from the owner's own gun again, or its hint would be wrong.
    if (other != otherGuns.end()) member.EquipItem(ownGun, 0);
  }
}

INSTANTIATE_TEST_SUITE_P(Squad, EveryTree,
                         testing::Values("10001", "10002", "10003", "10004", "10005", "10006", "10007"));

TEST_F(SkillWindow, OnlyAnAdThatWasWatchedToItsEndGivesThePointsBack) {
  // Level 3 gives two points, one of which is spent before the reset is tried.
  InCamp("level 3");
  const Saved<UserChar> voss = USER::GetChar(Voss);
  const float steadiness = Leader().GetControl();
  Game.Tap("btnSkillUp");
  Learn();
  // Two ways to back out: leaving the question, and leaving the ad after a second. Neither gives
  // the spent point back.
  Run("tap TXT_SKILL_RESET; key Back; tap TXT_SKILL_RESET; tap TXT_WATCH_ADS; wait 1; key Back; wait 1");
  EXPECT_EQ(voss->RemainSkillPoint(), 1);

  Run("tap TXT_SKILL_RESET; tap TXT_WATCH_ADS");
  WatchAd();
  EXPECT_EQ(voss->RemainSkillPoint(), 2);
  EXPECT_EQ(Window().SkillTree[0]->Info->Text, "0/4");
  // Compared exactly: the effect of the skill has to be gone altogether, not just its level.
  EXPECT_EQ(Leader().GetControl(), steadiness);
  // After a watched ad the button waits about 300 before the next one. The margin of 5 allows for
  // the time that has run since.
  EXPECT_NEAR(UIAdsButton::Remain(), 300, 5);
}

class FormationWindow : public CrewFixture {
 protected:
  static UIWindowFormation& Window() { return *UIWindowManager::Find<UIWindowFormation>(); }
  static UIWindowFormationChange& Choice() { return *UIWindowManager::Find<UIWindowFormationChange>(); }
  void TapOnCard(size_t card, std::string_view key) { TapOn(UiRect::Of(*Window().Teams[card]->Host().FindBelow(key))); }

  // The save, the people on the map and the cards of the window have to agree.
  static void ExpectSquad(const std::vector<std::string_view>& ids) {
    const CharManager& chars = CharManager::Inst();
    ASSERT_EQ(chars.Teams.size(), ids.size());
    ASSERT_EQ(USER::GetTeams().size(), ids.size());
    for (size_t i = 0; i < ids.size(); ++i) {
      // Slots in the save count from 1 while the lists count from 0. The leader follows nobody, so
      // the follow index is checked from the second member on.
      EXPECT_EQ(USER::GetTeamSlot(ids[i]), i + 1);
      EXPECT_EQ(chars.Teams[i]->CharID(), ids[i]);
      if (i > 0) EXPECT_EQ(chars.Teams[i]->FollowIndex, i + 1);
      EXPECT_EQ(Window().Teams[i]->Data->CharID, ids[i]);
    }
    EXPECT_EQ(Leader().CharID(), ids.front());
    EXPECT_EQ(CameraFollow::Inst().Player.Get(), &Leader().Trans());
    EXPECT_EQ(MinimapCamera::Inst().Player.Get(), &Leader().Trans());
  }
  // The leader walks for 1.5 seconds and the others get 2 more to catch up. Followers still tied
  // to an earlier leader or left behind would end up more than 3 away.
  void ExpectAllToWalk() {
    const Vec2 start = CharManager::LeaderPos();
    Run("stick 0,-1; wait 1.5; stick 0,0; wait 2");
    EXPECT_GT(DistanceTo(start), 2);
    for (const TeamChar* const member : CharManager::Inst().Teams) EXPECT_LT(DistanceTo(member->Trans().Position()), 3);
  }
};

TEST_F(FormationWindow, TheSquadIsRearrangedWhileTheGameStandsStill) {
  InCamp("join 10002 10003 10004");
  // Leaving the choice without an answer must keep the order.
  Run("tap btnFormation; tap changeLeader; key Back");
  ExpectSquad({Voss, Okoro, Lind, Sano});
  Game.Tap("changeLeader");
  // The choice leaves out the present leader and lists Okoro, Lind and Sano, so entry 1 is Lind.
  // She and Voss trade places, and the other two keep theirs.
  TapOn(Choice().Items[1]);
  ExpectSquad({Lind, Okoro, Voss, Sano});
  TapOnCard(1, "swap");
  // For Okoro's card the choice holds Voss and Sano, without herself and the leader, so entry 1 is
  // Sano.
  TapOn(Choice().Items[1]);
  ExpectSquad({Lind, Sano, Voss, Okoro});
  // The first question is left with Back and the second confirmed. Sano then stands in the camp,
  // and those behind her slot move up by one.
  TapOnCard(1, "toCamp");
  Game.Tap(Key::Back);
  TapOnCard(1, "toCamp");
  Game.Tap("TXT_OK");
  ExpectSquad({Lind, Voss, Okoro});
  EXPECT_TRUE(Map().GetNPC(Sano));
  Game.Tap(Key::Back);
  ExpectAllToWalk();
}

TEST_F(FormationWindow, TwoFormationsCanHaveHotKeys) {
  InCamp("join 10002");
  Game.Tap("btnFormation");
  // Rows 1 to 3 hold the formations 1002 to 1004. Choosing a row works for the third as well, but
  // its hot key is refused because two are taken.
  for (const size_t row : {1, 2, 3}) {
    TapOn(Window().Formations[row]);
    Game.Tap("hotKeyAdd");
  }
  EXPECT_EQ(USER::Data().FormationID, "1004");
  EXPECT_THAT(LastNotice(), HasSubstr("Only two"));
  // Freeing the key of 1002 makes room for 1004, which is added behind the remaining 1003.
  TapOn(Window().Formations[1]);
  Game.Tap("hotKeyDel");
  TapOn(Window().Formations[3]);
  Game.Tap("hotKeyAdd");
  EXPECT_THAT(USER::Option().FormationHotKeys, ElementsAre("1003", "1004"));
}

TEST_F(FormationWindow, AFormationIsTakenUpOnlyWhenTheSquadCan) {
  InCamp("");
  const std::string before = USER::Data().FormationID;
  const FormationInfo& other = *FORMATION_INFO::Get(before == "1004" ? "1003" : "1004");
  // The callback runs only when the formation is taken up; otherwise the answer is the last
  // notice. That notice can be left over from an earlier refusal.
  const auto choose = [&] {
    std::string told;
    FORMATION_INFO::OnChangeFormation(other, [&] { told = "taken up"; });
    return told.empty() ? LastNotice() : told;
  };
  // Voss is alone here, and a formation made for followers needs somebody to follow.
  Edit(&other).ActiveType = eActiveType::Follower;
  EXPECT_THAT(choose(), HasSubstr("more than one"));
  Run("join 10002");
  // Stands for a change that hasn't finished. It has to be cleared again, or the later tries would
  // fail for this reason.
  CharManager::Inst().PlayFormationData = &other;
  EXPECT_THAT(choose(), HasSubstr("still under way"));
  CharManager::Inst().PlayFormationData = nullptr;
  Leader().OnSturn(eSturnFlag::StatusEffect);
  // Compared only with success, since the notice read here may still be the one from the try
  // before.
  EXPECT_NE(choose(), "taken up");
  EXPECT_EQ(USER::Data().FormationID, before);
  Leader().EndSturn();
  EXPECT_EQ(choose(), "taken up");
  EXPECT_EQ(USER::Data().FormationID, other.FormationID());
}

TEST_F(FormationWindow, NobodyWhoIsDownTakesTheLead) {
  InCamp("join 10002");
  // The damage is far more than Okoro can take. She is the only other member and therefore entry 0
  // of the choice.
  Run("hurt 10002 100000; wait 0.5; tap btnFormation; tap changeLeader");
  TapOn(Choice().Items[0]);
  EXPECT_THAT(LastNotice(), HasSubstr("first aid"));
  ExpectSquad({Voss, Okoro});
}

TEST_F(FormationWindow, ANewcomerWhoReplacesTheLeaderTakesHerPlaceAndTheCameras) {
  InCamp("join 10002 10003");
  GameUtil::UnlockChar(Sano);
  // The squad walks away from where it started, so that the place taken over can't be mistaken for
  // the starting point.
  Run("stick 1,0; wait 0.5; stick 0,0; wait 0.5");
  const Vec2 place = CharManager::LeaderPos();
  std::vector<bool> answers;
  const auto ask = [&] { Choice().ShowChangeMember(Sano, [&](bool changed) { answers.push_back(changed); }); };
  ask();
  EXPECT_THAT(Choice().NewcomerDesc->Text, HasSubstr("Heals everybody"));
  Game.Tap(Key::Back);
  ask();
  // The second tap must not answer again: one false for leaving the first choice and one true for
  // this one.
  TapOn(Choice().Items[0], 2);
  EXPECT_THAT(answers, ElementsAre(false, true));
  ExpectSquad({Sano, Okoro, Lind});
  // Sano was standing elsewhere in the camp and has to appear where Voss stood, while Voss becomes
  // the one who waits on the map.
  EXPECT_LT(DistanceTo(place), 0.1);
  EXPECT_TRUE(Map().GetNPC(Voss));
  EXPECT_FALSE(Map().GetNPC(Sano));
  ExpectAllToWalk();
}

using PortraitRigs = CrewFixture;

TEST_F(PortraitRigs, ComeAndGoWithoutTouchingTheWorld) {
  InCamp({});
  // Set for the length of the test. Making and removing the rigs, monsters among them, must not
  // clear the mark of a boss who is really about.
  const Override<eSpawnedBossFlag> bossIsAbout{EnemyChar::SpawnedBossFlag, eSpawnedBossFlag::Boss};
  // The second round shows that the rigs can be made anew after they were removed.
  for (int life = 0; life < 2; ++life) {
    for (const std::string_view id : {"M34001", "M10001", "3005"}) {
      ICharRT* const rig = CharRTManager::Inst().CreateByID(id, false);
      ASSERT_TRUE(rig && rig->GetTexture()) << id;
      EXPECT_EQ(rig->GetCharID(), id);
    }
    Game.Pass(1);
    // The rigs have been about for a second by now, and the leader still must not have a valid
    // target.
    EXPECT_FALSE(Leader().IsValidTarget());
    CharRTManager::Inst().RemoveNPC();
    EXPECT_FALSE(CharRTManager::Inst().Get("M34001"));
  }
  EXPECT_EQ(EnemyChar::SpawnedBossFlag, eSpawnedBossFlag::Boss);
}

}  // namespace
