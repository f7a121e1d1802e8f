#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/services/AdsProvider.h"
#include "presentation/windows/UIWindow.h"

// `HouseAds` advertises without a service: there is always an ad, and it is for the game's own post office.
class HouseAds : public AdsProvider {
 public:
  void UpdateConsent(bool underAge, Done answer) override;
  void AskConsent(Done answer) override;
  // Nothing about the player is passed on, so no consent is needed.
  bool CanRequestAds() const override { return true; }
  void Start(std::function<void()> answer) override;
  void Load(eAdType type, const std::string& unit, Loaded answer) override;
};

// A `HouseAdCard` is a house ad on the screen. The player earns the reward by watching until the card closes by itself.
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
