/*
 * Each call of `Pursue` or `Pass` makes one move and returns, so a mission takes as many calls as
 * it needs moves. No plan is kept in between: the mission, the goods held and the maps in reach
 * are looked up afresh, and only `browsed_` carries over. `Pursue` picks a handler by the kind of
 * the running mission, while `Pass` works through letters, world missions and challenges. The
 * handlers hand the actual walking, fighting and crafting to the members of `player_`, and where
 * no move is left they throw `Stuck`.
 */
#include "tools/autoplay/story/Errands.h"

#include "combat/rules/Story.h"
#include "core/text/Format.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/missions/ChallengeInfo.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCActionInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/base/Text.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/squad/UIItemFormationTeam.h"
#include "screens/squad/UIWindowFormation.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/body/See.h"
#include "world/doors/TriggerObj.h"
#include "world/map/BgManager.h"

namespace Autoplay {

namespace {

// `Browse` splits an entry at its spaces and taps the parts from left to right, so "pause
// TXT_HELP" means two taps. A control whose name contains a space can't be listed here.
constexpr std::string_view IdleTaps[] = {
    "pause TXT_PAUSE_TIMELINE",
    "pause TXT_HELP",
    "pause TXT_PAUSE_CREDITS",
    "pause labelLanguage",
    "btnFormation changeLeader",
    "btnMap",
    "btnWorldMap",
};
// `Muster` fetches the first of `FirstSquad` who isn't in the team, so their order here is the
// order in which they are brought back.
constexpr std::string_view Shopkeeper = "4002", FirstSquad[] = {"10001", "10002", "10003", "10004"};
const std::string Workbench(GameType::NPC_PRODUCT);

// Entries without mission data are passed over, and null means that nothing runs. An empty ID asks
// for the story's own missions.
const MissionInfo* FirstRunning(std::string_view worldMissionID) {
  for (const auto& mission : USER::Story().GetProgressList(worldMissionID))
    if (mission->Data()) return mission->Data();
  return nullptr;
}

// A mission may accept several values, joined by '&'. Only whole parts match: "A&B" names "A" and
// "B", but not "A&B" itself.
bool Names(const MissionInfo& mission, std::string_view value) {
  const std::string values = mission.MissionValue();
  return std::ranges::count(Split(values, '&'), value) > 0;
}

// With 3 of 5 done the answer is 2. It can drop to 0 or below once the count is reached, which is
// why `Pursue` tests for `<= 0`.
int Lacking(const MissionInfo& mission) {
  int done = 0, all = 1;
  USER::GetMissionCountMax(mission.MissionID(), done, all);
  return all - done;
}

// The row is looked up by the grade that the NPC has now, and describes the step up from there. At
// the highest grade there is no such row.
ItemCounts PriceOfGrade(const std::string& npcID) {
  const NPCUpgradeInfo* const step = NPC_UPGRADE_INFO::Get(npcID, USER::GetNPCGrade(npcID));
  if (!step) throw Stuck("NPC " + npcID + " has no further grade");
  return NPC_UPGRADE_INFO::GetMaterials(*step);
}

ItemCounts FareTo(const MissionInfo& mission) {
  return Flights::FareTo(ZONE_INFO::Get(mission.MissionZoneID())->ZoneDateID());
}

// The value is only the name of an item type in missions of the kind `MakingItemType`. The result
// of the parsing is dereferenced unchecked, so ask for no others.
eItemType TypeToMake(const MissionInfo& mission) { return *ValueOf<eItemType>(mission.MissionValue()); }

// Cheapest means the lowest grade of the product, not the fewest materials. Among equal grades the
// earlier row wins, and recipes that only serve for taking things apart are left out.
ItemCounts PriceOfCheapest(eItemType type) {
  const ProductionInfo* cheapest = nullptr;
  const auto gradeOf = [](const ProductionInfo& recipe) { return ITEM_INFO::Get(recipe.ProductItemID())->ItemGrade(); };
  for (const ProductionInfo& recipe : PRODUCTION_INFO::Rows())
    if (!recipe.IsOnlyDisassemble && ITEM_INFO::GetItemType(recipe.ProductItemID()) == type &&
        (!cheapest || gradeOf(recipe) < gradeOf(*cheapest)))
      cheapest = &recipe;
  if (!cheapest) throw Stuck(Format("there is no recipe for a {0}", NameOf(type)));
  return PRODUCTION_INFO::GetMaterials(*cheapest, false, 1);
}

// This is the easiest of those that are open and not done.
const ZoneInfo* NextWorldMission() {
  const WorldMissionAInfo* best = nullptr;
  for (const WorldMissionAInfo& row : WORLD_MISSION_A_INFO::Rows()) {
    // The count covers the rows that share this row's number, so an `Unlock` of 2 asks for two
    // finished ones of the same number.
    const auto done =
        std::ranges::count_if(WORLD_MISSION_A_INFO::GetList(row.WMissionNum()), WORLD_MISSION_A_INFO::IsDone);
    // Number 1 depends on that count alone, while the others also wait for the end of M1004.
    const bool isOpen = done >= row.Unlock() && (row.WMissionNum() == 1 || See::HasEnded("M1004"));
    if (isOpen && WORLD_MISSION_A_INFO::IsProgress(&row) && (!best || row.Lv() < best->Lv())) best = &row;
  }
  return best ? ZONE_INFO::Get(best->ZoneID()) : nullptr;
}

// A challenge without a record counts as not won.
bool IsWon(const ChallengeInfo* row) {
  const auto record = USER::GetChallenge(row->ChallengeID(), false);
  return record && record->IsDone;
}

const ChallengeInfo* NextChallenge() {
  for (const ChallengeInfo* const row : CHALLENGE_INFO::GetList())
    if (!CHALLENGE_INFO::IsLock(*row) && !IsWon(row)) return row;
  return nullptr;
}

// The pointer leads into `map`, so it is valid only as long as that map's data stays in place.
const MapTriggerData* TriggerFor(const MissionInfo& mission, const MapData& map) {
  for (const MapTriggerData& trigger : map.Triggers)
    if (trigger.Type == eTriggerType::MissionCount && Names(mission, trigger.Value)) return &trigger;
  return nullptr;
}

// A spawn entry alone isn't enough: the NPC must have news and also be found on that map. The
// answer is empty if no map in reach qualifies.
std::string MapWithLetter() {
  return Chart::Nearest([](const MapData& map) {
    return std::ranges::any_of(
        map.SpawnNpcs, [&](const auto& npc) { return Chart::HasNews(npc.ID) && Chart::HasNPC(map.ID, npc.ID); });
  });
}

}  // namespace

// The tasks of a world mission come first, and the story's mission is the fallback. The answer is
// null if neither runs.
const MissionInfo* Errands::Current() {
  const MissionInfo* const task = FirstRunning(GameUtil::GetWorldMissionID());
  return task ? task : FirstRunning({});
}

ItemCounts Errands::Price() {
  const MissionInfo* const mission = FirstRunning({});
  // Once the end step is reached, the price would be that of the grade after the one the mission
  // wanted, or `PriceOfGrade` would throw for lack of one. From then on only the fare counts.
  if (mission && mission->MissionType == eMissionType::NPCUpgrade && !See::HasEnded(mission->EndStoryStepID()))
    return PriceOfGrade(mission->MissionValue());
  // Without a workbench nothing can be made yet, so until it has its first grade this falls
  // through to the fare.
  if (mission && mission->MissionType == eMissionType::MakingItemType && USER::GetNPCGrade(Workbench) > 0)
    return PriceOfCheapest(TypeToMake(*mission));
  return mission ? FareTo(*mission) : ItemCounts();
}

bool Errands::Pursue() {
  const MissionInfo* const mission = Current();
  if (!mission) return false;
  // An empty end step can't tell that the mission is done, so such a mission keeps running until
  // it leaves the list.
  const bool isDone =
      !mission->EndStoryStepID.Empty() && USER::ConfirmStoryStep(mission->EndStoryStepID(), mission->StoryStepState);
  if (isDone) return false;
  // The fare comes before the mission's own work, since every handler may need to get to the zone.
  // The comma makes the answer true after the gathering, because a move was made.
  if (const ItemCounts fare = FareTo(*mission); !fare.empty() && !Offer::CanPay(fare))
    return player_.Forage.Gather(fare), true;

  switch (mission->MissionType) {
    case eMissionType::NPCInteraction:
      player_.Travel.BeWith(mission->MissionValue());
      player_.Walk.Visit(mission->MissionValue());
      break;
    case eMissionType::Triger:
      Enter(*mission);
      break;
    case eMissionType::Kill:
    case eMissionType::TypeKill:
      Kill(*mission);
      break;
    case eMissionType::MakingItemType:
      Make(*mission);
      break;
    case eMissionType::NPCUpgrade:
      Raise(mission->MissionValue());
      break;
    case eMissionType::Cooking:
      Cook();
      break;
    case eMissionType::Sleeping:
      player_.Craft.Sleep();
      break;
    case eMissionType::Disassemble:
      TakeApart();
      break;
    case eMissionType::ActiveSkill:
      player_.Hand.Press(Key::Skill1);
      break;
    case eMissionType::Survivor:
      Rescue(*mission);
      break;
    case eMissionType::WorldMission:
      // Enough rounds are won, so there is nothing to fly to, and the caller learns that no move
      // was made.
      if (Lacking(*mission) <= 0) return false;
      FlyOut();
      break;
    default:
      throw Stuck(Format("the player doesn't know missions of the kind {0}", NameOf(mission->MissionType)));
  }
  return true;
}

// The trigger is searched twice: first on the maps in reach to choose the destination, then on the
// current map after the arrival. The second search relies on `BeOn` having got there.
void Errands::Enter(const MissionInfo& mission) {
  const std::string mapID = Chart::Nearest([&](const MapData& map) { return TriggerFor(mission, map); });
  if (mapID.empty()) throw Stuck("no map in reach counts " + mission.MissionValue());
  player_.Travel.BeOn(mapID);
  const int64_t key = TriggerFor(mission, *See::Map().CurMapData)->Key;
  // The map's data only describes the trigger. The key that both share leads to the object in the
  // scene, whose collider `WalkInto` needs.
  const TriggerObj& trigger = **std::ranges::find(See::Map().Triggers, key, [](auto& each) { return each->Data.Key; });
  const auto isCounted = [&] { return See::HasEnded(mission.MissionID()); };
  if (!player_.Walk.WalkInto(*trigger.Col, isCounted)) throw Stuck(mission.MissionValue() + " doesn't count");
}

// Each fitting foe is worth 1 and every other 0, so grounds are compared by the number of fitting
// foes. `Kill` compares the foe's check ID, `TypeKill` the name of its camp.
void Errands::Kill(const MissionInfo& mission) {
  const auto counts = [&](const MonsterInfo& foe) {
    const bool byKind = mission.MissionType == eMissionType::Kill;
    return Names(mission, byKind ? foe.MissionCheckID() : std::string(NameOf(foe.MonsterCamp))) ? 1.f : 0.f;
  };
  player_.Forage.Hunt(counts, ZONE_INFO::Get(mission.MissionZoneID()), "a kill of " + mission.MissionValue());
}

// Each missing precondition takes up a call of its own: first the workbench, then the materials,
// then room for grenades. Only a call that finds them all in place crafts.
void Errands::Make(const MissionInfo& mission) {
  if (USER::GetNPCGrade(Workbench) == 0) return Raise(Workbench);
  const eItemType type = TypeToMake(mission);
  const ProductionInfo* const recipe = Quartermaster::BestRecipe(type);
  if (!recipe) return Procure(PriceOfCheapest(type));
  // This counts batches, not grenades: with room for 5 and 2 in a batch it is 2.
  const int room = PlayData::SquadInst().GrenadeRemain() / recipe->ProductItemCount();
  // Storing the grenades carried is the whole move, and the next call finds the room.
  if (type == eItemType::Grenade && room == 0) {
    player_.Craft.Store({USER::Inventory().GetBullet(GameType::GrenadeID, eStorageType::Inventory)});
    return;
  }
  // `max` keeps a lack of grenade room from bringing the number to 0 for other items. With 4
  // lacking, materials for 3 and room for 2, two are made.
  const int times = std::min({Lacking(mission), PRODUCTION_INFO::GetMakeCount(*recipe), std::max(room, 1)});
  player_.Craft.Make(*recipe, times);
}

void Errands::Raise(const std::string& npcID) {
  const ItemCounts price = PriceOfGrade(npcID);
  Offer::CanPay(price) ? player_.Craft.Raise(npcID) : Procure(price);
}

// Goods at hand are converted first, and only if that fails does the squad go out for them.
void Errands::Procure(const ItemCounts& price) {
  if (!player_.Supply.Convert(price)) player_.Forage.Gather(price);
}

// Without a dish to cook, the current map is searched, and only when that yields no move are the
// materials for one portion of the first dish in the list gathered.
void Errands::Cook() {
  if (const CookingInfo* const dish = Quartermaster::BestDish()) return player_.Craft.Cook(*dish);
  if (!player_.Explore.SearchHere())
    player_.Forage.Gather(COOKING_INFO::GetMaterials(*COOKING_INFO::GetList().front(), 1));
}

// Who has no gear to spare makes the cheapest, and takes that apart.
void Errands::TakeApart() {
  if (player_.Outfit.TakeApart()) return;
  // The first recipe for gloves that has no condition and can be paid is taken, in the order of
  // the table. The gloves come apart in a later call, through the check at the top.
  for (const ProductionInfo& recipe : PRODUCTION_INFO::Rows())
    if (recipe.ProductCondition == eProductCondition::None && !recipe.IsOnlyDisassemble &&
        ITEM_INFO::GetItemType(recipe.ProductItemID()) == eItemType::Gloves &&
        PRODUCTION_INFO::GetMakeCount(recipe) > 0)
      return player_.Craft.Make(recipe);
  player_.Forage.GatherGear();
}

void Errands::Rescue(const MissionInfo& mission) {
  const ZoneInfo* const zone = ZONE_INFO::Get(mission.MissionZoneID());
  // A survivor in the mission's zone is preferred, but one behind any door in reach will do.
  std::string mapID =
      Chart::Nearest([&](const MapData& map) { return Chart::ZoneOf(map.ID) == zone && Chart::HidesSurvivor(map); });
  if (mapID.empty()) mapID = Chart::Nearest(Chart::HidesSurvivor);
  if (mapID.empty()) throw Stuck("no door in reach hides a survivor");
  player_.Travel.BeOn(mapID);
  if (!player_.Explore.OpenDoor()) throw Stuck("the survivor's door can't be opened");
}

void Errands::FlyOut() {
  const ZoneInfo* const zone = NextWorldMission();
  if (!zone) throw Stuck("no world mission is open");
  // Whoever stands in the zone already gains nothing from flying there, so without this check the
  // same move would be repeated endlessly.
  if (Chart::ZoneOf(See::MapID()) == zone) throw Stuck("the world mission has no task that runs");
  player_.Travel.BeOn(zone->ZoneDateID());
}

// Letters are recognised by the "Letter_" at the start of the step that their delivery saves.
bool Errands::IsAllDone() {
  const auto isUndelivered = [](const NPCActionInfo& action) {
    return action.SaveStoryStepID().starts_with("Letter_") && !See::HasEnded(action.SaveStoryStepID());
  };
  const auto isDone = [](const WorldMissionAInfo& row) { return WORLD_MISSION_A_INFO::IsDone(&row); };
  return std::ranges::none_of(NPC_ACTION_INFO::Rows(), isUndelivered) &&
         std::ranges::all_of(WORLD_MISSION_A_INFO::Rows(), isDone) &&
         std::ranges::all_of(CHALLENGE_INFO::GetList(), IsWon);
}

// The story needs none of these windows, but sooner or later everybody opens them.
void Errands::Browse() {
  // The seven entries take `browsed_` from 0 to 6, and at 7 the visit to the shopkeeper follows.
  // `Pass` therefore lets the value through up to and including the size of the list.
  if (browsed_ < std::size(IdleTaps)) {
    for (const std::string_view control : Split(IdleTaps[browsed_], ' ')) player_.Hand.Tap(control);
  } else {
    player_.Travel.BeWith(Shopkeeper);
    player_.Walk.Visit(Shopkeeper);
  }
  ++browsed_;
  player_.Hand.Await<UIWindow>();
  player_.Hand.CloseWindows();
}

// This sends one member to the camp or fetches one from there. The answer is false if the squad has that size.
bool Errands::Muster(int size) {
  // One call changes the squad by one member at most, so going from 4 to 2 takes two calls, and a
  // third one answers false.
  const int members = static_cast<int>(See::Squad().size());
  if (members == size) return false;
  player_.Travel.BeOn(Flights::Home());
  if (members > size) {
    player_.Hand.Tap("btnFormation");
    player_.Hand.Tap(*player_.Hand.Await<UIWindowFormation>().Teams[members - 1]->Host().FindBelow("toCamp"));
    player_.Hand.Tap("TXT_OK");
    return true;
  }
  // At least one of the four must be outside the squad here, since the result is dereferenced
  // without a check for the end.
  const auto waiting = std::ranges::find_if_not(FirstSquad, USER::IsTeam);
  player_.Travel.BeWith(*waiting);
  player_.Walk.Visit(*waiting);
  return true;
}

// The order matters: in a challenge the foes are fought before anything else is considered, and
// letters come before world missions, which come before challenges. A branch that has made its
// move leaves the rest to the next call.
void Errands::Pass() {
  if (See::IsAtHome() && browsed_ <= std::size(IdleTaps)) return Browse();
  if (See::Map().ZoneData->WorldMode == eWorldMode::Challenge && player_.Explore.Hunt([](auto&) { return true; }))
    return;
  if (const std::string mapID = MapWithLetter(); !mapID.empty()) {
    player_.Travel.BeOn(mapID);
    if (!player_.Explore.SearchHere()) throw Stuck("somebody here can't be given his letter");
  } else if (NextWorldMission()) {
    FlyOut();
  } else if (const ChallengeInfo* const challenge = NextChallenge()) {
    // The flight waits until the squad has exactly the size of the challenge's `MaxMember`.
    if (Muster(challenge->MaxMember())) return;
    player_.Travel.BeOn(ZONE_INFO::Get(challenge->ZoneID())->ZoneDateID());
    player_.Hand.Wait(1);
  } else if (IsAllDone()) {
    player_.Travel.BeOn(Flights::Home());
  } else {
    // Something is still open, though no branch above found a way to it.
    throw Stuck("a letter, a world mission or a challenge is out of reach");
  }
}

}  // namespace Autoplay
