/*
 * Holds just the `TABLE` line for the scenes, whose lookups come unchanged from `Accessor`.
 */
#include "data/story/TimeLineInfo.h"

TABLE(TimeLineInfo);
