/*
 * Turns the inside of an SVG into pixels, and pixels into the compressed sizes of a texture.
 * `Extent` and `Render` both go through `Parse`, which puts the root element around the drawing;
 * `Render` then lets librsvg draw by way of Cairo and swaps the channels. `Packed` borders a
 * finished picture, halves it again and again, and compresses the result. Faults of librsvg end in
 * `Throw`.
 */
#include "tools/pack/art/Picture.h"

#include <librsvg/rsvg.h>
#include <zstd.h>

#include <memory>
#include <span>
#include <stdexcept>

#include "engine/draw/Cell.h"

namespace Pack {
namespace {

using Handle = std::unique_ptr<RsvgHandle, decltype(&g_object_unref)>;

// The message is copied first, because clearing the error frees it.
[[noreturn]] void Throw(GError* error) {
  const std::string text = error ? error->message : "unknown fault in a drawing";
  g_clear_error(&error);
  throw std::runtime_error(text);
}

// `attributes` has to start with a space, since it directly follows the quote that closes a
// namespace.
Handle Parse(std::string_view svg, const std::string& attributes) {
  const std::string document = R"(<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink")" +
                               attributes + ">" + std::string(svg) + "</svg>";
  GError* error = nullptr;
  Handle handle(rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(document.data()), document.size(), &error),
                g_object_unref);
  if (!handle) Throw(error);
  return handle;
}

// Cairo keeps blue in the lowest byte.
uint32_t FromCairo(uint32_t p) { return (p & 0xFF00FF00) | (p >> 16 & 255) | (p & 255) << 16; }

// Two channels are worked on at once, with room for their sums between them.
uint32_t Mean(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
  constexpr uint32_t everyOther = 0x00FF00FF;
  const auto mean = [&](int shift) {
    const auto part = [shift](uint32_t pixel) { return pixel >> shift & everyOther; };
    // Adding 2 to each sum rounds to the nearest: channels of 1, 1, 0 and 0 give (2 + 2) >> 2 = 1.
    // The shift pushes low bits of the upper channel into the lower one's half, and the mask drops
    // them.
    return (part(a) + part(b) + part(c) + part(d) + 0x00020002) >> 2 & everyOther;
  };
  return mean(0) | mean(8) << 8;
}

std::string Compressed(std::span<const uint32_t> pixels) {
  constexpr int level = 12;  // Higher ones take many times as long and gain little.
  std::string packed(ZSTD_compressBound(pixels.size_bytes()), '\0');
  // The buffer starts at the worst case that zstd states for this input, and is then cut to the
  // length written.
  packed.resize(ZSTD_compress(packed.data(), packed.size(), pixels.data(), pixels.size_bytes(), level));
  return packed;
}

}  // namespace

Picture::Bytes Picture::Packed() const {
  const Cell cell = Cell::Around(Width, Height);
  if (std::max(cell.Width, cell.Height) > Cell::LargestSide) throw std::runtime_error("it is too large for a texture");
  std::vector<uint32_t> pixels;
  pixels.reserve(cell.Pixels());
  for (int y = 0; y < cell.Height; ++y)
    for (int x = 0; x < cell.Width; ++x)
      pixels.push_back(At(std::clamp(x - Cell::Border, 0, Width - 1), std::clamp(y - Cell::Border, 0, Height - 1)));
  // Each size averages blocks of 2 by 2 pixels of the one before, which starts at `last` and has
  // rows of `width`. A row of 8 thus gives 4 pixels. Colours are multiplied by alpha, so clear
  // pixels don't tint the mean. `end` is fixed before the loop because `pixels` grows inside it.
  for (int size = 1; size < Cell::Sizes; ++size) {
    const size_t width = static_cast<size_t>(cell.Width) >> (size - 1), last = pixels.size() - cell.Pixels(size - 1);
    for (size_t row = last, end = pixels.size(); row < end; row += 2 * width)
      for (size_t at = row; at < row + width; at += 2)
        pixels.push_back(Mean(pixels[at], pixels[at + 1], pixels[at + width], pixels[at + width + 1]));
  }
  const std::span all(pixels);
  const size_t smallest = cell.Pixels(Cell::Sizes - 1);
  return {Compressed(all.first(all.size() - smallest)), Compressed(all.last(smallest))};
}

Area Extent(std::string_view svg) {
  const Handle handle = Parse(svg, "");
  GError* error = nullptr;
  const RsvgRectangle viewport{0, 0, 1, 1};  // in which a pixel is a point; it cuts nothing off
  RsvgRectangle ink;
  if (!rsvg_handle_get_geometry_for_layer(handle.get(), nullptr, &viewport, &ink, nullptr, &error)) Throw(error);
  // Both edges are rounded outwards, not the width: ink from 0.6 with a width of 2.8 ends at 3.4
  // and gives 0 to 4.
  return {static_cast<int>(std::floor(ink.x)), static_cast<int>(std::floor(ink.y)),
          static_cast<int>(std::ceil(ink.x + ink.width)), static_cast<int>(std::ceil(ink.y + ink.height))};
}

// The viewBox maps the area onto the whole picture: -2 to 6 across and 0 to 4 down, at 2 pixels a
// point, give "-2 0 8 4 " and 16 by 8 pixels.
Picture Render(std::string_view svg, const Area& area, int pixelsPerPoint) {
  const auto number = [](int v) { return std::to_string(v) + " "; };
  const Handle handle = Parse(
      svg, " viewBox=\"" + number(area.Left) + number(area.Top) + number(area.Width()) + number(area.Height()) + "\"");
  Picture picture(area.Width() * pixelsPerPoint, area.Height() * pixelsPerPoint);
  // Cairo draws straight into `Pixels`, so the vector mustn't be resized while the surface lives.
  cairo_surface_t* const surface =
      cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(picture.Pixels.data()), CAIRO_FORMAT_ARGB32,
                                          picture.Width, picture.Height, picture.Width * 4);
  cairo_t* const context = cairo_create(surface);
  const RsvgRectangle whole{0, 0, static_cast<double>(picture.Width), static_cast<double>(picture.Height)};
  GError* error = nullptr;
  const bool drawn = rsvg_handle_render_document(handle.get(), context, &whole, &error);
  // Both are released before a fault is thrown, and before the pixels are read back.
  cairo_destroy(context);
  cairo_surface_destroy(surface);
  if (!drawn) Throw(error);
  for (uint32_t& pixel : picture.Pixels) pixel = FromCairo(pixel);
  return picture;
}

}  // namespace Pack
