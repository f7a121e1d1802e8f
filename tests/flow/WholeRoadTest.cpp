/*
 * Has a hurried automatic player go through the story step by step and expects no game over on the
 * way. The first steps run in one new game; each later one is a test of its own, entered by a
 * shortcut.
 */
#include "engine/ui/Button.h"
#include "save/facade/USER.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/story/Shortcut.h"
#include "tools/autoplay/story/Steps.h"

using namespace Autoplay;

namespace {

constexpr double FrameTime = 1 / 20.0;
constexpr Habits InAHurry{.Reads = false, .Thorough = false};

void PlaySteps(Play& game, int from, int to) {
  Player player(game, InAHurry);
  for (int step = from; step <= to; ++step) {
    try {
      const Logbook::Figures figures = player.PlayStep(step);
      EXPECT_EQ(figures.GameOvers, 0) << "step " << step;
      EXPECT_TRUE(Play::Find("backpack")->Get<Button>()->Usable()) << "step " << step;
    } catch (const std::runtime_error& fault) {
      // FAIL leaves the function, so no further step is tried from a stuck game.
      FAIL() << "step " << step << " is stuck in " << See::Place() << ": " << fault.what();
    }
  }
}

TEST(WholeRoad, ANewPlayerFindsTheOthers) {
  Play game({.NewPlayer = true, .FrameTime = FrameTime, .Sounds = false});
  PlaySteps(game, 0, 3);
  EXPECT_EQ(USER::GetTeams().size(), 4);
}

class LaterStep : public testing::TestWithParam<int> {};

TEST_P(LaterStep, CanBePlayedByAStrongSquad) {
  const int step = GetParam();
  Play game({.FrameTime = FrameTime, .Sounds = false});
  TakeShortcut(game, step, Strong);
  // Range stops before Step::Ending, so the step just before it plays both in one game.
  PlaySteps(game, step, step + 1 == Step::Ending ? Step::Ending : step);
}

INSTANTIATE_TEST_SUITE_P(WholeRoad, LaterStep, testing::Range(4, Step::Ending), testing::PrintToStringParamName());

}  // namespace
