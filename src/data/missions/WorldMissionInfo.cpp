/*
 * Registers the table of world missions, which needs no lookups beyond the accessor's.
 */
#include "data/missions/WorldMissionInfo.h"

TABLE(WorldMissionInfo);
