#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>

struct stb_vorbis;

// `Vorbis` decodes an OGG recording piece by piece. The bytes have to outlive the decoder.
class Vorbis {
 public:
  static std::unique_ptr<Vorbis> Open(std::string_view bytes);  // The result is null if the bytes are no recording.
  ~Vorbis();

  int Channels() const { return channels_; }  // 1 or 2
  int Rate() const { return rate_; }
  size_t Length() const { return length_; }  // in samples of each channel

  // `Read` fills `samples` with the channels interleaved, and returns how many it wrote, which is fewer at the end.
  size_t Read(std::span<int16_t> samples);
  void Rewind();

 private:
  explicit Vorbis(stb_vorbis* decoder);

  stb_vorbis* decoder_;
  int channels_, rate_;
  size_t length_;
};
