/*
 * Hands the controller's settings to the animator and the sprite renderer of the same object. Both
 * forms of Init choose a clip and leave the rest to Show, which sets a still picture and doesn't
 * start the clip itself. AnimCtrl separately reads the clip names of a ClipAnimation.
 */
#include "presentation/sprites/SpriteAnimatorCtrl.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(SpriteAnimatorCtrl);
COMPONENT(AnimCtrl);

SpriteRenderer& SpriteAnimatorCtrl::Sprite() const { return Host().GetOrAdd<SpriteRenderer>(); }

// ClipName stays as it is, so the default clip may differ from the one whose frame is shown.
void SpriteAnimatorCtrl::Init() { Show(Library().empty() ? nullptr : &Library().front()); }

void SpriteAnimatorCtrl::Init(std::string_view clipName) {
  ClipName = clipName;
  Show(Anim().Find(clipName));
}

void SpriteAnimatorCtrl::Show(const SpriteClip* clip) {
  SpriteAnimator& anim = Anim();
  anim.PlayAutomatically = PlayAutomatically;
  anim.DefaultClip = ClipName;
  SpriteRenderer& sprite = Sprite();
  // Without a clip or frames the old picture stays, but tint and order are still applied.
  if (clip && !clip->Frames.empty()) sprite.Sprite = clip->Frames.front();
  sprite.Tint = SpriteColor;
  sprite.SortingOrder = SortingOrder;
}

std::vector<std::string> AnimCtrl::Clips() const {
  std::vector<std::string> names;
  if (const ClipAnimation* const anim = Anim())
    for (const AnimationState& state : anim->States) names.push_back(state.Clip.Name);
  return names;
}
