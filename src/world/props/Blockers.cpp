/*
 * Builds one collider for each saved box, and takes a whole set down again.
 */
#include "world/props/Blockers.h"

#include "combat/projectiles/ObjectCollider.h"
#include "save/map/MapObjData.h"

namespace Blockers {

std::vector<Ref<ObjectCollider>> Create(Object& owner, const std::vector<MapObjColData>& boxes) {
  std::vector<Ref<ObjectCollider>> blockers;
  for (const MapObjColData& box : boxes)
    blockers.emplace_back(ObjectCollider::Create(&owner, Place::Read(box.Center), Place::Read(box.Size)));
  return blockers;
}

void Remove(std::vector<Ref<ObjectCollider>>& blockers) {
  // The caller's list is emptied before the first removal, so it can be filled again at once.
  // Blockers that are already gone are skipped.
  for (ObjectCollider* const blocker : std::exchange(blockers, {}))
    if (blocker) blocker->Remove();
}

}  // namespace Blockers
