/*
 * Follows an ad from consent to reward, with a scripted service in place of a real one, and checks
 * what the player's side is answered and when. Begin creates the manager and lets frames pass
 * until consent and start are through; the manager then asks for an ad, which Deliver hands over
 * or refuses. Watch asks for a reward and collects the answers. Most of these come a frame or more
 * later, so the frames between the steps are part of what is checked. The last test uses the house
 * ads instead.
 */
#include <gmock/gmock.h>

#include "engine/device/Input.h"
#include "flow/messages/UIWindowWaiting.h"
#include "flow/services/AdsHelper.h"
#include "flow/services/AdsManager.h"
#include "flow/services/HouseAds.h"
#include "flow/services/Services.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/Logged.h"
#include "tests/engine/ui/UiFixture.h"
#include "tools/play/GameContent.h"
#include "tools/play/OwnServices.h"

using testing::ElementsAre;

namespace {

// A service that does what the test says, when it says so.
struct ScriptedAds : AdsProvider {
  // An ad that enters itself as Last, so a test can call its Earned, Closed or Failed as a service
  // would.
  struct Shown : Ad {
    explicit Shown(ScriptedAds& ads) : Ads(ads) { Ads.Last = this; }
    ~Shown() override {
      // A newer ad may have taken the place already, and then it has to stay.
      if (Ads.Last == this) Ads.Last = nullptr;
    }
    bool CanShow() const override { return true; }
    void Show() override { ++Ads.Shows; }
    ScriptedAds& Ads;
  };

  std::string ConsentError, FormError;
  bool Allowed = true;
  Ad* Last = nullptr;
  int Shows = 0;
  std::vector<std::string> Units;
  // The answer to the latest Load, kept until Deliver. Another Load replaces it.
  Loaded Waiting;

  void UpdateConsent(bool, Done answer) override { Services::Answer(std::move(answer), ConsentError); }
  void AskConsent(Done answer) override { Services::Answer(std::move(answer), FormError); }
  bool CanRequestAds() const override { return Allowed; }
  void Start(std::function<void()> answer) override { Services::Answer(std::move(answer)); }
  void Load(eAdType, const std::string& unit, Loaded answer) override {
    Units.push_back(unit);
    Waiting = std::move(answer);
  }
  void Deliver(const std::string& error = {}) {
    // Waiting is emptied before the call, so a Load made from inside the answer is kept and not
    // wiped afterwards. There must be a Load pending, since an empty function throws when called.
    // An error comes with no ad.
    std::exchange(Waiting, nullptr)(error.empty() ? std::make_unique<Shown>(*this) : nullptr, error);
  }
};

class AdsTest : public UiTest {
 protected:
  AdsTest() {
    services_.Restart();
    // Put in after Restart, so the scripted service is the one in place when a test begins.
    Services::Ads = std::make_unique<ScriptedAds>();
  }

  // Valid only while the scripted service is in place; the house card's test replaces it and must
  // not call this.
  static ScriptedAds& Ads() { return static_cast<ScriptedAds&>(*Services::Ads); }

  // The manager, once consent and start are through.
  static std::vector<bool> Begin() {
    std::vector<bool> answers;
    AdsManager::Create([&](bool success) { answers.push_back(success); });
    // The callback writes into a local, so the answer has to come within these frames.
    Frames(6);
    return answers;
  }

  void Watch() {
    answers_.clear();
    AdsHelper::ShowReward([this](bool earned) { answers_.push_back(earned); });
  }

