#pragma once

#include <memory>
#include <string>
#include <string_view>

class Vorbis;

// A recording. Short ones are decoded once and shared by all who play them; long ones are decoded as they play.
class AudioClip {
 public:
  // "Sounds/effects/S_UI_BT_OPEN"; null when it is missing or damaged. Loaded for as long as somebody holds it.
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
  unsigned buffer_ = 0;  // 0 for a long one
};
