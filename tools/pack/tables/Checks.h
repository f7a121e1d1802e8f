#pragma once

#include <vector>

#include "tools/pack/tables/TableView.h"

namespace Pack {

// `CheckTables` refuses faults that show only when all tables are there: repeated keys, holes in numbered levels, and
// names of what doesn't exist.
void CheckTables(Packer& packer, const Tables& tables);
void CheckRelations(Packer& packer, const Tables& tables);  // `CheckTables` calls this for the relations between rows.
// `CheckTables` calls this for items that nobody can get, that serve nothing or that pay for being taken apart.
void CheckGoods(Packer& packer, const Tables& tables);
// `CheckTables` calls this for stats that change nothing, and for pooled templates that nobody ever sees.
void CheckPromises(Packer& packer, const Tables& tables);
// `CheckTables` calls this for all that names a part of a figure.
void CheckRigs(Packer& packer, const Tables& tables);

// `MeasureHitBoxes` writes the boxes that bullets hit into the rows of SkeletonInfo, as their figures are drawn.
void MeasureHitBoxes(Packer& packer, const Schema::Table& table, std::vector<TableRow>& rigs);

}  // namespace Pack
