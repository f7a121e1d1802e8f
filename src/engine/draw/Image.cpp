#include "engine/draw/Image.h"

#include "engine/draw/PngReader.h"

#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#define STBI_WRITE_NO_STDIO
#include <stb/stb_image_write.h>

std::optional<Image> Image::FromPng(std::string_view bytes) {
  PngReader reader(bytes);
  Image image(reader.Width(), reader.Height());
  if (!reader.Read(image.Pixels)) return std::nullopt;
  return image;
}

std::string Image::ToPng() const {
  std::string bytes;
  stbi_write_png_to_func(
      [](void* to, void* data, int size) { static_cast<std::string*>(to)->append(static_cast<char*>(data), size); },
      &bytes, Width, Height, 4, Pixels.data(), Width * 4);
  return bytes;
}
