/*
 * Sets up the table of looks without equipment, keyed by character.
 */
#include "data/squad/CharSubInfo.h"

TABLE(CharSubInfo);
