#pragma once

#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/draw/Texture.h"

namespace Util {

std::vector<uint32_t> CreateColorArray(int len, Color c);  // as pictures hold them
std::shared_ptr<Texture> CreateTexture(int w, int h, uint32_t c, eWrapMode wrapMode, eFilterMode filterMode);
// A flat world needs no depth.
inline std::shared_ptr<Texture> CreateRenderTexture(std::string_view name, int w, int h, int /*depthBuffer*/) {
  return Texture::Target(name, w, h);
}
void SavePNG(Texture* texture);  // into the player's data

}  // namespace Util

namespace Extension {

std::shared_ptr<Texture> ToTexture2D(Texture& rTex, std::string_view name);  // a picture of it, all opaque
float GetMB(const Texture& texture);
float GetMB(std::span<const std::shared_ptr<Texture>> textures);
void LogMemorySize(const Texture& texture);
void LogMemorySize(std::span<const std::shared_ptr<Texture>> textures);

}  // namespace Extension
