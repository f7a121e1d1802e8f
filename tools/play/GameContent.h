#pragma once

#include <string>

// While a `GameContent` lives, the game uses its own content, as packed with this build.
class GameContent {
 public:
  GameContent();
  ~GameContent();
  GameContent(const GameContent&) = delete;

 private:
  std::string before_;
};
