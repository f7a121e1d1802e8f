#pragma once

#include <array>
#include <string_view>
#include <vector>

// `WindowType` lists every window by class, in the order in which the window manager keeps them. Any window opens in
// any scene.
struct WindowType {
  struct Group {
    std::string_view Name;
    std::vector<std::string_view> Windows;
  };
  static const std::array<Group, 3> WinGroups;
  static int Count();
};
