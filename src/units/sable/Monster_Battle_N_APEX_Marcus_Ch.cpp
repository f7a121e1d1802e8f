#include "engine/scene/ComponentClass.h"
#include "units/sable/MarcusFight.h"

// In a challenge Pell fights as he did the first time, but has nothing to say and nowhere to go.
class Monster_Battle_N_APEX_Marcus_Ch : public MarcusFight {};
COMPONENT(Monster_Battle_N_APEX_Marcus_Ch);
