/*
 * Sets up the table of laser pointers; the header converts their offsets.
 */
#include "data/weapons/LaserPointInfo.h"

TABLE(LaserPointInfo);
