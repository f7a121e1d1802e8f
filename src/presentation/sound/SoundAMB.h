#pragma once

#include <map>

#include "presentation/sound/SoundBase.h"

// `SoundAMB` plays what a place sounds like: the zone on layer 0, the weather on layer 1. Each layer fades from one
// loop to the next.
class SoundAMB : public SoundBase {
 public:
  std::map<int, Data> DataDic;  // The key is the layer; `Datas` has the same entries.

  void SetScale(float scale) override;
  AudioSource& CreateSource() override;

  using SoundBase::Play;
  using SoundBase::Stop;
  void Play(int layer, std::string_view clip, float volume, float fadeTime);
  void Stop(int layer, float fadeTime);
  void StopAll();

 private:
  Routine FadeIn(int layer, Ref<AudioSource> source, float fadeTime);
  static Routine FadeOut(Ref<AudioSource> source, float fadeTime);
  void Changed();
};
