/*
 * Writes looks and sorting into the `SpriteRenderer` that `Sprite()` finds; where there is none,
 * the setters do nothing. A fade runs as a routine over several frames and goes through the
 * virtual `SetAlpha`, so an override takes part in each step.
 */
#include "core/object/SpriteObject.h"

#include "core/Hooks.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(SpriteObject);

void SpriteObject::OnAwake() {
  BaseObject::OnAwake();
  CheckError();
}

void SpriteObject::SetSprite(std::string_view spriteName) {
  if (SpriteRenderer* const sprite = Sprite(); sprite && !spriteName.empty()) Hooks::SetSprite(*sprite, spriteName);
}
void SpriteObject::SetAlpha(float a) {
  if (SpriteRenderer* const sprite = Sprite()) sprite->Tint.a = a;
}
// The colour brings its own alpha, which replaces the one `SetAlpha` wrote.
void SpriteObject::SetColor(Color c) {
  if (SpriteRenderer* const sprite = Sprite()) sprite->Tint = c;
}
void SpriteObject::SetFlip(bool flip) {
  if (SpriteRenderer* const sprite = Sprite()) sprite->FlipX = flip;
}
void SpriteObject::SetSortingLayer(int layer) {
  if (SpriteRenderer* const sprite = Sprite()) sprite->SortingLayer = layer;
}
void SpriteObject::SetSortingOrder(int order) {
  if (SpriteRenderer* const sprite = Sprite()) sprite->SortingOrder = order;
}
void SpriteObject::SetSize(Vec2 size) {
  if (SpriteRenderer* const sprite = Sprite()) sprite->Size = size;
}
Vec2 SpriteObject::Size() const {
  const SpriteRenderer* const sprite = Sprite();
  return sprite ? sprite->Area().Size() : Vec2();
}

void SpriteObject::Fade(float fadeTime, float from, float to) { StartRoutine(FadeStep(fadeTime, from, to)); }

Routine SpriteObject::FadeStep(float fadeTime, float from, float to) {
  float elapsed = 0;
  while (elapsed < fadeTime) {
    SetAlpha(Lerp(from, to, elapsed / fadeTime));
    elapsed += Time::Delta();
    co_await NextFrame();
  }
  // Inside the loop `elapsed` stays below `fadeTime`, so this line is needed to end exactly on
  // `to`. With a `fadeTime` of 0 it is the only step.
  SetAlpha(to);
}
