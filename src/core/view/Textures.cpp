/*
 * Creates, copies and saves textures and reports how much memory they take. The sizes are worked
 * out from width and height alone.
 */
#include "core/view/Textures.h"

#include "core/text/Format.h"
#include "engine/base/Log.h"
#include "engine/device/Files.h"
#include "engine/draw/Painter.h"

namespace {

// Each pixel counts as four bytes. The 64-bit factor comes first, so the product doesn't overflow
// an `int`.
int64_t Bytes(const Texture& texture) { return int64_t{4} * texture.Width() * texture.Height(); }
// The factor is 1 / 1024, and the whole-number division before it drops any part of a kilobyte. A
// texture of 1024 by 1024 has 4194304 bytes, which gives 4096 and then 4 MB.
float ToMB(int64_t bytes) { return static_cast<float>(bytes / 1024) * 0.0009765625f; }

}  // namespace

namespace Util {

std::vector<uint32_t> CreateColorArray(int len, Color c) { return std::vector<uint32_t>(len, Pack(c)); }
std::shared_ptr<Texture> CreateTexture(int w, int h, uint32_t c, eWrapMode wrapMode, eFilterMode filterMode) {
  auto texture = Texture::From(Image(w, h, c));
  texture->WrapMode = wrapMode;
  texture->FilterMode = filterMode;
  return texture;
}

void SavePNG(Texture* texture) {
  if (texture) Files::Write(texture->Name() + ".png", texture->Read().ToPng());
}

}  // namespace Util

namespace Extension {

std::shared_ptr<Texture> ToTexture2D(Texture& rTex, std::string_view name) {
  constexpr uint32_t opaque = 0xff000000;
  Image picture = rTex.Read();
  // This fills the highest byte and leaves the others: 0x80123456 becomes 0xff123456.
  for (uint32_t& pixel : picture.Pixels) pixel |= opaque;
  return Texture::From(std::move(picture), name);
}

float GetMB(const Texture& texture) { return ToMB(Bytes(texture)); }
float GetMB(std::span<const std::shared_ptr<Texture>> textures) {
  int64_t bytes = 0;
  // Bytes are added up before the conversion, so rounding happens once for the sum. The pointers
  // must not be null, and a texture listed twice counts twice.
  for (const auto& texture : textures) bytes += Bytes(*texture);
  return ToMB(bytes);
}

void LogMemorySize(const Texture& texture) { Log::Info(Format("Texture size: {0:0.00} MB", GetMB(texture))); }
void LogMemorySize(std::span<const std::shared_ptr<Texture>> textures) {
  Log::Info(Format("Textures size: {0:0.00} MB", GetMB(textures)));
}

}  // namespace Extension
