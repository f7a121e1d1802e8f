#pragma once

#include <deque>
#include <string>
#include <string_view>

#include "engine/motion/Tween.h"

class Label;

// Cuts a text into pages that fit a label, and types one page after the other into it. Each paragraph begins a page.
class Captions {
 public:
  static constexpr double TapInterval = 0.2;  // Taps that come faster than this count as one.

  int MaxLine = 3;                // on a page
  std::deque<std::string> Lines;  // those that are still to come
  Tween TypeWritter;

  void Set(Label& label, std::string_view text);
  bool HasPage() const { return !Lines.empty(); }
  Tween& Play(Label& label, float secondsPerLetter);  // types the next page, on real time
};
