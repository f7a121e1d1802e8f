/*
 * Sets the picture of every renderer in the template again, by the collection and name found for
 * it, and skips renderers without one.
 */
#include "world/ground/BgInsidePrefab.h"

#include "core/view/Sprites.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(BgInsidePrefab);

void BgInsidePrefab::UpdateResource() {
  for (SpriteRenderer* const sprite : Host().GetAllBelow<SpriteRenderer>())
    if (sprite->Sprite)
      SpriteCollectionExtension::SetSprite(sprite, Extension::GetCollectionName(sprite), Extension::GetDefName(sprite));
}
