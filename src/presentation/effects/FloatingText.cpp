/*
 * Moves a text along a path and fades it out. `Start` prepares the label and begins to play;
 * `UpdateEffect_` then replaces the base class's loop with fixed waits, so the play time isn't
 * used, and the effect is removed when the last wait is over. For most styles the movement runs as
 * a second routine beside the waits, along the path that `Path` has chosen.
 */
#include "presentation/effects/FloatingText.h"

#include "core/math/Chance.h"
#include "core/math/Geometry.h"
#include "engine/scene/Time.h"

void FloatingText::Start(Vec3 ownerPos, Vec3 dir, std::string_view text, float textSize, Color textColor,
                         eStyle style) {
  Init();
  OwnerPos = ownerPos;
  Dir = dir;
  Label->Text = text;
  // The outline grows with the text: 0.2 at size 4 becomes 0.3 at size 6. This needs the old size,
  // so it comes before the new one is set.
  Label->Outline *= textSize / Label->Style.Size;
  Label->Style.Size = textSize;
  SetColor(textColor);
  Style = style;
  IgnoreTimescale = false;
  Play();
}

float FloatingText::DeltaTime() const { return IgnoreTimescale ? Time::RealDelta() : BaseEffect::DeltaTime(); }

Routine FloatingText::UpdateEffect_() {
  // A stamp stays in its place: it shrinks from double size in 0.1 seconds, holds for 1 and fades
  // in 0.2.
  if (Style == eStyle::Stamp) {
    SetRot(Random::Range(-30.f, 30.f));
    co_await PopIn(2, 1, 0.1f);
    co_await For(1);
    co_await Fade(0.2f);
    co_return;
  }
  const bool rises = Style == eStyle::Up;
  const float time = rises ? 0.5f : RandTime();
  // `Path` is called once, before the text moves, so its start and its random target stay fixed.
  // The movement isn't awaited, so that the text can fade while it still moves.
  if (Style != eStyle::None) StartRoutine(Over(time, [this, path = Path()](float passed) { SetPos(path(passed)); }));
  // A rising text moves for 0.5 seconds, rests until 1.2 and is gone at 1.7. The others fade
  // during the second half of their movement, so both end together.
  co_await For(rises ? 1.2f : time / 2);
  co_await Fade(rises ? 0.5f : time / 2);
}

// Over a time from 0 to 1, from where the text is now.
std::function<Vec3(float)> FloatingText::Path() const {
  const Vec3 start = Trans().Position();
  const auto towards = [start](const Curve& curve, Vec3 target) {
    // The function keeps its own copy of the curve. Values outside 0 to 1 are cut, so the text
    // neither backs away from its start nor overshoots.
    return [=](float time) { return start + (target - start) * std::clamp(curve.At(time), 0.f, 1.f); };
  };
  switch (Style) {
    case eStyle::FallingDown: {
      // The bend lies level with the start and straight above the landing place, so the text
      // leaves sideways and comes down vertically. From (0, 2), with the owner at (0, 0) and a
      // side of 1, it bends at (1, 2) and lands at (1, 0), or the same to the left.
      const Vec3 end = OwnerPos + Vec3(Util::RandParams(-1, 1) * FallingSide(), 0), above(end.x, start.y);
      return [=, curve = FallingDownCurve](float time) { return Util::BezierCurve(curve.At(time), start, above, end); };
    }
    case eStyle::UpDown:
      // This curve gives a height in map units rather than a share of the way, so it isn't
      // clamped.
      return [=, curve = UpDownCurve](float time) { return start + Vec3(0, curve.At(time)); };
    case eStyle::Up:
      return towards(UpCurve, start + Vec3(0, 0.2f));
    default:
      return towards(MoveDirCurve, start + Dir * Random::Range(2.5f, 3.5f));
  }
}

Routine FloatingText::Fade(float seconds) {
  // The colour is taken once at the start, so each frame fades from the original and not from the
  // last faded one.
  return FadeOut(seconds, [this, color = GetColor()](float alpha) { SetColor(color.Alpha(alpha)); });
}
