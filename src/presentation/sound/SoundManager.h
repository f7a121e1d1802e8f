#pragma once

#include "core/object/PersistentSingleton.h"
#include "presentation/sound/SoundAMB.h"
#include "presentation/sound/SoundBGM.h"
#include "presentation/sound/SoundSFX.h"

// Everything that is heard is asked for here, by the name of its clip. The sound table says how loud a clip is in the
// mix; `volume` comes on top.
class SoundManager : public PersistentSingleton<SoundManager> {
 public:
  Ref<SoundBGM> BGM;
  Ref<SoundAMB> AMB;
  Ref<SoundSFX> SFX;
  FIELDS(BGM, AMB, SFX)

  void PlayBGM(std::string_view clip, bool loop = true, float volume = 1);
  void PlayAMB(int layer, std::string_view clip, float volume = 1, float fadeTime = 0);

  void PlaySound(std::string_view clip, float volume = 1);
  // In the world, where it stays or goes with `parent`. These return null when nothing plays.
  AudioSource* PlaySound(std::string_view clip, Vec3 position, float volume = 1);
  AudioSource* PlaySound(std::string_view clip, Object& parent, float volume = 1);
  // With a play time of 0 the caller ends it.
  AudioSource* PlayLoopSound(std::string_view clip, Vec3 position, float playTime, float volume = 1);
  AudioSource* PlayLoopSound(std::string_view clip, Object& parent, float playTime, float volume = 1);
  void PlayDelaySound(std::string_view clip, float delay, bool ignoreTimeScale = false, float volume = 1);

  std::vector<std::string_view> GetSimilars(std::string_view text) const;  // effects whose names contain it
  static float GetVolume(std::string_view clip, float volume);

  void UpdateSoundOption();
  void UpdateMusicOption();
  void ResetSounds();  // forgets which effects play

 protected:
  void OnAwake() override;

 private:
  Routine PlayLater(std::string clip, float delay, bool ignoreTimeScale, float volume);
};
