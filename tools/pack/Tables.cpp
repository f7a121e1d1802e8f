// The tables of the game, from records that people can read. See tables/Records.h for how they are written.
#include <algorithm>

#include "data/DataParserChecker.h"
#include "engine/base/Text.h"
#include "tools/pack/Steps.h"
#include "tools/pack/maps/MapChecks.h"
#include "tools/pack/maps/NamedPlaces.h"
#include "tools/pack/tables/Checks.h"
#include "tools/pack/tables/Rules.h"

namespace Pack {
namespace {

// A "|" follows each cell and the last one becomes the end of the line, so {"a", "b"} gives "a|b"
// and a line break. There has to be at least one cell, as an empty string has no back().
std::string Line(const std::vector<std::string>& cells) {
  std::string line;
  for (const std::string& cell : cells) line += cell + "|";
  line.back() = '\n';
  return line;
}

// "FIELD_RIFLE 4" is the text FIELD_RIFLE with its mark, which is no work for a translator.
void AddMarkedTexts(Packer& packer, const Schema::Table& table, const std::vector<TableRow>& rows) {
  for (size_t i = 0; i < table.Columns.size(); ++i) {
    if (table.Columns[i].To != "text") continue;
    for (const TableRow& row : rows) {
      const std::string& key = row.Cells[i];
      const size_t blank = key.rfind(' ');
      const auto base = packer.Texts.find(key.substr(0, blank));
      // A key without a blank has no mark, and substr(blank) below would throw for it. A key that
      // already has texts keeps them.
      if (blank == key.npos || base == packer.Texts.end() || packer.Texts.contains(key)) continue;
      // A copy, as the unmarked text stays in use. Each language gets the same mark with its
      // blank, here " 4".
      std::vector<std::string> texts = base->second;
      for (std::string& text : texts) text += key.substr(blank);
      packer.Texts[key] = std::move(texts);
      packer.Known.Add("text", key);
    }
  }
}

// The text table has its own order of languages, which is that of its columns.
std::string TextLines(const Packer& packer, const Schema::Table& table) {
  std::string lines;
  for (const auto& [key, texts] : packer.Texts) {
    std::vector<std::string> cells{key};
    // Column 0 is the key. A column whose name is none of the languages adds no cell.
    for (size_t i = 1; i < table.Columns.size(); ++i)
      for (size_t language = 0; language < texts.size(); ++language)
        if (Packer::Languages[language] == table.Columns[i].Name) cells.push_back(texts[language]);
    std::string line = Line(cells);
    // The line's own end is taken off first, so that the breaks found next are those inside the
    // texts. They are written as a backslash and an n, which keeps one text on one line.
    line.pop_back();
    for (size_t at = 0; (at = line.find('\n', at)) != line.npos;) line.replace(at, 1, "\\n");
    lines += line + "\n";
  }
  return lines;
}

}  // namespace

void Steps::Tables(Packer& packer) {
  const Path folder = packer.Content() / "tables", curvesFile = packer.Content() / "curves.toml";
  const toml::table curves = exists(curvesFile) ? ReadToml(packer, curvesFile) : toml::table();
  // A deque leaves its elements where they are as it grows, so a reference to an earlier source
  // stays good.
  std::deque<toml::table> sources;
  std::map<std::string, Records, std::less<>> records;
  std::vector<Path> files = packer.Sources("tables", ".toml");
  // Those for which HoldsDefaults is true are read first. Within both groups the order of Sources
  // stays.
  std::ranges::stable_partition(files, Records::HoldsDefaults);
  for (const Path& file : files) {
    const std::string name = file.lexically_relative(folder).begin()->stem();  // a large table may be a folder
    const Schema::Table* const table = packer.Classes.FindTable(name);
    if (!table) {
      packer.Refuse(file, 1, "there is no table " + name);
      continue;
    }
    // The first file of a table makes its Records, and later files and the derived rows below are
    // read into the same one.
    records.try_emplace(name, packer, *table, curves)
        .first->second.Read(file, sources.emplace_back(ReadToml(packer, file)));
  }

  for (const auto& [name, derived] : packer.DerivedRecords) {
    const std::string origin = "the derived rows of " + name;
    std::string text;
    for (const std::string& record : derived) text += record;
    if (const Schema::Table* const table = packer.Classes.FindTable(name))
      records.try_emplace(name, packer, *table, curves)
          .first->second.Read(origin, sources.emplace_back(toml::parse(text, origin)));
  }

  Pack::Tables tables;
  std::map<std::string, std::string> lines;
  for (auto& [name, made] : records) {
    // The rows move into `tables` before anything is measured or written, so the checks further
    // down see the same rows as the lines.
    std::vector<TableRow>& rows = tables[name] = std::move(made.Rows);
    if (name == "SkeletonInfo") MeasureHitBoxes(packer, *packer.Classes.FindTable(name), rows);
    AddMarkedTexts(packer, *packer.Classes.FindTable(name), rows);
    for (const TableRow& row : rows) lines[name] += Line(row.Cells);
    packer.Count("rows", static_cast<int>(rows.size()));
  }
  // The checks wait until all tables are there.
  CheckTables(packer, tables);
  CheckMaps(packer, tables);
  if (tables.contains("ZoneInfo")) CheckNamedPlaces(packer);
  // This has to follow the loop, in which AddMarkedTexts may still add texts for any table. It
  // takes the place of lines made from records of that name.
  if (const Schema::Table* const texts = packer.Classes.FindTable("TextData"))
    lines[texts->Name] = TextLines(packer, *texts);
  for (const auto& [path, text] : DataParserChecker::Pack(lines)) packer.Write(path + ".txt", text);
}

}  // namespace Pack
