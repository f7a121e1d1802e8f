/*
 * Asks for consent in two steps, starts the advertising service if ads may then be requested, and
 * reports through the load callback. An error in either step ends the chain with false. Reward
 * results pass through a coroutine, so the caller hears of them after its own call.
 */
#include "flow/services/AdsManager.h"

#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"
#include "flow/services/Services.h"

COMPONENT(AdsManager);

void AdsManager::Create(std::function<void(bool)> loadCallback) {
  if (IsValid()) return loadCallback(true);
  Inst().LoadCallback = std::move(loadCallback);
}

void AdsManager::OnStart() { Services::Ads->UpdateConsent(false, Bind(this, &AdsManager::OnConsentInfo)); }

void AdsManager::OnConsentInfo(const std::string& error) {
  if (error.empty()) return Services::Ads->AskConsent(Bind(this, &AdsManager::OnConsentForm));
  Log::Warning("no consent for ads: " + error);
  EndLoad(false);
}

void AdsManager::OnConsentForm(const std::string& error) {
  if (!error.empty()) {
    Log::Warning("no consent for ads: " + error);
    return EndLoad(false);
  }
  if (Services::Ads->CanRequestAds())
    Services::Ads->Start(Bind(this, [](AdsManager& self) {
      self.Interstitial.Init();
      self.Reward.Init();
    }));
  // True is reported even if no ads may be requested, and without waiting for Start to answer.
  EndLoad(true);
}

void AdsManager::EndLoad(bool success) {
  // The member is emptied before the call, so the same callback can't run twice.
  if (const auto callback = std::exchange(LoadCallback, nullptr)) callback(success);
}

void AdsManager::ShowInterstitial() {
  Inst().Interstitial.Show([](AdsBase::Result) {});
}

bool AdsManager::ShowReward(AdsBase::Receiver callback) {
  return Inst().Reward.Show(Bind(&Inst(), [callback = std::move(callback)](AdsManager& self, AdsBase::Result result) {
    self.StartRoutine(self.Deliver(result, callback));
  }));
}

Routine AdsManager::Deliver(AdsBase::Result result, AdsBase::Receiver callback) {
  if (result == AdsBase::Result::Request) {
    // Request isn't passed on: once it is over, the ad is tried again with the same callback.
    co_await Until([this] { return !Reward.IsRequest(); });
    ShowReward(std::move(callback));
  } else {
    co_await EndOfFrame();
    callback(result);
  }
}
