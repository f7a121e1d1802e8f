#pragma once

#include <functional>
#include <memory>
#include <string>

enum class eAdType { Interstitial, Rewarded };

// An ad that is ready to be shown, once. It tells what becomes of it, never inside `Show`, and may be dropped by
// whoever hears of it.
class Ad {
 public:
  std::function<void()> Earned;  // the player has seen enough; the ad still stands
  std::function<void()> Closed;
  std::function<void(const std::string& error)> Failed;  // in place of being shown

  virtual ~Ad() = default;
  virtual bool CanShow() const = 0;
  virtual void Show() = 0;
};

// What the game needs of an advertising service. Each question is answered exactly once, on the main thread and not
// before the next frame. An error is a text, empty if all went well.
class AdsProvider {
 public:
  using Done = std::function<void(const std::string& error)>;
  using Loaded = std::function<void(std::unique_ptr<Ad> ad, const std::string& error)>;

  virtual ~AdsProvider() = default;

  virtual void UpdateConsent(bool underAge, Done answer) = 0;
  virtual void AskConsent(Done answer) = 0;  // answered at last when the player has closed the form, if there is one
  virtual bool CanRequestAds() const = 0;
  virtual void Start(std::function<void()> answer) = 0;
  virtual void Load(eAdType type, const std::string& unit, Loaded answer) = 0;
};
