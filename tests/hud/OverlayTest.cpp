/*
 * Checks what the game draws over the world: bubbles, plates, labels, notices, bars, spoken lines
 * and keys that fade. Each test sets up a scene through the arena helpers, lets the game run for
 * seconds or frames, and then reads the widgets' own state. The waits are part of what is checked,
 * since many expectations hold only in the middle of a fade or before the next change. Where
 * things must not hide each other, their rectangles are compared pair by pair.
 */
#include <gmock/gmock.h>

#include <set>

#include "core/view/Cameras.h"
#include "data/GameColor.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "flow/messages/UIWindowNotice.h"
#include "hud/UIItemNotice.h"
#include "hud/dialogs/ChatDialog.h"
#include "hud/dialogs/DropItemDialog.h"
#include "hud/dialogs/EnemyDialog.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/dialogs/TimedBarDialog.h"
#include "hud/missions/UIWindowGoal.h"
#include "hud/popups/UIPopupMonologue.h"
#include "hud/popups/UIPopupProgress.h"
#include "hud/popups/UIPopupWarning.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIGauges.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "tests/play/ArenaFixture.h"
#include "world/pickups/DropItemBox.h"

namespace {

using testing::ElementsAre;

class Overlay : public ArenaFixture {
 protected:
  // The tests compare the whole list of bubbles, so whatever is said at the start of the scene
  // must be over first.
  void SetUp() override {
    Begin("facility 3001");  // It shows the plates of foes.
    Game.Until("nobody speaks", [] { return !UIPopupMonologue::Inst() && Bubbles().empty(); });
  }

