#pragma once

#include "engine/device/AudioClip.h"
#include "engine/scene/Component.h"

// Plays sounds at its object's place, for as long as the object is live.
class AudioSource : public Component {
 public:
  std::shared_ptr<const AudioClip> Clip;
  float Volume = 1, Pitch = 1;
  bool Loop = false;
  bool IgnoreListenerVolume = false, IgnoreListenerPause = false;
  // How much the place matters: at 0 it is heard everywhere alike, at 1 from `MaxDistance` on not at all.
  float Blend = 0;
  float MinDistance = 1, MaxDistance = 500;
  FIELDS(Volume, Pitch, Loop, IgnoreListenerVolume, IgnoreListenerPause, Blend, MinDistance, MaxDistance)

  void Play();                                                                    // `Clip`, from its start
  void PlayOnce(const std::shared_ptr<const AudioClip>& clip, float volume = 1);  // over all else it plays
  void Stop();
  bool Playing() const;  // also while paused

  // What reaches the listener: how loud, and from how far left or right (-1 to 1).
  float Loudness() const;
  float Side() const;

 protected:
  void OnDisable() override { Stop(); }
};
