#pragma once

#include <map>
#include <string>
#include <vector>

#include "tools/pack/tables/Records.h"

namespace Pack {

using Tables = std::map<std::string, std::vector<TableRow>, std::less<>>;

// Refuses what only shows when all tables are there: repeated keys, holes in numbered levels, and whatever is named and
// doesn't exist.
void CheckTables(Packer& packer, const Tables& tables);
void CheckRelations(Packer& packer, const Tables& tables);  // a part of that

}  // namespace Pack
