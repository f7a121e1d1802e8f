#pragma once

#include <cstdint>
#include <span>
#include <string_view>

struct png_struct_def;
struct png_info_def;

// Decodes a PNG file a few rows at a time, so that a large picture never has to lie in memory as a whole.
class PngReader {
 public:
  explicit PngReader(std::string_view bytes);  // which have to outlive the reader
  ~PngReader();
  PngReader(const PngReader&) = delete;

  // Both are 0 if this is no picture, or an interlaced one.
  int Width() const { return width_; }
  int Height() const { return height_; }

  // Fills `pixels` with the next rows, as an `Image` holds them. False if the file is damaged there.
  bool Read(std::span<uint32_t> pixels);

 private:
  std::string_view unread_;
  png_struct_def* png_;
  png_info_def* info_;
  int width_ = 0, height_ = 0;
};
