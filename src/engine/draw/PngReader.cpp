/*
 * Feeds PNG bytes from memory to libpng and hands out rows of four-byte pixels. The constructor
 * reads the header and sets the conversions; the size is stored last, so it stays 0 after a
 * failure and `Read` then refuses. libpng keeps its position between calls, so rows come strictly
 * in order.
 */
#include "engine/draw/PngReader.h"

#include <png.h>

#include <cstring>

// The library reports a fault by jumping back to `setjmp`, so nothing that needs destroying is made after that call.

namespace {

void Fail(png_structp png, png_const_charp) { png_longjmp(png, 1); }
void Ignore(png_structp, png_const_charp) {}

void TakeBytes(png_structp png, png_bytep to, size_t count) {
  auto& unread = *static_cast<std::string_view*>(png_get_io_ptr(png));
  // `png_error` doesn't return, so the copy never runs past the end.
  if (count > unread.size()) png_error(png, "cut short");
  std::memcpy(to, unread.data(), count);
  unread.remove_prefix(count);
}

}  // namespace

PngReader::PngReader(std::string_view bytes)
    : unread_(bytes),
      png_(png_create_read_struct(PNG_LIBPNG_VER_STRING, nullptr, Fail, Ignore)),
      info_(png_create_info_struct(png_)) {
  constexpr int LongestSide = 1 << 14;
  if (!info_ || setjmp(png_jmpbuf(png_))) return;
  png_set_read_fn(png_, &unread_, TakeBytes);
  png_set_user_limits(png_, LongestSide, LongestSide);
  png_read_info(png_, info_);
  // Interlaced rows come in several passes, which reading from top to bottom can't serve.
  if (png_get_interlace_type(png_, info_) != PNG_INTERLACE_NONE) return;
  png_set_expand(png_);
  png_set_strip_16(png_);
  png_set_gray_to_rgb(png_);
  png_set_add_alpha(png_, 255, PNG_FILLER_AFTER);
  png_read_update_info(png_, info_);
  width_ = static_cast<int>(png_get_image_width(png_, info_));
  height_ = static_cast<int>(png_get_image_height(png_, info_));
}

PngReader::~PngReader() { png_destroy_read_struct(&png_, &info_, nullptr); }

bool PngReader::Read(std::span<uint32_t> pixels) {
  if (width_ == 0) return false;
  // The constructor's jump target ended with its call, so each `Read` sets its own.
  if (setjmp(png_jmpbuf(png_))) return false;
  const auto width = static_cast<size_t>(width_);
  for (size_t at = 0; at + width <= pixels.size(); at += width)
    png_read_row(png_, reinterpret_cast<png_bytep>(&pixels[at]), nullptr);
  return true;
}
