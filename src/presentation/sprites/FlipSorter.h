#pragma once

#include <vector>

#include "engine/draw/Drawable.h"

// A `FlipSorter` keeps the parts of an object in their order when it is mirrored: what comes later in the tree is
// nearer.
class FlipSorter : public Component {
 public:
  bool Flip() const { return flip_; }

  void Init(int sortingLayerID, bool flip);
  void SetFlip(bool flip) { SetFlip(flip, false); }
  void SetFlip(bool flip, bool force);
  void SetSortingLayerID(int layer);
  void Sort();
  void ReverseMeshNormal() {}  // Pictures look alike from both sides, so there is nothing to reverse.

 private:
  const std::vector<Ref<Drawable>>& Renderers();

  bool flip_ = false;
  std::vector<Ref<Drawable>> cachedRenderers_;
};
