/*
 * Sets up a channel: `Init` stores the scale first and then fills `Datas` through the virtual
 * `CreateSource`, so a derived channel's own settings reach its sources.
 */
#include "presentation/sound/SoundBase.h"

void SoundBase::Init(float scale) {
  SetScale(scale);
  Datas.clear();
  for (int i = 0; i < DataCount; ++i) Datas.push_back({&CreateSource()});
}

AudioSource& SoundBase::CreateSource() {
  // A source gets a child object to itself, so it can be destroyed without the channel.
  AudioSource& source = Object::Create("AudioSource", &Host()).Add<AudioSource>();
  source.IgnoreListenerPause = true;
  return source;
}

std::shared_ptr<const AudioClip> SoundBase::Load(std::string_view clip) const {
  return AudioClip::Find(Path + "/" + std::string(clip));
}

bool SoundBase::Holds(const AudioSource& source, std::string_view clip) {
  return source.Clip && source.Clip->Name() == clip;
}

void SoundBase::Empty(AudioSource& source) {
  source.Stop();
  source.Clip = nullptr;
}
