/*
 * Makes Monster_NPC_Survivor a component; its behaviour all comes from Survivor.
 */
#include "world/npcs/Monster_NPC_Survivor.h"

#include "world/interaction/InteractionObj.h"

COMPONENT(Monster_NPC_Survivor);
