#pragma once

#include <deque>
#include <functional>
#include <string>
#include <string_view>

#include "engine/motion/Tween.h"

class Label;

// Cuts a text into pages that fit a label, and types one page after the other into it. Each paragraph begins a page.
class Captions {
 public:
  static constexpr int MaxLine = 3;  // on a page
  std::deque<std::string> Lines;     // those that are still to come
  Tween TypeWritter;
  double LastClickTime = 0;  // the real time of the last tap, or of the end of the last page

  void Set(Label& label, std::string_view text);
  bool HasPage() const { return !Lines.empty(); }
  Tween& Play(Label& label, float secondsPerLetter);  // types the next page, on real time
  // Finishes the page that is being typed, or has `playPage` bring the next one. The answer is true when all has been
  // read, so that the tap is for whatever comes next.
  bool Tap(const std::function<void()>& playPage);
};
