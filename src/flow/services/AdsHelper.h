#pragma once

#include "core/object/PersistentSingleton.h"
#include "flow/services/AdsBase.h"

// `AdsHelper` shows ads that the player watches for a reward. The callback gets true once if the reward was earned, and
// false for every other outcome, even afterwards; so grant a reward only on true.
class AdsHelper {
 public:
  using Callback = std::function<void(bool earned)>;

  inline static bool Playing = false;

  static void ShowReward(Callback callback);
  static void WatchVideoRewardAds(const Callback& callback);

 private:
  static void OnResult(AdsBase::Result result, const Callback& callback);
};

// `VideoAdsHelper` is the fallback for when the first source has no ad. So far it never has an ad either.
class VideoAdsHelper : public PersistentSingleton<VideoAdsHelper> {
 public:
  std::string androidAdUnitId, iosAdUnitId, iosGameId, androidGameId;
  FIELDS(androidAdUnitId, iosAdUnitId, iosGameId, androidGameId)

  void ShowRewarded(const AdsHelper::Callback& callback) { callback(false); }
};
