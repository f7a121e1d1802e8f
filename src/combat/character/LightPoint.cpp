/*
 * Spawns a beam under the object manager's node and, late in each frame, gives it the world pose
 * of the weapon's mount, stretched to a fixed length and the current Size.
 */
#include "combat/character/LightPoint.h"

#include "combat/character/CharGear.h"
#include "combat/objects/ObjectManager.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(LightPoint);

LightPoint* LightPoint::Create(CharGear* owner) {
  Object* const mount = owner->GetLightPoint();
  LightPoint* const light = mount ? ObjectPool::Spawn<LightPoint>(ObjectManager::Node()) : nullptr;
  if (light) light->Owner = mount;
  return light;
}

void LightPoint::Remove() {
  SimpleObj::Remove();
  Owner = nullptr;
  ObjectPool::Despawn(&Trans());
}

// The beam is drawn to the left of its gun.
Vec2 LightPoint::Ahead() const { return Vec2(Trans().World().X * -1).Normalized(); }

void LightPoint::OnLateFrame() {
  constexpr float Length = 3;
  // The scale stands on the right, so it stretches the beam along the mount's own axes.
  if (Owner) Trans().LocalPose(Owner->World() * Affine::Pose({}, 0, {Length, Size}));
}
