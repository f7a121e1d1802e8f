// A Seedbed does nothing but bring up briars. Its eight behaviours differ only in what they bring, and how many.
#include <array>

#include "combat/character/PlayFireData.h"
#include "core/text/Format.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"

namespace {

// A `Brood` is the four of a Seedbed's six weapons, counted from 1, that a wave draws from.
using Brood = std::array<int, 4>;
constexpr Brood FirstBrood{1, 2, 3, 4};

// `Waves` says how often each of the five waves draws, and from what the last three do.
struct Waves {
  std::array<int, 5> Counts;
  Brood LaterBrood;
};
constexpr Waves SmallWaves{{3, 3, 4, 4, 5}, {1, 2, 5, 6}};
constexpr Waves MiddlingWaves{{4, 4, 5, 5, 6}, {2, 3, 5, 6}};
constexpr Waves LargeWaves{{5, 5, 5, 5, 6}, {1, 2, 5, 6}};

class Seedbed : public EnemyChar {
 public:
  void InitAIBattle() override {
    for (size_t i = 0; i < weapons_.size(); ++i) weapons_[i] = Summons(Format("M20000V{0}-{1}", BroodLevel(), i + 1));
    MonsterWave = 0;
  }

 protected:
  int MonsterWave = 0;  // This counts the waves that it has brought up.

  virtual int BroodLevel() const = 0;

  void Sow(const Brood& brood) {
    const SharedFire& weapon = weapons_[Util::Rand(brood) - 1];
    PlaySalvo(weapon->FireCount(), weapon);
  }

 private:
  std::array<SharedFire, 6> weapons_;
};

// One in the wild sends a wave when it is disturbed, and another for each fifth of its health that it loses.
template <int BroodsLevel, const Waves& waves>
class WildSeedbed : public Seedbed {
 public:
  void UpdateBattle(float, Vec3, Vec3) override {
    if (NextPhase(MonsterWave, {100, 80, 60, 40, 20}))
      MonsterSummon(waves.Counts[MonsterWave - 1], MonsterWave <= 2 ? FirstBrood : waves.LaterBrood);
  }

 protected:
  int BroodLevel() const override { return BroodsLevel; }

 private:
  static constexpr float DelayTime = 4;

  void MonsterSummon(int count, const Brood& brood) {
    for (; count > 0; --count) {
      PlayDelay(DelayTime);
      Sow(brood);
    }
  }
};

}  // namespace

class Monster_Battle_N_WD_Pit_2 : public WildSeedbed<2, SmallWaves> {};
class Monster_Battle_N_WD_Pit_3 : public WildSeedbed<3, MiddlingWaves> {};
class Monster_Battle_N_WD_Pit_4 : public WildSeedbed<4, MiddlingWaves> {};
class Monster_Battle_N_WD_Pit_5 : public WildSeedbed<5, LargeWaves> {};
class Monster_Battle_N_WD_Pit_6 : public WildSeedbed<6, LargeWaves> {};
class Monster_Battle_N_WD_Pit_7 : public WildSeedbed<7, LargeWaves> {};
class Monster_Battle_N_WD_Pit_8 : public WildSeedbed<8, LargeWaves> {
  int BroodLevel() const override { return std::clamp(Level(), 8, 10); }
};

// One that Mandrake has raised sends a single slow wave, which begins at once.
class Monster_Battle_N_WD_Screamer_Pit : public Seedbed {
 public:
  void UpdateBattle(float, Vec3, Vec3) override {
    if (std::exchange(MonsterWave, 1) == 0) MonsterSummon(5, {1, 2, 6, 4});
  }

 private:
  static constexpr float DelayTime = 12;

  int BroodLevel() const override { return Level() >= 10 ? 10 : 9; }

  void MonsterSummon(int count, const Brood& brood) {
    for (; count > 0; --count) {
      Sow(brood);
      PlayDelay(DelayTime);
    }
  }
};

COMPONENT(Monster_Battle_N_WD_Pit_2);
COMPONENT(Monster_Battle_N_WD_Pit_3);
COMPONENT(Monster_Battle_N_WD_Pit_4);
COMPONENT(Monster_Battle_N_WD_Pit_5);
COMPONENT(Monster_Battle_N_WD_Pit_6);
COMPONENT(Monster_Battle_N_WD_Pit_7);
COMPONENT(Monster_Battle_N_WD_Pit_8);
COMPONENT(Monster_Battle_N_WD_Screamer_Pit);
