#include "presentation/camera/CameraAlphaChecker.h"

#include <algorithm>
#include <array>

#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraAlphaObj.h"

COMPONENT(CameraAlphaChecker);

bool CameraAlphaChecker::Contains(const CameraAlphaObj* object) const {
  return std::ranges::any_of(Ojbs, [object](const Ref<CameraAlphaObj>& hit) { return hit.Get() == object; });
}

// The world is flat, so what the line from the camera to the leader's feet meets is what these feet stand in.
void CameraAlphaChecker::OnFrame() {
  if (!Player || Time::Frame() % 10 != 0) return;
  std::array<Collider*, 32> room;
  const Layers::Mask layer = Layers::Only("CameraAlphaObj");
  Ojbs.clear();
  if (!Player->Live()) return;  // Whoever is not to be seen is hidden by nothing.
  for (const Collider* hit : Obstacle::All().Find(Shape::Point(Player->Position()), layer, room))
    if (CameraAlphaObj* const object = hit->Get<CameraAlphaObj>()) {
      Ojbs.emplace_back(object);
      object->Play();
    }
}
