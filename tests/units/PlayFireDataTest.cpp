#include "combat/character/PlayFireData.h"
#include "tests/play/ArenaFixture.h"

namespace {

using Steps = ArenaFixture;

TEST_F(Steps, LastAsLongAsWhatIsInThem) {
  const auto frames = [this](PlayFireData step) {
    int count = 1;
    for (; step.Update(); ++count) Game.Pass(0.1);
    return count;
  };
  Begin();
  EXPECT_EQ(frames(PlayFireData()), 1);
  EXPECT_EQ(frames(PlayFireData().SetEventTime(0.25f, 2, true)), 4);
  PlayFireData reload;
  reload.AnimTime = 9;
  reload.ReloadTime = 0.25f;
  EXPECT_EQ(frames(reload), 4);
}

}  // namespace
