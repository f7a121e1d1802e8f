#pragma once

#include <span>
#include <string_view>

namespace Autoplay {

// A `Step` is a chapter of the road, with what was planned for its end.
struct Step {
  std::string_view Name;
  std::string_view LastMission;  // It is empty for the opening, the ending and free play.
  int Level;
  double Hours;

  static constexpr int Opening = 0, SecondPost = 2, Ending = 15, FreePlay = 16;
  static std::span<const Step> All();
  static bool IsOver(int number);
  static bool IsStoryTold();  // From then on all play is free.
};

}  // namespace Autoplay
