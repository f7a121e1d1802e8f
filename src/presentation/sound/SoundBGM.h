#pragma once

#include <map>

#include "presentation/sound/SoundBase.h"

// `SoundBGM` plays music, one piece at a time. It has two sources, so that the previous piece can fade out under the
// next.
class SoundBGM : public SoundBase {
 public:
  void SetScale(float scale) override;
  AudioSource& CreateSource() override;

  using SoundBase::Play;
  using SoundBase::Stop;
  void Play(std::string_view clip, bool loop, float volume);
  void Stop() override;

 private:
  Routine FadeOut(int index, Ref<AudioSource> source, float duration);

  std::map<int, RoutineHandle> fadeOuts_;  // The key is the source's index.
};
