#pragma once

#include <map>

#include "presentation/sound/SoundBase.h"

// Effects, all loaded at the start. Flat ones share a source and play over each other; those with a place in the world
// have a source each, of which every clip may have only so many.
class SoundSFX : public SoundBase {
 public:
  template <class T>
  using ByClip = std::map<std::string, T, std::less<>>;

  int OverlapCount = 3;
  float NonOverlapTime = 0.01f;
  ByClip<std::shared_ptr<const AudioClip>> Clips;
  ByClip<double> StartTimes;                        // the game time from which on a clip may start again
  ByClip<std::vector<Ref<AudioSource>>> PlayDatas;  // oldest first
  FIELDS_AFTER(SoundBase, OverlapCount, NonOverlapTime)

  void Init(float scale) override;
  void SetScale(float scale) override;

  using SoundBase::Stop;
  void Play(std::string_view clip, float volume) override;
  void Stop() override { CurData().Source->Stop(); }

  // In the world, attached to `parent` if there is one; null when nothing plays.
  AudioSource* Play3D(std::string_view clip, Vec3 position, Object* parent, float volume);
  // For `playTime` seconds, or until the caller ends it if that is 0.
  AudioSource* Play3DLoop(std::string_view clip, Vec3 position, Object* parent, float playTime, float volume);

 private:
  std::shared_ptr<const AudioClip> Find(std::string_view clip) const;  // null unless it may be heard
  AudioSource& CreateOneShot(std::shared_ptr<const AudioClip> clip, Vec3 position, Object* parent, float volume);
  void Record(std::string_view clip, AudioSource& source);
  static Routine DestroyAfter(Ref<Object> object, float seconds);
};
