/*
 * Holds just the `TABLE` line for the beds. `MaxGrade` compares a grade with the number of rows,
 * so a gap in the grades would break it.
 */
#include "data/supports/BedInfo.h"

TABLE(BedInfo);
