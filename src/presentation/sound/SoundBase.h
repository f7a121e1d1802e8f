#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/device/AudioSource.h"

// A `SoundBase` is one of the channels that all sound goes through. It has its clips, its sources, and the volume that
// the player has set.
class SoundBase : public Component {
 public:
  struct Data {
    Ref<AudioSource> Source;
    float Volume = 1;  // This is the volume as asked for, before the channel's scale.
  };

  std::string Path;  // The channel's clips lie in this folder.
  float Scale = 1;
  int DataCount = 1;
  std::vector<Data> Datas;
  FIELDS(Path, DataCount)

  int CurIndex() const { return index_; }
  void CurIndex(int index) { index_ = index < static_cast<int>(Datas.size()) ? index : 0; }
  Data& CurData() { return Datas.at(static_cast<size_t>(index_)); }
  bool IsPlaying() { return CurData().Source->Playing(); }
  bool IsActive() const { return Scale > 0; }
  static bool ValidClip(std::string_view clip) { return !clip.empty(); }

  virtual void Init(float scale);
  virtual void SetScale(float scale) { Scale = scale; }
  virtual AudioSource& CreateSource();
  virtual void Play(std::string_view /*clip*/, float /*volume*/) {}
  virtual void PlayOneShot(std::string_view /*clip*/, float /*volume*/) {}
  virtual void Stop() {}
  virtual void Stop(AudioSource* /*source*/) {}
  virtual void Stop(std::string_view /*clip*/) {}

 protected:
  std::shared_ptr<const AudioClip> Load(std::string_view clip) const;
  static bool Holds(const AudioSource& source, std::string_view clip);
  static void Empty(AudioSource& source);  // The source is stopped and drops its clip, whose memory is freed.

 private:
  int index_ = 0;
};
