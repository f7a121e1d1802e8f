/*
 * Fits a template of still sprites to its place on the map. UpdateSorting orders it by the height
 * of its foot, as one group if it has one and sprite by sprite otherwise, and then hands the
 * sprites that can fade to the camera's object. It has to run again when the body has moved.
 */
#include "world/npcs/NPCPrefab.h"

#include "combat/rules/Placing.h"
#include "core/object/Markers.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "presentation/camera/CameraAlphaObj.h"

COMPONENT(NPCPrefab);

void NPCPrefab::SetFlip(bool flip) {
  // A template that doesn't allow flipping keeps its sprites as they were made.
  if (!UseFlip) return;
  for (SpriteRenderer* const sprite : Host().GetAllBelow<SpriteRenderer>()) sprite->FlipX = flip;
}

void NPCPrefab::UpdateSorting() {
  if (SG)
    SG->SortingOrder = GameUtil::CalSortingOrder(Host().Position());
  else
    SortSprites();
  UpdateAlphaObj();
}

// Parents come before their children here, so a sprite tagged "SpriteChild" finds its parent sorted.
void NPCPrefab::SortSprites() {
  for (SpriteRenderer* const sprite : Host().GetAllBelow<SpriteRenderer>()) {
    // Sprites on other layers, such as the background, keep the order they were given.
    if (sprite->SortingLayer != SortingLayerUtil::OBJECT_ID()) continue;
    const Object& object = sprite->Host();
    const int shift = SortingOrderUtil::GetValue(*sprite);
    // A child follows its parent's order instead of its own foot: with the parent at 100 and a
    // shift of 2 it gets 103. If the parent has no sprite, its order stays as it is.
    if (object.Tag() != "SpriteChild")
      sprite->SortingOrder = GameUtil::CalSortingOrder(object.Position()) + shift;
    else if (const auto* const parent = object.Parent()->Get<SpriteRenderer>())
      sprite->SortingOrder = parent->SortingOrder + shift + 1;
  }
}

void NPCPrefab::UpdateAlphaObj() {
  if (!AlphaObj) return;
  AlphaObj->Init({AlphaObjSprites.begin(), AlphaObjSprites.end()}, Bind(this, [](NPCPrefab& body, float alpha) {
                   // Just the alpha is written, so the sprites keep their colour.
                   for (SpriteRenderer* const sprite : body.AlphaObjSprites) sprite->Tint.a = alpha;
                 }));
}
