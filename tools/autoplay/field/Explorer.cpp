/*
 * Gathers what can be done on the current map as a list of chores, each with a name, a place and
 * an action, and carries out one of them. The public methods differ in which chores they gather,
 * and `DoNearest` chooses, counts the attempts and gives up on what fails. The lists are built
 * anew in each call, since the last chore may have changed the map. Only the counts of attempts
 * last, and `HasSomethingLeft` reads them too, so that a map with nothing but hopeless chores
 * counts as finished.
 */
#include "tools/autoplay/field/Explorer.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "core/text/Format.h"
#include "data/zones/ZoneInfo.h"
#include "engine/physics/Trigger.h"
#include "hud/popups/UIPopupGathering.h"
#include "save/map/MapData.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Fighter.h"
#include "tools/autoplay/field/Traveller.h"
#include "tools/autoplay/field/Walker.h"
#include "tools/autoplay/field/Way.h"
#include "tools/autoplay/story/Logbook.h"
#include "world/doors/Door.h"
#include "world/finds/Supplies.h"
#include "world/gates/Gate.h"
#include "world/interaction/InteractionManager.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"
#include "world/npcs/Survivor.h"
#include "world/pickups/DropItemBox.h"

namespace Autoplay {

namespace {

constexpr float CloseBy = 9;
constexpr size_t WaysCompared = 4;
// Measuring a way is left to the few chores that are nearest in a straight line.
constexpr int MostAttempts = 60;  // Each fight on the way ends one.

// These names are keys of `attempts_`. `HasSomethingLeft` must build them just as the chores do,
// or a chore that was given up would still look open from another map. The prefix keeps a find and
// a door with the same key apart.
std::string FindName(int64_t key) { return Format("find {0}", key); }
std::string DoorName(int64_t key) { return Format("door {0}", key); }
std::string PersonName(std::string_view id) { return Format("NPC {0}", id); }

bool Fits(const DropItemBoxData& item) {
  return GameUtil::ConfirmInventorySlot(item.ItemID, item.Count, item.Quality) > 0;
}

}  // namespace

bool Explorer::Glean() {
  Chores chores;
  AddPickups(chores, CloseBy);
  AddSurvivors(chores);
  return DoNearest(std::move(chores));
}

bool Explorer::SearchHere() {
  Chores chores;
  AddPickups(chores, See::Map().IsInside() ? Infinity : 2 * CloseBy);
  AddFinds(chores);
  AddDoors(chores);
  AddPeople(chores);
  // A floor is finished before the stairs are taken, or two floors would take turns for ever.
  if (See::Map().IsInside() && DoNearest(chores)) return true;
  AddRooms(chores);
  return DoNearest(std::move(chores));
}

bool Explorer::OpenDoor() {
  Chores chores;
  AddDoors(chores);
  return DoNearest(std::move(chores));
}

bool Explorer::SearchZones(int upToLevel) {
  const auto isSafe = [&](const std::string& id) { return Chart::ZoneOf(id)->ZoneLv() <= upToLevel; };
  if (isSafe(See::MapID()) && SearchHere()) return true;
  // The list begins with the current map, which has been dealt with above.
  for (const std::string& id : Chart::OnFoot(See::MapID()) | std::views::drop(1))
    if (isSafe(id) && HasSomethingLeft(*MapData::Load(id))) traveller_.BeOn(id);
  return false;
}

// This works from records and saved progress alone, so it can also judge maps that aren't loaded.
// Pickups and foes don't count.
bool Explorer::HasSomethingLeft(const MapData& map) const {
  const auto isUnsearched = [&](const auto& find) {
    return !Chart::IsSearched(map, find.Key) && !IsGivenUp(map.ID, FindName(find.Key));
  };
  const auto isShut = [&](const auto& door) {
    return !Chart::IsOpened(map, door.Key) && !IsGivenUp(map.ID, DoorName(door.Key));
  };
  const auto waits = [&](const auto& npc) {
    return Chart::HasNews(npc.ID) && Chart::HasNPC(map.ID, npc.ID) && !IsGivenUp(map.ID, PersonName(npc.ID));
  };
  return std::ranges::any_of(map.SpawnGatheringObjs, isUnsearched) || std::ranges::any_of(map.Doors, isShut) ||
         std::ranges::any_of(map.SpawnNpcs, waits);
}

bool Explorer::Hunt(const Chart::FoeTest& isPrey) {
  Chores chores;
  for (EnemyChar* const each : See::Foes()) {
    // A foe that the `Fighter` has given up would only lead to the same vain fight again.
    if (!isPrey(*each->MonsterData) || fighter_.HasGivenUp(*each)) continue;
    // The walk ends by itself when the fight begins.
    chores.push_back({Format("{0} number {1}", each->CharID(), each->Id), See::PlaceOf(*each),
                      [this, foe = LifeRef<EnemyChar>(each)] {
                        // The place is asked again on the way because the foe moves, and the walk
                        // is over when he is gone or dead.
                        return walker_.Approach([&] { return See::PlaceOf(*foe); },
                                                [&] { return !foe || !foe->IsLive(); });
                      }});
  }
  return DoNearest(std::move(chores));
}

// ---- What there is to do

void Explorer::AddPickups(Chores& chores, float within) {
  for (DropItemBox* const each : See::Map().DropItems) {
    if (!each || See::DistanceTo(*each) > within || !Fits(each->Data())) continue;
    // The box can vanish during the walk, so the chore holds a `LifeRef` and not the bare pointer.
    const auto pickUp = [this, box = LifeRef<DropItemBox>(each)] {
      const auto isOver = [&] { return !box || !Fits(box->Data()); };
      // A box can't be picked up while its collider is off. It may be gone after this wait, or the
      // inventory full, and then the chore counts as done.
      walker_.WaitWhile([&] { return box && !box->MyCollider->Enabled(); });
      return isOver() || walker_.WalkInto(*box->MyCollider, isOver);
    };
    chores.push_back({Format("item {0} {1}", each->Data().ItemID, each->UserData->Key), See::PlaceOf(*each), pickUp});
  }
}

void Explorer::AddSurvivors(Chores& chores) {
  for (BaseChar* const each : CharManager::Inst().CharList) {
    const auto* const survivor = dynamic_cast<Survivor*>(each);
    if (survivor && survivor->IsLive() && survivor->IsTargetable() && survivor->Interaction->IsValid())
      chores.push_back({PersonName(survivor->CharID()), See::PlaceOf(*survivor),
                        [this, survivor] { return walker_.Use(*survivor->Interaction); }});
  }
}

void Explorer::AddFinds(Chores& chores) {
  std::vector<const GatheringObject*> finds(See::Map().GatheringObjs.begin(), See::Map().GatheringObjs.end());
  // Supplies are searched like other finds, so they share one list and one kind of name.
  finds.insert(finds.end(), See::Map().SuppliesList.begin(), See::Map().SuppliesList.end());
  for (const GatheringObject* const find : finds)
    if (find && find->UserData && !find->IsOpened() && find->Interaction->IsValid())
      chores.push_back({FindName(find->UserData->Key), See::PlaceOf(*find), [this, find] { return Search(*find); }});
}

void Explorer::AddDoors(Chores& chores) {
  for (const Door* const door : See::Map().Doors)
    if (!door->IsOpen)
      chores.push_back(
          {DoorName(door->Key()), See::PlaceOf(*door), [this, door] { return walker_.StandOn(*door->Col); }});
}

void Explorer::AddPeople(Chores& chores) {
  for (const NPC* const npc : See::Map().Npcs)
    if (npc && Chart::HasNews(npc->GetNPCID()))
      chores.push_back(
          {PersonName(npc->GetNPCID()), See::PlaceOf(*npc), [this, npc] { return walker_.Use(*npc->Interaction); }});
}

void Explorer::AddRooms(Chores& chores) {
  for (const std::string& id : Chart::OnFoot(See::MapID()) | std::views::drop(1)) {
    if (Chart::ZoneOf(id) != See::Map().ZoneData || !MapData::IsInside(id) || !HasSomethingLeft(*MapData::Load(id)))
      continue;
    // The room may lie several gates away. The chore bears the name of the room but passes only
    // the first gate, and the next call plans again from there. A way that begins outdoors is left
    // out.
    const std::string next = Chart::NextOnFoot(See::MapID(), id);
    if (const Gate* const gate = See::Map().FindGate(next); gate && MapData::IsInside(next))
      chores.push_back({id, gate->LinkPos(), [this, next] { return traveller_.Pass(next), true; }});
  }
}

// ---- Doing it

bool Explorer::IsGivenUp(const std::string& mapID, const std::string& chore) const {
  // A chore that was never tried has no entry. Looking it up with `find` doesn't create one.
  const auto entry = attempts_.find({mapID, chore});
  return entry != attempts_.end() && entry->second >= MostAttempts;
}

bool Explorer::DoNearest(Chores chores) {
  // The id is kept because the chore itself may lead to another map, and the attempt belongs to
  // the one where it began.
  const std::string mapID = See::MapID();
  std::erase_if(chores, [&](const Chore& chore) { return IsGivenUp(mapID, chore.Name); });
  if (chores.empty()) return false;
  std::ranges::stable_sort(chores, {}, [](const Chore& chore) { return (chore.At - See::Here()).Length(); });
  chores.resize(std::min(chores.size(), WaysCompared));
  // The straight line can deceive: a find 3 away behind a wall, with a way of 20, loses to a door
  // 5 away with a way of 6.
  const Chore& chore = *std::ranges::min_element(chores, {}, [](const Chore& each) { return Way::LengthTo(each.At); });
  int& attempts = attempts_[{mapID, chore.Name}];
  // The count rises before the chore runs, so an attempt that is cut short counts as well. At 60
  // the chore is not run any more, and one that answers false jumps to 60 at once. Chores that
  // succeed but stay on the list are stopped in this way too.
  if (++attempts == MostAttempts || !chore.Do()) {
    attempts = MostAttempts;
    logbook_.Complain(Format("{0} at {1:F1},{2:F1} can't be reached", chore.Name, chore.At.x, chore.At.y));
  }
  // A failed chore also answers true, since others may be left and the next call will skip this
  // one.
  return true;
}

bool Explorer::Search(const GatheringObject& find) {
  if (!walker_.Use(*find.Interaction)) return false;
  walker_.WaitWhile([] { return InteractionManager::Inst().IsLoading(); });
  // The popup may need a moment to appear after loading, and some finds may show none.
  hands_.Wait(0.2);
  if (!UIPopupGathering::Inst()) return true;
  hands_.Think(1);
  hands_.Press(Key::Confirm);
  return true;
}

}  // namespace Autoplay
