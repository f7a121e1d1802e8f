// Whatever the player can own has to come from somewhere, and has to be good for something.
#include <set>

#include "core/text/Format.h"
#include "tools/pack/tables/Checks.h"

namespace Pack {
namespace {

// Things are called by their kind and name here: "ItemInfo/50001", "DoorInfo/HOME_2".
using Things = std::set<std::string>;
std::string Thing(std::string_view kind, std::string_view name) { return Format("{0}/{1}", kind, name); }
std::string Item(std::string_view id) { return Thing("ItemInfo", id); }

// Whoever has come to a row of `Table` gets what it names in the columns that begin with one of `Gives`. Others call
// that row a `Kind`, by its column `Key`; without a kind, every player comes to it. What the columns `Takes` name has
// to be paid for it.
struct Source {
  std::string_view Table, Kind, Key, Gives, Takes = {};
};
// The shop is not among them, since stamps are too scarce for anything to depend on it.
constexpr Source Sources[] = {
    {"CharInfo", "", "", "ItemSet"},
    {"DialogueInfo", "", "", "Reward"},
    {"ChallengeInfo", "", "", "Reward"},
    {"WorldMissionAInfo", "", "", "Reward"},
    {"ZoneInfo", "", "", "RandomEventID"},
    {"RandomEventInfo", "RandomEventInfo", "RandomEventID", "REvent"},
    {"GatheringObjInfo", "GatheringObjInfo", "GatheringObjID", "RandItem|Reward"},
    {"DoorInfo", "DoorInfo", "DoorID", "RandItem|Reward|G"},
    {"MonsterInfo", "MonsterInfo", "MonsterID", "RandItem|Reward"},
    {"RandItemInfo", "RandItemInfo.RandItemID", "RandItemID", "ItemID"},
    {"FishingPointInfo", "NPCInfo", "FishingPointID", "SpawnFish"},
    {"FishInfo", "FishInfo", "FishID", "FishItemID"},
    {"ProductionInfo", "", "", "ProductItemID", "Material"},
    {"CookingInfo", "", "", "CookingItemID", "Material"},
};

struct Cost {
  std::string_view Table, Columns;
};
constexpr Cost Costs[] = {
    {"ProductionInfo", "Material"}, {"CookingInfo", "Material"},   {"ItemUpgradeInfo", "Material"},
    {"NPCUpgradeInfo", "Material"}, {"BAUpgradeInfo", "Material"}, {"TacticalInfo", "ChargeItem"},
    {"ShopItemInfo", "PayItemID"},
};

struct Mount {
  std::string_view Part, Column;
};
constexpr Mount Mounts[] = {
    {"Mag", "TuningMag"},       {"ForeGrip", "TuningGrip"},         {"GrenadeLauncher", "TuningGL"},
    {"Stock", "TuningStock"},   {"LaserPointer", "TuningLaser"},    {"Light", "TuningLight"},
    {"Sight", "TuningSight"},   {"Suppressor", "TuningSuppressor"}, {"MuzzleBrake", "TuningFlashHider"},
    {"Bullet", "TuningBullet"},
};

// The places on a member and on his guns that the backpack shows, and the tabs of the storage.
constexpr std::string_view Worn[] = {"Weapon", "Shield", "Head",     "Body",     "Armor",
                                     "Gloves", "Shoes",  "Backpack", "CharSkin", "Skin"};

constexpr std::string_view PlainRounds = "38001";  // Every gun has them, so nobody has to find any.
constexpr int MaterialsOfARecipe = 5;

class Goods {
 public:
  Goods(Packer& packer, const Tables& tables) : packer_(packer), tables_(tables), items_(View("ItemInfo")) {}

  void CheckSources() const {
    Things reached{Item(PlainRounds)};
    for (const MapSummary& map : packer_.Maps)
      for (const MapSummary::Name& placed : map.Needs) reached.insert(Thing(placed.Kind, placed.Name));
    Follow(Ways(), reached);
    for (const TableRow* const item : Ownable())
      if (!reached.contains(Item(item->Cells[0])))
        items_.Refuse(*item, 0, item->Cells[0] + " can be neither found, earned nor made");
  }

  void CheckUses() const {
    const Things spent = Spent();
    for (const TableRow* const item : Ownable()) {
      const std::string &id = item->Cells[0], &type = items_.Text(*item, "ItemType");
      if ((IsMaterial(*item) || type == "ETC") && !spent.contains(Item(id)))
        items_.Refuse(*item, 0, id + " is good for nothing");
      if (type == "TuningParts" && !FitsAGun(*item)) items_.Refuse(*item, 0, id + " fits no gun");
    }
  }

