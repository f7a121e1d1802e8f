#pragma once

#include <functional>

#include "core/text/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

// Offers an ad or, for a while after the last one, shows when the next may be watched.
class UIAdsButton : public Component {
 public:
  Ref<UiRect> Btn, Cooltime;
  Ref<Label> CooltimeText;
  FIELDS(Btn, Cooltime, CooltimeText)

  bool IsCooltime = false;

  static double Remain();  // seconds until an ad is offered again; below 0 after that
  void Play();
  void OnAds() { Play(); }
  void OnEndCooltime();

 protected:
  void OnWake() override;
  void OnFrame() override;

 private:
  void Show(bool cools);
};

// Counts down to a moment of the server's clock.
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

// A ring that fills again and again while something is awaited, on real time.
class UIItemWait : public Component {
 public:
  Ref<UiImage> Fill;
  FIELDS(Fill)

  bool Value() const { return value_; }
  void Set(bool value);

  static float FillAfter(double seconds);  // how full such a ring is

 protected:
  void OnFrame() override;

 private:
  bool value_ = false;
  double begin_ = 0;
};
