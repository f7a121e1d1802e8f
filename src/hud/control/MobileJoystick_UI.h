#pragma once

#include <functional>
#include <optional>

#include "engine/ui/UiImage.h"

// The stick that steers the leader. One finger owns it from landing to lifting; while none does, the direction keys
// move it. Its own pictures take no touches, since it refuses a finger that lands on anything of the interface.
class MobileJoystick_UI : public Component {
 public:
  struct JoystickButton {
    Ref<UiImage> backgroundCircle;  // This is the base, whose rim means full power.
    Ref<UiImage> mainButton;        // This is the knob, a child of the base.
    Ref<UiRect> touchRect;
    Ref<UiImage> TL, TR, BL, BR;
    FIELDS(backgroundCircle, mainButton, touchRect, TL, TR, BL, BR)

    std::optional<int> touchID;
    Vec2 currentTouchPos, TouchStartPos;  // The finger and the base's middle are in window pixels.
    Vec2 StartAnchorPos;                  // The base returns here.

    float radius() const;  // The answer is in window pixels.
  };

  JoystickButton moveTouch;
  FIELDS(moveTouch)
  Vec2 Direction;                   // Its length is 1, or 0 while the stick rests.
  float Power = 0;                  // This grows from 0 in the middle to 1 at the rim.
  std::function<bool()> FixedFunc;  // If this answers true, the base stays at home and doesn't jump to the finger.

  MobileJoystick_UI() { Order(-1); }  // The window reads it in the same frame.

  void ResetMoveTouch();

 private:
  void OnWake() override;
  void OnFrame() override;

  void MobileButtonsCheck(Vec2 position, int finger);
  void MobileButtonStop(int finger);
  void UpdateCurrentTouchPos(Vec2 position) { moveTouch.currentTouchPos = position; }
  void FollowFinger();
  void FollowKeys(Vec2 dir);
  void EndMoveTouch();
  void Publish(Vec2 dir, float power);

  bool isInit_ = false;
};
