/*
 * Places a trigger box from its map entry and, when the leader walks in, passes the entry's value
 * to the mission manager as a count, a radio call or a monologue.
 */
#include "world/doors/TriggerObj.h"

#include "combat/registry/CharManager.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"
#include "units/squad/TeamChar.h"
#include "world/missions/MissionManager.h"
#include "world/pickups/PickCollider.h"

COMPONENT(TriggerObj);

void TriggerObj::OnAwake() { Col = Get<Trigger>(); }

void TriggerObj::Set(const MapTriggerData& entry) {
  Data = entry;
  Trans().Position(entry.GetPos());
  UpdateArea();
}

void TriggerObj::UpdateArea() { Col->Box({}, Data.GetSize()); }

void TriggerObj::OnTriggerEnter(Trigger&, Trigger& other) {
  const TeamChar* const leader = CharManager::LeaderInst();
  // Only the pick collider counts, so other colliders passing through do nothing. Without a
  // leader, or while its IsUpdate is off, the entry is ignored.
  if (!PickCollider::Is(other) || !leader || !leader->IsUpdate) return;
  MissionManager& missions = MissionManager::Inst();
  switch (Data.Type) {
    case eTriggerType::MissionCount:
      missions.RecordMissionCount(eMissionType::Triger, Data.Value);
      break;
    case eTriggerType::Radio:
      missions.ShowRadio(Data.Value);
      break;
    case eTriggerType::Monologue:
      missions.ShowMonologue(Data.Value);
      break;
  }
}
