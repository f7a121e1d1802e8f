/*
 * Two components drive the `SpriteRenderer` of their object: one changes its picture by a timer of
 * its own, the other starts a tween on the first frame and leaves the rest to it.
 */
#include "presentation/sprites/CollectionSprites.h"

#include "core/view/Tweens.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/sprites/SpriteCollectionManager.h"

COMPONENT(CollectionSpriteAnimation);
COMPONENT(CollectionSpriteFade);

void CollectionSpriteAnimation::OnFirstFrame() {
  Index = 0;
  NextTime = -1;
}

void CollectionSpriteAnimation::OnFrame() {
  if (Datas.empty() || Time::Now() < NextTime) return;
  const Data& item = Datas[Index];
  // The time counts from now, so a late frame delays the following pictures and skips none.
  NextTime = Time::Now() + item.Time;
  Index = (Index + 1) % Datas.size();
  SpriteRenderer* const sprite = Get<SpriteRenderer>();
  const auto collection = sprite ? SpriteCollectionManager::Inst().Find(CollectionName, IsClone) : nullptr;
  if (collection) sprite->Sprite = collection->Find(item.Clip);
}

void CollectionSpriteFade::OnFirstFrame() {
  SpriteRenderer* const sprite = Get<SpriteRenderer>();
  if (!sprite) return;
  Tween fade = Extension::DOFade(sprite, 1, 0, FadeTime);
  fade.Ease(Curve);
  // A `Loop` of 0 leaves the tween's own setting alone, and a negative one is passed on as 0.
  if (Loop != 0) fade.Loops(std::max(Loop, 0), LoopType);
}
