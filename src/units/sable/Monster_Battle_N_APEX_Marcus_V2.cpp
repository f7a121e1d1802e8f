#include "engine/scene/ComponentClass.h"
#include "units/sable/MarcusFight.h"

// This is Pell at Stairfoot, where he holds one of the three seals. He has wider strokes and better troops.
class Monster_Battle_N_APEX_Marcus_V2 : public MarcusFight {
 public:
  Monster_Battle_N_APEX_Marcus_V2() : MarcusFight({eEventType::Meet_Marcus, eEventType::Kill_Marcus}) {}

 private:
  void Arm() override {
    MarcusFight::Arm();
    FireData_1 = Weapon("MA3001-1");
    FireData_3 = Summons("MA3001-3");
    FireData_3_1 = Summons("MA3001-3V1");
  }
};
COMPONENT(Monster_Battle_N_APEX_Marcus_V2);
