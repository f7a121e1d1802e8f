/*
 * Indexes the ways to fire by `IsCharUse`, and `GetList` returns the matching rows as a new
 * vector.
 */
#include "data/weapons/FireTypeInfo.h"

TABLE(FireTypeInfo);

static const RowIndex byCharUse(&FireTypeInfo::IsCharUse);

std::vector<const FireTypeInfo*> FIRE_TYPE_INFO::GetList(bool isCharUse) { return byCharUse[isCharUse]; }
