/*
 * Checks how weapons and projectiles fire by the rows of small tables: which rows belong to a
 * shot, what they spawn, what stays loaded when the magazine changes and when a borrowed weapon
 * ends. A weapon leads to fire rows by its FireID, and rows with the same Num go off together.
 */
#include "core/text/Format.h"
#include "save/combat/FireParams.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

namespace {

struct FireTest : SceneTest {
  const Tables tables{
      {"ItemInfo", {"ItemID=Gun|ItemType=Weapon"}},
      {"WeaponInfo",
       {"WeaponID=Gun|FireID=F|Magazine=30|DamageQ0=12|FireFailRate=0.25|ReloadAni=Reload_03", "WeaponID=Gap|FireID=G",
        "WeaponID=Ring|FireID=R", "WeaponID=NONE"}},
      {"FireInfo",
       {"FireID=F|Num=1|FireBone=BoneGun2|Location=(2, 0, 0)|MonsterID=Wolf", "FireID=F|Num=1|Location=(0, 4, 0)",
        "FireID=F|Num=2|ProjectileID=P|Location=(4, 2, 0)", "FireID=G|Num=1", "FireID=G|Num=3",
        "FireID=R|Num=1|ProjectileID=Ring", "FireID=End|Num=1|MonsterID=Wolf", "FireID=End|Num=2|MonsterID=Wolf"}},
      {"ProjectileInfo", {"ProjectileID=P|EndAddFireID=End", "ProjectileID=Ring|EndAddFireID=R"}},
      {"MonsterInfo", {"MonsterID=Wolf"}}};
};

TEST_F(FireTest, ShotsTakeTurns) {
  // Each call of `Fire` moves on to the next turn, so the text has one digit for each of four
  // shots in a row.
  const auto sizes = [](auto& fire) {
    std::string text;
    for (int i = 0; i < 4; ++i) text += std::to_string(fire.Fire().size());
    return text;
  };
  const auto gun = FireData::Create("Gun");
  gun->SetSoundCount(3);
  // F has two rows with Num 1 and one with Num 2, and starts over after them.
  EXPECT_EQ(sizes(*gun), "2121");
  EXPECT_EQ(gun->SoundNum, 2);
  // G has Num 1 and 3, and the missing 2 ends the firing instead of being skipped.
  EXPECT_EQ(sizes(*FireData::Create("Gap")), "1000");
  EXPECT_EQ(sizes(*FireData::Create("gone")), "0000");
  EXPECT_EQ(sizes(*FireData::NONE()), "0000");
  FireProjectileData last = FireProjectileData::Create("End", std::make_shared<FireParams>());
  EXPECT_TRUE(last.Valid());
  EXPECT_EQ(sizes(last), "1111");

  EXPECT_EQ(gun->GetFireBone(), eFireBone::BoneGun2);
  // The mean of the three locations of F: (2 + 0 + 4) / 3 and (0 + 4 + 2) / 3.
  EXPECT_EQ(gun->GetCenter({1, 0}), Vec3(2, 2));
  // One wolf comes from F itself and two from End, which projectile P sets off.
  EXPECT_EQ(gun->GetSpawnCount(), 3);
  // Ring's projectile sets off the fire it came from, so the count has to stop at a loop.
  EXPECT_EQ(FireData::Create("Ring")->GetSpawnCount(), 0);
  EXPECT_EQ(FireData::Create("gone")->GetCenter({1, 0}), Vec3());
  EXPECT_EQ(gun->GetDamage(), 12);
  EXPECT_EQ(gun->ReloadFailAni(), eAnimClipType::Reload_03_Fail);
  EXPECT_EQ(GameUtil::GetReloadFail(eAnimClipType::Reload_06), eAnimClipType::Reload_01_Fail);
  EXPECT_EQ(GameUtil::GetReloadFail(eAnimClipType::Reload_07), eAnimClipType::None);
}

TEST_F(FireTest, TheChamberedCartridgeOutlastsItsMagazine) {
  // 31 in a magazine of 30 means one in the chamber, which is kept on top of the new 25. With 31
  // in 31 there is no extra one, so 30 remain. Fewer rounds than the new magazine holds stay as
  // they are, and a larger magazine adds none.
  const struct {
    int Magazine, Loaded, New, Left;
  } cases[] = {{30, 31, 25, 26}, {31, 31, 30, 30}, {30, 12, 25, 12}, {25, 25, 30, 25}};
  for (const auto& [magazine, loaded, next, left] : cases) {
    FireData gun;
    gun.Set(std::make_shared<ItemData>("Gun"), magazine);
    gun.CurAmmo(loaded);
    gun.SetMagazine(next, true);
    EXPECT_EQ(gun.CurAmmo(), left) << magazine << " to " << next;
  }
}

TEST_F(FireTest, BorrowedWeaponsExpire) {
  const auto gun = FireData::Create("Gun")->SetDuration(0.15f);
  EXPECT_TRUE(gun->IsValid());
  Frames(2);
  EXPECT_FALSE(gun->IsValid());
  // Setting the item again drops the duration, so the weapon no longer expires.
  gun->Set("Gun");
  Frames(100);
  EXPECT_TRUE(gun->IsValid());
}

}  // namespace
