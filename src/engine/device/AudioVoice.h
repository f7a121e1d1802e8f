#pragma once

#include <memory>
#include <vector>

#include "engine/device/AudioSource.h"

class Vorbis;

// One clip on its way to the device. There are only so many at a time: when all are taken, a new one replaces the
// quietest that is no louder, and loops are left alone.
class AudioVoice {
 public:
  enum class Kind : uint8_t { Clip, Once };

  static void Start(AudioSource& source, std::shared_ptr<const AudioClip> clip, Kind kind, float volume);
  static void Stop(const AudioSource& source, Kind kind);
  static bool Any(const AudioSource& source);
  static void Refresh();  // everything that may have changed since the last frame

  ~AudioVoice();

 private:
  AudioVoice(AudioSource& source, std::shared_ptr<const AudioClip> clip, Kind kind, float volume);

  bool Update();  // false once it has ended
  void Feed();
  bool Loops() const { return kind_ == Kind::Clip && source_->Loop; }
  float Loudness() const { return volume_ * source_->Loudness(); }

  Ref<AudioSource> source_;
  std::shared_ptr<const AudioClip> clip_;
  float volume_;
  Kind kind_;
  unsigned id_ = 0;

  // Of a long clip, decoded a little ahead of what is heard.
  std::unique_ptr<Vorbis> recording_;
  std::vector<unsigned> pieces_, spare_;
};
