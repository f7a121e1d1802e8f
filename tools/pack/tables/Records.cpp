/*
 * Records written in TOML become rows of text cells that fit the columns of one table. Read lays
 * the defaults under each [[row]], Record and Repeat multiply it by parts, levels or sprites, Make
 * builds one row, and Fill finds the column for each value, which Cell checks and prints. Rows,
 * the defaults and the values of finished rows carry over from one call of Read to the next, so
 * the order of files and records matters. Values are held as pointers into the parsed TOML, which
 * therefore has to outlive them.
 */
#include "tools/pack/tables/Records.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <limits>
#include <stdexcept>

#include "engine/base/Math.h"
#include "engine/base/Text.h"
#include "tools/pack/tables/Formula.h"

namespace Pack {
namespace {

// These steer how a record is repeated, so Make doesn't complain when no formula asks for them.
constexpr std::string_view Words[] = {"from", "levels", "each", "sprites", "n"};

bool IsColumn(std::string_view name) { return std::isupper(static_cast<unsigned char>(name[0])); }

// What is laid later wins, name by name: a list or table is replaced as a whole, not merged.
void Lay(auto& values, const toml::table& over) {
  for (const auto& [name, value] : over) values.insert_or_assign(std::string(name.str()), &value);
}

// The last digits are dropped to hide rounding errors: 0.1 + 0.2 is printed as 0.3.
std::string Printed(double number, ValueKind kind) {
  char text[40];
  std::snprintf(text, sizeof text, kind == ValueKind::Float ? "%.7g" : "%.15g", number + 0.);  // + 0 for -0
  return text;
}

}  // namespace

void Records::Refuse(const toml::source_region& where, std::string_view why) {
  packer_.Refuse(where.path ? *where.path : "", static_cast<int>(where.begin.line), why);
}

// The answer points into table_.Columns, since callers subtract the start of that list to get the
// index of the cell.
const Schema::Column* Records::Column(std::string_view name) const {
  const auto column = std::ranges::find(table_.Columns, name, &Schema::Column::Name);
  return column == table_.Columns.end() ? nullptr : &*column;
}

void Records::Read(const Path& file, const toml::table& source) {
  // If the file holds defaults, common is the shared set, and its [default] reaches the files read
  // later. Otherwise it is a copy that ends with this file.
  Values own = defaults_, &common = HoldsDefaults(file) ? defaults_ : own;
  for (const auto& [name, value] : source)
    if (name == "default" && value.is_table())
      Lay(common, *value.as_table());
    else if (name != "sort" && (name != "row" || !value.is_array_of_tables()))
      packer_.Refuse(file, LineOf(value), "is neither [default] nor [[row]]");
  // Only the rows of this file get sorted. An index is kept instead of an iterator, because adding
  // rows can move the whole list.
  const auto before = static_cast<ptrdiff_t>(Rows.size());
  if (const toml::array* const records = source["row"].as_array())
    for (const toml::node& record : *records)
      if (record.is_table()) Record(common, *record.as_table());
  if (const toml::node* const by = source.get("sort")) Sort(Rows.begin() + before, *by);
}

void Records::Sort(std::vector<TableRow>::iterator first, const toml::node& by) {
  const Schema::Column* const column = Column(by.value_or(std::string_view()));
  if (!column || packer_.Classes.FindType(column->Type)->Is() != ValueKind::Int)
    return Refuse(by.source(), "sort names a column of whole numbers");
  const auto at = static_cast<size_t>(column - table_.Columns.data());
  // Rows with equal numbers keep the order in which they were written, and an empty cell counts as
  // 0.
  std::stable_sort(first, Rows.end(), [at](const TableRow& left, const TableRow& right) {
    return std::atoi(left.Cells[at].c_str()) < std::atoi(right.Cells[at].c_str());
  });
}

void Records::Record(Values values, const toml::table& record) {
  if (const toml::node* const from = record.get("from")) {
    const auto base = written_.find(from->value_or(std::string_view()));
    if (base == written_.end()) return Refuse(from->source(), "there is no such row above");
    // The base brings its values as they were written, not its finished cells, so its formulas are
    // worked out anew with the n of this row. Its levels come along too, unless this record gives
    // others.
    values = base->second;
  }
  Lay(values, record);
  const auto each = values.find("each");
  const toml::array* const parts = each == values.end() ? nullptr : each->second->as_array();
  if (!parts) return Repeat(std::move(values), record, {});
  // The list must not reach the rows, where a later "from" would repeat it once more. The pointer
  // parts stays good, as it points into the TOML and not into values.
  values.erase(each);
  double place = 0;
  for (const toml::node& part : *parts) {
    Values own = values;
    if (part.is_table())
      Lay(own, *part.as_table());
    else
      own["each"] = &part;
    // The place in the list serves as n: each = ["Red", "Blue"] makes a row with n = 1 and one
    // with n = 2. A part that is a table stands in for the record, so faults are reported where it
    // is written.
    Repeat(std::move(own), part.is_table() ? *part.as_table() : record, ++place);
  }
}

void Records::Repeat(Values values, const toml::table& record, std::optional<double> place) {
  const auto levels = values.find("levels"), sprites = values.find("sprites");
  if (levels != values.end()) {
    const toml::node_view<const toml::node> range(levels->second);
    // A plain 3 has no entries and so runs from 1 to 3, while [2, 5] runs from 2 to 5. Anything
    // else, such as a text, ends at 0 and is refused below.
    const int64_t from = range[0].value_or(1), to = range[1].value_or(range.value_or(0));
    if (to < from) Refuse(levels->second->source(), "levels are a number or [from, to]");
    for (int64_t n = from; n <= to; ++n) Make(values, record, static_cast<double>(n));
  } else if (sprites != values.end()) {
    const std::string atlas = sprites->second->value_or(std::string());
    if (!packer_.Known.Has("atlas", atlas)) Refuse(sprites->second->source(), "no atlas " + atlas);
    for (const std::string& name : packer_.Known.All("sprite", atlas + "/")) {
      if (name == "Empty") continue;  // every atlas has one
      // Values hold only pointers, so the name needs a node that outlasts this loop: a later row
      // may copy these values by "from".
      values["sprite"] = &sprites_.emplace_back(name);
      Make(values, record, {});
    }
  } else {
    Make(values, record, place);
  }
}

void Records::Make(const Values& values, const toml::table& record, std::optional<double> n) {
  // An n written in the record beats the level or place that Repeat hands over.
  if (const auto own = values.find("n"); own != values.end()) n = own->second->value<double>();
  Scope scope(curves_, n);
  for (const auto& [name, value] : values) scope.Set(name, *value);

  const size_t count = table_.Columns.size();
  // Each cell starts with the place of the whole record, so even one that is never filled has a
  // source to report.
  TableRow row{std::vector<std::string>(count), std::vector(count, record.source())};
  for (const auto& [name, value] : values)
    if (IsColumn(name)) Fill(row, name, *value, scope);
  // This has to follow Fill, which works out the formulas. Only names in the record itself are
  // refused; a default may go unused in some rows.
  for (const std::string& name : scope.Unused())
    if (record.contains(name) && std::ranges::find(Words, name) == std::end(Words))
      Refuse(record.get(name)->source(), "nothing uses " + name);

  for (size_t i = 0; i < count; ++i) {
    // An empty cell would read as the member of the value 0, whatever that is.
    const auto& members = packer_.Classes.FindType(table_.Columns[i].Type)->Members;
    if (row.Cells[i].empty() && std::ranges::find(members, "None") != members.end()) row.Cells[i] = "None";
  }
  const bool counted = packer_.Classes.FindType(table_.Columns[0].Type)->Is() == ValueKind::Int;
  // The count goes on through all files: after four rows, the next one without a number gets 5.
  if (row.Cells[0].empty() && counted) row.Cells[0] = std::to_string(Rows.size() + 1);
  // A first column that was given but failed has been refused in Fill already.
  if (row.Cells[0].empty() && !values.contains(table_.Columns[0].Name))
    Refuse(record.source(), "has no " + table_.Columns[0].Name);
  written_.emplace(row.Cells[0], values);
  Rows.push_back(std::move(row));
}

// A name that is no column stands for numbered ones; where the number goes is marked by a #, or else at the end.
void Records::Fill(TableRow& row, const std::string& name, const toml::node& value, Scope& scope) {
  if (const Schema::Column* const column = Column(name)) {
    const auto at = static_cast<size_t>(column - table_.Columns.data());
    row.Sources[at] = value.source();
    // Faults in formulas and cells are thrown without a place; here they get the column's name and
    // source, and the cell stays empty.
    try {
      row.Cells[at] = Cell(*packer_.Classes.FindType(column->Type), value, scope, column->Lines);
    } catch (const std::runtime_error& error) {
      Refuse(value.source(), name + ": " + error.what());
    }
    return;
  }
  const toml::array* const items = value.as_array();
  // A list that is too long ends here too: if the columns stop at Item2, a third entry looks for
  // Item3 and is refused.
  if (!items) return Refuse(value.source(), table_.Name + " has no column " + name);
  const size_t mark = std::min(name.find('#'), name.size());
  const auto numbered = [&](size_t number) {
    // "Item#Count" becomes "Item1Count", and "Item" becomes "Item1". Without a # the mark is the
    // length of the name, and the min keeps substr from starting beyond the end.
    return name.substr(0, mark) + std::to_string(number) + name.substr(std::min(mark + 1, name.size()));
  };
  const std::string zero = numbered(0);
  // Numbers start at 0 only if some column begins that way, such as "Item0" or "Item0Count".
  const size_t first =
      std::ranges::any_of(table_.Columns, [&](const Schema::Column& column) { return column.Name.starts_with(zero); })
          ? 0
          : 1;
  for (size_t i = 0; i < items->size(); ++i) {
    const toml::node& item = (*items)[i];
    // A table adds its keys to the numbered name: under "Material", the first entry { ID = 7 }
    // fills "Material1ID".
    if (const toml::table* const group = item.as_table())
      for (const auto& [part, cell] : *group) Fill(row, numbered(first + i) + std::string(part.str()), cell, scope);
    else
      Fill(row, numbered(first + i), item, scope);
  }
}

std::string Records::Cell(const Schema::Type& type, const toml::node& written, Scope& scope, bool lines) const {
  const bool whole = type.Is() == ValueKind::List || type.Is() == ValueKind::Record;
  // A list for a plain column means one entry for each n: [10, 20, 30] gives 20 at n = 2. Lists
  // and records need the whole array as their own content.
  const toml::node& value = whole ? written : scope.Step(written);
  const auto wrong = [&] { return std::runtime_error("is no " + type.Name); };
  const auto text = value.value<std::string_view>();
  switch (type.Is()) {
    case ValueKind::Bool:
      if (!value.is_boolean()) throw wrong();
      return value.ref<bool>() ? "true" : "false";
    case ValueKind::Int: {
      if (!text && !value.is_integer()) throw wrong();
      const double number = text ? std::nearbyint(scope.Number(*text)) : value.value_or(0.);
      // The bound is the same on both sides, so -2147483647 is the lowest number that passes.
      if (std::abs(number) > std::numeric_limits<int32_t>::max()) throw wrong();
      return std::to_string(static_cast<int32_t>(number));
    }
    case ValueKind::Float:
    case ValueKind::Double:
      if (!text && !value.is_number()) throw wrong();
      return Printed(text ? scope.Number(*text) : value.value_or(0.), type.Is());
    case ValueKind::Enum: {
      const std::string member = text ? scope.Text(*text) : "";
      if (std::ranges::find(type.Members, member) == type.Members.end())
        throw std::runtime_error("\"" + member + "\" is no " + type.Name);
      return member;
    }
    case ValueKind::Text: {
      if (!text) throw wrong();
      std::string cell = scope.Text(*text);
      // A line break becomes a backslash and an n where the column allows lines; elsewhere the
      // next check refuses it.
      for (size_t at; lines && (at = cell.find('\n')) != cell.npos;) cell.replace(at, 1, "\\n");
      if (cell.find_first_of("|\r\n") != cell.npos) throw std::runtime_error("a cell can't hold | or a new line");
      // Texts of one line are kept scrambled, which goes by single UTF-16 units.
      if (!lines && ToUtf16(cell).size() != ToUtf32(cell).size())
        throw std::runtime_error("a cell can't hold a letter beyond U+FFFF");
      return cell;
    }
    case ValueKind::List: {
      const Schema::Type& item = *packer_.Classes.FindType(type.Item);
      const toml::array* const items = value.as_array();
      std::string cell;
      // A single value counts as a list of one, and an empty array gives an empty cell.
      for (size_t i = 0; i < (items ? items->size() : 1); ++i) {
        const std::string part = Cell(item, items ? (*items)[i] : value, scope, false);
        if (part.find('&') != part.npos) throw std::runtime_error("a part of a list can't hold &");
        cell += (i ? "&" : "") + part;
      }
      return cell;
    }
    case ValueKind::Record: {
      Color colour;
      // A colour is kept as it was written; reading it only proves that it is one.
      if (type.Name == "Color") return text && Color::FromText(*text, colour) ? std::string(*text) : throw wrong();
      const toml::array* const parts = value.as_array();
      if (!parts || parts->size() != type.Fields.size()) throw wrong();
      std::string cell;
      // Each part may be a formula, and [1, "5 / 2", 3] becomes "(1, 2.5, 3)".
      for (const toml::node& part : *parts)
        cell += (cell.empty() ? "(" : ", ") + Cell(*packer_.Classes.FindType("float"), part, scope, false);
      return cell + ")";
    }
    default:
      throw wrong();
  }
}

}  // namespace Pack
