#include <filesystem>
#include <fstream>
#include <map>

#include "benchmarks/Bench.h"
#include "data/DataManager.h"
#include "data/DataParserChecker.h"
#include "engine/base/Resources.h"

namespace {

std::string Cell(const Column& column, size_t column0, size_t row) {
  if (column0 == 0 && !column.Type().Names) return std::to_string(10000 + row);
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
    for (size_t row = 0; row < (table.Name == "TextData" ? 6000u : 300u); ++row) {
      for (size_t i = 0; i < columns.size(); ++i) lines += Cell(columns[i], i, row) + "|";
      lines += "\n";
    }
  }
  const std::string outer = Resources::Folder();
  const auto folder = std::filesystem::temp_directory_path() / "farfall-tables";
  std::filesystem::create_directories(folder / "Data");
  for (const auto& [path, text] : DataParserChecker::Pack(tables)) std::ofstream(folder / (path + ".txt")) << text;
  Resources::Folder(folder.string());

  const double time = Median(
      [] {
        DataManager::Clear();
        DataManager::Create();
      },
      9);
  DataManager::Clear();
  Resources::Folder(outer);
  std::filesystem::remove_all(folder);
  return {{"load " + std::to_string(tables.size()) + " tables", time, "ms", 200}};
}

const Bench bench(Loading);

}  // namespace
