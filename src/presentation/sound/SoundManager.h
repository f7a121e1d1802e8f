#pragma once

#include "core/object/PersistentSingleton.h"
#include "presentation/sound/SoundAMB.h"
#include "presentation/sound/SoundBGM.h"
#include "presentation/sound/SoundSFX.h"

// `SoundManager` plays everything that is heard, by the name of its clip. The sound table says how loud a clip is in
// the mix; `volume` comes on top.
class SoundManager : public PersistentSingleton<SoundManager> {
 public:
  Ref<SoundBGM> BGM;
  Ref<SoundAMB> AMB;
  Ref<SoundSFX> SFX;
  FIELDS(BGM, AMB, SFX)

  void PlayBGM(std::string_view clip, bool loop = true, float volume = 1);
  void PlayAMB(int layer, std::string_view clip, float volume = 1, float fadeTime = 0);

  void PlaySound(std::string_view clip, float volume = 1);
  // This is for what may happen many times in one frame, such as taking a heap of things: it is heard as one, where the
  // same clip several times over would only be louder.
  void PlaySoundOnce(std::string_view clip);
  // These play a sound in the world, at a fixed place or moving with `parent`. They return null when nothing plays.
  AudioSource* PlaySound(std::string_view clip, Vec3 position, float volume = 1);
  AudioSource* PlaySound(std::string_view clip, Object& parent, float volume = 1);
  // With a `playTime` of 0, the caller has to end the loop.
  AudioSource* PlayLoopSound(std::string_view clip, Vec3 position, float playTime, float volume = 1);
  AudioSource* PlayLoopSound(std::string_view clip, Object& parent, float playTime, float volume = 1);
  void PlayDelaySound(std::string_view clip, float delay, bool ignoreTimeScale = false, float volume = 1);

  // The list has the effects whose names contain `text`.
  std::vector<std::string_view> GetSimilars(std::string_view text) const;
  static float GetVolume(std::string_view clip, float volume);

  void UpdateSoundOption();
  void UpdateMusicOption();
  void ResetSounds();  // The manager forgets which effects are playing.

 protected:
  void OnAwake() override;

 private:
  Routine PlayLater(std::string clip, float delay, bool ignoreTimeScale, float volume);

  std::map<std::string, int64_t, std::less<>> playedOnce_;  // in which frame each clip was last played so
};
