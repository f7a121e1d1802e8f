#pragma once

#include "engine/device/AudioClip.h"
#include "engine/scene/Component.h"

// An `AudioSource` plays sounds at its object's place, for as long as the object is live.
class AudioSource : public Component {
 public:
  std::shared_ptr<const AudioClip> Clip;
  float Volume = 1, Pitch = 1;
  bool Loop = false;
  bool IgnoreListenerVolume = false, IgnoreListenerPause = false;
  // `Blend` says how much distance matters: at 0 the sound is heard everywhere alike, and at 1 it is silent from
  // `MaxDistance` on.
  float Blend = 0;
  float MinDistance = 1, MaxDistance = 500;
  FIELDS(Volume, Pitch, Loop, IgnoreListenerVolume, IgnoreListenerPause, Blend, MinDistance, MaxDistance)

  void Play();  // `Clip` is played from its start.
  // `PlayOnce` adds a clip to whatever the source is already playing.
  void PlayOnce(const std::shared_ptr<const AudioClip>& clip, float volume = 1);
  void Stop();
  bool Playing() const;  // A paused source counts as playing.

  // These tell how loud the source is at the listener, and how far to the left or right it lies (-1 to 1).
  float Loudness() const;
  float Side() const;

 protected:
  void OnDisable() override { Stop(); }
};
