#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/GunTurn.h"
#include "units/enemy/StoryBoss.h"

// Dunning, the First Teller, is a rifleman who also throws grenades and calls for his staff three times. From half his
// health down he uses a better rifle and worse grenades.
class Monster_Battle_N_SC_Hikan : public StoryBoss {
 public:
  Curve MoveCurve_1;  // This is the speed of his rolls.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  Monster_Battle_N_SC_Hikan() : StoryBoss({eEventType::Meet_Boss_SC, eEventType::Kill_Boss_SC}) {}

  void InitAIBattle() override {
    FireData_1 = Weapon("M34001-1");
    FireData_1_1 = Weapon("M34001-1V1");
    FireData_2 = Weapon("M34001-2");
    FireData_2_1 = Weapon("M34001-2V1");
    FireData_3 = Summons(Level() >= 10 ? "M34001-3Lv10" : "M34001-3");
    FireData_4 = Summons(Level() >= 10 ? "M34001-4Lv10" : "M34001-4");
    Summon_Count = Attack_Count = 0;
    turn_.Reset();
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    const bool isCornered = HealthRate() <= 50;
    FireData_Main = Weapon(isCornered ? "M34001W2" : "M34001W1");
    if (!turn_.Ready(*FireData_Main)) return;
    if (NextPhase(Summon_Count, {75, 50, 25})) return Summon(Summon_Count == 1 ? FireData_3 : FireData_4);
    if (CloseIn(turn_.Combat_Range)) return;
    if (Attack_Count > 1 && Chance(75)) return ThrowGrenade();
    ++Attack_Count;
    turn_.Play(FireData_Main, isCornered);
  }

 private:
  void Summon(const SharedFire& staff) {
    Sidestep(1.5f, 2.25f);
    PlayWindUp(eAnimClipType::Action_02, 0.5f);
    PlayFire(eAnimClipType::Help, staff, false, {1.2f});
  }

  void ThrowGrenade() {
    Sidestep(1.5f, 1.5f);
    PlayWindUp(eAnimClipType::Action_01, 0.25f);
    const SharedFire grenade =
        HealthRate() >= 50 ? Util::RandParams(FireData_1, FireData_1_1) : Util::RandParams(FireData_2, FireData_2_1);
    PlayFire(eAnimClipType::Throw, grenade, false, {0.1f});
    Attack_Count = 1;
  }

  GunTurn turn_{*this, {.IsComposed = true, .RollChance = 50, .RestBeforeStep = 1.33f}, &MoveCurve_1};
  SharedFire FireData_Main;
  SharedFire FireData_1, FireData_1_1, FireData_2, FireData_2_1;  // These are the grenades, the early pair first.
  SharedFire FireData_3, FireData_4;  // These bring the first group of his staff, and the two later ones.
  int Summon_Count = 0;
  int Attack_Count = 0;  // A grenade can come when this has reached 2.
};
COMPONENT(Monster_Battle_N_SC_Hikan);
