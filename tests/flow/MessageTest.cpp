/*
 * Tests the windows that speak to the player: the message box with its answers, counter and ad
 * button, the short notices in their layers, and the window that makes him wait. Most taps go to
 * the place of a button on the screen, so a hidden or covered one would not answer. Results come
 * back through callbacks, which the fixture gathers in answers_. Frames drives the time, a tenth
 * of a second each unless told otherwise, and it runs on for these windows even while the game
 * stands still.
 */
#include <gmock/gmock.h>

#include "data/GameLayers.h"
#include "data/Hooks.h"
#include "engine/device/Input.h"
#include "flow/messages/UIWindowMessage.h"
#include "flow/messages/UIWindowNotice.h"
#include "flow/messages/UIWindowWaiting.h"
#include "hud/UIItemNotice.h"
#include "presentation/Hooks.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"
#include "tests/engine/ui/UiFixture.h"
#include "tools/play/GameContent.h"

using testing::ElementsAre;

namespace {

using enum eMessageResultType;

class MessageTest : public UiTest {
 protected:
  static UIWindowMessage& Box() { return *UIWindowManager::Find<UIWindowMessage>(); }

  // A part that is missing counts as not seen, so the caller need not ask for null first.
  static bool Seen(const Component* part) { return part && part->Host().Live(); }
  static void TapOn(const Component& part) { Tap(part.Host().Position()); }
  static void BackKey() {
    Input::Press(Key::Back);
    Input::Release(Key::Back);
    Frames(2);
  }

  // The callback writes into the fixture, so the number and order of the answers can be checked,
  // not just the last one.
  MESSAGE::Callback Answers() {
    return [this](eMessageResultType result) { answers_.push_back(result); };
  }

