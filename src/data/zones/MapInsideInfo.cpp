/*
 * Sets up the table of building interiors, with no lookups of its own.
 */
#include "data/zones/MapInsideInfo.h"

TABLE(MapInsideInfo);
