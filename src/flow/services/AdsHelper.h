#pragma once

#include "core/object/PersistentSingleton.h"
#include "flow/services/AdsBase.h"

// The game's way to ads that the player watches for a reward. `callback` hears true once if it was earned, and false
// for anything else, also after that; whoever grants something acts on true only.
class AdsHelper {
 public:
  using Callback = std::function<void(bool earned)>;

  inline static bool Playing = false;

  static void ShowReward(Callback callback);
  static void WatchVideoRewardAds(const Callback& callback);

 private:
  static void OnResult(AdsBase::Result result, const Callback& callback);
};

// A second source of ads, for when the first has none. It has none either.
class VideoAdsHelper : public PersistentSingleton<VideoAdsHelper> {
 public:
  std::string androidAdUnitId, iosAdUnitId, iosGameId, androidGameId;
  FIELDS(androidAdUnitId, iosAdUnitId, iosGameId, androidGameId)

  void ShowRewarded(const AdsHelper::Callback& callback) { callback(false); }
};
