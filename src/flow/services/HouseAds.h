#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/services/AdsProvider.h"
#include "presentation/windows/UIWindow.h"

// Advertising without a service: there is always an ad, and it is for the game's own post office.
class HouseAds : public AdsProvider {
 public:
  void UpdateConsent(bool underAge, Done answer) override;
  void AskConsent(Done answer) override;
  bool CanRequestAds() const override { return true; }  // nothing about the player is told to anybody
  void Start(std::function<void()> answer) override;
  void Load(eAdType type, const std::string& unit, Loaded answer) override;
};

// Such an ad on the screen. Who looks at it until it goes by itself has earned the reward.
class HouseAdCard : public UIWindow {
 public:
  float Seconds = 5;
  Ref<Label> Remain;
  Ref<UiImage> Gauge;
  FIELDS_AFTER(UIWindow, Seconds, Remain, Gauge)

  void Play(std::function<void()> earned, std::function<void()> closed);
  void OnEnabled() override;
  void OnClose() override;

 protected:
  void OnFrame() override;
  void OnDestroy() override;

 private:
  void TellClosed();

  double endTime_ = 0;
  std::function<void()> earned_, closed_;
};
