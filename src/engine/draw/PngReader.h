#pragma once

#include <cstdint>
#include <span>
#include <string_view>

struct png_struct_def;
struct png_info_def;

// A `PngReader` decodes a PNG file a few rows at a time, so that a large picture never has to lie in memory as a whole.
class PngReader {
 public:
  explicit PngReader(std::string_view bytes);  // The bytes have to outlive the reader.
  ~PngReader();
  PngReader(const PngReader&) = delete;

  // Width and height are 0 if the bytes are no picture, or an interlaced picture.
  int Width() const { return width_; }
  int Height() const { return height_; }

  // `Read` fills `pixels` with the next rows, as an `Image` holds them. It returns false if the file is damaged there.
  bool Read(std::span<uint32_t> pixels);

 private:
  std::string_view unread_;
  png_struct_def* png_;
  png_info_def* info_;
  int width_ = 0, height_ = 0;
};
