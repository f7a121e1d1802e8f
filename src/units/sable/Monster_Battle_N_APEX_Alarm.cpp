#include "core/text/Format.h"
#include "engine/scene/ComponentClass.h"
#include "save/combat/FireData.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"

// The Klaxon is an alarm on a pole. It goes off once in its life, and then calls troops three times.
class Monster_Battle_N_APEX_Alarm : public EnemyChar {
 public:
  float SearchRadius() const override { return 4; }
  bool UseReceiveHelp() const override { return false; }
  void LoadShadow() override {}
  eAnimClipType GetClip_Idle() const override { return EnableAlarm ? eAnimClipType::Action_01 : eAnimClipType::Idle; }

  void InitAIBattle() override {
    const int level = Level() >= 7 && Level() <= 9 ? Level() : 6;
    FireData_1 = Summons(Format("M67001V{0}-1", level));
    FireData_2 = Summons(Format("M67001V{0}-2", level));
    FireData_3 = Summons(Format("M67001V{0}-3", level));
    Summon = 0;
    EnableAlarm = false;
  }

  void SetState(eState state) override {
    EnemyChar::SetState(state);
    EnableAlarm = state == eState::Battle;
    Play(GetClip_Idle(), AnimTrackBase(), true);
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (std::exchange(Summon, 1) != 0) return;
    for (int call = 0; call < Calls; ++call) {
      const SharedFire& troops = !Chance(66) ? FireData_3 : Chance(50) ? FireData_1 : FireData_2;
      PlaySalvo(troops->FireCount(), troops, false, 1);
      PlayDelay(DelayTime);
    }
  }

 private:
  static constexpr int Calls = 3;
  static constexpr float DelayTime = 20;  // It waits this many seconds after each call.

  SharedFire FireData_1, FireData_2, FireData_3;
  int Summon = 0;  // This becomes 1 when the calls have been queued.
  bool EnableAlarm = false;
};
COMPONENT(Monster_Battle_N_APEX_Alarm);
