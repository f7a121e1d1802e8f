/*
 * Checks the rows of all tables against the schema, the lists in `Rules` and each other.
 * `CheckTables` makes a `Checker` for each table and lets it `Know` its rows first, since a
 * reference may point to any table, even a later one. Only then come the checks of single tables,
 * the rules that name a table, the wider checks, and the names that the game needs. Faults are
 * refused where they stand and don't stop the rest.
 */
#include "tools/pack/tables/Checks.h"

#include <algorithm>
#include <set>

#include "engine/base/Text.h"
#include "tools/pack/tables/Rules.h"
#include "tools/pack/tables/TableView.h"

namespace Pack {
namespace {

// This is for faults that no row can be blamed for, such as a missing one.
Path FileOf(const Packer& packer, const std::string& table) { return packer.Content() / "tables" / (table + ".toml"); }

class Checker : TableView {
 public:
  using TableView::TableView;

  // Makes the rows known by their key, and by other columns that ids may name: "FireInfo.FireID".
  void Know() {
    std::set<std::string_view> keys;
    for (const TableRow& row : rows_) {
      if (!keys.insert(row.Cells[0]).second) Refuse(row, 0, "repeats the key " + row.Cells[0]);
      packer_.Known.Add(table_.Name, row.Cells[0]);
      // Each filled column whose name ends in ID is made known as well, the key's own column
      // included.
      for (size_t i = 0; i < row.Cells.size(); ++i)
        if (!row.Cells[i].empty() && table_.Columns[i].Name.ends_with("ID"))
          packer_.Known.Add(table_.Name + "." + table_.Columns[i].Name, row.Cells[i]);
    }
  }

  void Keys() {
    // Only the tables listed there need capitals: "Goose" is refused and "GOOSE" passes.
    const bool inCapitals = std::ranges::find(Rules::InCapitals, table_.Name) != std::end(Rules::InCapitals);
    for (const TableRow& row : rows_) {
      if (inCapitals && ToUpper(row.Cells[0]) != row.Cells[0]) Refuse(row, 0, row.Cells[0] + " isn't in capitals");
      // Rows that are only counted are found by what they belong to, which comes next.
      if (table_.Columns[0].Name == "Index" && row.Cells[1].empty()) Refuse(row, 1, "has no " + table_.Columns[1].Name);
    }
  }

  // Nothing of an item is a slip, and as a material it would keep a thing from ever being made.
  void Counts() {
    // A column "ItemID" is paired with "ItemCount" if the table has one. `Place` gives an index
    // past the columns for a name it doesn't find, and other columns get the same value, so both
    // are skipped. An empty or unreadable count is 0 and is refused wherever the id is filled.
    for (size_t i = 0; i < table_.Columns.size(); ++i) {
      const std::string& name = table_.Columns[i].Name;
      const size_t count =
          name.ends_with("ID") ? Place(name.substr(0, name.size() - 2) + "Count") : table_.Columns.size();
      if (count >= table_.Columns.size()) continue;
      for (const TableRow& row : rows_)
        if (!row.Cells[i].empty() && ParseNumber<int>(row.Cells[count]).value_or(0) < 1)
          Refuse(row, i, table_.Columns[count].Name + " is missing");
    }
  }

  // A row for each member, where members are the keys.
  void Members() {
    // A key type without members asks for nothing here, and the member "None" needs no row. This
    // asks `packer.Known`, so `Know` has to run first.
    for (const std::string& member : packer_.Classes.FindType(table_.Columns[0].Type)->Members)
      if (member != "None" && !packer_.Known.Has(table_.Name, member))
        packer_.Refuse(FileOf(packer_, table_.Name), 1, "has no row for " + member);
  }

  void References() {
    for (size_t i = 0; i < table_.Columns.size(); ++i) {
      const Schema::Column& column = table_.Columns[i];
      // The pool knows templates by their own name, and sprites are shown by theirs if the directory has them.
      std::string_view kind = column.To;
      if (kind == "template") kind = "pooled object";
      if (kind == "sprite") kind = "SpriteInfo";
      // A rule that fits replaces the check by the column's own kind, because it empties `kind`.
      // The loop goes on, so if several rules fit a column, its cells have to satisfy all of them.
      for (const Rules::Reference& rule : Rules::References)
        if (IsAbout(rule, column)) {
          References(i, rule.Kind, rule.Name);
          kind = {};
        }
      if (!kind.empty()) References(i, kind, "{}");
    }
  }

  // The column has to exist, as its place is used as an index without a check.
  void Filled(std::string_view column) {
    for (const TableRow& row : rows_)
      if (row.Cells[Place(column)].empty()) Refuse(row, 0, row.Cells[0] + " has no " + std::string(column));
  }

  void Chances(const Rules::Chance& rule) {
    std::map<std::string, double> sums;
    const size_t group = Place(rule.Group), chance = Place(rule.Column);
    for (const TableRow& row : rows_) {
      double& sum = sums[row.Cells[group]];
      const double before = sum;
      sum += ParseNumber<double>(row.Cells[chance]).value_or(0);
      // Only the row that crosses the limit is refused. Chances of 0.5, 0.4 and 0.3 reach 1.2 at
      // the third, and a fourth row finds the sum above it already. The 0.001 leaves room for
      // rounding. Rows of a group needn't stand together.
      if (sum > 1.001 && before <= 1.001)
        Refuse(row, chance, "the chances of " + row.Cells[group] + " are more than 1");
    }
  }

