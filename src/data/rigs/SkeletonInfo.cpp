/*
 * Sets up the table of skeletons, which is read by key.
 */
#include "data/rigs/SkeletonInfo.h"

TABLE(SkeletonInfo);
