#pragma once

#include <functional>
#include <string_view>

#include "presentation/windows/UIWindow.h"

// Not built yet: the choice of who makes room in a full squad.
class UIWindowFormationChange : public UIWindow {
 public:
  void ShowChangeMember(std::string_view /*charID*/, std::function<void(bool)> /*callback*/) {}
};
