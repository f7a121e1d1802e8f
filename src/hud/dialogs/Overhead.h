#pragma once

#include "engine/base/Math.h"

class UiRect;

// Names, bars and labels over the field give way to each other, or nobody could read any of them. In each frame the
// leader's plate takes its place first, then those of his squad, and then whoever asks. Places are in window pixels.
namespace Overhead {

void Update();  // It lays out the plates, unless that has been done in this frame.
Rect PlaceOf(const UiRect& element);
bool IsFree(const Rect& place);
void Take(const Rect& place);

// `Patience` hides what gives way at once, and shows it again when there has been room for a while, since nothing draws
// the eye like words that flicker.
class Patience {
 public:
  bool Shows(bool hasRoom);

 private:
  bool shows_ = true;
  double lacked_ = 0;  // There was no room at this time.
};

}  // namespace Overhead
