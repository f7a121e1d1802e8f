#pragma once

#include <string>

// The game's own content, as packed with this build.
class GameContent {
 public:
  GameContent();
  ~GameContent();
  GameContent(const GameContent&) = delete;

 private:
  std::string before_;
};
