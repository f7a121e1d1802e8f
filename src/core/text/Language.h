#pragma once

#include "engine/base/Enumeration.h"

// The languages stand in the order of the text table's columns.
ENUMERATION(eLanguage, KOR, ENG, JPN, CHT, IDN, FRC, DEU, RUS, THA, ESP, PRT, VNM, POL, ITA)
