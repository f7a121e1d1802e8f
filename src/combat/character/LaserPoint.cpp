/*
 * Spawns a pooled glow beneath the mount that the gear names for it, so that it is carried along
 * with the weapon, and takes its tint from the caller.
 */
#include "combat/character/LaserPoint.h"

#include "combat/character/CharGear.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Layers.h"

COMPONENT(LaserPoint);

LaserPoint* LaserPoint::Create(CharGear* owner) {
  Object* const mount = owner->GetLaserPoint();
  LaserPoint* const laser = mount ? ObjectPool::Spawn<LaserPoint>(mount) : nullptr;
  if (laser) laser->Trans().LayerBelow(Layers::Find("Default"));
  return laser;
}

void LaserPoint::SetColor(Color color) { Sprite->Tint = color; }
