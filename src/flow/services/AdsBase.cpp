/*
 * Loads and shows the two kinds of ad. `Request` drops the ad at hand and asks the service for
 * another, `OnLoad` keeps what arrives and hooks up its events, and `Show` plays it or starts a
 * new request. The end of an ad leads back to `Request`, so that the next one can be ready in
 * time.
 */
#include "flow/services/AdsBase.h"

#include "engine/base/Log.h"
#include "engine/scene/Event.h"
#include "flow/services/Services.h"

void AdsInterstitial::Request(bool) {
  // Without an ad unit id nothing is requested.
  if (!IsValid()) return;
  AdInst.reset();
  Services::Ads->Load(eAdType::Interstitial, AdUnitID(), Bind(this, &AdsInterstitial::OnLoad));
}

void AdsInterstitial::OnLoad(std::unique_ptr<Ad> ad, const std::string& error) {
  if (!ad) return Log::Warning("interstitial ad failed to load an ad with error : " + error);
  AdInst = std::move(ad);
  AdInst->Closed = Bind(this, &AdsInterstitial::OnEnd);
  AdInst->Failed = Bind(this, [](AdsInterstitial& self, const std::string& why) {
    Log::Warning("Interstitial ad failed to open full screen content with error : " + why);
    // An ad that fails to open ends like one that was closed: the flag falls and another is
    // fetched.
    self.OnEnd();
  });
}

void AdsInterstitial::OnEnd() {
  IsShow = false;
  Request(false);
}

bool AdsInterstitial::Show(Receiver callbackResult) {
  // The base class only stores the receiver, which has to happen before `CallbackResult` is used
  // below. The receiver must not be empty.
  AdsBase::Show(std::move(callbackResult));
  IsShow = IsLoaded();
  if (IsShow) {
    AdInst->Show();
  } else {
    Request(false);
    CallbackResult(Result::NotLoaded);
  }
  return IsShow;
}

void AdsReward::Request(bool force) {
  if (!IsValid()) return;
  AdInst.reset();
  // One request at a time is enough, unless `force` asks for another regardless.
  if (IsRequest() && !force) return;
  IsRequest(true);
  Services::Ads->Load(eAdType::Rewarded, AdUnitID(), Bind(this, &AdsReward::OnLoad));
}

void AdsReward::OnLoad(std::unique_ptr<Ad> ad, const std::string& error) {
  // The flag falls whatever the outcome, so that a failed load doesn't block later requests.
  IsRequest(false);
  AdInst.reset();
  if (!error.empty()) return Log::Warning("Rewarded ad failed to load an ad with error : " + error);
  if (!ad) return Log::Error("Unexpected error: Rewarded load event fired with null ad and null error.");
  AdInst = std::move(ad);
  AdInst->Closed = Bind(this, [](AdsReward& self) {
    Log::Info("Rewarded ad full screen content closed.");
    self.CallbackResult(Result::Cancel);
    // The ad has been used up, so the next is fetched with `force`, even if a request is still
    // marked as running.
    self.Request(true);
  });
  AdInst->Failed = Bind(this, [](AdsReward& self, const std::string& why) {
    Log::Warning("Rewarded ad failed to open full screen content with error : " + why);
    self.CallbackResult(Result::Failed);
  });
}

bool AdsReward::Show(Receiver callbackResult) {
  AdsBase::Show(std::move(callbackResult));
  // True here means only that an ad is on its way; nothing is shown, and the receiver hears
  // `Request`.
  if (IsRequest()) {
    CallbackResult(Result::Request);
    return true;
  }
  if (IsLoaded()) {
    // The reward is reported when it is earned, before and apart from the `Cancel` that `Closed`
    // sends.
    AdInst->Earned = Bind(this, [](AdsReward& self) {
      Log::Info("Rewarded ad rewarded the user.");
      self.CallbackResult(Result::Success);
    });
    AdInst->Show();
    return true;
  }
  Request(false);
  CallbackResult(Result::NotLoaded);
  return false;
}
