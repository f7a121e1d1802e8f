/*
 * Shows or hides the rope through the height of its mask. Both Make and Play start from Init, so a
 * rope can be used again.
 */
#include "units/transports/Rope.h"

#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteMask.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(Rope);

void Rope::Init() {
  // A tween still running from earlier would go on changing the mask.
  Tween::StopAll(this);
  Hide(Length);
  Joint->LocalPosition({1, -5});
  for (SpriteRenderer* const sprite : Trans().GetAllBelow<SpriteRenderer>())
    SpriteCollectionExtension::SetSprite(sprite, "Game", "rope");
}

void Rope::Make() {
  Init();
  Hide(0);
}

void Rope::Play(bool reverse) {
  Init();
  // Letting down takes the hidden part from 4.2 to 0.
  Tween::Play(this, reverse ? 0 : Length, reverse ? Length : 0, 0.5f, std::mem_fn(&Rope::Hide)).Ease(eEase::Linear);
}

void Rope::Hide(float length) { Mask->Size = {2, length}; }

void Rope::SetSortingLayer(int layer) { SG->SortingLayer = layer; }
void Rope::SetSortingOrder(int order) { SG->SortingOrder = order; }
