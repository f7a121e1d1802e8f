/*
 * Plays a rewarded ad for a caller who only wants to know whether the reward was earned. The
 * waiting window covers the time until the first result, and `OnResult` turns that result into a
 * yes or no or hands the callback to `VideoAdsHelper`.
 */
#include "flow/services/AdsHelper.h"

#include "core/text/STRING.h"
#include "engine/scene/ComponentClass.h"
#include "flow/messages/UIWindowWaiting.h"
#include "flow/services/AdsManager.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(VideoAdsHelper);

void AdsHelper::ShowReward(Callback callback) {
  Playing = true;
  // The limit of 5 seconds closes the waiting window even if no result comes.
  UIWindowWaiting::SHOW({}, 5);
  if (AdsManager::ShowReward([callback](AdsBase::Result result) { OnResult(result, callback); })) return;
  UIWindowManager::Close<UIWindowWaiting>();
  callback(false);
  MESSAGE::Show(eMessageType::OK, STRING::Get("TXT_ALL_USED_ADS"));
}

void AdsHelper::OnResult(AdsBase::Result result, const Callback& callback) {
  using enum AdsBase::Result;
  UIWindowManager::Close<UIWindowWaiting>();
  // There was no ad to watch, so the other helper tries with the same callback.
  if (result == NotLoaded || result == Failed) WatchVideoRewardAds(callback);
  if (result == Cancel || result == Success) callback(result == Success);
  Playing = false;
}

void AdsHelper::WatchVideoRewardAds(const Callback& callback) {
  VideoAdsHelper::Inst().ShowRewarded(callback);
  Playing = false;
}
