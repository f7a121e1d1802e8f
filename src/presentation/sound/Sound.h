#pragma once

#include "engine/base/Curve.h"
#include "engine/device/AudioSource.h"

// These routines fade a single source on real time; the caller starts them on a component of its own. With an empty
// curve the loudness changes evenly.
namespace Sound {

Routine FadeOut(Ref<AudioSource> source, float fadeTime, Curve fadeCurve = {}, bool destroy = false);
Routine FadeIn(Ref<AudioSource> source, float delay, float fadeTime, float volume, Curve fadeCurve = {});

}  // namespace Sound
