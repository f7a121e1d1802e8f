#pragma once

#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/draw/Texture.h"

namespace Util {

std::vector<uint32_t> CreateColorArray(int len, Color c);  // The pixels are packed as an `Image` holds them.
std::shared_ptr<Texture> CreateTexture(int w, int h, uint32_t c, eWrapMode wrapMode, eFilterMode filterMode);
// A flat world needs no depth.
inline std::shared_ptr<Texture> CreateRenderTexture(std::string_view name, int w, int h, int /*depthBuffer*/) {
  return Texture::Target(name, w, h);
}
void SavePNG(Texture* texture);  // The file is written into the player's data.

}  // namespace Util

namespace Extension {

// The result is an opaque copy of what the texture shows.
std::shared_ptr<Texture> ToTexture2D(Texture& rTex, std::string_view name);
float GetMB(const Texture& texture);
float GetMB(std::span<const std::shared_ptr<Texture>> textures);
void LogMemorySize(const Texture& texture);
void LogMemorySize(std::span<const std::shared_ptr<Texture>> textures);

}  // namespace Extension