  // The texts come in the order of the list. An entry can be null, and such entries are skipped
  // here, though List.size() still counts them.
  static std::vector<std::string> Bubbles() {
    std::vector<std::string> texts;
    for (const ChatDialog* const bubble : ChatDialog::List)
      if (bubble) texts.push_back(bubble->ContentsText->Text);
    return texts;
  }
};

TEST_F(Overlay, TheLastOfSeveralBubblesInOneFrameReplacesTheOldOne) {
  const auto say = [](std::string_view text) { ChatDialog::Play(Leader(), ChatDialogData::CreateText(text)); };
  say("old");
  Game.Pass(0.5);
  // No frame passes between these two calls, so the second takes the place of the first before it
  // is ever drawn.
  say("lost");
  say("new");
  Game.Frames(2);
  EXPECT_THAT(Bubbles(), ElementsAre("old")) << "it shrinks first";
  Game.Pass(0.5);
  EXPECT_THAT(Bubbles(), ElementsAre("new"));

  // The two texts share one bubble and follow each other: after 3 s the second is up, and after
  // 6.5 s both are over.
  ChatDialog::Play(Leader(), ChatDialogData::CreateTextList({"one", "two"}));
  Game.Pass(3);
  EXPECT_THAT(Bubbles(), ElementsAre("two"));
  Game.Pass(3.5);
  EXPECT_THAT(Bubbles(), ElementsAre());

  ChatDialog::Play(Arena::AddFoe(BurrID, {6, 0}), ChatDialogData::CreateText("gone"));
  Game.Frames(2);
  EXPECT_THAT(Bubbles(), ElementsAre("gone"));
  // The bubble must go with its speaker, long before its own time is up.
  CharManager::ClearAllEnemys();
  Game.Frames(2);
  EXPECT_THAT(Bubbles(), ElementsAre()) << "nobody is left to say it";
}

TEST_F(Overlay, WhoSpeaksAmidOthersSpeaksAboveThem) {
  // The three stand only 0.3 apart, so their bubbles would lie on each other unless they were
  // moved.
  for (const float x : {0.3f, 0.6f, 0.9f})
    ChatDialog::Play(Arena::AddFoe(BurrID, {x, 0}, false), ChatDialogData::CreateText("Me too"));
  Game.Pass(0.5);
  // Without three bubbles the loops below would have too few pairs to compare and would pass for
  // nothing.
  ASSERT_EQ(ChatDialog::List.size(), 3);
  for (const ChatDialog* const a : ChatDialog::List)
    for (const ChatDialog* const b : ChatDialog::List)
      if (a != b) EXPECT_FALSE(a->Bg->Area().Place().Overlaps(b->Bg->Area().Place()));

  Game.Pass(2);
  ASSERT_EQ(ChatDialog::List.size(), 3) << "they are there, but have shrunk to nothing";
  // The newcomer stands where the first of the three does. Bubbles that have shrunk to nothing
  // must not push it away, so its offset stays zero.
  ChatDialog::Play(Arena::AddFoe(BurrID, {0.3f, 0}, false), ChatDialogData::CreateText("Me too"));
  Game.Frames(3);
  EXPECT_EQ(ChatDialog::List.back()->Bg->Area().DrawnOff, Vec2());

  CharManager::ClearAllEnemys();
  Game.Frames(2);
  // Four bubbles were in use before the foes were cleared, so four new ones give each of those a
  // chance to come back. The offset is read straight after Play, before a frame could correct a
  // stale one.
  for (int i = 0; i < 4; ++i) {
    ChatDialog::Play(Arena::AddFoe(BurrID, {6, 0}, false), ChatDialogData::CreateText("Me first"));
    EXPECT_EQ(ChatDialog::List.back()->Bg->Area().DrawnOff, Vec2()) << "the bubble was another's, who stood elsewhere";
  }
}

TEST_F(Overlay, LootIsNamedBesideTheSquadAndOtherNames) {
  // Both items drop at a point near the leader's head, where their labels would meet his plate and
  // each other.
  const Vec3 place = Leader().Trans().Position() + Leader().LocalTop * 0.8f;
  for (const std::string_view item : {"44001", "41001"})
    DropItemBox::Create(place.x, place.y, item, 2)->PlayDrop(place, place, 0);
  // The first step is zero and checks the labels where the loot fell. The second moves the leader
  // 3 down, so the labels must also be clear once his plate has left.
  for (const Vec3 step : {Vec3(), Vec3(0, -3)}) {
    Leader().SetPos(Leader().Trans().Position() + step);
    Game.Pass(1);
    // The list starts with the leader's plate and grows by each label once that is checked, so
    // every pair is compared once.
    std::vector<Rect> taken{Leader().TeamDialog->MyRect()->Place()};
    for (const auto* const label : UIWindowManager::Inst().UIDialog->GetAllBelow<DropItemDialog>(false)) {
      EXPECT_EQ(label->MyRect()->DrawnAlpha, 1);
      for (const Rect& other : taken) EXPECT_FALSE(label->MyRect()->Place().Overlaps(other)) << label->Name->Text;
      taken.push_back(label->MyRect()->Place());
    }
    // One plate and two labels make three. This fails if a label was not found, which the loop
    // alone would not notice.
    EXPECT_EQ(taken.size(), 3);
  }
}

TEST_F(Overlay, ACrowdLeavesTheNamesOfBossEliteAndTargetClear) {
  constexpr std::string_view dunning = "M34005";
  USER::Event().Check(eEventType::Meet_Boss_SC, "");  // He has said what he had to say.
  EnemyChar& boss = Arena::AddFoe(dunning, {0.4f, 0.2f}, false);
  EnemyChar& target = Arena::AddFoe(ClerkID, {0.2f, 0.1f}, false);
  const EnemyDialog* const elite = EliteDialog::Create(Arena::AddFoe(ClerkID, {-0.2f, 0.1f}, false));
  // Twelve foes at steps of 30 degrees close a full circle of radius 0.8 around the three who
  // matter.
  for (int i = 0; i < 12; ++i) Arena::AddFoe(ClerkID, Rotate({0.8f, 0}, 30.f * static_cast<float>(i)), false);
  Game.Frames(1);
  Leader().SetTarget(&target);
  Game.Pass(1);
  std::vector<Rect> taken{Leader().TeamDialog->MyRect()->Place()};
  // The set serves twice: as the names that must be free of each other and of the leader's plate,
  // and below as the test of which plates may be seen at all.
  const std::set<const EnemyDialog*> clear{boss.EnemyDialog, target.EnemyDialog, elite};
  for (const EnemyDialog* const plate : clear) {
    const Label& name = *plate->Name;
    for (const Rect& other : taken) EXPECT_FALSE(name.Area().Place().Overlaps(other)) << name.Text;
    taken.push_back(name.Area().Place());
  }
  // The alphas are compared exactly, so the second that passed above has to be long enough for the
  // fades to end.
  for (const auto* const plate : UIWindowManager::Inst().UIDialog->GetAllBelow<EnemyDialog>(false))
    EXPECT_EQ(plate->Name->Area().DrawnAlpha, clear.contains(plate) ? 1 : 0);
}

TEST_F(Overlay, WhoeverMattersIsSeenThroughAKeyWhichWorksOn) {
  const UiRect& key = *UiRect::Of(*Game.Find("fireTypeOpen"));
  // Turns the middle of a part of the screen into a place for AddFoe, which counts from the middle
  // of the arena. The foe is put half a unit lower. The answer depends on the camera, so it is
  // right only while that stands still.
  const auto at = [](const UiRect& part) {
    return Vec2(Util::ScreenToWorldPoint(part.Middle())) - Arena::Middle - Vec2(0, 0.5f);
  };
  Game.Pass(2);  // The camera has come to rest.
  EXPECT_EQ(key.DrawnAlpha, 1);
  Arena::AddFoe(ClerkID, at(key), false);
  Game.Pass(0.5);
  EXPECT_LT(key.DrawnAlpha, 0.5f);
  // The key is faded now, and the tap must open the tray all the same.
  Game.Tap("fireTypeOpen");
  const UiRect& tray = *UiRect::Of(*Game.Find("fireTypeSetting"));
  Arena::AddFoe(ClerkID, at(tray), false);
  Game.Pass(0.5);
  EXPECT_EQ(tray.DrawnAlpha, 1) << "the player has opened it";
  Game.Tap("fireTypeClose");
  CharManager::ClearAllEnemys();
  // After 0.2 s the key is still on its way back, and after 1.2 s it is fully there.
  Game.Pass(0.2);
  EXPECT_LT(key.DrawnAlpha, 1) << "it takes its time";
  Game.Pass(1);
  EXPECT_EQ(key.DrawnAlpha, 1);
}

TEST_F(Overlay, ANoticeCoversNoWordsOfAWindowNorOfTheLastOneNorOfWhoeverSpeaks) {
  // Finds the panel behind the newest notice anew at each call, because it moves while it comes
  // in. There must be a notice when this is called.
  const auto panel = [] {
    return UIWindowManager::Find<UIWindowNotice>()->GetItems(0).back()->Note->Area().Parent()->Place();
  };
  // A label's area can be larger than its words, so the rectangle of the words alone is worked
  // out. The spare room is shared out by the alignment: in an area 100 wide, words 40 wide with a
  // share of 0.5 begin 30 from the left.
  const auto expectWordsClear = [&] {
    for (const Label* const words : UIWindowManager::Find<UIWindowGoal>()->Host().GetAllBelow<Label>(false)) {
      const Vec2 size = Vec2(words->Lines().Width, words->Lines().Height) * UiRoot::PixelsPerUnit();
      const Rect area = words->Area().Place();
      const Vec2 corner = area.Min() + (area.Size() - size) * ShareOf(words->Align);
      EXPECT_FALSE(panel().Overlaps({corner.x, corner.y, size.x, size.y})) << words->Text;
    }
  };
  UIWindowManager::Show<UIWindowGoal>();
  NOTICE::Show("Learned: Parcel throw");
  Game.Pass(1);
  expectWordsClear();

  NOTICE::Show("Learned: Long throw");
  Game.Pass(0.3);
  const auto both = UIWindowManager::Find<UIWindowNotice>()->Host().GetAllBelow<UIItemNotice>(false);
  ASSERT_EQ(both.size(), 2) << "the old one still fades";
  EXPECT_FALSE(both[0]->Note->Area().Parent()->Place().Overlaps(both[1]->Note->Area().Parent()->Place()));

  // The earlier notices have to be gone, so that the next one is placed with regard to the speaker
  // alone.
  Game.Pass(5);
  UIPopupMonologue::Show(VossID, "Look out", 6);
  Game.Pass(1);
  NOTICE::Show("Learned: High throw");
  // Two frames are enough for the notice to appear but not to settle, so this looks at its way in.
  Game.Frames(2);
  EXPECT_FALSE(panel().Overlaps(UIPopupMonologue::Inst()->Bg->Area().Place())) << "not even as it comes";
  expectWordsClear();
}

TEST_F(Overlay, BarsStackAndCallBackOnceUnlessStopped) {
  int ended = 0;
  const auto end = [&] { ++ended; };
  const auto play = [&](float seconds, bool reverse) {
    return LifeRef<UIPopupProgress>(UIPopupProgress::Play("", GameColor::BurstBar, reverse, seconds, end));
  };
  play(0.25f, false);
  // Bars stand 32 apart: the lowest at 192, the next at 224 and the third at 256.
  const auto second = play(2, true), third = play(1, false);
  EXPECT_EQ(third->MyRect()->AnchoredPosition().y, 256);
  // The bar of 0.25 s has ended and called back, and the third has moved down one place. The
  // second runs backwards over 2 s, so after 0.5 s it stands at 1 - 0.5 / 2 = 0.75.
  Game.Pass(0.5);
  EXPECT_EQ(ended, 1);
  EXPECT_NEAR(second->Bar->Value(), 0.75, 0.01);
  EXPECT_EQ(third->MyRect()->AnchoredPosition().y, 224);
  // A stopped bar gives up its place at once but does not call back. The count of 3 at the end is
  // made up of the first bar, the third and the casting bar.
  second->Stop();
  EXPECT_EQ(third->MyRect()->AnchoredPosition().y, 192);
  CastingDialog::Create(Leader())->Play(1.5f, end);
  Game.Pass(3);
  EXPECT_EQ(ended, 3);
}

TEST_F(Overlay, LinesTakeTurnsEvenUnderAPopupAndNoneIsRepeated) {
  MESSAGE::Show(eMessageType::OK, "Wait");
  UIPopupMonologue::Show(VossID, "{0} letters", 1, false, {"412"});
  UIPopupMonologue::Show(VossID, "{0} letters", 1, false, {"412"});
  UIPopupMonologue::Show(VossID, "Look out", 1, true);
  // Each line lasts 1 s. At 0.9 s the first is up, and at 1.9 s the last. Had the doubled line
  // been kept, it would still be showing then.
  Game.Pass(0.9);
  EXPECT_EQ(UIPopupMonologue::Inst()->Contents->Text, "412 letters");
  EXPECT_EQ(UIPopupMonologue::Inst()->MyRect()->AnchoredPosition(), Vec2()) << "it hangs from the top of the screen";
  EXPECT_FALSE(UIPopupWarning::Inst());
  Game.Pass(1);
  EXPECT_EQ(UIPopupMonologue::Inst()->Contents->Text, "Look out");
  EXPECT_THAT(Bubbles(), ElementsAre());

  Game.Pass(0.3);  // Strip and banner are fading out.
  // A line and a banner asked for during the fade must start afresh and not vanish with the old
  // ones. Both last 2 s, so they are there after 1 s and gone after 3.
  UIPopupMonologue::Show(VossID, "Again", 2, false);
  UIPopupWarning::Show(2);
  Game.Pass(1);
  EXPECT_EQ(UIPopupMonologue::Inst()->Contents->Text, "Again");
  EXPECT_TRUE(UIPopupWarning::Inst());
  Game.Pass(2);
  EXPECT_FALSE(UIPopupMonologue::Inst() || UIPopupWarning::Inst());
}

}  // namespace
