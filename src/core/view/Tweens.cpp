/*
 * Wraps the engine's tweens for scale, position and transparency, and stops the animations
 * attached to objects. The play functions hand target, range and duration to `Tween`, then chain
 * delay, easing, clock and callback as they need them. `StopAllTween` and `KillAllTween` get their
 * targets from `AnimationsOf`.
 */
#include "core/view/Tweens.h"

#include "engine/motion/TweenAnimation.h"

namespace Util {

Tween PlayTweenScale(Object* trans, Vec3 start, Vec3 end, float duration, float delay, eEase /*ease*/,
                     std::function<void()> callback) {
  return Tween::Scale(trans, start, end, duration).Delay(delay).Ease(eEase::Linear).OnEnd(std::move(callback));
}
Tween PlayTweenScale(Graphic* graphic, Vec3 start, Vec3 end, float duration, float delay, eEase ease,
                     std::function<void()> callback) {
  // The tween runs on the graphic's object. A null graphic is passed on as a null object, so both
  // overloads treat a missing target alike.
  return PlayTweenScale(graphic ? &graphic->Host() : nullptr, start, end, duration, delay, ease, std::move(callback));
}

Tween PlayTweenPosition(Object* trans, Vec3 start, Vec3 end, float duration, bool update, eEase ease,
                        std::function<void()> callback) {
  return Tween::Position(trans, start, end, duration).Ease(ease).RealTime(update).OnEnd(std::move(callback));
}

Tween PlayUITweenPosition(UiRect* trans, Vec3 start, Vec3 end, float duration, bool update, eEase ease,
                          std::function<void()> callback) {
  // Only x and y are used, and they go to the anchored position rather than the object's own
  // position.
  return Tween::Play(trans, Vec2(start), Vec2(end), duration, [](UiRect& r, Vec2 at) { r.AnchoredPosition(at); })
      .Ease(ease)
      .RealTime(update)
      .OnEnd(std::move(callback));
}

Tween PlayTweenAlpha(Graphic* graphic, float start, float end, float duration, float delay, bool update,
                     std::function<void()> callback) {
  // Only the alpha of the tint is written, so the colour can change while the fade runs. No easing
  // is set here, which leaves the tween's default.
  return Tween::Play(graphic, start, end, duration, [](Graphic& g, float alpha) { g.Tint.a = alpha; })
      .Delay(delay)
      .RealTime(update)
      .OnEnd(std::move(callback));
}

namespace {

// With `isChild` the search goes through `GetAllBelow`; without it only the components of the same
// object are looked at. A null component gives an empty list, so callers then do nothing.
std::vector<TweenAnimation*> AnimationsOf(const Component* com, bool isChild) {
  if (!com) return {};
  if (isChild) return com->Host().GetAllBelow<TweenAnimation>();
  std::vector<TweenAnimation*> own;
  for (Component* c : com->Host().Components())
    if (auto* const animation = dynamic_cast<TweenAnimation*>(c)) own.push_back(animation);
  return own;
}

}  // namespace

void StopAllTween(const Component* com, bool isChild) {
  // This disables the animation components themselves.
  for (TweenAnimation* animation : AnimationsOf(com, isChild)) animation->Enabled(false);
}
void KillAllTween(const Component* com, bool isChild) {
  // The animation serves as the key by which its running tweens are found. The component stays
  // enabled.
  for (const TweenAnimation* animation : AnimationsOf(com, isChild)) Tween::StopAll(animation);
}

}  // namespace Util

namespace Extension {

Tween DOFade(UiGroup* group, float from, float to, float duration, bool isUpdate, std::function<void()> callback) {
  // A group has an alpha of its own, so the tints of the graphics in it aren't touched.
  return Tween::Play(group, from, to, duration, [](UiGroup& g, float alpha) { g.Alpha = alpha; })
      .RealTime(isUpdate)
      .OnEnd(std::move(callback));
}
Tween DOFade(SpriteRenderer* sprite, float from, float to, float duration) {
  return Tween::Play(sprite, from, to, duration, [](SpriteRenderer& s, float alpha) { s.Tint.a = alpha; });
}

}  // namespace Extension
