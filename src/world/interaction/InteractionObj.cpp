/*
 * Links an owner in the world to the manager of uses. `Init` sets up the marker and the circle,
 * the trigger events enter the object in the manager's list or take it out, and the manager
 * answers through `OnInteraction`. `Remove` undoes this, and a later `Init` can make the object
 * usable again.
 */
#include "world/interaction/InteractionObj.h"

#include "engine/physics/Trigger.h"
#include "hud/dialogs/InteractionDialog.h"
#include "world/finds/GatheringObject.h"
#include "world/interaction/InteractionManager.h"
#include "world/npcs/NPC.h"
#include "world/pickups/PickCollider.h"

COMPONENT(InteractionObj);

void InteractionObj::OnWake() { Col = Get<Trigger>(); }

bool InteractionObj::IsMission() const { return MyDialog && MyDialog->IsMission; }

void InteractionObj::Init(BaseObject* owner, eInteractionType type, float radius) {
  Owner = owner;
  Type = type;
  // A marker that is still there is kept, so a repeated `Init` doesn't make a second one.
  if (!MyDialog) MyDialog = InteractionDialog::Create(*this, owner->LocalTop, owner->InteractionUIOffset());
  const auto* const npc = dynamic_cast<const NPC*>(owner);
  IsFishing = npc && npc->IsFishing();
  Col->Circle({}, radius);
  Col->Enabled(true);
  SetMission(false);
}

void InteractionObj::Remove() {
  Type = eInteractionType::None;
  Col->Enabled(false);
  if (MyDialog) MyDialog->RemovePooly();
  // The object leaves the list here itself instead of relying on an exit event. The check covers a
  // manager that is already gone.
  if (InteractionManager::IsValid()) InteractionManager::Inst().Del(this);
}

void InteractionObj::ShowDialog(bool show) {
  if (MyDialog) MyDialog->SetActive(show);
}

void InteractionObj::SetEnable(bool enabled) {
  Col->Enabled(enabled);
  ShowDialog(enabled);
}

void InteractionObj::SetMission(bool isMission) {
  if (MyDialog) MyDialog->SetMission(isMission);
}

void InteractionObj::OnInteraction(bool active) {
  if (MyDialog) MyDialog->Activate(active);
  // Only a gathering point does more than light its marker, and only on becoming the nearest.
  if (!active || Type != eInteractionType::Gathering) return;
  if (auto* const point = dynamic_cast<GatheringObject*>(Owner.Get())) point->Find();
}

void InteractionObj::OnTriggerEnter(Trigger&, Trigger& other) {
  if (PickCollider::Is(other)) InteractionManager::Inst().Add(this);
}

void InteractionObj::OnTriggerExit(Trigger&, Trigger& other) {
  if (PickCollider::Is(other) && InteractionManager::IsValid()) InteractionManager::Inst().Del(this);
}
