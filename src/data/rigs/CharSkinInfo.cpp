/*
 * Sets up the table of skin slots, which is read by key.
 */
#include "data/rigs/CharSkinInfo.h"

TABLE(CharSkinInfo);
