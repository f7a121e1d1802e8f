/*
 * Reads PNG bytes with libpng's simplified interface and writes them with stb, both as four bytes
 * per pixel.
 */
#include "engine/draw/Image.h"

#include <png.h>

#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#define STBI_WRITE_NO_STDIO
#include <stb/stb_image_write.h>

std::optional<Image> Image::FromPng(std::string_view bytes) {
  constexpr png_uint_32 longestSide = 1 << 14;
  png_image reader{};
  reader.version = PNG_IMAGE_VERSION;
  if (!png_image_begin_read_from_memory(&reader, bytes.data(), bytes.size())) return std::nullopt;
  std::optional<Image> image;
  // The size is checked before memory is set aside for the pixels, so a small file can't ask for a
  // huge image.
  if (std::max(reader.width, reader.height) <= longestSide) {
    reader.format = PNG_FORMAT_RGBA;
    image.emplace(static_cast<int>(reader.width), static_cast<int>(reader.height));
    if (!png_image_finish_read(&reader, nullptr, image->Pixels.data(), 0, nullptr)) image.reset();
  }
  // This releases the reader also when the size was refused and `png_image_finish_read` never ran.
  png_image_free(&reader);
  return image;
}

std::string Image::ToPng() const {
  std::string bytes;
  stbi_write_png_to_func(
      [](void* to, void* data, int size) { static_cast<std::string*>(to)->append(static_cast<char*>(data), size); },
      &bytes, Width, Height, 4, Pixels.data(), Width * 4);
  return bytes;
}