  GameContent content_;
  std::vector<eMessageResultType> answers_;
};

TEST_F(MessageTest, EachKindHasItsKeysAndTheirAnswers) {
  using enum eMessageType;
  using Key = Ref<UiRect> UIWindowMessage::*;
  // Member pointers, so that one loop can look at the same parts for each kind. In here a bare OK
  // or Cancel names the kind of message, which is why the results are written out in full.
  constexpr Key ok = &UIWindowMessage::OKBtn, cancel = &UIWindowMessage::CancelBtn,
                repair = &UIWindowMessage::RepairBtn, use = &UIWindowMessage::UseItemBtn,
                trash = &UIWindowMessage::TrashBtn, line = &UIWindowMessage::Line;
  // The last entry is a kind that does not exist: it must show a box without keys and not crash.
  const std::map<eMessageType, std::vector<Key>> kinds{{OKCancel, {ok, cancel, line}},   {eMessageType::OK, {ok}},
                                                       {eMessageType::Cancel, {cancel}}, {Review, {ok, cancel, line}},
                                                       {ShopBuy, {ok, cancel, line}},    {AdsCancel, {cancel, line}},
                                                       {AdsRepair, {repair, line}},      {UseItem, {use, cancel, line}},
                                                       {Trash, {trash, cancel, line}},   {eMessageType(99), {}}};
  for (const auto& [type, keys] : kinds) {
    SCOPED_TRACE(NameOf(type));
    for (const Key key : {ok, cancel, repair, use, trash, line}) {
      // Shown afresh for each part, because a tap on the one before has closed the box.
      MESSAGE::Show(type, "Marrow Pit", "Leave?", "wrench|3", Answers());
      const bool shown = std::ranges::find(keys, key) != keys.end();
      ASSERT_EQ(Seen(Box().*key), shown);
      // The line is only drawn between keys and has no answer.
      if (!shown || key == line) continue;
      TapOn(*(Box().*key));
      // Repair, use and trash all answer OK. What was agreed to is known from the kind.
      EXPECT_THAT(answers_, ElementsAre(key == cancel ? eMessageResultType::Cancel : eMessageResultType::OK));
      EXPECT_FALSE(MESSAGE::IsShow());
      answers_.clear();
    }
    const bool ads = type == AdsCancel || type == AdsRepair;
    // The last part in the loop was the line, which is not tapped, so the box is still open for
    // this.
    ASSERT_EQ(Seen(Box().FreeAdsBtn), ads);
    if (!ads) continue;
    TapOn(*Box().FreeAdsBtn);
    EXPECT_THAT(answers_, ElementsAre(Ads));
    answers_.clear();
  }
}

TEST_F(MessageTest, AnAnswerMayAskTheNextQuestion) {
  // Replaced by the next question before anybody answers. Its callback must stay silent, as the
  // single answer at the end shows.
  MESSAGE::Show(eMessageType::OKCancel, "Never answered", Answers());
  MESSAGE::Show(eMessageType::OKCancel, "Save?", [&](eMessageResultType result) {
    EXPECT_EQ(result, eMessageResultType::OK);
    // The box closes before it calls back. The other way round, it would close the question asked
    // from within the callback.
    EXPECT_FALSE(MESSAGE::IsShow());
    MESSAGE::Show(eMessageType::Cancel, "Over the other one?", Answers());
  });
  TapOn(*Box().OKBtn);
  EXPECT_TRUE(MESSAGE::IsShow());
  EXPECT_EQ(Box().Content->Text, "Over the other one?");
  BackKey();
  EXPECT_FALSE(MESSAGE::IsShow());
  // Closing what is already closed must not answer a second time.
  Box().Close();
  EXPECT_THAT(answers_, ElementsAre(eMessageResultType::Cancel));
}

TEST_F(MessageTest, AsksHowMany) {
  int counted = 0;
  const auto count = [&](eMessageResultType, int number) { counted = number; };
  MESSAGE::ShowCounter(eMessageType::OKCancel, "", "Dismantle?", 3, 10, count);
  EXPECT_EQ(Box().CounterText->Text, "3/10");
  EXPECT_EQ(Box().Content->Host().LocalPosition().y, 20);
  const UiRect& slider = *UiRect::Of(Box().CounterSlider->Host());
  // A tap one unit inside the right end of the slider has to give the full 10, not 9.
  Tap(slider.Host().ToWorld({slider.Area().Max().x - 1, 0}));
  EXPECT_EQ(Box().CounterText->Text, "10/10");
  TapOn(*Box().OKBtn);
  EXPECT_EQ(counted, 10);

  // With a maximum of 1 there is nothing to choose, so the counter stays hidden, but the callback
  // still gets the 1.
  MESSAGE::ShowCounter(eMessageType::OKCancel, "", "Dismantle?", 1, 1, count);
  EXPECT_FALSE(Seen(Box().Counter));
  TapOn(*Box().OKBtn);
  EXPECT_EQ(counted, 1);
}

TEST_F(MessageTest, GrowsWithItsTextWhichMayChange) {
  MESSAGE::Show(eMessageType::OK, "Short");
  const float small = Box().Bg->Size().y;
  MESSAGE::Show(eMessageType::OK, std::string(400, 'a'));
  EXPECT_GT(Box().Bg->Size().y, small + 40);
  int frame = 0;
  // The function is called once at once and then each frame, so two frames later the text is "3".
  MESSAGE::UpdateContent([&] { return std::to_string(++frame); });
  Frames(2);
  EXPECT_EQ(Box().Content->Text, "3");
  // A new message drops the function, or the next frame would write a number over the text.
  MESSAGE::Show(eMessageType::OK, "Still");
  Frames(1);
  EXPECT_EQ(Box().Content->Text, "Still");
}

TEST_F(MessageTest, OffersNoAdSoonAfterTheLast) {
  const Tables texts{{"TextData", {"Index=TXT_COOLTIME_ADS|Eng=in {0} s"}}};
  const GameContent content;
  Time::FixUtc(1'000'000);
  // 1'090'200 less 1'000'000 are 90.2 seconds. The text rounds up to 91, so it never says 0 while
  // the button is still locked.
  const Override until(Hooks::AdsEndTime, [] { return int64_t{1'090'200}; });
  MESSAGE::Show(eMessageType::AdsCancel, "Reset?");
  // A frame that takes no time: the window updates, but the rest stays at 90.2.
  Frames(1, 0);
  const UIAdsButton& ads = *Box().FreeAdsBtn;
  EXPECT_TRUE(Seen(ads.Cooltime) && !Seen(ads.Btn));
  EXPECT_EQ(ads.CooltimeText->Text, "in 91 s");
  Frames(1, 90.2);
  EXPECT_TRUE(!Seen(ads.Cooltime) && Seen(ads.Btn));
}

class NoticeTest : public MessageTest {
 protected:
  static UIWindowNotice& Window() { return *UIWindowManager::Find<UIWindowNotice>(); }
  // The texts that can be seen, from the oldest on.
  static std::vector<std::string> Texts() {
    std::vector<std::string> texts;
    // A notice on its way out may still exist, so its alpha decides.
    for (const UIItemNotice* item : Window().Host().GetAllBelow<UIItemNotice>(false))
      if (item->Group->Alpha > 0) texts.push_back(item->Note->Text);
    return texts;
  }
};

TEST_F(NoticeTest, EachLayerShowsTheNewest) {
  GameLayers::Init();
  Pool_World::Create();
  // With the game at a standstill the notices must still come and go.
  Time::Scale(0);
  NOTICE::Show("one");
  Frames(1);
  NOTICE::Show("two");
  // The numbers are the delay, the layer and the seconds on show. "two" shares layer 0 with "one"
  // and drives it out, while the other layers are left alone.
  NOTICE::Show("other", 0, 1, 9);
  UIItemNotice* third = nullptr;
  NOTICE::Show("third", 0, 2, 9, [&](UIItemNotice& item) { third = &item; });
  EXPECT_EQ(third->MyRect->AnchoredPosition(), Vec2(0, -150));
  third->SetEffectBG({}, 2);
  Frames(1);
  // "one" is still fading here, and half a second later it is gone.
  EXPECT_THAT(Texts(), ElementsAre("one", "two", "other", "third"));
  Frames(5);
  EXPECT_THAT(Texts(), ElementsAre("two", "other", "third"));
  EXPECT_EQ(Window().GetItems(0).front()->MyRect->AnchoredPosition(), Vec2(0, 180));
  Frames(40);
  EXPECT_THAT(Texts(), ElementsAre("other", "third")) << "after its 4 seconds, though the game stands still";
  Window().AllClear(1);
  Window().AllClear(2);
  // Clearing starts the fading, so the notices are there for some frames yet.
  EXPECT_TRUE(NOTICE::IsShow());
  Frames(5);
  EXPECT_FALSE(NOTICE::IsShow());
  EXPECT_FALSE(third->Host().Active());
  EXPECT_EQ(third->EffectBG->Host().LocalScale().x, 2) << "no longer half-way through its pulse";
}

TEST_F(NoticeTest, ADelayedOneSurvivesTheEndOfOthers) {
  NOTICE::Show("soon gone", 0, 0, 1);
  // It waits 3 seconds and then stays for 4. At 2.5 the first has gone and nothing is seen, at 3.5
  // it is there, and at 8 all is over. The window must not close for good in the empty time
  // between.
  NOTICE::Show("late", 3);
  Frames(25);
  EXPECT_THAT(Texts(), ElementsAre());
  Frames(10);
  EXPECT_THAT(Texts(), ElementsAre("late"));
  Frames(45);
  EXPECT_FALSE(NOTICE::IsShow());
}

TEST_F(MessageTest, WaitsUntilItIsClosed) {
  UIWindowWaiting& window = *UIWindowWaiting::SHOW("Saving", 5);
  EXPECT_EQ(Time::Scale(), 0);
  // The back key must not end the waiting. Its two frames count as well: 2 and 47 make 4.9 of the
  // 5 seconds, and two more go past the end.
  BackKey();
  Frames(47);
  EXPECT_TRUE(UIWindowWaiting::IsWaiting());
  Frames(2);
  EXPECT_FALSE(UIWindowWaiting::IsWaiting());

  UIWindowWaiting::SHOW("Saving", 5);
  Frames(2);
  // Shown again without text or time while the first still runs. It must take over neither the
  // text nor the end at 5 seconds, and the 8.5 seconds that follow prove it.
  UIWindowWaiting::SHOW();
  EXPECT_FALSE(Seen(window.Desc));
  Frames(10);
  // The ring is half full after about a second and full after two, and stays full from then on.
  EXPECT_NEAR(window.Fill->FillAmount, 0.5, 0.01);
  Frames(13);
  EXPECT_EQ(window.Fill->FillAmount, 1);
  Frames(60);
  EXPECT_TRUE(UIWindowWaiting::IsWaiting());

  window.SetCloseTime(1);
  // A popup lies over it for two seconds, longer than the one second it has left. It has to notice
  // that as soon as it is back on top.
  Object& over = Object::Create("Over it");
  over.Active(false);
  over.Add<UIWindow>().IsPopup = true;
  over.Get<UIWindow>()->Show();
  Frames(20);
  over.Get<UIWindow>()->Close();
  Frames(1);
  EXPECT_FALSE(UIWindowWaiting::IsWaiting()) << "its time passed while it was hidden";
}

}  // namespace
