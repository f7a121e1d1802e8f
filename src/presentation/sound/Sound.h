#pragma once

#include "engine/base/Curve.h"
#include "engine/device/AudioSource.h"

// Fades of any single source, on real time. Without keys in the curve the loudness changes evenly. Whoever fades runs
// them as a routine of its own.
namespace Sound {

Routine FadeOut(Ref<AudioSource> source, float fadeTime, Curve fadeCurve = {}, bool destroy = false);
Routine FadeIn(Ref<AudioSource> source, float delay, float fadeTime, float volume, Curve fadeCurve = {});

}  // namespace Sound
