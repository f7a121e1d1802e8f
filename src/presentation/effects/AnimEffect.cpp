/*
 * Plays a named clip on a pooled sprite and lets the effect's life follow from that clip. The long
 * `Play` resets the object, borrows the clips of the template and hands over to the short one,
 * which sets play time and looping before the effect starts. `UpdateEffect` then keeps the sprite
 * on its parent.
 */
#include "presentation/effects/AnimEffect.h"

#include "core/object/LoadResource.h"
#include "core/object/SceneObjects.h"
#include "data/SortingLayerUtil.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(AnimEffect);

void AnimEffect::Init() {
  SpriteEffect::Init();
  Util::FindComponent(this, Anim);
  AnimName.clear();
  Parent = {};
  ParentSortingGroup = {};
}

void AnimEffect::Play(std::string_view animName, float alpha, std::optional<Color> color, bool flip, int sortingOrder) {
  // This clears the parent as well, so `SetFollow` must come after this call.
  Init();
  if (!animName.empty()) {
    AnimName = animName;
    const Template* const source = Util::LoadPrefab("Effects/" + AnimName);
    const SpriteAnimator* const clips = source ? source->Get<SpriteAnimator>() : nullptr;
    // Without a template the list is emptied, so that clips of an earlier use can't show up.
    Anim->Library = clips ? clips->Library : std::vector<SpriteClip>();
    SetFlip(flip);
    SetColor(color.value_or(Color()));
    SetAlpha(alpha);
    SetSorting(SortingLayerUtil::OBJECT_ID(), sortingOrder);
  }
  Play();
}

void AnimEffect::Play() {
  Anim->Play(AnimName);
  const SpriteClip* const clip = Anim->CurrentClip();
  // The clip must already be playing, as its length and its loop flag are read from the animator.
  PlayTime(Util::GetSpriteAnimLength(Anim));
  Loop(clip && clip->Loop);
  SpriteEffect::Play();
}

void AnimEffect::SetFollow(Object* parent) {
  Parent = parent;
  ParentSortingGroup = parent ? parent->Get<SortingGroup>() : nullptr;
}

void AnimEffect::SetFlip(bool flip) {
  if (Sprite) Sprite->FlipX = flip;
}

void AnimEffect::UpdateEffect() {
  SpriteEffect::UpdateEffect();
  if (Parent) SetPos(Parent->Position());
  // The effect is drawn just above its parent: if that has order 7, this gets 8. It replaces the
  // order given to `Play`.
  if (ParentSortingGroup) SetSorting(SortingLayerUtil::OBJECT_ID(), ParentSortingGroup->SortingOrder + 1);
}
