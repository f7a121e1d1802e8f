/*
 * Sets up the table of grenade launcher offsets; the header converts them.
 */
#include "data/weapons/GrenadeLauncherInfo.h"

TABLE(GrenadeLauncherInfo);
