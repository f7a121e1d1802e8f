#pragma once

#include <set>
#include <string>
#include <vector>

namespace Autoplay {

// `Sights` are the windows, the behaviours of foes and the scenes that a player can come across.
class Sights {
 public:
  void Watch();  // This is called after each frame.
  std::vector<std::string> Missed() const;

 private:
  std::set<std::string> seen_;
};

}  // namespace Autoplay
