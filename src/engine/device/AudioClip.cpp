/*
 * Loads Ogg Vorbis recordings and shares each one while somebody holds it. The constructor leaves
 * a clip either decoded into an OpenAL buffer, with its compressed bytes freed, or with the bytes
 * kept and no buffer, which makes a voice decode it while playing.
 */
#include "engine/device/AudioClip.h"

#include <AL/al.h>

#include <map>
#include <vector>

#include "engine/base/Resources.h"
#include "engine/device/Audio.h"
#include "engine/device/Vorbis.h"

namespace {

constexpr float Long = 10;  // seconds

}  // namespace

std::shared_ptr<const AudioClip> AudioClip::Find(std::string_view path) {
  static std::map<std::string, std::weak_ptr<const AudioClip>, std::less<>> loaded;
  if (const auto at = loaded.find(path); at != loaded.end())
    if (auto clip = at->second.lock()) return clip;
  auto ogg = Resources::Read(std::string(path) + ".ogg");
  if (!ogg) return nullptr;
  const auto clip = std::make_shared<const AudioClip>(path.substr(path.rfind('/') + 1), std::move(*ogg));
  // The length stays 0 if the bytes couldn't be opened as Vorbis. Such a clip isn't remembered, so
  // the next call reads the file again.
  if (clip->Length() == 0) return nullptr;
  // An expired entry may still sit under this path, and a plain insert would leave it there.
  loaded.insert_or_assign(std::string(path), clip);
  return clip;
}

AudioClip::AudioClip(std::string_view name, std::string ogg) : name_(name), ogg_(std::move(ogg)) {
  const auto recording = Vorbis::Open(ogg_);
  if (!recording) return;
  stereo_ = recording->Channels() == 2;
  length_ = static_cast<float>(recording->Length()) / static_cast<float>(recording->Rate());
  if (length_ > Long || Audio::Skipped) return;

  Audio::Open();
  std::vector<int16_t> samples(recording->Length() * static_cast<size_t>(recording->Channels()));
  // Decoding may yield fewer samples than the length promised; the rest is cut off.
  samples.resize(recording->Read(samples));
  alGenBuffers(1, &buffer_);
  alBufferData(buffer_, stereo_ ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
               static_cast<ALsizei>(samples.size() * sizeof(int16_t)), recording->Rate());
  ogg_ = {};
}

AudioClip::~AudioClip() {
  if (buffer_) alDeleteBuffers(1, &buffer_);
}
