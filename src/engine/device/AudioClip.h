#pragma once

#include <memory>
#include <string>
#include <string_view>

class Vorbis;

// An `AudioClip` is a recording. Short clips are decoded once and shared; long clips are decoded as they play.
class AudioClip {
 public:
  // `Find` takes a path such as "Sounds/effects/S_UI_BT_OPEN", and gives null if the clip is missing or damaged. A clip
  // stays loaded for as long as somebody holds it.
  static std::shared_ptr<const AudioClip> Find(std::string_view path);

  AudioClip(std::string_view name, std::string ogg);
  ~AudioClip();
  AudioClip(const AudioClip&) = delete;

  const std::string& Name() const { return name_; }
  float Length() const { return length_; }  // in seconds

 private:
  friend class AudioVoice;

  std::string name_, ogg_;
  float length_ = 0;
  bool stereo_ = false;
  unsigned buffer_ = 0;  // A long clip has no buffer and keeps 0 here.
};
