#pragma once

#include <deque>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "tools/pack/Schema.h"
#include "tools/pack/Toml.h"

namespace Pack {

class Scope;

// A `TableRow` is a row as the game reads it, together with where each of its cells was written.
struct TableRow {
  std::vector<std::string> Cells;
  std::vector<toml::source_region> Sources;
};

// `Records` makes the rows of one table from its records:
//
//   [default]                     what every row of the file has unless it says otherwise
//   Durability = 100
//   [[row]]
//   ItemID = "10001"
//   Option = [{Type = "Range", Value = "0.4 units"}]      Option1Type, Option1Value
//   "Option#Value" = [40]                                  the same for one column
//   [[row]]
//   from = "10001"                what it doesn't say itself it has from that row above
//   levels = 8                    a row for n = 1 to 8, or for [from, to]
//   ItemID = "100{n:2}"
//   ItemGrade = [1, 1, 2, 3, 3, 4, 4, 5]       a list where one value is due has one for each n
//   damage = 20                   a small letter: no column, but a value for formulas, see Scope
//   DamageQ = ["damage * Growth", "damage * Growth * Sound"]
//   [[row]]
//   RandItemID = "Burr"
//   each = [{ItemID = "50001"}, {ItemID = "50002"}]        a row for each, n = 1, 2, ..., with all else in common
//   [[row]]
//   ItemID = "{each}"
//   each = ["50003", "50004"]     the same where just one thing differs
//
// A `sort = "DisplayOrder"` above all of this orders the file's rows by that column, lowest first.
//
// `sprites` makes a row for each sprite of an atlas, called {sprite}. Rows whose key is a number are counted if they
// don't say it. Where a table is a folder, the `[default]` in its `default.toml` holds for all of its files.
class Records {
 public:
  Records(Packer& packer, const Schema::Table& table, const toml::table& curves)
      : packer_(packer), table_(table), curves_(curves) {}

  static bool HoldsDefaults(const Path& file) { return file.stem() == "default"; }  // Such a file has to be read first.
  void Read(const Path& file, const toml::table& source);

  std::vector<TableRow> Rows;

 private:
  using Values = std::map<std::string, const toml::node*, std::less<>>;

  void Sort(std::vector<TableRow>::iterator first, const toml::node& by);
  void Record(Values values, const toml::table& record);
  void Repeat(Values values, const toml::table& record, std::optional<double> place);
  void Make(const Values& values, const toml::table& record, std::optional<double> n);
  void Fill(TableRow& row, const std::string& name, const toml::node& value, Scope& scope);
  std::string Cell(const Schema::Type& type, const toml::node& value, Scope& scope, bool lines) const;
  const Schema::Column* Column(std::string_view name) const;
  void Refuse(const toml::source_region& where, std::string_view why);

  Packer& packer_;
  const Schema::Table& table_;
  const toml::table& curves_;
  Values defaults_;
  std::map<std::string, Values, std::less<>> written_;
  std::deque<toml::value<std::string>> sprites_;
};

}  // namespace Pack
