#pragma once

#include <functional>

#include "core/text/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

// A `UIAdsButton` offers an ad or, for a while after the last ad, shows when the next may be watched.
class UIAdsButton : public Component {
 public:
  Ref<UiRect> Btn, Cooltime;
  Ref<Label> CooltimeText;
  FIELDS(Btn, Cooltime, CooltimeText)

  bool IsCooltime = false;

  static double Remain();  // An ad is offered again in this many seconds; after that the value is negative.
  void Play();
  void OnAds() { Play(); }
  void OnEndCooltime();

 protected:
  void OnWake() override;
  void OnFrame() override;

 private:
  void Show(bool cools);
};

// A `UIItemTimer` counts down to a moment of the server's clock.
class UIItemTimer : public Component {
 public:
  Ref<Label> Timer;
  FIELDS(Timer)

  std::function<void()> EndCallback;
  DateTime EndTime;
  float RemainTime = 0;

  void Set(const DateTime& endTime, std::function<void()> endCallback);
  void Clear();

 protected:
  void OnFrame() override;

 private:
  void Update();
};

// A `UIItemWait` is a ring that fills again and again while something is awaited, on real time.
class UIItemWait : public Component {
 public:
  Ref<UiImage> Fill;
  FIELDS(Fill)

  bool Value() const { return value_; }
  void Set(bool value);

  static float FillAfter(double seconds);  // The ring is this full after `seconds`.

 protected:
  void OnFrame() override;

 private:
  bool value_ = false;
  double begin_ = 0;
};
