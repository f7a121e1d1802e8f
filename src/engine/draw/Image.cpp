#include "engine/draw/Image.h"

#include <cstring>
#include <memory>

#define STB_IMAGE_IMPLEMENTATION
#define STB_IMAGE_STATIC
#define STBI_ONLY_PNG
#define STBI_NO_STDIO
#include <stb/stb_image.h>
#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#define STBI_WRITE_NO_STDIO
#include <stb/stb_image_write.h>

std::optional<Image> Image::FromPng(std::string_view bytes) {
  int width = 0, height = 0, channels = 0;
  const std::unique_ptr<stbi_uc, void (*)(void*)> pixels(
      stbi_load_from_memory(reinterpret_cast<const stbi_uc*>(bytes.data()), static_cast<int>(bytes.size()), &width,
                            &height, &channels, 4),
      stbi_image_free);
  if (!pixels) return std::nullopt;
  Image image(width, height);
  std::memcpy(image.Pixels.data(), pixels.get(), image.Pixels.size() * 4);
  return image;
}

std::string Image::ToPng() const {
  std::string bytes;
  stbi_write_png_to_func(
      [](void* to, void* data, int size) { static_cast<std::string*>(to)->append(static_cast<char*>(data), size); },
      &bytes, Width, Height, 4, Pixels.data(), Width * 4);
  return bytes;
}
