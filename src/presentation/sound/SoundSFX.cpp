/*
 * Groups the recordings in the channel's folder by clip and plays them. `Take` chooses the
 * recording for all three ways of playing and loads it when first needed. A sound in the world
 * gets an object of its own, which a routine on the channel destroys when its time is up. `Play3D`
 * is also held back by `StartTimes` and `PlayDatas`; loops are entered in neither.
 */
#include "presentation/sound/SoundSFX.h"

#include "engine/base/Resources.h"
#include "engine/device/Audio.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(SoundSFX);

void SoundSFX::Init(float scale) {
  Clips.clear();
  // The clip's name ends at the first dash; without a dash, `find` gives `npos` and the whole name
  // is kept.
  for (const std::string& file : Resources::List(Path)) Clips[file.substr(0, file.find('-'))].All.push_back({file, {}});
  SoundBase::Init(scale);
}

void SoundSFX::SetScale(float scale) {
  Scale = scale;
  Audio::Volume(scale);
}

std::shared_ptr<const AudioClip> SoundSFX::Take(std::string_view clip) {
  const auto found = Clips.find(clip);
  if (!IsActive() || found == Clips.end()) return nullptr;
  auto& [all, next] = found->second;
  // The counter just grows and the remainder picks the take: with three takes 0, 1, 2, 0. `Init`
  // makes an entry together with its first file, so the size isn't zero.
  auto& [file, recording] = all[next++ % all.size()];
  if (!recording) recording = Load(file);
  return recording;
}

void SoundSFX::Play(std::string_view clip, float volume) { CurData().Source->PlayOnce(Take(clip), Scale * volume); }

AudioSource* SoundSFX::Play3D(std::string_view clip, Vec3 position, Object* parent, float volume) {
  const auto refused = StartTimes.find(clip);
  // After a start at 5.00, with the default gap of 0.01, the clip is refused until 5.01. The test
  // comes before `Take`, so a refused call doesn't use up a turn.
  if (refused != StartTimes.end() && refused->second > Time::Now()) return nullptr;
  const auto sound = Take(clip);
  if (!sound) return nullptr;
  AudioSource& source = CreateOneShot(sound, position, parent, volume);
  source.Play();
  StartRoutine(DestroyAfter(&source.Host(), sound->Length()));
  StartTimes[std::string(clip)] = Time::Now() + NonOverlapTime;
  Record(clip, source);
  return &source;
}

AudioSource* SoundSFX::Play3DLoop(std::string_view clip, Vec3 position, Object* parent, float playTime, float volume) {
  const auto sound = Take(clip);
  if (!sound) return nullptr;
  AudioSource& source = CreateOneShot(sound, position, parent, volume);
  source.Loop = true;
  source.Play();
  // With 0 no routine is started, and the returned source is the caller's means to end the loop.
  if (playTime != 0) StartRoutine(DestroyAfter(&source.Host(), playTime));
  return &source;
}

AudioSource& SoundSFX::CreateOneShot(std::shared_ptr<const AudioClip> clip, Vec3 position, Object* parent,
                                     float volume) {
  Object& object = Object::Create("One-shot sound", parent ? parent : &Host());
  object.Position(position);
  AudioSource& source = object.Add<AudioSource>();
  source.MinDistance = 6;
  source.MaxDistance = 14;
  source.Blend = 0.6f;
  source.Volume = Scale * volume;
  source.Clip = std::move(clip);
  return source;
}

void SoundSFX::Record(std::string_view clip, AudioSource& source) {
  auto& playing = PlayDatas[std::string(clip)];
  // Sources that have finished leave null references behind, which must go before the living ones
  // are counted.
  std::erase_if(playing, [](const Ref<AudioSource>& past) { return !past; });
  if (static_cast<int>(playing.size()) >= OverlapCount) {
    // With a limit of 3, the fourth sound ends the oldest. `OverlapCount` has to be at least 1, as
    // `front` needs an entry.
    playing.front()->Host().DestroyNow();
    playing.erase(playing.begin());
  }
  playing.emplace_back(&source);
}

// Here and not on the object, which may be switched off with what it is attached to.
Routine SoundSFX::DestroyAfter(Ref<Object> object, float seconds) {
  co_await Seconds(seconds);
  // The object may have gone already, with its parent or through `Record`.
  if (object) object->Destroy();
}
