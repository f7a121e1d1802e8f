#pragma once

#include "core/object/PersistentSingleton.h"
#include "flow/services/AdsBase.h"

// `AdsManager` asks the player's consent, starts the advertising service and tells callers what became of their ad,
// always after the call. The game's features use `AdsHelper`.
class AdsManager : public PersistentSingleton<AdsManager> {
 public:
  AdsInterstitial Interstitial;
  AdsReward Reward;
  FIELDS(Interstitial, Reward)

  // `Create` calls back once the player has been asked for consent, or at once if he was asked before.
  static void Create(std::function<void(bool success)> loadCallback = [](bool) {});

  static bool ShowReward(AdsBase::Receiver callback);  // The result is false if there is no ad.
  static void ShowInterstitial();
  static bool IsShowInterstitial() { return Inst().Interstitial.IsShow; }

 protected:
  void OnStart() override;

 private:
  void OnConsentInfo(const std::string& error);
  void OnConsentForm(const std::string& error);
  void EndLoad(bool success);
  Routine Deliver(AdsBase::Result result, AdsBase::Receiver callback);

  std::function<void(bool)> LoadCallback;
};
