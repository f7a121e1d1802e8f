/*
 * Measures how long `DataManager::Create` takes with full tables. `Loading` makes up rows for each
 * table class, with a value that suits each column's type, packs them and writes them into a
 * temporary folder. `Resources` points there only for the measurement and gets its old folder back
 * afterwards.
 */
#include <filesystem>
#include <fstream>
#include <map>

#include "benchmarks/Bench.h"
#include "data/DataManager.h"
#include "data/DataParserChecker.h"
#include "engine/base/Resources.h"
#include "tools/play/TemporaryFolder.h"

namespace {

std::string Cell(const Column& column, size_t place, size_t row) {
  // The first column is the key. Where it is an enum, row n takes the name of member n, so
  // `Loading` must not ask for more rows than there are members.
  if (place == 0)
    return column.Type().Names ? std::string(column.Type().Names->Members()[row].Name) : std::to_string(row);
  if (column.Lines) return "Hold the line until the tilt-rotor is here.";
  switch (column.Type().Kind) {
    case ValueKind::Text:
      return "S_" + column.Name;
    case ValueKind::Bool:
      return "true";
    case ValueKind::Enum:
      return std::string(column.Type().Names->Members().back().Name);
    case ValueKind::Record:
      return column.Type().Name == "Color" ? "#FFB627" : "(0.5, 1.25, 0)";
    case ValueKind::List:
      return "";
    default:
      return "25";
  }
}

// As many rows as a finished game has: texts by the thousand, a few hundred of everything else.
std::vector<Bench::Line> Loading() {
  std::map<std::string, std::string> tables;
  for (const TableClass& table : TableClass::All()) {
    const auto columns = table.Columns();
    std::string& lines = tables[std::string(table.Name)];
    const EnumNames* const members = columns[0].Type().Names;
    const size_t rows = table.Name == "TextData" ? 6000 : members ? members->Members().size() : 300;
    for (size_t row = 0; row < rows; ++row) {
      // Each cell ends with "|", the last one of a row too.
      for (size_t i = 0; i < columns.size(); ++i) lines += Cell(columns[i], i, row) + "|";
      lines += "\n";
    }
  }
  const std::string outer = Resources::Folder();
  const TemporaryFolder folder;
  std::filesystem::create_directory(folder.Path() + "/Data");
  for (const auto& [path, text] : DataParserChecker::Pack(tables))
    std::ofstream(folder.Path() + "/" + path + ".txt") << text;
  Resources::Folder(folder.Path());

  std::vector<double> times(9);
  for (double& ms : times) {
    ms = Milliseconds([] { DataManager::Create(); });
    // Clearing lies outside the timed call, and the next round starts without the tables of this
    // one.
    DataManager::Clear();
  }
  Resources::Folder(outer);
  return {{"load " + std::to_string(tables.size()) + " tables", Middle(times), "ms", 200}};
}

const Bench bench(Loading);

}  // namespace
