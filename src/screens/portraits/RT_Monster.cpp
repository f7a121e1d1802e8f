/*
 * Registers the monster and survivor portraits, whose behaviour comes from their shared template.
 */
#include "screens/portraits/RT_Monster.h"

#include "world/interaction/InteractionObj.h"

COMPONENT(RT_Monster);
COMPONENT(RT_Survivor);
