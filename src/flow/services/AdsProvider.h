#pragma once

#include <functional>
#include <memory>
#include <string>

enum class eAdType { Interstitial, Rewarded };

// An `Ad` is ready to be shown, once. Its callbacks never run inside `Show`, and they may destroy the ad.
class Ad {
 public:
  std::function<void()> Earned;  // The player has seen enough, though the ad is still shown.
  std::function<void()> Closed;
  std::function<void(const std::string& error)> Failed;  // This is called if the ad can't be shown.

  virtual ~Ad() = default;
  virtual bool CanShow() const = 0;
  virtual void Show() = 0;
};

// An `AdsProvider` is what the game needs of an advertising service. Each question is answered exactly once, on the
// main thread and not before the next frame. An error is a text, empty if all went well.
class AdsProvider {
 public:
  using Done = std::function<void(const std::string& error)>;
  using Loaded = std::function<void(std::unique_ptr<Ad> ad, const std::string& error)>;

  virtual ~AdsProvider() = default;

  virtual void UpdateConsent(bool underAge, Done answer) = 0;
  virtual void AskConsent(Done answer) = 0;  // If there is a form, the answer comes when the player has closed it.
  virtual bool CanRequestAds() const = 0;
  virtual void Start(std::function<void()> answer) = 0;
  virtual void Load(eAdType type, const std::string& unit, Loaded answer) = 0;
};
