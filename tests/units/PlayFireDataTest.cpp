/*
 * Drives `PlayFireData` by hand, calling `Update` every 0.1 seconds until it answers false. The
 * first test counts what a step sets off and when it stops aiming, the second how many calls a
 * step lasts.
 */
#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/PlayLine.h"
#include "tests/play/ArenaFixture.h"
#include "world/finds/AirObject.h"

namespace {

using Steps = ArenaFixture;

TEST_F(Steps, SetEverythingOffOnceAndAimUntilTheirLastShot) {
  Begin();
  EnemyChar& clerk = Arena::AddFoe(ClerkID, {4, 0}, false);
  clerk.SetTarget(&Leader());
  Game.Pass(0.5);

  int starts = 0, ends = 0;
  PlayFireData step;
  step.Owner = &clerk;
  step.FireData = clerk.MainFireData;
  step.FireData->SetSoundCount(9);  // Each shot takes the next sound.
  step.UpdateAim = true;
  step.AnimTime = 0.35f;
  step.SetEventTime(0.1f, 2, false).SetLine(5, 1, "no such layer").SetSpawnAirObj("cas_qzr_a10", {-1, 0}, 0);
  step.SetStart([&] { ++starts; }).SetEnd([&] { ++ends; });
  std::string aims;
  for (bool lasts = true; lasts; Game.Pass(0.1)) {
    // The leader moves before each update, so the direction changes whenever the step aims anew;
    // that is an x, and a dot means that it was left alone.
    Leader().SetPos(Leader().Trans().Position() + Vec3(0, 0.3f));
    const Vec3 before = clerk.AtkDir;
    lasts = step.Update();
    aims += clerk.AtkDir == before ? '.' : 'x';
  }
  EXPECT_EQ(aims, "xxx..");
  EXPECT_EQ(starts, 1);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(step.FireData->SoundNum, 3);
  EXPECT_EQ(ObjectManager::Node()->GetAllBelow<PlayLine>().size(), 1u);
  EXPECT_EQ(ObjectManager::Node()->GetAllBelow<AirObject>().size(), 1u);
}

TEST_F(Steps, LastAsLongAsWhatIsInThem) {
  const auto frames = [this](PlayFireData step) {
    // The last call, which answers false, counts too. With 0.25 seconds the calls come at 0, 0.1,
    // 0.2 and 0.3, which makes 4.
    int count = 1;
    for (; step.Update(); ++count) Game.Pass(0.1);
    return count;
  };
  Begin();
  EXPECT_EQ(frames(PlayFireData()), 1);
  EXPECT_EQ(frames(PlayFireData().SetEventTime(0.25f, 2, true)), 4);
  EXPECT_EQ(frames(PlayFireData().SetMove({{{0, 0}, {0.45f, 1}}}, {1, 0})), 6);
  PlayFireData reload;
  // The reload time wins over this; nine seconds would take some 90 calls.
  reload.AnimTime = 9;
  reload.ReloadTime = 0.25f;
  EXPECT_EQ(frames(reload), 4);
}

}  // namespace
