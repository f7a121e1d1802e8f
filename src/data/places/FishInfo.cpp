/*
 * Registers the table of fish, which is read through its accessor alone.
 */
#include "data/places/FishInfo.h"

TABLE(FishInfo);