  OwnServices services_;
  GameContent content_;
  std::vector<bool> answers_;
};

TEST_F(AdsTest, WithoutConsentNoAdIsFetched) {
  // An error in either step answers false. In the third case both steps go through but ads aren't
  // allowed: the answer is true, and still nothing is fetched.
  const struct {
    std::string Consent, Form;
    bool Allowed, Answer;
  } cases[] = {{"offline", "", true, false}, {"", "broken", true, false}, {"", "", false, true}};
  for (const auto& [consent, form, allowed, answer] : cases) {
    // Takes away the manager of the round before, as Create would otherwise find it and just
    // answer true.
    Scene::Clear();
    Ads().ConsentError = consent;
    Ads().FormError = form;
    Ads().Allowed = allowed;
    EXPECT_THAT(Begin(), ElementsAre(answer));
    EXPECT_THAT(Ads().Units, ElementsAre());
    EXPECT_THAT(Begin(), ElementsAre(true)) << "it was there already";
  }
}

TEST_F(AdsTest, ARewardIsEarnedOnce) {
  Begin();
  EXPECT_THAT(Ads().Units, ElementsAre("house"));
  Watch();
  Frames(3);
  EXPECT_TRUE(UIWindowWaiting::IsWaiting() && AdsHelper::Playing && Ads().Shows == 0) << "it is still on its way";
  Ads().Deliver();
  Frames(1);
  // Stops here on failure, because Last is used next.
  ASSERT_EQ(Ads().Shows, 1);
  Ads().Last->Earned();
  EXPECT_THAT(answers_, ElementsAre()) << "never inside the service's own call";
  Frames(1);
  EXPECT_THAT(answers_, ElementsAre(true));
  EXPECT_FALSE(UIWindowWaiting::IsWaiting() || AdsHelper::Playing);
  // A copy, so the function stays alive even if closing destroys the ad that holds it.
  const auto closed = Ads().Last->Closed;
  closed();
  Frames(1);
  // Closing adds a false after the true, so the reward is given only once.
  EXPECT_THAT(answers_, ElementsAre(true, false));
  EXPECT_EQ(Ads().Units.size(), 2u) << "the next one is fetched";
}

TEST_F(AdsTest, EveryOtherEndAnswersFalse) {
  Begin();
  Watch();
  Ads().Deliver("no fill");
  Frames(3);
  EXPECT_THAT(answers_, ElementsAre(false));
  EXPECT_FALSE(MESSAGE::IsShow());

  // This answers the new Load that followed the first failure, so now no ad is there and none is
  // on its way.
  Ads().Deliver("no fill");
  Watch();
  EXPECT_THAT(answers_, ElementsAre(false));
  EXPECT_TRUE(MESSAGE::IsShow()) << "there was none to begin with";
  Frames(2);
  EXPECT_THAT(answers_, ElementsAre(false, false));

  Ads().Deliver();
  Watch();
  // Last was set when the ad was delivered, and Watch could show it without a frame between.
  Ads().Last->Failed("no screen");
  Frames(2);
  EXPECT_THAT(answers_, ElementsAre(false));
  EXPECT_FALSE(AdsHelper::Playing);
}

TEST_F(AdsTest, TheHouseCardRewardsWhoWatchesItToTheEnd) {
  Services::Ads = std::make_unique<HouseAds>();
  Begin();
  const auto card = [] { return Scene::Find<HouseAdCard>(); };
  // 48 frames are too few for the reward and four more are enough. The impatient round presses
  // Back in between and gets a single false. Either way the time scale has to be 1 afterwards.
  for (const bool patient : {true, false}) {
    Watch();
    ASSERT_TRUE(card()->IsShow());
    Frames(48);
    EXPECT_THAT(answers_, ElementsAre());
    if (!patient) {
      Input::Press(Key::Back);
      Input::Release(Key::Back);
    }
    Frames(4);
    EXPECT_EQ(answers_, patient ? std::vector({true, false}) : std::vector({false}));
    EXPECT_FALSE(card() || UIWindowWaiting::IsWaiting());
    EXPECT_EQ(Time::Scale(), 1);
  }
  Watch();
  // Clearing the windows takes the card away unfinished, which still has to answer, once and with
  // false.
  UIWindowManager::Inst().ClearUI();
  Frames(2);
  EXPECT_THAT(answers_, ElementsAre(false));
}

}  // namespace
