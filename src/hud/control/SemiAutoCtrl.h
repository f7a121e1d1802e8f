#pragma once

#include <optional>

#include "engine/scene/ComponentClass.h"

class Line;
class UiImage;

// A third way to steer, which no window of the game has: a line from where a drag began towards the finger. The slower
// the leader is, the shorter and the redder it gets.
class SemiAutoCtrl : public Component {
 public:
  inline static Vec2 Direction;
  inline static float Power = 0;

  Ref<UiImage> Center;
  Ref<::Line> Line;
  FIELDS(Center, Line)
  OPERATIONS(OnInitDrag, OnEndDrag)

  bool IsActive() const { return isEnabled_ && savedTouchId_; }
  static float MobilityRate();
  static float MaxLen();  // The line is no longer than this, in map units.
  static ::Color Color();

  void SetEnabled(bool enabled);
  void OnInitDrag();
  void OnEndDrag() { End(); }
  void End();

 private:
  void OnFrame() override;

  Vec2 defaultCenter_;
  std::optional<int> savedTouchId_;
  bool isEnabled_ = true;
};
