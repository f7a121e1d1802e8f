// Rules between rows or tables that are too particular for the lists of Rules.h.
#include <map>
#include <set>

#include "core/text/Format.h"
#include "tools/pack/tables/Checks.h"
#include "tools/pack/tables/Rules.h"
#include "tools/pack/tables/TableView.h"

namespace Pack {
namespace {

// Refuses the owner unless `steps` has a row of its id for each number from `first` to `last`.
void NeedSteps(const TableView& owners, const TableRow& owner, std::string_view maximum, const TableView& steps,
               std::string_view idColumn, std::string_view id, std::string_view numberColumn, int first, int last) {
  // A set, since only the presence of a number matters: two rows with one number count as one
  // here.
  std::set<int> found;
  for (const TableRow& step : steps.Rows())
    if (steps.Text(step, idColumn) == id) found.insert(steps.Number(step, numberColumn));
  // Ends at the first gap, so an owner gets one message however many rows are missing. If `last`
  // is below `first` the loop doesn't run, and nothing is asked for.
  for (int number = first; number <= last; ++number)
    if (!found.contains(number))
      return owners.Refuse(owner, maximum, Format("{0} lacks the row of {1} {2}", id, numberColumn, number));
}

// Only a row without an UpgradeTarget is held to this. The row of the highest grade isn't needed:
// with a StartGrade of 1 and an UpgradeMax of 4, there have to be rows for the grades 1, 2 and 3.
void FacilityGrades(const TableView& npcs, const TableView& upgrades) {
  for (const TableRow& npc : npcs.Rows())
    if (npcs.Text(npc, "UpgradeTarget").empty())
      NeedSteps(npcs, npc, "UpgradeMax", upgrades, "NPCID", npc.Cells[0], "Grade", npcs.Number(npc, "StartGrade"),
                npcs.Number(npc, "UpgradeMax") - 1);
}

// The row with UpgradeNum 1 speaks for its whole BAUpgradeID, so each series is checked by the
// UpgradeMAX of that row, and the UpgradeMAX of later rows isn't looked at.
void WalkerUpgrades(const TableView& upgrades) {
  for (const TableRow& row : upgrades.Rows())
    if (upgrades.Number(row, "UpgradeNum") == 1)
      NeedSteps(upgrades, row, "UpgradeMAX", upgrades, "BAUpgradeID", upgrades.Text(row, "BAUpgradeID"), "UpgradeNum",
                1, upgrades.Number(row, "UpgradeMAX"));
}

// An option that is in use needs a value for each level up to SkillMaxLv, written as a list with &
// between the values. More values than levels are accepted.
void SkillLevels(const TableView& skills) {
  for (const TableRow& skill : skills.Rows())
    for (const int option : {1, 2, 3, 4}) {
      // The & belongs to `type` alone: `values` is a string of its own, and holds the name of the
      // column, not its text.
      const std::string &type = skills.Text(skill, Format("Option{0}Type", option)),
                        values = Format("Option{0}Value", option);
      // Splitting an empty text still gives one part, so one is taken off for it. "5&10&15" counts
      // 3, and with a SkillMaxLv of 5 lacks level 4; an empty text counts 1 - 1 = 0, and lacks
      // level 1.
      const auto count = std::ssize(Split(skills.Text(skill, values), '&')) - skills.Text(skill, values).empty();
      if (!type.empty() && type != "None" && count < skills.Number(skill, "SkillMaxLv"))
        skills.Refuse(skill, values, Format("{0} lacks level {1}", values, count + 1));
    }
}

// The skill window has three columns of five places, and shows a skill in each.
void SkillTrees(const TableView& trees) {
  constexpr int columns = 3, steps = 5;
  // Pairs of column and step, by the id of their tree. All rows have to be gathered before the
  // first tree is judged, as its places may be spread over the table; hence the two passes.
  std::map<std::string, std::set<std::pair<int, int>>> places;
  for (const TableRow& row : trees.Rows())
    places[trees.Text(row, "SkillTreeID")].emplace(trees.Number(row, "TreeNum"), trees.Number(row, "StepNum"));
  for (const TableRow& row : trees.Rows()) {
    // Taking the entry out of the map is what keeps a tree from being reported once for each of
    // its rows. Later rows get an empty handle.
    const auto tree = places.extract(trees.Text(row, "SkillTreeID"));  // Only the first row of a tree finds it.
    // `tree` is tested in the condition because `mapped()` must not be called on an empty handle.
    // Unlike `NeedSteps`, this reports every gap, up to 15 for one tree.
    for (int column = 1; tree && column <= columns; ++column)
      for (int step = 1; step <= steps; ++step)
        if (!tree.mapped().contains({column, step}))
          trees.Refuse(row, "SkillTreeID", Format("lacks step {0} of column {1}", step, column));
  }
}

// A row without an ItemID is left alone, whatever its counts are.
void PoolCounts(const TableView& pools) {
  for (const TableRow& row : pools.Rows()) {
    const int least = pools.Number(row, "ItemCountMin"), most = pools.Number(row, "ItemCountMax");
    // Equal counts are fine: 1 and 1 passes, while 0 and 3 fails for the minimum and 3 and 2 for
    // the maximum.
    if (!pools.Text(row, "ItemID").empty() && (least < 1 || most < least))
      pools.Refuse(row, "ItemID", "needs an ItemCountMin of 1 or more, and an ItemCountMax that isn't below it");
  }
}

// No two rows may share both coordinates on one map. The first row keeps the place, and each later
// one is refused.
void Cells(const TableView& places) {
  std::set<std::string> taken;
  for (const TableRow& row : places.Rows()) {
    // The text is both the key of the set and the end of the message. The coordinates go through
    // `Number`, so they are compared by value and not by how they were written.
    const std::string cell = Format("{0}, {1} of map {2}", places.Number(row, "MapPosX"), places.Number(row, "MapPosY"),
                                    places.Text(row, "MapID"));
    if (!taken.insert(cell).second) places.Refuse(row, "ZoneID", "another zone lies on " + cell);
  }
}

// A squad that has fallen wakes in the basecamp of map 1 or 2; the later maps have none.
void Basecamps(const TableView& places, const TableView& zones) {
  // Both sets hold views into the cells of the tables, so they can be used only while those rows
  // stay as they are.
  std::set<std::string_view> camps, withCamp;
  for (const TableRow& zone : zones.Rows())
    if (zones.Flag(zone, "IsBaseCamp")) camps.insert(zone.Cells[0]);
  // A map may have one basecamp at most, and this holds for every map. `withCamp` is complete only
  // after this loop, and the next one depends on that.
  for (const TableRow& row : places.Rows())
    if (camps.contains(places.Text(row, "ZoneID")) && !withCamp.insert(places.Text(row, "MapID")).second)
      places.Refuse(row, "ZoneID", "is the second basecamp of map " + places.Text(row, "MapID"));
  // The insertion does two things: it succeeds only for a map that has no camp yet, and it then
  // marks the map, so that its other rows don't repeat the message.
  for (const TableRow& row : places.Rows())
    if (const std::string& map = places.Text(row, "MapID"); (map == "1" || map == "2") && withCamp.insert(map).second)
      places.Refuse(row, "MapID", "map " + map + " has no basecamp");
}

// Each of these mistakes would leave a monster standing about, without any complaint from the game.
void MonsterMoves(const TableView& monsters, const TableView& fireTypes) {
  // The ids of the fire types that name a burst, gathered first so that each monster needs just
  // one lookup.
  std::set<std::string_view> bursts;
  for (const TableRow& type : fireTypes.Rows())
    if (!fireTypes.Text(type, "BustTypeID").empty()) bursts.insert(type.Cells[0]);
  for (const TableRow& row : monsters.Rows()) {
    // Read as a float, since a speed such as 0.4 is above 0 and would be lost in a whole number.
    const auto isAbove0 = [&](std::string_view column) { return ParseNumber<float>(monsters.Text(row, column)) > 0; };
    if (isAbove0("Mobility") && !isAbove0("MoveAniSpeed"))
      monsters.Refuse(row, "MoveAniSpeed", "has to be above 0, or the monster walks without moving its legs");
    // The three rules of this loop don't exclude each other, and one row can be refused by
    // several. A Mobility of 0 is fine for a monster that doesn't use the idle move.
    if (monsters.Flag(row, "UseIdleMove") && !isAbove0("Mobility"))
      monsters.Refuse(row, "UseIdleMove", "needs a Mobility above 0, or the first stroll never ends");
    if (monsters.Text(row, "MonterAI") == "Battle_N_Gunner" && !bursts.contains(monsters.Text(row, "FireTypeID")))
      monsters.Refuse(row, "MonterAI", "needs a FireTypeID with a burst, or it fires nothing but its tricks");
  }
}

// One of the two is enough, and a row may also name both.
void Shots(const TableView& shots) {
  for (const TableRow& row : shots.Rows())
    if (shots.Text(row, "ProjectileID").empty() && shots.Text(row, "MonsterID").empty())
      shots.Refuse(row, "FireID", "fires neither a projectile nor a monster");
}

// What flies without speed never ends, and what stands for no time is gone before the physics has seen it.
void Projectiles(const TableView& projectiles) {
  for (const TableRow& row : projectiles.Rows()) {
    const std::string& type = projectiles.Text(row, "ProjectileType");
    // These two types need time instead of speed. "Heal" is exempt from both rules, and any other
    // type, even an empty one, counts as flying.
    const bool stands = type == "Melee" || type == "Ground";
    // A Duration of 0 is accepted for what doesn't collide, as it isn't meant to hit.
    if (stands && projectiles.Flag(row, "IsCollision") && projectiles.Real(row, "Duration") <= 0)
      projectiles.Refuse(row, "ProjectileID", "needs a Duration above 0 to hit anybody");
    if (!stands && type != "Heal" && projectiles.Real(row, "Speed") <= 0)
      projectiles.Refuse(row, "ProjectileID", "flies, and so needs a Speed above 0");
  }
}

// The night columns depend on each other in one direction only: a pace without a NightSpawnID is
// accepted, and so is a HunterID without HunterSpawn.
void NightVisitors(const TableView& zones) {
  for (const TableRow& row : zones.Rows()) {
    // Both are needed: a maximum of 5 with a frequency of 0 is no pace.
    const bool hasPace = zones.Number(row, "NightSpawnMax") > 0 && zones.Real(row, "NightSpawnFrequency") > 0;
    if (!zones.Text(row, "NightSpawnID").empty() && !hasPace)
      zones.Refuse(row, "NightSpawnID", "needs a NightSpawnMax and a NightSpawnFrequency above 0");
    if (zones.Flag(row, "HunterSpawn") && zones.Text(row, "HunterID").empty())
      zones.Refuse(row, "HunterSpawn", "needs a HunterID");
  }
}

// World missions and challenges are reached by air, and have no gate to which a squad that is stuck could escape.
void Expeditions(const TableView& zones) {
  // Other modes are passed over. Each missing column gets its own message, so a row that lacks
  // both is refused twice.
  for (const TableRow& row : zones.Rows())
    if (const std::string& mode = zones.Text(row, "WorldMode"); mode == "WorldMission" || mode == "Challenge")
      for (const std::string_view column : {"HeliPortNPCID", "WMEscapeLocation"})
        if (zones.Text(row, column).empty())
          zones.Refuse(row, "ZoneID", Format("is flown to, and so needs a {0}", column));
}

void MissionWeights(const TableView& worldMissions) {
  for (const TableRow& row : worldMissions.Rows())
    for (const int slot : {1, 2, 3}) {
      const bool hasMission = !worldMissions.Text(row, Format("Mission{0}ID", slot)).empty();
      // The comparison works as an exclusive or: a mission with a rate of 0 is refused, and so is
      // a rate of 0.3 without a mission. A slot with neither is fine, and the three slots are
      // judged apart.
      if (hasMission != (worldMissions.Real(row, Format("Mission{0}Rate", slot)) > 0))
        worldMissions.Refuse(row, "WMissionAID", Format("needs mission {0} and its rate both, or neither", slot));
    }
}

// Only how many were lost in a defeat is kept, not how worn they were or what was fitted into them.
void ItemStacks(const TableView& items) {
  for (const TableRow& row : items.Rows()) {
    // StackMax matters only with IsStack; an item that doesn't stack may have 0 there.
    if (items.Flag(row, "IsStack") && items.Number(row, "StackMax") < 1)
      items.Refuse(row, "IsStack", "needs a StackMax of 1 or more");
    if (items.Flag(row, "IsFailDrop") && !items.Flag(row, "IsStack"))
      items.Refuse(row, "IsFailDrop", "can be set only for what stacks");
  }
}

// A shield without an area would take over that of the last one from the pool, and an empty gun reloads for ever.
void Arms(const TableView& items, const TableView& weapons, const TableView& shields) {
  // Looks up the row whose first cell is the id of the item. What it returns may be compared only
  // with the end of the same table.
  const auto rowOf = [](const TableView& table, const TableRow& item) {
    return std::ranges::find(table.Rows(), item.Cells[0], [](const TableRow& row) { return row.Cells[0]; });
  };
  for (const TableRow& item : items.Rows()) {
    const std::string& type = items.Text(item, "ItemType");
    if (type == "Shield" && rowOf(shields, item) == shields.Rows().end())
      items.Refuse(item, "ItemID", "is a shield, and so needs a row in ShieldInfo");
    // For an item that is no weapon this is the end straight away, so the next test needs no
    // second look at the type. A weapon that lacks its row is passed over too.
    const auto weapon = type == "Weapon" ? rowOf(weapons, item) : weapons.Rows().end();
    // The end has to be ruled out before `*weapon` is read. The loop starts from the items, so a
    // row of WeaponInfo that no item of type Weapon carries may have zeros. The refusal goes to
    // the row of the weapon, where the numbers are.
    if (weapon != weapons.Rows().end() &&
        (weapons.Real(*weapon, "FireRate") <= 0 || weapons.Number(*weapon, "Magazine") <= 0))
      weapons.Refuse(*weapon, "WeaponID", "is carried, and so needs a FireRate and a Magazine above 0");
  }
}

// Counters are never reset, and the mission list shows the count of a single target only.
void MissionCounters(const TableView& missions) {
  // A goal is the type, the value, the WMissionAID and the count together. After a mission with a
  // count of 10, the same with 20 is another goal and passes, while a second 10 is refused.
  std::set<std::string> goals;
  for (const TableRow& row : missions.Rows()) {
    const std::string &type = missions.Text(row, "MissionType"), &value = missions.Text(row, "MissionValue");
    const int count = missions.Number(row, "MIssionCount");
    if (!goals.insert(Format("{0}|{1}|{2}|{3}", type, value, missions.Text(row, "WMissionAID"), count)).second)
      missions.Refuse(row, "MissionID", "counts what an earlier mission has counted, and so needs a higher count");
    if (value.find('&') != value.npos && type != "NPCUpgradeMulti")
      missions.Refuse(row, "MissionValue", "can list several targets only for NPCUpgradeMulti");
  }
}

// A line of a talk can count for any type, but then names no target.
void MissionTargets(const TableView& missions, const TableView& lines) {
  // The types that some line with IsMissionUpdate counts. They excuse only an empty value; a
  // mission that names a target still has to pass the test below.
  std::set<std::string_view> counted;
  for (const TableRow& line : lines.Rows())
    if (lines.Flag(line, "IsMissionUpdate")) counted.insert(lines.Text(line, "MissionType"));
  for (const TableRow& row : missions.Rows()) {
    const std::string &type = missions.Text(row, "MissionType"), &value = missions.Text(row, "MissionValue");
    if (value.empty() && counted.contains(type)) continue;
    // The qualified name is needed, since `MissionTargets` alone would be this function.
    const auto target = std::ranges::find(Rules::MissionTargets, type, &Rules::MissionTarget::Type);
    // A type that isn't in the list has no target to read, so the end is ruled out first, and each
    // part of its value fails.
    const auto isCounted = [&](std::string_view part) {
      return target != std::end(Rules::MissionTargets) && missions.Exists(target->Kind, part);
    };
    // Each part of the list has to exist. An empty value still has one empty part, so it is
    // `Exists` that decides by the kind whether a target may be left out.
    if (!std::ranges::all_of(Split(value, '&'), isCounted))
      missions.Refuse(row, "MissionValue",
                      Format("nothing counts {0} \"{1}\", so the mission would never end", type, value));
  }
}

// A scene of the story waits for the end of its dialogue with the back key locked, and can be played again.
bool IsInScene(std::string_view dialogueID) {
  // The hyphen belongs to the prefix: "SP1001-01" is in a scene, and an id that merely starts with
  // the same digits, such as "SP10011-01", isn't.
  constexpr std::array scenes{"SP1001-", "SP1002-", "SP1010-", "SP2011-", "SP2081-", "SP3001-", "SP3021-", "SP3031-"};
  return std::ranges::any_of(scenes, [&](const char* scene) { return dialogueID.starts_with(scene); });
}

void DialogueEnds(const TableView& lines) {
  for (const TableRow& row : lines.Rows()) {
    const bool isAuto = lines.Flag(row, "IsAuto");
    const std::string& firstChoice = lines.Text(row, "Select1Type");
    // The condition chooses between two tests: an automatic line needs its successor, any other a
    // first choice. Select1Type alone is looked at, and "None" counts as no choice.
    if (isAuto ? lines.Text(row, "NextDialogueID").empty() : firstChoice.empty() || firstChoice == "None")
      lines.Refuse(row, "DialogueID", "leads nowhere: it needs choices, or IsAuto and a NextDialogueID");

    // For the rewards only the first place of either kind is looked at.
    const bool gives = lines.Flag(row, "IsAddMission") || lines.Flag(row, "IsMissionUpdate") ||
                       lines.Flag(row, "IsRescue") || lines.Number(row, "RewardExp") > 0 ||
                       !lines.Text(row, "RewardItem1ID").empty() || !lines.Text(row, "RewardRItem1ID").empty();
    // Within a scene a line has to be automatic, which together with the rule above means that it
    // also names its successor.
    if (IsInScene(row.Cells[0]) && (gives || !isAuto))
      lines.Refuse(row, "DialogueID", "belongs to a scene, and so can neither offer choices nor give anything");
  }
}

// The timeline knows the scenes with pictures by their first lines, and takes any row that is always listed for the
// opening.
void Replays(const TableView& timeline) {
  constexpr std::array pictured{"SP1010-01", "SP2011-01", "SP2081-01", "SP3031-01"};
  bool hasOpening = false;
  for (const TableRow& row : timeline.Rows()) {
    const std::string &unlock = timeline.Text(row, "TLUnLock"), &dialogue = timeline.Text(row, "DialogueID");
    const bool hasPictures = std::ranges::count(pictured, dialogue) > 0;
    // The branches form a chain, so a row gets at most one message, and each test may rely on
    // those before it. A row of the opening isn't held to the rules further down.
    if (unlock.empty() || unlock == "UnLock") {
      // `exchange` sets the flag and returns what it was: false for the first such row, true for
      // each later one.
      if (std::exchange(hasOpening, true)) timeline.Refuse(row, "TimeLineID", "would be a second row of the opening");
    } else if (timeline.Text(row, unlock == "Kill" ? "MonsterID" : "StoryStepID").empty()) {
      // "Kill" needs a MonsterID, and any other text in TLUnLock a StoryStepID.
      timeline.Refuse(row, "TLUnLock", "names nothing that unlocks it");
    } else if (dialogue.empty() || hasPictures == timeline.Flag(row, "IsDialogue")) {
      // Equal flags are the mistake: "SP1010-01" with IsDialogue is refused, and so is a dialogue
      // outside the list without it.
      timeline.Refuse(row, "DialogueID", "has to be either a scene with pictures or, with IsDialogue, a plain talk");
    } else if (hasPictures && timeline.Text(row, "StoryStepState") != "End") {
      timeline.Refuse(row, "DialogueID", "has to wait for the end of a step, or it is offered before it has played");
    }
  }
}

}  // namespace

// Runs each rule by itself; a refusal by one doesn't keep the others from running.
void CheckRelations(Packer& packer, const Tables& tables) {
  // A rule is skipped where the game lacks one of its tables.
  const auto check = [&](auto rule, auto... names) {
    // The rule gets one view for each name, in the order of the names. As all of them have the
    // same type, the compiler notices a wrong number of names but not a wrong order.
    if ((packer.Classes.FindTable(names) && ...)) rule(TableView::Of(packer, tables, names)...);
  };
  check(FacilityGrades, "NPCInfo", "NPCUpgradeInfo");
  check(WalkerUpgrades, "BAUpgradeInfo");
  check(SkillLevels, "SkillInfo");
  check(SkillTrees, "SkillTreeInfo");
  check(PoolCounts, "RandItemInfo");
  check(MonsterMoves, "MonsterInfo", "FireTypeInfo");
  check(Cells, "MapZonePosInfo");
  check(Basecamps, "MapZonePosInfo", "ZoneInfo");
  check(Shots, "FireInfo");
  check(Projectiles, "ProjectileInfo");
  check(NightVisitors, "ZoneInfo");
  check(Expeditions, "ZoneInfo");
  check(MissionWeights, "WorldMissionAInfo");
  check(ItemStacks, "ItemInfo");
  // All three tables have to be known for any part of this rule: without ShieldInfo, the guns
  // aren't checked either.
  check(Arms, "ItemInfo", "WeaponInfo", "ShieldInfo");
  check(MissionCounters, "MissionInfo");
  check(MissionTargets, "MissionInfo", "DialogueInfo");
  check(DialogueEnds, "DialogueInfo");
  check(Replays, "TimeLineInfo");
}

}  // namespace Pack
