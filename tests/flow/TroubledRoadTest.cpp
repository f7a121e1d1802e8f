/*
 * Lets an automatic player follow the story while mishaps strike, and checks that he still reaches
 * the end of a given mission.
 */
#include "tools/autoplay/Player.h"
#include "tools/autoplay/story/Shortcut.h"
#include "tools/autoplay/trouble/Troubles.h"

using namespace Autoplay;

namespace {

constexpr Habits Unread{.Reads = false};

// The answer tells how often each trouble has struck.
std::map<std::string, int> PlayTroubled(Play& game, std::string_view names, const std::function<bool()>& isOver) {
  Player player(game, Unread);
  Troubles troubles(game, player, names, 1);
  // A player who is stuck throws. This becomes a test failure here, so the tally is still
  // returned.
  try {
    player.PlayUntil(isOver);
  } catch (const std::runtime_error& fault) {
    ADD_FAILURE() << "The player is stuck in " << See::Place() << ": " << fault.what();
  }
  return troubles.TakeTally();
}

TEST(TroubledRoad, NoMishapKeepsANewPlayerFromOkoro) {
  Play game({.NewPlayer = true, .FrameTime = 1 / 20.0, .Sounds = false});
  const auto tally = PlayTroubled(game, "crashes,defeats,waste,clutter", [] { return See::HasEnded("M0004-1"); });
  // Each mishap must have struck at least once, or the run would prove nothing about it.
  for (const char* const trouble : {"crash", "quit", "defeat", "thrown away", "full backpack"})
    EXPECT_THAT(tally, testing::Contains(testing::Key(testing::HasSubstr(trouble))));
}

TEST(TroubledRoad, RandomFingersLeaveAGameThatCanBePlayedOn) {
  Play game({.FrameTime = 1 / 20.0, .Sounds = false});
  TakeShortcut(game, 5, 20);
  // Not const, because the lookup adds a missing name with 0, which then fails the check.
  auto tally = PlayTroubled(game, "fingers", [] { return See::HasEnded("M0010"); });
  EXPECT_GT(tally["random moves"], 200);
}

}  // namespace
