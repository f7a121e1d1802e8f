/*
 * Starts what the leader can do at the spot where he stands: treat a fallen member, open a door or
 * pass a gate. OnEventArea picks the area and calls the matching starter, which finds its object
 * above the area and hands GateManager a wait, a text and a callback. The treating, the opening or
 * the move itself happens only in that callback.
 */
#include <array>
#include <ranges>

#include "combat/character/InjuryObj.h"
#include "combat/rules/Basecamp.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Surroundings.h"
#include "core/text/STRING.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "flow/world/WorldMain.h"
#include "presentation/windows/NOTICE.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "world/doors/Door.h"
#include "world/gates/Gate.h"
#include "world/gates/GateManager.h"
#include "world/map/BgManager.h"

namespace {

constexpr float DoorTime = 1, GateTime = 2;

void StartTreating(Object& area) {
  const LifeRef<InjuryObj> marker = area.GetAbove<InjuryObj>();
  if (!marker) return;
  // The marker may vanish during the wait, so the callback holds a life reference and tests it
  // again before use.
  GateManager::Inst().Loading(marker->ReviveTime(), &area, STRING::Get("TXT_TREATING"), false, [marker] {
    if (marker) marker->OnRevive();
  });
}

void StartOpening(Object& area) {
  const LifeRef<Door> door = area.GetAbove<Door>();
  if (!door) return;
  GateManager::Inst().Loading(DoorTime, &area, STRING::Get("TXT_UI_OPEN_DOOR"), true, [door] {
    if (door) door->Open();
  });
}

std::string_view PassingText(const Gate& gate) {
  switch (gate.Type()) {
    case eMapGateType::Exit:
    case eMapGateType::Exit_T:
    case eMapGateType::Exit_R:
      return "TXT_UI_MOVE_OUTSIDE";
    case eMapGateType::StairsUp:
      return "TXT_UI_MOVE_UPSTAIRS";
    case eMapGateType::StairsDown:
      return "TXT_UI_MOVE_DOWNSTAIRS";
    default:
      return gate.IsBuildingGate ? "TXT_UI_MOVE_INSIDE" : "TXT_UI_MOVE";
  }
}

// The refusals come before the wait: first a rider is kept out of indoor maps, unless the check
// for Olympus passes, and then the gate's story condition is tested. Only the first that fails is
// shown.
void StartPassing(Object& area, bool isRiding) {
  const Gate* const gate = area.GetAbove<Gate>();
  if (!gate) return;
  // Only the decks of the station are built high enough for a walker.
  if (isRiding && MapData::IsInside(gate->LinkMapID) && !GameUtil::ConfirmMapCategory(eMapCategory::Olympus))
    return NOTICE::Show(STRING::Get("TXT_GOLIATH_FAIL_MSG_01"));
  if (!gate->ConfirmStory()) return gate->ShowFailMonologue();

  // A squad that leaves a house arrives a little in front of its door.
  const bool leavesHouse =
      gate->Type() == eMapGateType::Exit && BgManager::Inst().IsInside() && !GameUtil::IsBaseCamp();
  const Vec3 dir = leavesHouse ? Vec3(0, -1) : Vec3();
  GateManager::Inst().Loading(GateTime, &area, STRING::Get(PassingText(*gate)), true, [to = gate->LinkMapID, dir] {
    // An aircraft that has been called meanwhile finds the squad here.
    if (GateManager::IsEnabled()) WorldMain::Inst().MoveMap(to, BgManager::Inst().CurMapID, dir);
  });
}

}  // namespace

// The newest area counts, so that a member who has fallen in a gateway can be treated there.
void TeamChar::OnEventArea() {
  std::array<Collider*, 32> room;
  const auto areas = Trigger::All().Find(Shape::Point(Trans().Position()), Layers::Only("Area"), room);
  // The first area with a known tag ends the search, even if its starter finds nothing to do. If
  // the list holds a gate and then an injury, the reversed loop takes the injury and leaves the
  // gate alone.
  for (Collider* const area : std::views::reverse(areas)) {
    eEventAreaType type = eEventAreaType::None;
    if (!GameUtil::ConvertEventArea(area->Host().Tag(), type)) continue;
    if (type == eEventAreaType::EA_Injury) StartTreating(area->Host());
    if (type == eEventAreaType::EA_Door) StartOpening(area->Host());
    if (type == eEventAreaType::EA_Gate) StartPassing(area->Host(), IsRidingGoliath());
    return;
  }
}
