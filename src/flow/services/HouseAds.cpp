/*
 * Supplies ads from a card prefab, with every question answered through Services::Answer and so
 * never inside the call. Show loads the card and hands it the callbacks; the card counts down,
 * reports the reward and closes itself. Both closing and destruction lead to TellClosed, which
 * passes on the end once.
 */
#include "flow/services/HouseAds.h"

#include <algorithm>
#include <cmath>

#include "core/object/LoadResource.h"
#include "core/text/STRING.h"
#include "engine/scene/Time.h"
#include "flow/services/Services.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(HouseAdCard);

namespace {

class HouseAd : public Ad {
 public:
  ~HouseAd() override {
    // Closed may destroy the ad while its card is going. TellClosed has emptied closed_ by then,
    // so nothing is reported twice.
    if (card_) card_->Host().DestroyNow();
  }

  bool CanShow() const override { return !card_; }

  void Show() override {
    card_ = Util::LoadResource<HouseAdCard>("Prefab/HouseAdCard", &UIWindowManager::Inst().Host(), false);
    // The card gets copies of the callbacks, since they may destroy the ad. Failure is answered
    // later because no callback may run inside Show.
    card_ ? card_->Play(Earned, Closed) : Services::Answer(Failed, std::string("there is no card"));
  }

 private:
  Ref<HouseAdCard> card_;
};

}  // namespace

void HouseAds::UpdateConsent(bool, Done answer) { Services::Answer(std::move(answer), std::string()); }
void HouseAds::AskConsent(Done answer) { Services::Answer(std::move(answer), std::string()); }
void HouseAds::Start(std::function<void()> answer) { Services::Answer(std::move(answer)); }

void HouseAds::Load(eAdType, const std::string&, Loaded answer) {
  Services::Answer([answer = std::move(answer)] { answer(std::make_unique<HouseAd>(), {}); });
}

void HouseAdCard::Play(std::function<void()> earned, std::function<void()> closed) {
  earned_ = std::move(earned);
  closed_ = std::move(closed);
  Show();
}

void HouseAdCard::OnEnabled() { endTime_ = Time::RealNow() + Seconds; }

void HouseAdCard::OnFrame() {
  const auto left = static_cast<float>(endTime_ - Time::RealNow());
  // With 5 seconds in all and 1.2 left, the gauge stands at 0.76 and the label shows 2; rounding
  // up keeps 0 for the end.
  Gauge->FillAmount = std::clamp(1 - left / Seconds, 0.f, 1.f);
  Remain->Text = STRING::GetFormat("TXT_HOUSE_AD_REMAIN", static_cast<int>(std::ceil(std::max(left, 0.f))));
  if (left > 0) return;
  // The reward is reported before Closed. A card closed early never gets here, so it earns
  // nothing.
  if (const auto earned = std::exchange(earned_, nullptr)) earned();
  Close();
}

void HouseAdCard::OnClose() {
  UIWindow::OnClose();
  TellClosed();
}

void HouseAdCard::OnDestroy() {
  UIWindow::OnDestroy();
  TellClosed();
}

// Once, also when somebody clears the screen of all windows. The ad may go with the call.
void HouseAdCard::TellClosed() {
  if (const auto closed = std::exchange(closed_, nullptr)) closed();
}
