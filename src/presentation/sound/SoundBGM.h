#pragma once

#include <map>

#include "presentation/sound/SoundBase.h"

// Music: one piece at a time. The one before fades out on its own source, so two sources let them overlap.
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

  std::map<int, RoutineHandle> fadeOuts_;  // by the source's index
};
