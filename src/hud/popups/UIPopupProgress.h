#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/ComponentClass.h"
#include "presentation/windows/BaseUI.h"

class Label;
class UIItemGauge;

// A titled bar for what takes its time, such as opening a door. It runs on game time; several stand on top of each
// other. A bar goes back to the pool when it ends, so whoever keeps one keeps a `LifeRef`.
class UIPopupProgress : public BaseUI {
 public:
  inline static std::vector<LifeRef<UIPopupProgress>> Popups;  // The oldest comes first.

  Ref<UIItemGauge> Bar;
  Ref<Label> Title;
  FIELDS(Bar, Title)
  double StartTime = 0;
  float Duration = 0;
  std::function<void()> Callback;
  bool IsUpdate = false;
  bool Reverse = false;  // The bar empties.

  // The answer is null when the pool has no bar.
  static UIPopupProgress* Play(std::string_view title, Color color, bool reverse, float duration,
                               std::function<void()> callback = {});
  static void Clear() { Popups.clear(); }

  bool IsProgress() const;
  void Play(float duration, std::function<void()> callback);
  void Stop();  // The callback doesn't run.
  void SetTitle(std::string_view text);
  void SetValue(float cur, float max);

 private:
  static void Add(UIPopupProgress& bar);
  static void Del(UIPopupProgress& bar);
  static void UpdatePos();

  void OnFrame() override;
};
