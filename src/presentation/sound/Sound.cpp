/*
 * The volume is worked out each frame from the time elapsed since the fade began, not lowered or
 * raised in steps, so uneven frames add up to no error. Both routines test `source` again after a
 * wait, because it may have been destroyed meanwhile.
 */
#include "presentation/sound/Sound.h"

#include "engine/scene/Time.h"

namespace Sound {
namespace {

// A fade time of 0 or less counts as finished at once, which also keeps the division from zero.
float Share(float elapsed, float fadeTime) { return fadeTime > 0 ? elapsed / fadeTime : 1; }

}  // namespace

Routine FadeOut(Ref<AudioSource> source, float fadeTime, Curve fadeCurve, bool destroy) {
  if (!source) co_return;
  const float start = source->Volume;
  for (float elapsed = 0; source && source->Volume > 0; elapsed += Time::RealDelta()) {
    const float share = Share(elapsed, fadeTime);
    // The curve is read backwards, from 1 towards 0, so one rising curve serves both fades.
    source->Volume = fadeCurve.Keys.empty() ? Lerp(start, 0, share) : start * fadeCurve.At(1 - share);
    co_await NextFrame();
  }
  if (!source) co_return;
  source->Volume = 0;
  source->Stop();
  source->Clip = nullptr;
  if (destroy) source->Host().Destroy();
}

Routine FadeIn(Ref<AudioSource> source, float delay, float fadeTime, float volume, Curve fadeCurve) {
  if (!source) co_return;
  if (delay > 0) co_await RealSeconds(delay);
  if (!source) co_return;
  source->Volume = 0;
  source->Play();
  for (float elapsed = 0; source && source->Volume < volume; elapsed += Time::RealDelta()) {
    const float share = Share(elapsed, fadeTime);
    source->Volume = fadeCurve.Keys.empty() ? Lerp(0, volume, share) : volume * fadeCurve.At(share);
    co_await NextFrame();
  }
  if (source) source->Volume = volume;
}

}  // namespace Sound
