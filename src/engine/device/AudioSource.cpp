/*
 * Keeps no playing state of its own: starting, stopping and asking go to `AudioVoice`. Its voices
 * call `Loudness` and `Side` at each refresh, so a moved object or changed field is heard while
 * the sound plays.
 */
#include "engine/device/AudioSource.h"

#include "engine/device/Audio.h"
#include "engine/device/AudioVoice.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(AudioSource);

void AudioSource::Play() {
  AudioVoice::Stop(*this, AudioVoice::Kind::Clip);
  if (Running() && Clip) AudioVoice::Start(*this, Clip, AudioVoice::Kind::Clip, 1);
}

void AudioSource::PlayOnce(const std::shared_ptr<const AudioClip>& clip, float volume) {
  if (Running() && clip) AudioVoice::Start(*this, clip, AudioVoice::Kind::Once, volume);
}

void AudioSource::Stop() {
  AudioVoice::Stop(*this, AudioVoice::Kind::Clip);
  AudioVoice::Stop(*this, AudioVoice::Kind::Once);
}

bool AudioSource::Playing() const { return AudioVoice::Any(*this); }

float AudioSource::Loudness() const {
  float loudness = IgnoreListenerVolume ? Volume : Volume * Audio::Volume();
  if (Blend > 0) {
    const float distance = (Host().Position() - AudioListener::Place()).Length();
    const float reach = std::max(MaxDistance - MinDistance, 1e-3f);
    // With `Blend` 0.5, distances 1 to 5 and the listener 3 away, the factor is 1 - 0.5 * 0.5 =
    // 0.75.
    loudness *= 1 - Blend * Clamp01((distance - MinDistance) / reach);
  }
  return loudness;
}

float AudioSource::Side() const {
  if (Blend <= 0) return 0;
  const float x = Host().Position().x - AudioListener::Place().x;
  // At `Blend` 1 and `MinDistance` 4, a source 3 to the right gives 3 / 5 = 0.6. The lower bound
  // avoids dividing 0 by 0.
  return Blend * x / std::hypot(x, std::max(MinDistance, 1e-3f));
}
