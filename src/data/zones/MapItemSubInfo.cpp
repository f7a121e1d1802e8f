/*
 * Defines the table of harmful ground and adds no lookups of its own.
 */
#include "data/zones/MapItemSubInfo.h"

TABLE(MapItemSubInfo);
