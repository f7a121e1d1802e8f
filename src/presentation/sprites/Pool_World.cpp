/*
 * Registers the component, whose methods are all defined in its class.
 */
#include "presentation/sprites/Pool_World.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(Pool_World);
