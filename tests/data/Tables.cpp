/*
 * Builds a folder of packed tables for a test and points Resources at it. Rows written as
 * Name=value become full lines, which are packed, written and loaded. The constructor remembers
 * the previous folder and the destructor returns to it, so Tables objects may nest, as long as the
 * inner one ends first.
 */
#include "tests/data/Tables.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <map>

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "data/DataManager.h"
#include "data/DataParserChecker.h"
#include "data/texts/CommonInfo.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"

namespace {

// Puts the named cells into column order and leaves the others blank. With columns K, A and B, the
// row "B=5" with number 7 becomes "7||5|". The number is written first, so a row that names its
// first column overwrites it.
std::string Line(const std::vector<Column>& columns, std::string_view row, size_t number) {
  std::vector<std::string> cells(columns.size());
  cells[0] = std::to_string(number);
  for (const std::string_view part : Split(row, '|')) {
    const std::string_view name = part.substr(0, part.find('='));
    const auto column = std::ranges::find(columns, name, &Column::Name);
    // Without an equals sign, find gives npos and name is the whole part, so this also catches a
    // cell that has no value.
    if (column == columns.end() || name == part) {
      ADD_FAILURE() << "no column " << name;
      continue;
    }
    cells[static_cast<size_t>(column - columns.begin())] = part.substr(name.size() + 1);
  }
  std::string line;
  for (const std::string& cell : cells) line += cell + "|";
  return line + "\n";
}

using Lines = std::map<std::string, std::string>;

// The added line break lets the first line match like the others, and makes the position found
// equal to the line's start in the unprefixed table. The key must include its bar, or "A" would
// also match "AB|".
void DropRow(std::string& table, const std::string& keyCell) {
  const size_t start = ('\n' + table).find('\n' + keyCell);
  if (start != std::string::npos) table.erase(start, table.find('\n', start) + 1 - start);
}

void AddRows(Lines& lines, Tables::Content tables, size_t firstNumber, bool replace) {
  for (const auto& [name, rows] : tables) {
    const auto table = std::ranges::find(TableClass::All(), name, &TableClass::Name);
    if (table == TableClass::All().end()) {
      ADD_FAILURE() << "no table " << name;
      continue;
    }
    const auto columns = table->Columns();
    for (size_t i = 0; i < rows.size(); ++i) {
      const std::string line = Line(columns, rows[i], firstNumber + i);
      // An added row with the same key as an earlier one, present or added, takes its place.
      // Without replace, both stay.
      if (replace) DropRow(lines[name], line.substr(0, line.find('|') + 1));
      lines[name] += line;
    }
  }
}

Lines PresentLines() {
  Lines lines;
  for (const TableClass& table : TableClass::All())
    if (const auto stored = Resources::Text("Data/" + std::string(table.Name)))
      lines[std::string(table.Name)] = *Util::DecryptString(*stored, DataSecurity::Tables.Key, DataSecurity::Tables.IV);
  return lines;
}

std::filesystem::path PackIntoNewFolder(const Lines& lines) {
  // The process ID keeps test programs running side by side apart, and the count does so for
  // several Tables in one program.
  static int count = 0;
  const std::string name = "tables" + std::to_string(getpid()) + "-" + std::to_string(++count);
  const auto folder = std::filesystem::path(testing::TempDir()) / name;
  std::filesystem::create_directories(folder / "Data");
  for (const auto& [path, text] : DataParserChecker::Pack(lines)) std::ofstream(folder / (path + ".txt")) << text;
  return folder;
}

}  // namespace

Tables::Tables(Content tables) : outer_(Resources::Folder()) {
  Lines lines;
  AddRows(lines, tables, 1, false);
  Resources::Folder(PackIntoNewFolder(lines).string());
  Reload();
}

Tables::Tables(Added, Content tables) : outer_(Resources::Folder()) {
  // Rows without a key get their number as one, so counting starts far above the numbers that
  // present rows are likely to use.
  constexpr size_t firstFreeNumber = 1'000'000;
  // Must be read before the folder changes, since it goes through Resources.
  Lines lines = PresentLines();
  AddRows(lines, tables, firstFreeNumber, true);
  const auto folder = PackIntoNewFolder(lines);
  // Everything beside Data is linked rather than copied. Data itself already exists in the new
  // folder and is passed over.
  for (const auto& entry : std::filesystem::directory_iterator(outer_))
    if (const auto link = folder / entry.path().filename(); !exists(link)) create_symlink(entry.path(), link);
  Resources::Folder(folder.string());
}

Tables::~Tables() {
  DataManager::Clear();
  // Comes before the switch back, or it would delete the outer folder. Links are removed without
  // touching what they point to. Nothing is loaded again here, so the outer tables need a Reload
  // to be used afterwards.
  std::filesystem::remove_all(Resources::Folder());
  Resources::Folder(outer_);
}

std::filesystem::path Tables::File(std::string_view rowClass) {
  return std::filesystem::path(Resources::Folder()) / "Data" / (std::string(rowClass) + ".txt");
}

void Tables::Reload() {
  COMMON_INFO::Cached.clear();
  DataManager::Clear();
  DataManager::Create();
}
