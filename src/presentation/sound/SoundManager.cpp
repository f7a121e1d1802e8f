/*
 * Routes requests by clip name to the three channels. The loudness is a product of three factors:
 * the sound table's value and the caller's volume are multiplied here, and the channel adds its
 * own scale. `OnAwake` has to run before any request, since it makes the channels that are missing
 * and gives them their scales. Later changes of the options arrive through the two update methods.
 */
#include "presentation/sound/SoundManager.h"

#include "data/Hooks.h"
#include "data/texts/SoundInfo.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(SoundManager);

namespace {

// A channel that no template brings has no clips and stays silent.
template <class T>
void Complete(Ref<T>& channel, Object& host) {
  if (!channel) channel = &Object::Create(TypeName<T>(), &host).template Add<T>();
}

}  // namespace

void SoundManager::OnAwake() {
  Complete(BGM, Host());
  Complete(AMB, Host());
  Complete(SFX, Host());
  // Music and ambience both follow the music option.
  BGM->Init(Hooks::MusicScale());
  AMB->Init(Hooks::MusicScale());
  SFX->Init(Hooks::SoundScale());
}

void SoundManager::PlayBGM(std::string_view clip, bool loop, float volume) {
  BGM->Play(clip, loop, GetVolume(clip, volume));
}
void SoundManager::PlayAMB(int layer, std::string_view clip, float volume, float fadeTime) {
  AMB->Play(layer, clip, GetVolume(clip, volume), fadeTime);
}

void SoundManager::PlaySound(std::string_view clip, float volume) { SFX->Play(clip, GetVolume(clip, volume)); }
void SoundManager::PlaySoundOnce(std::string_view clip) {
  // An entry that exists is left as it is; a new one starts at -1, so that a clip's first request
  // is heard.
  int64_t& last = playedOnce_.try_emplace(std::string(clip), -1).first->second;
  // `exchange` stores the current frame and returns the former one. Requests in frames 10, 10 and
  // 11 are played, dropped and played.
  if (std::exchange(last, Time::Frame()) != Time::Frame()) PlaySound(clip);
}
AudioSource* SoundManager::PlaySound(std::string_view clip, Vec3 position, float volume) {
  return SFX->Play3D(clip, position, nullptr, GetVolume(clip, volume));
}
AudioSource* SoundManager::PlaySound(std::string_view clip, Object& parent, float volume) {
  return SFX->Play3D(clip, parent.Position(), &parent, GetVolume(clip, volume));
}

AudioSource* SoundManager::PlayLoopSound(std::string_view clip, Vec3 position, float playTime, float volume) {
  return SFX->Play3DLoop(clip, position, nullptr, playTime, GetVolume(clip, volume));
}
AudioSource* SoundManager::PlayLoopSound(std::string_view clip, Object& parent, float playTime, float volume) {
  return SFX->Play3DLoop(clip, parent.Position(), &parent, playTime, GetVolume(clip, volume));
}

void SoundManager::PlayDelaySound(std::string_view clip, float delay, bool ignoreTimeScale, float volume) {
  // The name is copied because the caller's text may be gone when the routine wakes up.
  StartRoutine(PlayLater(std::string(clip), delay, ignoreTimeScale, volume));
}
Routine SoundManager::PlayLater(std::string clip, float delay, bool ignoreTimeScale, float volume) {
  // Game time can be slowed or stopped; with `ignoreTimeScale` the delay runs on regardless.
  if (delay > 0) co_await (ignoreTimeScale ? RealSeconds(delay) : Seconds(delay));
  PlaySound(clip, volume);
}

std::vector<std::string_view> SoundManager::GetSimilars(std::string_view text) const {
  std::vector<std::string_view> similars;
  // The views point at the keys of `Clips`, so they are valid until the effects channel is
  // initialised again.
  for (const auto& [name, clip] : SFX->Clips)
    if (name.find(text) != name.npos) similars.push_back(name);
  return similars;
}

// A table value of 0.5 and a requested volume of 0.8 give 0.4.
float SoundManager::GetVolume(std::string_view clip, float volume) { return SOUND_INFO::GetVolume(clip) * volume; }

void SoundManager::UpdateSoundOption() { SFX->SetScale(Hooks::SoundScale()); }
void SoundManager::UpdateMusicOption() {
  BGM->SetScale(Hooks::MusicScale());
  AMB->SetScale(Hooks::MusicScale());
}

// Sources that are sounding play on, but they no longer count towards the limit for their clip.
void SoundManager::ResetSounds() {
  SFX->StartTimes.clear();
  SFX->PlayDatas.clear();
}
