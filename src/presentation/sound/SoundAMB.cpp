/*
 * Keeps a looping source per layer and crossfades when the loop changes. `Play` either adjusts the
 * loop that the layer already has, or hands the old source to `FadeOut` and starts a new one. From
 * then on `DataDic` no longer knows the old source, and the routine destroys it at the end.
 * `Changed` has to follow each change of `DataDic`, or `Datas` would be out of date.
 */
#include "presentation/sound/SoundAMB.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(SoundAMB);

void SoundAMB::SetScale(float scale) {
  Scale = scale;
  for (const auto& [layer, data] : DataDic) data.Source->Volume = data.Volume * Scale;
}

AudioSource& SoundAMB::CreateSource() {
  AudioSource& source = SoundBase::CreateSource();
  // `Scale` is already part of the volume here, so the listener's volume must not come on top.
  source.IgnoreListenerVolume = true;
  source.Loop = true;
  return source;
}

void SoundAMB::Play(int layer, std::string_view clip, float volume, float fadeTime) {
  if (!IsActive() || !ValidClip(clip)) return;
  // The same clip isn't started again. A fade-in still under way picks up the new volume in its
  // next frame.
  if (const auto playing = DataDic.find(layer); playing != DataDic.end() && Holds(*playing->second.Source, clip)) {
    playing->second.Volume = volume;
    playing->second.Source->Volume = Scale * volume;
    return Changed();
  }
  Stop(layer, fadeTime);
  AudioSource& source = CreateSource();
  source.Clip = Load(clip);
  DataDic[layer] = {&source, volume};
  Changed();
  StartRoutine(FadeIn(layer, &source, fadeTime));
}

void SoundAMB::Stop(int layer, float fadeTime) {
  // `extract` takes the entry out before the fade starts, so the layer is free for a new loop at
  // once.
  const auto stopped = DataDic.extract(layer);
  if (!stopped) return;
  Changed();
  StartRoutine(FadeOut(stopped.mapped().Source, fadeTime));
}

void SoundAMB::StopAll() {
  while (!DataDic.empty()) Stop(DataDic.begin()->first, 0);
}

void SoundAMB::Changed() {
  Datas.clear();
  for (const auto& [layer, data] : DataDic) Datas.push_back(data);
}

// Both the option and the volume asked for may change on the way, and the layer may be given to another loop.
Routine SoundAMB::FadeIn(int layer, Ref<AudioSource> source, float fadeTime) {
  source->Volume = 0;
  source->Play();
  for (float elapsed = Time::RealDelta();; elapsed += Time::RealDelta()) {
    // The entry is looked up anew after each wait, as an iterator kept over it could point to an
    // erased entry.
    const auto playing = DataDic.find(layer);
    if (playing == DataDic.end() || playing->second.Source != source) co_return;
    const float share = fadeTime > 0 ? Clamp01(elapsed / fadeTime) : 1;
    // Half-way through the fade, a volume of 0.8 at a scale of 0.5 gives 0.2.
    source->Volume = playing->second.Volume * Scale * share;
    if (share == 1) co_return;
    co_await NextFrame();
  }
}

Routine SoundAMB::FadeOut(Ref<AudioSource> source, float fadeTime) {
  const float start = source->Volume;
  while (fadeTime > 0 && source->Volume > 0) {
    source->Volume -= start * Time::RealDelta() / fadeTime;
    co_await NextFrame();
  }
  // The host was made for this source alone, so nothing else goes with it.
  source->Host().DestroyNow();
}
