#pragma once

#include <vector>

#include "tools/pack/tables/TableView.h"

namespace Pack {

// Refuses what only shows when all tables are there: repeated keys, holes in numbered levels, and whatever is named and
// doesn't exist.
void CheckTables(Packer& packer, const Tables& tables);
void CheckRelations(Packer& packer, const Tables& tables);  // a part of that
void CheckRigs(Packer& packer, const Tables& tables);       // another: all that names a part of a figure

// Writes the boxes that bullets hit into the rows of SkeletonInfo, as their figures are drawn.
void MeasureHitBoxes(Packer& packer, const Schema::Table& table, std::vector<TableRow>& rigs);

}  // namespace Pack