  void CheckPlaces() const {
    const auto has = [&](std::string_view column, std::string_view kind) {
      return std::ranges::any_of(Ownable(), [&](const TableRow* item) { return items_.Text(*item, column) == kind; });
    };
    const auto need = [&](std::string_view column, std::string_view kind) {
      if (!has(column, kind))
        packer_.Refuse(packer_.Content() / "tables/ItemInfo", 1, Format("has nothing for the place of a {0}", kind));
    };
    for (const std::string_view kind : Worn) need("ItemType", kind);
    for (const Mount& mount : Mounts) need("ItemSubType", mount.Part);
  }

  // An ad adds two fifths to what comes back. Even so it must be less than went in, or the workbench would be a mine.
  void CheckSalvage() const {
    const TableView recipes = View("ProductionInfo");
    std::set<std::string_view> yielding;
    for (const TableRow& recipe : recipes.Rows())
      for (int i = 1; i <= MaterialsOfARecipe; ++i) {
        const std::string column = Format("M{0}DisassembleCount", i);
        const int back = recipes.Number(recipe, column);
        if (back > 0) yielding.insert(recipes.Text(recipe, "ProductItemID"));
        if (back + back * 2 / 5 > recipes.Number(recipe, Format("Material{0}ItemCount", i)))
          recipes.Refuse(recipe, column, recipe.Cells[0] + " gives more back than it takes");
      }
    for (const TableRow& item : items_.Rows())
      if (items_.Flag(item, "IsDisassemble") && !yielding.contains(item.Cells[0]))
        items_.Refuse(item, "IsDisassemble", "taking " + item.Cells[0] + " apart would give nothing");
  }

 private:
  struct Way {
    Things Takes, Gives;
  };

  TableView View(std::string_view table) const { return TableView::Of(packer_, tables_, table); }

  std::vector<const TableRow*> Ownable() const {
    std::vector<const TableRow*> rows;
    for (const TableRow& item : items_.Rows())
      if (items_.Flag(item, "IsOpen")) rows.push_back(&item);
    return rows;
  }

  bool IsMaterial(const TableRow& item) const { return items_.Text(item, "ItemType").ends_with("Material"); }

  // The answer is what a row names in the columns that begin with one of `starts`.
  Things Named(std::string_view table, const TableRow& row, std::string_view starts) const {
    const std::vector<Schema::Column>& columns = packer_.Classes.FindTable(table)->Columns;
    Things named;
    for (const std::string_view start : Split(starts, '|'))
      for (size_t i = 0; i < columns.size() && !start.empty(); ++i)
        if (!columns[i].To.empty() && !row.Cells[i].empty() && columns[i].Name.starts_with(start))
          for (const std::string_view name : Split(row.Cells[i], '&')) named.insert(Thing(columns[i].To, name));
    return named;
  }

  std::vector<Way> Ways() const {
    std::vector<Way> ways;
    for (const Source& source : Sources) {
      const TableView table = View(source.Table);
      for (const TableRow& row : table.Rows()) {
        if (source.Table == "RandItemInfo" && table.Real(row, "Probability") <= 0) continue;
        Way& way = ways.emplace_back(Named(source.Table, row, source.Takes), Named(source.Table, row, source.Gives));
        if (!source.Kind.empty()) way.Takes.insert(Thing(source.Kind, table.Text(row, source.Key)));
      }
    }
    return ways;
  }

  static void Follow(const std::vector<Way>& ways, Things& reached) {
    for (size_t before = 0; std::exchange(before, reached.size()) < reached.size();)
      for (const Way& way : ways)
        if (std::ranges::all_of(way.Takes, [&](const std::string& thing) { return reached.contains(thing); }))
          reached.insert(way.Gives.begin(), way.Gives.end());
  }

  // That a material can be turned into another one doesn't make it useful.
  Things Spent() const {
    Things spent;
    for (const Cost& cost : Costs) {
      const TableView table = View(cost.Table);
      for (const TableRow& row : table.Rows()) {
        const TableRow* const product =
            cost.Table == "ProductionInfo" ? items_.Find(table.Text(row, "ProductItemID")) : nullptr;
        if (!product || !IsMaterial(*product)) spent.merge(Named(cost.Table, row, cost.Columns));
      }
    }
    return spent;
  }

  bool FitsAGun(const TableRow& part) const {
    const auto mount = std::ranges::find(Mounts, items_.Text(part, "ItemSubType"), &Mount::Part);
    const TableView guns = View("WeaponInfo");
    return mount != std::end(Mounts) && std::ranges::any_of(Ownable(), [&](const TableRow* item) {
             const TableRow* const gun = guns.Find(item->Cells[0]);
             return gun && guns.Flag(*gun, mount->Column);
           });
  }

  Packer& packer_;
  const Tables& tables_;
  const TableView items_;
};

}  // namespace

void CheckGoods(Packer& packer, const Tables& tables) {
  if (!tables.contains("ItemInfo")) return;
  const Goods goods(packer, tables);
  goods.CheckSources();
  goods.CheckUses();
  goods.CheckPlaces();
  goods.CheckSalvage();
}

}  // namespace Pack
