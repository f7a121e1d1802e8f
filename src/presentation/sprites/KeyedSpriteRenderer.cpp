/*
 * Uses the name of the sprite already on the object as the key for its replacement.
 */
#include "presentation/sprites/KeyedSpriteRenderer.h"

#include "data/texts/SpriteInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(KeyedSpriteRenderer);

void KeyedSpriteRenderer::OnWake() {
  SpriteRenderer* const renderer = Get<SpriteRenderer>();
  // The name is copied because the call may replace the sprite that holds it.
  if (renderer && renderer->Sprite) SPRITE_INFO::SetSprite(renderer, std::string(renderer->Sprite->Name));
}
