#pragma once

#include <optional>
#include <span>

#include "engine/base/Math.h"

enum class TouchPhase : uint8_t { Began, Moved, Stationary, Ended, Cancelled };

// A `Touch` is a finger on the window, or the mouse while its left button is down. It is listed in each frame from the
// one in which it lands to the one in which it lifts, both included, so a click handler still finds the finger that
// made it. What happens between two frames is never lost: a quick tap begins in one frame and ends in the next.
struct Touch {
  int Finger = 0;  // The number tells fingers apart while they are down, and is reused later.
  TouchPhase Phase = TouchPhase::Began;
  Vec2 At;  // in window pixels, from the lower left

  bool Down() const { return Phase < TouchPhase::Ended; }

  static std::span<const Touch> All();  // This frame's touches come in the order in which they landed.

  // `Hovering` tells where the mouse is while its button is up. It gives no value on a touch screen.
  static std::optional<Vec2> Hovering();

  // The window and scripted runs feed fingers through these calls. They show in the next frame.
  static void Land(int finger, Vec2 at);
  static void Move(int finger, Vec2 at);
  static void Lift(int finger);
  static void Cancel(int finger);
  static void CancelAll();
  static void Hover(std::optional<Vec2> at);

  static void NextFrame();  // Only the frame loop calls this.
};
