#include "engine/text/GlyphPages.h"

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#include <stb/stb_rect_pack.h>

#include <unordered_map>
#include <vector>

#include "engine/draw/Texture.h"
#include "engine/text/Face.h"

namespace {

constexpr int Gap = 1;  // keeps neighbours out of smoothed edges

struct Key {
  const Face* From;
  uint32_t Index;
  uint16_t Pixels;
  uint8_t Shift, Outline;
  bool operator==(const Key&) const = default;
};

struct KeyHash {
  size_t operator()(const Key& key) const {
    const uint64_t look = uint64_t{key.Index} << 32 | uint64_t{key.Pixels} << 16 | key.Shift << 8 | key.Outline;
    return (look ^ reinterpret_cast<uintptr_t>(key.From)) * 0x9E3779B97F4A7C15u >> 16;
  }
};

class Page {
 public:
  Page() : nodes_(GlyphPages::Side) {
    stbrp_init_target(&packer_, GlyphPages::Side, GlyphPages::Side, nodes_.data(), GlyphPages::Side);
  }

  bool Place(int width, int height, stbrp_rect& at) {
    at = {0, width + Gap, height + Gap, 0, 0, 0};
    return stbrp_pack_rects(&packer_, &at, 1) != 0;
  }

  const std::shared_ptr<Texture> Pixels = Texture::Coverage(GlyphPages::Side, GlyphPages::Side);

 private:
  std::vector<stbrp_node> nodes_;
  stbrp_context packer_;
};

std::unordered_map<Key, GlyphPages::Glyph, KeyHash> glyphs;
std::vector<std::unique_ptr<Page>> pages;
int revision = 0;

Page& PlaceFor(const GlyphImage& image, stbrp_rect& at) {
  if (!pages.empty() && pages.back()->Place(image.Width, image.Height, at)) return *pages.back();
  if (pages.size() == GlyphPages::MostPages) {
    pages.clear();
    glyphs.clear();
    ++revision;
  }
  pages.push_back(std::make_unique<Page>());
  pages.back()->Place(image.Width, image.Height, at);
  return *pages.back();
}

}  // namespace

int GlyphPages::Revision() { return revision; }

const GlyphPages::Glyph& GlyphPages::Find(const Face& face, uint32_t index, float pixels, float shift, float outline) {
  const auto quarters = [](float value) { return RoundToInt(value * 4); };
  const Key key{&face, index, static_cast<uint16_t>(quarters(pixels)), static_cast<uint8_t>(quarters(shift)),
                static_cast<uint8_t>(quarters(outline))};
  if (const auto at = glyphs.find(key); at != glyphs.end()) return at->second;

  const GlyphImage image = face.Draw(index, key.Pixels / 4.f, key.Shift / 4.f, key.Outline / 4.f);
  if (image.Covered.empty()) return glyphs[key] = {};
  stbrp_rect at;
  Page& page = PlaceFor(image, at);
  page.Pixels->Write(at.x, at.y, image.Width, image.Height, image.Covered.data());
  const Vec2 size(static_cast<float>(image.Width), static_cast<float>(image.Height));
  const Vec2 uv = Vec2(static_cast<float>(at.x), static_cast<float>(at.y)) / Side;
  const Vec2 corner(static_cast<float>(image.Left), static_cast<float>(image.Top - image.Height));
  return glyphs[key] = {page.Pixels, corner, size, uv, uv + size / Side};
}
