#pragma once

#include <gtest/gtest.h>

#include "combat/registry/CharManager.h"
#include "tools/play/Arena.h"
#include "tools/play/Script.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

// `ArenaFixture` is the real game with its real content, for tests of fights. A test begins with `Begin`.
class ArenaFixture : public testing::Test {
 protected:
  static constexpr std::string_view VossID = "10001", OkoroID = "10002", LindID = "10003", SanoID = "10004";
  static constexpr std::string_view BurrID = "M10001", ClerkID = "M30001";

  // The steps say what the player has by then, as in "join 10002; equip 10001 12001".
  void Begin(std::string_view steps = {}) {
    Script(Game).Run(steps);
    Arena::Enter(Game);
  }
  static TeamChar& Leader() { return *CharManager::Inst().Leader; }

  Play Game;
};
