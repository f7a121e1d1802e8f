#pragma once

#include "world/npcs/Survivor.h"

// The behaviour of a survivor: he notices foes like anybody else, but does nothing about them.
class Monster_NPC_Survivor : public Survivor {};
