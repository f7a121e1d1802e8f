#pragma once

#include <map>

#include "presentation/sound/SoundBase.h"

// `SoundSFX` plays the sound effects. Effects without a place share one source and overlap. Effects with a place in the
// world have a source each, up to a limit for each clip.
//
// What is heard often is recorded in several takes, which take turns, so that it doesn't sound like a machine: the
// files "S_STEP-1" and "S_STEP-2" are further takes of the clip "S_STEP".
class SoundSFX : public SoundBase {
 public:
  template <class T>
  using ByClip = std::map<std::string, T, std::less<>>;

  int OverlapCount = 3;
  float NonOverlapTime = 0.01f;
  struct Takes {
    struct Recording {
      std::string File;
      std::shared_ptr<const AudioClip> Loaded;  // null until it is first played
    };
    std::vector<Recording> All;
    size_t Next = 0;
  };
  ByClip<Takes> Clips;
  ByClip<double> StartTimes;                        // A clip may start again from this game time on.
  ByClip<std::vector<Ref<AudioSource>>> PlayDatas;  // The oldest source comes first.
  FIELDS_AFTER(SoundBase, OverlapCount, NonOverlapTime)

  void Init(float scale) override;
  void SetScale(float scale) override;

  using SoundBase::Stop;
  void Play(std::string_view clip, float volume) override;
  void Stop() override { CurData().Source->Stop(); }

  // `Play3D` plays in the world, attached to `parent` if there is one. It returns null when nothing plays.
  AudioSource* Play3D(std::string_view clip, Vec3 position, Object* parent, float volume);
  // The loop lasts `playTime` seconds or, with 0, until the caller ends it.
  AudioSource* Play3DLoop(std::string_view clip, Vec3 position, Object* parent, float playTime, float volume);

 private:
  // The result is the clip's next take, or null if the clip is unknown or the channel is off.
  std::shared_ptr<const AudioClip> Take(std::string_view clip);
  AudioSource& CreateOneShot(std::shared_ptr<const AudioClip> clip, Vec3 position, Object* parent, float volume);
  void Record(std::string_view clip, AudioSource& source);
  static Routine DestroyAfter(Ref<Object> object, float seconds);
};
