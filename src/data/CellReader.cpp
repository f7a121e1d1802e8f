/*
 * Splits a table's lines at the bars and turns the cells into the types that `Read` asks for.
 * `Start` sets a line, and from then on each conversion takes the next cell through `CurData`, so
 * a row must read its columns in the order of the file. Faults clear `fine_` until the next
 * `Start`. Groups find the reader through the static `current_`, so readers and groups form stacks
 * and must end in reverse order.
 */
#include "data/CellReader.h"

#include <utility>

#include "core/text/Cells.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"

CellReader::CellReader(std::string_view table, std::vector<Column>* columns)
    : table_(table), columns_(columns), outer_(current_) {
  current_ = this;
}

// The reader keeps only a view, so the text behind `line` must stay alive while the row is read.
// `number` counts from 0.
void CellReader::Start(std::string_view line, int number) {
  rest_ = line;
  line_ = number;
  fine_ = true;
  ended_ = false;
}

// The line `a||b` gives `a`, an empty cell and `b`. A fourth call finds `ended_` set, and logs
// only while `fine_` holds, so a short line is reported once.
std::string_view CellReader::CurData() {
  if (ended_) {
    if (fine_) LogDataError("the line ends before " + ColumnName());
    fine_ = false;
    return {};
  }
  const size_t end = rest_.find('|');
  const std::string_view cell = rest_.substr(0, end);
  ended_ = end == rest_.npos;
  if (!ended_) rest_.remove_prefix(end + 1);
  return cell;
}

// With group B2 inside group A1, the column `ID` becomes `A1B2ID`, but `ID#` becomes `ID2`, from
// the innermost group alone.
std::string CellReader::ColumnName() const {
  std::string name(column_);
  const size_t at = name.find('#');
  if (group_ && at != name.npos) return name.replace(at, 1, std::to_string(group_->number_));
  for (const Group* g = group_; g; g = g->outer_) name.insert(0, std::string(g->name_) + std::to_string(g->number_));
  return name;
}

CellReader::Group::Group(std::string_view name, int number) : name_(name), number_(number) {
  if (current_) outer_ = std::exchange(current_->group_, this);
}
CellReader::Group::~Group() {
  if (current_) current_->group_ = outer_;
}

void CellReader::LogDataError(std::string_view error) const {
  Log::Error(std::string(table_) + ", line " + std::to_string(line_ + 1) + ": " + std::string(error));
}
void CellReader::LogConvertError(std::string_view cell) {
  LogDataError(ColumnName() + " can't be \"" + std::string(cell) + '"');
}

// An empty cell gives the zero value silently; an unreadable one is logged too, but leaves `fine_`
// as it is. The deduced return type requires this definition to stand above its uses.
template <class Parse>
auto CellReader::Known(Parse parse) {
  const std::string_view cell = CurData();
  using Value = typename decltype(parse(cell))::value_type;
  if (cell.empty()) return Value();
  const auto value = parse(cell);
  if (!value) LogConvertError(cell);
  return value.value_or(Value());
}

// The flag is cleared inside the parse, which `Known` skips for an empty cell, so an empty vector
// or list doesn't cost the row.
template <class Parse>
auto CellReader::Needed(Parse parse) {
  return Known([&](std::string_view cell) {
    const auto value = parse(cell);
    fine_ &= value.has_value();
    return value;
  });
}

std::string CellReader::ToStrLine() {
  std::string text(CurData());
  // `LoadFile` splits the file at real line breaks, so a cell has to write one as a backslash and
  // an n.
  for (size_t at = 0; (at = text.find("\\n", at)) != text.npos; ++at) text.replace(at, 2, "\n");
  return text;
}

int32_t CellReader::ToInt() { return Known(ParseNumber<int32_t>); }
int64_t CellReader::ToLong() { return Known(ParseNumber<int64_t>); }
bool CellReader::ToBool() { return Known(Extension::ParseBool); }
float CellReader::ToFloat() { return Known(Extension::ParseSingle); }
double CellReader::ToDouble() { return Known(Extension::ParseDouble); }
Vec2 CellReader::ToVector2() { return Needed(Extension::ToVector2); }
Vec3 CellReader::ToVector3() { return Needed(Extension::ToVector3); }
Rect CellReader::ToRect() { return Needed(Extension::ToRect); }
Color CellReader::ToColor() {
  const std::string_view cell = CurData();
  const auto color = Extension::ParseColor(cell);
  if (!color && !cell.empty()) LogConvertError(cell);
  // The fallback is four zeros, whereas `Known` would give `Color()`.
  return color.value_or(Color{0, 0, 0, 0});
}
const ComponentClass* CellReader::ToType() { return Extension::ToType(CurData()); }
int CellReader::ToEnum(const EnumNames& names) {
  return Known([&](std::string_view cell) { return names.NumberOf(cell); });
}

std::vector<std::string> CellReader::ToStringArray() { return Extension::ToStringArray(CurData()); }
std::vector<int32_t> CellReader::ToInt32Array() { return Extension::ToInt32Array(CurData()); }
std::vector<int64_t> CellReader::ToInt64Array() { return Extension::ToInt64Array(CurData()); }
std::vector<float> CellReader::ToFloatArray() { return Extension::ToFloatArray(CurData()); }

std::vector<uint8_t> CellReader::ToBoolArray() {
  return Needed([](std::string_view cell) { return Extension::ToBoolArray(cell); });
}
std::vector<Vec2> CellReader::ToVector2Array() {
  return Needed([](std::string_view cell) { return Extension::ToVector2Array(cell); });
}
std::vector<Vec3> CellReader::ToVector3Array() {
  return Needed([](std::string_view cell) { return Extension::ToVector3Array(cell); });
}
std::vector<int> CellReader::ToEnumArray(const EnumNames& names) {
  return Needed([&](std::string_view cell) { return Extension::ToMemberArray(names, cell, '&'); });
}
