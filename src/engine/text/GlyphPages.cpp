/*
 * Draws a letter once for each face, size, shift and outline, and packs the images into shared
 * textures. `Find` answers from the map where it can; otherwise the face draws, `PlaceFor` finds
 * room and the image is written there. Pages and map are emptied together, and the raised revision
 * tells holders of earlier glyphs to ask again, while their shared pointers keep the old textures
 * alive.
 */
#include "engine/text/GlyphPages.h"

#include <unordered_map>
#include <vector>

#include "engine/draw/FreeSpace.h"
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
    // Each field has its own bits: the index from bit 32, the size from 16, the shift from 8 and
    // the outline below.
    const uint64_t look = uint64_t{key.Index} << 32 | uint64_t{key.Pixels} << 16 | key.Shift << 8 | key.Outline;
    return (look ^ reinterpret_cast<uintptr_t>(key.From)) * 0x9E3779B97F4A7C15u >> 16;
  }
};

struct Page {
  std::shared_ptr<Texture> Pixels = Texture::Coverage(GlyphPages::Side, GlyphPages::Side);
  FreeSpace Free{GlyphPages::Side, GlyphPages::Side};
};

std::unordered_map<Key, GlyphPages::Glyph, KeyHash> glyphs;
std::vector<Page> pages;
int revision = 0;

// The place is on the last page.
FreeSpace::Place PlaceFor(const GlyphImage& image) {
  const int width = image.Width + Gap, height = image.Height + Gap;
  // Just the last page is searched; gaps left on earlier ones are given up.
  if (!pages.empty())
    if (const auto at = pages.back().Free.Find(width, height)) return *at;
  if (pages.size() == GlyphPages::MostPages) {
    pages.clear();
    glyphs.clear();
    ++revision;
  }
  // The image may be at most 1023 pixels wide and high, so that it fits on an empty page with its
  // gap.
  return *pages.emplace_back().Free.Find(width, height);
}

}  // namespace

int GlyphPages::Revision() { return revision; }

const GlyphPages::Glyph& GlyphPages::Find(const Face& face, uint32_t index, float pixels, float shift, float outline) {
  const auto quarters = [](float value) { return RoundToInt(value * 4); };
  const Key key{&face, index, static_cast<uint16_t>(quarters(pixels)), static_cast<uint8_t>(quarters(shift)),
                static_cast<uint8_t>(quarters(outline))};
  if (const auto at = glyphs.find(key); at != glyphs.end()) return at->second;

  // The letter is drawn with the rounded values of the key, so the image does not depend on who
  // asked first: 17.1 pixels become 68 quarters and are drawn as 17.
  const GlyphImage image = face.Draw(index, key.Pixels / 4.f, key.Shift / 4.f, key.Outline / 4.f);
  // Letters without ink are remembered too, so that they are not drawn again at each request.
  if (image.Covered.empty()) return glyphs[key] = {};
  const FreeSpace::Place at = PlaceFor(image);
  const std::shared_ptr<Texture>& page = pages.back().Pixels;
  page->Write(at.X, at.Y, image.Width, image.Height, image.Covered.data());
  const Vec2 size(static_cast<float>(image.Width), static_cast<float>(image.Height));
  const Vec2 uv = Vec2(static_cast<float>(at.X), static_cast<float>(at.Y)) / Side;
  // `Top` is the upper edge above the baseline: with 12 and a height of 15 the lower edge lies at
  // -3.
  const Vec2 corner(static_cast<float>(image.Left), static_cast<float>(image.Top - image.Height));
  return glyphs[key] = {page, corner, size, uv, uv + size / Side};
}
