#include "engine/scene/ComponentClass.h"
#include "units/enemy/Radio.h"
#include "units/sable/MarcusFight.h"

// This is Pell away from the story, on a tour of inspection. His rounds are shorter, and his third call brings a
// gunship instead of a plane full of troops.
class Monster_Battle_N_APEX_Marcus_V1 : public MarcusFight {
  void Arm() override {
    const std::string rank = Level() >= 10 ? "Lv10" : Level() == 9 ? "Lv9" : "";
    FireData_1 = Weapon("M65001-1");
    FireData_2 = Weapon("M65001-2");
    FireData_3 = Summons("M64001-3V1" + rank);
    FireData_4 = Weapon("M65001-3" + rank);
    FireData_5 = Weapon("M65001-4");
  }

  void CallInPhase(int phase) override {
    if (phase == 3)
      Radio::Call(*this, FireData_4);
    else
      Radio::CallTroops(*this, FireData_3);
  }

  int GunTurns() const override { return 1; }
  void PlaySkillTurn() override { PlaySkillShots(2, 1, 4); }
  void CallBombardment() override { Radio::CallBombardment(*this, FireData_2, {2, 2.4f, 2.8f, 3.2f, 3.6f, 4}); }
  void CallStrafingRun() override { Radio::CallStrafingRun(*this, FireData_5, 3); }

  SharedFire FireData_5;  // This is his strafing run, since `FireData_4` is the gunship in this form.
};
COMPONENT(Monster_Battle_N_APEX_Marcus_V1);
