/*
 * Sets up the table of shield hit boxes, with no lookups of its own.
 */
#include "data/weapons/ShieldInfo.h"

TABLE(ShieldInfo);
