#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Text.h"
#include "tools/pack/tables/Records.h"

namespace Pack {

using Tables = std::map<std::string, std::vector<TableRow>, std::less<>>;

// A `TableView` gives a check the rows of one table. It finds cells by column name, and reports faults at the line that
// wrote them.
class TableView {
 public:
  TableView(Packer& packer, const Schema::Table& table, const std::vector<TableRow>& rows)
      : packer_(packer), table_(table), rows_(rows) {}

  // A table without a source has no rows.
  static TableView Of(Packer& packer, const Tables& tables, std::string_view name) {
    static const std::vector<TableRow> none;
    const auto rows = tables.find(name);
    return {packer, *packer.Classes.FindTable(name), rows == tables.end() ? none : rows->second};
  }

  const std::vector<TableRow>& Rows() const { return rows_; }
  const TableRow* Find(std::string_view key) const {
    const auto found = std::ranges::find_if(rows_, [&](const TableRow& row) { return row.Cells[0] == key; });
    return found == rows_.end() ? nullptr : &*found;
  }
  size_t Place(std::string_view column) const {
    const auto found = std::ranges::find(table_.Columns, column, &Schema::Column::Name);
    return static_cast<size_t>(found - table_.Columns.begin());
  }
  const std::string& Text(const TableRow& row, std::string_view column) const { return row.Cells.at(Place(column)); }
  int Number(const TableRow& row, std::string_view column) const {
    return ParseNumber<int>(Text(row, column)).value_or(0);
  }
  float Real(const TableRow& row, std::string_view column) const {
    return ParseNumber<float>(Text(row, column)).value_or(0);
  }
  bool Flag(const TableRow& row, std::string_view column) const { return ToUpper(Text(row, column)) == "TRUE"; }

  // Either may have alternatives. A kind can be an enumeration; what is no kind at all stands for itself:
  // "DialogueInfo|End".
  bool Exists(std::string_view kinds, std::string_view names) const {
    return std::ranges::any_of(Split(kinds, '|'), [&](std::string_view kind) {
      const Schema::Type* const type = packer_.Classes.FindType(kind);
      return std::ranges::any_of(Split(names, '|'), [&](std::string_view name) {
        return name == kind || packer_.Known.Has(kind, name) ||
               (type && std::ranges::find(type->Members, name) != type->Members.end());
      });
    });
  }

  void Refuse(const TableRow& row, size_t cell, std::string_view why) const {
    const toml::source_region& source = row.Sources[cell];
    packer_.Refuse(source.path ? *source.path : "", static_cast<int>(source.begin.line), why);
  }
  void Refuse(const TableRow& row, std::string_view column, std::string_view why) const {
    Refuse(row, Place(column), why);
  }

 protected:
  Packer& packer_;
  const Schema::Table& table_;
  const std::vector<TableRow>& rows_;
};

}  // namespace Pack
