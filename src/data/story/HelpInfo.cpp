/*
 * Holds just the `TABLE` line for the help pages, whose lookups come unchanged from `Accessor`.
 */
#include "data/story/HelpInfo.h"

TABLE(HelpInfo);
