#pragma once

#include <memory>
#include <vector>

#include "engine/device/AudioSource.h"

class Vorbis;

// A voice is one clip that is being played. Voices are limited: when all are taken, a new voice replaces the quietest,
// unless that is louder than the new one. Loops are never replaced.
class AudioVoice {
 public:
  enum class Kind : uint8_t { Clip, Once };

  static void Start(AudioSource& source, std::shared_ptr<const AudioClip> clip, Kind kind, float volume);
  static void Stop(const AudioSource& source, Kind kind);
  static bool Any(const AudioSource& source);
  static void Refresh();  // `Refresh` applies whatever has changed since the last frame.

  ~AudioVoice();

 private:
  AudioVoice(AudioSource& source, std::shared_ptr<const AudioClip> clip, Kind kind, float volume);

  bool Update();  // The result is false once the clip has ended.
  void Feed();
  bool Loops() const { return kind_ == Kind::Clip && source_->Loop; }
  float Loudness() const { return volume_ * source_->Loudness(); }

  Ref<AudioSource> source_;
  std::shared_ptr<const AudioClip> clip_;
  float volume_;
  Kind kind_;
  unsigned id_ = 0;

  // Only a long clip uses these members: it is decoded a little ahead of what is heard.
  std::unique_ptr<Vorbis> recording_;
  std::vector<unsigned> pieces_, spare_;
};
