/*
 * Fades an object while it hides the leader and restores it afterwards. Init derives the hiding
 * area from the drawn bounds. Play starts the fade and a watcher, which waits until
 * CameraAlphaChecker no longer lists the object and then calls End. Every alpha goes through
 * SetAlpha, so Cur holds the point from which the next fade starts.
 */
#include "presentation/camera/CameraAlphaObj.h"

#include "core/math/Bounds.h"
#include "engine/draw/Drawable.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraAlphaChecker.h"

COMPONENT(CameraAlphaObj);

void CameraAlphaObj::OnPlace() {
  if (!Collider) Collider = Get<Obstacle>();
}

void CameraAlphaObj::Init(const std::vector<Drawable*>& renderers, std::function<void(float)> action) {
  ChangeAlphaAction = std::move(action);
  Vec2 offset, size{1, 1};
  if (!renderers.empty()) {
    Bounds all = renderers.front()->Bounds();
    for (const Drawable* renderer : renderers) all.Enclose(renderer->Bounds());
    // Whoever stands higher than its foot is drawn behind it, and its other edges hide nobody.
    const Rect picture = all.Flat();
    const Vec2 foot = Host().Position(), low(picture.x + 0.2f, std::max(picture.y, foot.y));
    // A picture from (0, 0) to (4, 5) with its foot at (2, 0) gives low (0.2, 0), size (3.6, 4.5)
    // and offset (0, 2.25). A picture too small for these margins gets a size of zero or less,
    // which disables the collider.
    size = picture.Max() - Vec2(0.2f, 0.5f) - low;
    offset = low + size / 2 - foot;
  }
  const bool hides = size.x > 0 && size.y > 0;
  if (hides) Collider->Box(offset, size);
  Collider->Enabled(hides);
}

void CameraAlphaObj::Play() {
  if (IsPlay) return;
  IsPlay = true;
  Fade(0.2f);
  // The watcher must start after Fade, which stops all routines of this object and would end it
  // too.
  StartRoutine(Watch());
}

Routine CameraAlphaObj::Watch() {
  co_await Until([this] { return !CameraAlphaChecker::Inst().Contains(this); });
  End();
}

void CameraAlphaObj::End() {
  if (!IsPlay) return;
  IsPlay = false;
  Fade(1);
}

void CameraAlphaObj::ResetObj() {
  IsPlay = false;
  StopRoutines();
  SetAlpha(1);
}

// Fades and the watcher end with the object's activity, and nobody else would bring it back.
void CameraAlphaObj::OnDisable() {
  // Cur is checked as well, because during the fade back IsPlay is already false.
  if (IsPlay || Cur != 1) ResetObj();
}

void CameraAlphaObj::SetAlpha(float alpha) {
  Cur = alpha;
  if (ChangeAlphaAction) ChangeAlphaAction(alpha);
}

void CameraAlphaObj::Fade(float to) {
  StopRoutines();
  StartRoutine(FadeStep(Cur, to));
}

Routine CameraAlphaObj::FadeStep(float from, float to) {
  constexpr float duration = 0.2f;
  for (float time = 0; time <= duration; time += Time::Delta()) {
    SetAlpha(Lerp(from, to, time / duration));
    co_await NextFrame();
  }
  // The steps seldom land exactly on the duration, so the final value is set here.
  SetAlpha(to);
}
