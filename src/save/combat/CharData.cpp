/*
 * Finds the table row that belongs to a character's id.
 */
#include "save/combat/CharData.h"

#include "data/squad/CharInfo.h"

const CharInfo* CharData::Data() const { return CHAR_INFO::Get(CharID); }
