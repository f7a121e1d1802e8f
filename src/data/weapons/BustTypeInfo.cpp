/*
 * Sets up the table of bursts, with no lookups of its own.
 */
#include "data/weapons/BustTypeInfo.h"

TABLE(BustTypeInfo);