  // The numbers of each group have to run from `First` without a gap, in whatever order the rows
  // stand. If the rule names no column, the whole table is one group.
  void Numbers(const Rules::Numbering& rule) {
    std::map<std::string, std::map<int, const TableRow*>> groups;
    const size_t number = Place(rule.Number);
    for (const TableRow& row : rows_) {
      std::string group;
      for (const std::string_view column : Split(rule.Group, ','))
        if (!column.empty()) group += row.Cells[Place(column)] + " ";
      // The space after each cell keeps groups apart: "1" and "23" give "1 23 ", but "12" and "3"
      // give "12 3 ". An unreadable number counts as 0.
      const int value = ParseNumber<int>(row.Cells[number]).value_or(0);
      // The number is entered whether or not `Once` is set; a repeated one keeps the first row and
      // is a fault only with `Once`.
      if (!groups[group].emplace(value, &row).second && rule.Once)
        Refuse(row, number, "repeats the number " + row.Cells[number] + " of " + group);
    }
    for (const auto& [group, rows] : groups) {
      // The map is sorted by number. With a `First` of 1 and the numbers 1, 2 and 4, the 4 meets
      // an expected 3. The comparison has raised `expected` to 4 by then, so the message takes 1
      // off. Only the first gap of a group is reported, as the numbers after it would differ too.
      int expected = rule.First;
      for (const auto& [value, row] : rows)
        if (value != expected++) {
          Refuse(*row, number, group + "has no " + std::string(rule.Number) + " " + std::to_string(expected - 1));
          break;
        }
    }
  }

 private:
  // Checks each name in a column, after `Put` has built the full name from it. A list cell "A&B"
  // is looked up as A and as B. Empty parts are passed over, so an empty cell refers to nothing.
  void References(size_t column, std::string_view kind, std::string_view name) {
    const bool isList = packer_.Classes.FindType(table_.Columns[column].Type)->Is() == ValueKind::List;
    for (const TableRow& row : rows_) {
      const std::string_view cell = row.Cells[column];
      const bool isKey = column == 0;  // A row's own name is never split, so it may hold &.
      if (!isList && !isKey && cell.find('&') != std::string::npos) {
        Refuse(row, column, table_.Columns[column].Name + " names only one, so it can't hold &");
        continue;
      }
      for (const std::string_view part : isKey ? std::vector{cell} : Split(cell, '&')) {
        const std::string full = Put(name, row, part);
        if (!part.empty() && !Exists(kind, full))
          Refuse(row, column, table_.Columns[column].Name + ": no " + std::string(kind) + " \"" + full + "\"");
      }
    }
  }

  bool IsAbout(const Rules::Reference& rule, const Schema::Column& column) const {
    // Digits at the end are dropped, so a rule for "MaterialID" covers "MaterialID1" and
    // "MaterialID2" too. A rule has to name its column without them, or it fits none. A rule with
    // no column covers all sprite columns of its table.
    const std::string_view name(column.Name), unnumbered = name.substr(0, name.find_last_not_of("0123456789") + 1);
    return rule.Table == table_.Name && (rule.Column.empty() ? column.To == "sprite" : rule.Column == unnumbered);
  }

  // {} is the text itself, {SCName} another column of its row.
  std::string Put(std::string_view name, const TableRow& row, std::string_view part) const {
    std::string full;
    for (size_t at = 0; at < name.size(); ++at)
      if (name[at] == '{') {
        // With the pattern "{SCPath}/{}", a path of "UI" and the part "Icon" this gives "UI/Icon";
        // with an empty path the leading slash is cut, which leaves "Icon". Each { needs its },
        // and a column named between them has to exist.
        const size_t end = name.find('}', at);
        full += end == at + 1 ? part : row.Cells[Place(name.substr(at + 1, end - at - 1))];
        at = end;
      } else {
        full += name[at];
      }
    return full.starts_with('/') ? full.substr(1) : full;  // there may be no path
  }
};

}  // namespace

void CheckTables(Packer& packer, const Tables& tables) {
  std::map<std::string_view, Checker> all;
  // `Know` runs for each table as it is added, so this loop has to end before any `Members` or
  // `References` is called.
  for (const auto& [name, rows] : tables)
    all.emplace(name, Checker(packer, *packer.Classes.FindTable(name), rows)).first->second.Know();
  for (auto& [name, table] : all) {
    table.Keys();
    table.Members();
    table.Counts();
    table.References();
  }
  // A rule about a table that wasn't handed over is passed by, here and in the two loops below.
  for (const Rules::Numbering& rule : Rules::Numberings)
    if (const auto table = all.find(rule.Table); table != all.end()) table->second.Numbers(rule);
  for (const Rules::Chance& rule : Rules::Chances)
    if (const auto table = all.find(rule.Table); table != all.end()) table->second.Chances(rule);
  for (const Rules::Filled& rule : Rules::FilledColumns)
    if (const auto table = all.find(rule.Table); table != all.end()) table->second.Filled(rule.Column);
  CheckRelations(packer, tables);
  CheckGoods(packer, tables);
  CheckPromises(packer, tables);
  CheckRigs(packer, tables);

  for (const Rules::Required& needed : Rules::Needed) {
    // The table is what stands before the dot: "FireInfo.FireID" belongs to "FireInfo", and a kind
    // without a dot is the table itself. Kinds whose table has no class are skipped.
    const std::string table(needed.Kind.substr(0, needed.Kind.find('.')));
    if (!packer.Classes.FindTable(table)) continue;
    for (const std::string_view name : Split(needed.Names, ','))
      if (!packer.Known.Has(needed.Kind, name))
        packer.Refuse(FileOf(packer, table), 1, "the game needs " + std::string(needed.Kind) + " " + std::string(name));
  }
}

}  // namespace Pack
