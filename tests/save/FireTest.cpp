#include <bit>

#include "core/object/BaseObject.h"
#include "core/text/Format.h"
#include "save/combat/FireParams.h"
#include "save/combat/Hooks.h"
#include "save/combat/PlayFireData.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

namespace {

std::string told;

struct FireTest : SceneTest {
  FireTest() { told.clear(); }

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
  const auto sizes = [](auto& fire) {
    std::string text;
    for (int i = 0; i < 4; ++i) text += std::to_string(fire.Fire().size());
    return text;
  };
  const auto gun = FireData::Create("Gun");
  gun->SetSoundCount(3);
  EXPECT_EQ(sizes(*gun), "2121");
  EXPECT_EQ(gun->SoundNum, 2);
  EXPECT_EQ(sizes(*FireData::Create("Gap")), "1000");
  EXPECT_EQ(sizes(*FireData::Create("gone")), "0000");
  EXPECT_EQ(sizes(*FireData::NONE()), "0000");
  FireProjectileData last = FireProjectileData::Create("End", std::make_shared<FireParams>());
  EXPECT_TRUE(last.Valid());
  EXPECT_EQ(sizes(last), "1111");

  EXPECT_EQ(gun->GetFireBone(), eFireBone::BoneGun2);
  EXPECT_EQ(gun->GetCenter({1, 0}), Vec3(2, 2));
  EXPECT_EQ(gun->GetSpawnCount(), 3);
  EXPECT_EQ(FireData::Create("Ring")->GetSpawnCount(), 0);
  EXPECT_EQ(FireData::Create("gone")->GetCenter({1, 0}), Vec3());
  EXPECT_EQ(gun->GetDamage(), 12);
  EXPECT_EQ(gun->ReloadFailAni(), eAnimClipType::Reload_03_Fail);
  EXPECT_EQ(GameUtil::GetReloadFail(eAnimClipType::Reload_06), eAnimClipType::Reload_01_Fail);
  EXPECT_EQ(GameUtil::GetReloadFail(eAnimClipType::Reload_07), eAnimClipType::None);
}

TEST_F(FireTest, TheChamberedCartridgeOutlastsItsMagazine) {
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
  gun->Set("Gun");
  Frames(100);
  EXPECT_TRUE(gun->IsValid());
}

// Characters come from a later folder. Hooks only pass them on, so any object can stand in for one.
LifeRef<BaseChar> StandIn(BaseObject& object) { return std::bit_cast<LifeRef<BaseChar>>(LifeRef<BaseObject>(&object)); }

TEST_F(FireTest, StepsSetEverythingOffOnceAndAimUntilTheirLastShot) {
  const Override play(Hooks::PlayFire,
                      [](PlayFireData& step) { told += Format("{0} shots ", step.EventTimes->size()); });
  const Override aim(Hooks::Aim, [](BaseChar&, eFireBone bone) { told += Format("aim {0} ", NameOf(bone)); });
  const Override point(Hooks::ShootPoint, [](const BaseChar&, eFireBone) { return Vec3(10, 0); });
  const Override dir(Hooks::AtkDir, [](const BaseChar&) { return Vec3(1, 0); });
  const Override air(Hooks::SpawnAirObject, [](BaseChar&, std::string_view name, float, Vec3 pos, Vec3) {
    told += Format("{0} at {1} ", name, pos.x);
  });
  const Override line(Hooks::PlayLine, [](BaseChar&, float range, float, bool, Layers::Mask stoppedBy) {
    told += Format("line {0} to {1} ", range, stoppedBy >> 31);
  });
  PlayFireData step;
  step.Owner = StandIn(Object::Create("someone").Add<BaseObject>());
  step.FireData = FireData::Create("Gun");
  step.UpdateAim = true;
  step.AnimTime = 0.35f;
  step.SetEventTime(0.1f, 2, false).SetLine(5, 1, "no such layer").SetSpawnAirObj("Plane", {}, 0);
  step.SetStart([] { told += "start "; }).SetEnd([] { told += "end "; });
  std::string frames;
  for (int i = 0; i < 5; ++i, Frames(1)) frames += step.Update() ? 'x' : '.';
  EXPECT_EQ(frames, "xxxx.");
  EXPECT_EQ(told, "2 shots line 5 to 1 Plane at 12 start aim BoneGun2 aim BoneGun2 aim BoneGun2 end ");
}

TEST_F(FireTest, StepsLastAsLongAsWhatIsInThem) {
  const auto frames = [](PlayFireData step) {
    int count = 1;
    for (; step.Update(); ++count) Frames(1);
    return count;
  };
  EXPECT_EQ(frames(PlayFireData()), 1);
  EXPECT_EQ(frames(PlayFireData().SetEventTime(0.25f, 2, true)), 4);
  EXPECT_EQ(frames(PlayFireData().SetMove({{{0, 0}, {0.45f, 1}}}, {1, 0})), 6);
  PlayFireData reload;
  reload.AnimTime = 9;
  reload.ReloadTime = 0.25f;
  EXPECT_EQ(frames(reload), 4);
}

}  // namespace
