/*
 * Plays music on the sources in `Datas` by turns. `Stop` leaves the current source to a fade and
 * moves the index on, so `Play` finds the next source to start on. `fadeOuts_` keeps the handle of
 * a running fade under its source's index, so that the fade can be ended if the source is needed
 * sooner.
 */
#include "presentation/sound/SoundBGM.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(SoundBGM);

void SoundBGM::SetScale(float scale) {
  Scale = scale;
  for (const Data& data : Datas)
    if (data.Source->Playing()) data.Source->Volume = data.Volume * Scale;
}

AudioSource& SoundBGM::CreateSource() {
  AudioSource& source = SoundBase::CreateSource();
  source.IgnoreListenerVolume = true;
  return source;
}

void SoundBGM::Play(std::string_view clip, bool loop, float volume) {
  if (!IsActive() || !ValidClip(clip)) return;
  // A piece that is already playing goes on without a break; just its loop setting and volume
  // change.
  const bool isNew = !IsPlaying() || !Holds(*CurData().Source, clip);
  if (isNew) {
    Stop();
    AudioSource& source = *CurData().Source;
    if (const auto fading = fadeOuts_.extract(CurIndex())) {
      // Left running, the old fade would lower the new piece's volume and finally take its clip
      // away.
      fading.mapped().Stop();
      Empty(source);
    }
    source.Clip = Load(clip);
  }
  CurData().Source->Loop = loop;
  CurData().Source->Volume = Scale * volume;
  CurData().Volume = volume;
  if (isNew) CurData().Source->Play();  // Any earlier, it would begin as loud as the piece that played there before.
}

// A playing source fades out, one whose piece has ended drops its clip at once, and with an empty
// one the index stays where it is.
void SoundBGM::Stop() {
  AudioSource& source = *CurData().Source;
  if (source.Playing())
    fadeOuts_[CurIndex()] = StartRoutine(FadeOut(CurIndex(), &source, 0.8f));
  else if (source.Clip)
    Empty(source);
  else
    return;
  // Past the last source the index returns to 0, so two sources are used as 0, 1, 0.
  CurIndex(CurIndex() + 1);
}

Routine SoundBGM::FadeOut(int index, Ref<AudioSource> source, float duration) {
  const float start = source->Volume;
  while (source->Volume > 0) {
    source->Volume -= start * Time::RealDelta() / duration;
    co_await NextFrame();
  }
  source->Volume = start;
  Empty(*source);
  fadeOuts_.erase(index);
}
