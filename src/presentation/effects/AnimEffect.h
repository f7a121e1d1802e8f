#pragma once

#include <optional>
#include <string>

#include "core/view/SpriteAnimator.h"
#include "engine/draw/SortingGroup.h"
#include "presentation/effects/SpriteEffect.h"

// An `AnimEffect` is a sprite that plays a clip: its pictures are those of the animator in the template "Effects/CLIP".
class AnimEffect : public SpriteEffect {
 public:
  Ref<SpriteAnimator> Anim;  // The animator is the object's own, unless the template names another.
  std::string AnimName;
  LifeRef<Object> Parent;  // The effect follows this object.
  LifeRef<SortingGroup> ParentSortingGroup;
  FIELDS_AFTER(SpriteEffect, Anim)

  using SpriteEffect::Play;
  void Init() override;
  void Play() override;
  virtual void Play(std::string_view animName, float alpha, std::optional<Color> color = {}, bool flip = false,
                    int sortingOrder = 0);
  virtual void SetFollow(Object* parent);
  void SetFlip(bool flip) override;
  void UpdateEffect() override;
};
