/*
 * Checks the rows behind a shot: the casing, the laser point's offset, and the projectile's camera
 * shake and effects. Each lookup reads straight from rows, with no hooks involved.
 */
#include <gtest/gtest.h>

#include "data/weapons/LaserPointInfo.h"
#include "data/weapons/ProjectileInfo.h"
#include "data/weapons/ShellInfo.h"
#include "tests/data/Tables.h"

namespace {

TEST(ProjectileTables, ShotsAndCasesFollowTheirRows) {
  const Tables tables{
      {"ShellInfo", {"ShellID=S1|ShellType=ShootDrop", "ShellID=S2|ShellType=None", "ShellID=s3"}},
      {"LaserPointInfo", {"LaserPointResource=L1|Offset=(8, 4)"}},
      {"ProjectileInfo",
       {"ProjectileID=P1|ExCamDuration=1|ExCamRangeMin=100|ExCamRangeMax=300|ExCamPowerMin=0.2|ExCamPowerMax=1",
        "ProjectileID=P2|ExCamRangeMax=300|ExCamPowerMax=1|DeBuff2Value=3|HitFX=FX",
        "ProjectileID=P3|ExCamDuration=1|ExCamRangeMin=100|ExCamRangeMax=100|ExCamPowerMax=1"}}};
  // Asking with s1 finds S1, but the row s3 isn't found even by its own name, so rows need
  // upper-case IDs.
  EXPECT_TRUE(SHELL_INFO::IsShoot(*SHELL_INFO::Get("s1")));
  EXPECT_TRUE(SHELL_INFO::IsReload(*SHELL_INFO::Get("S2")));
  EXPECT_EQ(SHELL_INFO::Get("s3"), nullptr);
  // The offset is divided by 4 and its X is turned around: 8 becomes -2, 4 becomes 1.
  EXPECT_EQ(LASER_POINT_INFO::GetOffset("L1"), Vec2(-2, 1));
  EXPECT_EQ(LASER_POINT_INFO::GetOffset("L2"), Vec2());

  // A distance of 1 matches a range of 100. P1 at 2 is halfway from 100 to 300, so its power is
  // halfway from 1 to 0.2, which is 0.6. P2 has no duration and gives 0. P3's range has no width,
  // so it must drop from full to nothing without a division by zero.
  const struct {
    std::string_view ID;
    float Distance, Power;
  } cases[] = {{"P1", 0.5f, 1}, {"P1", 2, 0.6f}, {"P1", 3.5f, 0}, {"P2", 0, 0}, {"P3", 1, 1}, {"P3", 1.1f, 0}};
  for (const auto& c : cases)
    EXPECT_FLOAT_EQ(PROJECTILE_INFO::GetExCamPower(*PROJECTILE_INFO::Get(c.ID), c.Distance), c.Power)
        << c.ID << " at " << c.Distance;
  // The index is the number in the column's name.
  EXPECT_EQ(PROJECTILE_INFO::Get("P2")->DeBuffValue[2], 3);
  EXPECT_TRUE(PROJECTILE_INFO::UseHitFX(*PROJECTILE_INFO::Get("P2")));
  EXPECT_FALSE(PROJECTILE_INFO::UseEndFX(*PROJECTILE_INFO::Get("P2")));
}

}  // namespace
