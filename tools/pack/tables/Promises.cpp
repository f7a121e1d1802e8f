// Whatever the game offers has to meet something, or a player reads a promise that nothing keeps.
#include <set>

#include "core/text/Format.h"
#include "tools/pack/tables/Checks.h"
#include "tools/pack/tables/Rules.h"

namespace Pack {
namespace {

// All texts that cells hold, also as parts of a list.
std::set<std::string_view> Cells(const Tables& tables) {
  std::set<std::string_view> cells;
  for (const auto& [name, rows] : tables)
    for (const TableRow& row : rows)
      for (const std::string& cell : row.Cells)
        for (const std::string_view part : Split(cell, '&')) cells.insert(part);
  return cells;
}

class Stats {
 public:
  Stats(Packer& packer, const Tables& tables) : packer_(packer), tables_(tables) {}

  // The table of stats itself only says how they are shown.
  void Check() const {
    for (const auto& [name, rows] : tables_) {
      const std::vector<Schema::Column>& columns = packer_.Classes.FindTable(name)->Columns;
      for (size_t i = 0; i < columns.size() && name != "AbilityInfo"; ++i)
        if (columns[i].Type == "eOptionType")
          for (const TableRow& row : rows)
            if (!IsUseful(row.Cells[i]))
              TableView::Of(packer_, tables_, name)
                  .Refuse(row, i, Format("{0} gives {1}, which does nothing", row.Cells[0], row.Cells[i]));
    }
  }

 private:
  bool IsUseful(std::string_view stat) const {
    const auto rule = std::ranges::find(Rules::StatsThatNeed, stat, &Rules::StatThatNeeds::Stat);
    return rule == std::end(Rules::StatsThatNeed) || IsMet(*rule);
  }

  bool IsMet(const Rules::StatThatNeeds& rule) const {
    if (!packer_.Classes.FindTable(rule.Table)) return false;
    const TableView table = TableView::Of(packer_, tables_, rule.Table);
    return std::ranges::any_of(table.Rows(), [&](const TableRow& row) {
      const std::string& cell = table.Text(row, rule.Column);
      return rule.Value.empty() ? !cell.empty() : ToUpper(cell) == ToUpper(rule.Value);
    });
  }

  Packer& packer_;
  const Tables& tables_;
};

}  // namespace

void CheckPromises(Packer& packer, const Tables& tables) {
  Stats(packer, tables).Check();

  // The pool makes a template under the name of its class, or under one that content or code gives.
  const std::set<std::string_view> cells = Cells(tables);
  const auto isAskedFor = [&](std::string_view name) {
    constexpr std::string_view monster = "Monster_";
    return packer.Classes.FindComponent(name) || cells.contains(name) || packer.Known.Has("text in a template", name) ||
           (name.starts_with(monster) && cells.contains(name.substr(monster.size()))) ||
           std::ranges::count(Rules::PooledByCode, name);
  };
  for (const Packer::PooledTemplate& pooled : packer.Pooled)
    if (!isAskedFor(std::string_view(pooled.Name).substr(pooled.Name.rfind('/') + 1)))
      packer.Refuse(pooled.File, pooled.Line, Format("nothing asks for {0}", pooled.Name));
}

}  // namespace Pack
