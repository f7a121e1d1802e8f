/*
 * Gives the drawables below an object one sorting layer and consecutive orders, and turns the
 * object when it is flipped. Init empties the shared list, and the next access collects it again.
 */
#include "presentation/sprites/FlipSorter.h"

#include "core/view/Sprites.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(FlipSorter);

const std::vector<Ref<Drawable>>& FlipSorter::Renderers() {
  // Drawables that are added below the object later stay out of the list until Init clears it.
  if (cachedRenderers_.empty())
    for (Drawable* const renderer : Host().GetAllBelow<Drawable>()) cachedRenderers_.emplace_back(renderer);
  return cachedRenderers_;
}

void FlipSorter::Init(int sortingLayerID, bool flip) {
  cachedRenderers_.clear();
  SetSortingLayerID(sortingLayerID);
  // The force is needed because flip_ may already have this value while the newly collected
  // drawables still lack their order.
  SetFlip(flip, true);
}

void FlipSorter::SetFlip(bool flip, bool force) {
  if (flip == flip_ && !force) return;
  const bool changed = flip != flip_;
  flip_ = flip;
  Sort();
  if (changed) ReverseMeshNormal();
}

void FlipSorter::SetSortingLayerID(int layer) {
  for (const auto& renderer : Renderers()) Extension::SetSortingLayer(renderer, layer);
}

void FlipSorter::Sort() {
  Host().LocalAngle(0);
  Host().Turned(flip_);
  int order = 0;
  for (const auto& renderer : Renderers()) Extension::SetSortingOrder(renderer, order++);
}
