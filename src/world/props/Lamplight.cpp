/*
 * Takes its opacity from the map's light before each drawing, and draws nothing at zero or without
 * a map manager.
 */
#include "world/props/Lamplight.h"

#include "engine/scene/ComponentClass.h"
#include "world/map/BgManager.h"

COMPONENT(Lamplight);

void Lamplight::BeforeDraw() { Tint.a = BgManager::IsValid() ? BgManager::Inst().LightRenderer->Tint.a : 0; }

void Lamplight::Draw(Painter& painter, const Affine& world) {
  if (Tint.a > 0) SpriteRenderer::Draw(painter, world);
}
