#include "tools/pack/art/Picture.h"

#include <librsvg/rsvg.h>
#include <zlib.h>

#include <memory>
#include <stdexcept>

namespace {

unsigned char* Deflate(unsigned char* bytes, int count, int* size, int /*quality*/) {
  uLongf length = compressBound(count);
  auto* const out = static_cast<unsigned char*>(std::malloc(length));
  compress2(out, &length, bytes, count, 6);
  *size = static_cast<int>(length);
  return out;
}

}  // namespace

#define STBIW_ZLIB_COMPRESS Deflate
#define STB_IMAGE_WRITE_STATIC
#define STB_IMAGE_WRITE_IMPLEMENTATION
#include <stb/stb_image_write.h>

namespace Pack {
namespace {

using Handle = std::unique_ptr<RsvgHandle, decltype(&g_object_unref)>;

[[noreturn]] void Throw(GError* error) {
  const std::string text = error ? error->message : "unknown fault in a drawing";
  g_clear_error(&error);
  throw std::runtime_error(text);
}

Handle Parse(std::string_view svg, const std::string& attributes) {
  const std::string document = R"(<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink")" +
                               attributes + ">" + std::string(svg) + "</svg>";
  GError* error = nullptr;
  Handle handle(rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(document.data()), document.size(), &error),
                g_object_unref);
  if (!handle) Throw(error);
  return handle;
}

// Cairo keeps blue in the lowest byte, and colours multiplied by alpha.
uint32_t FromCairo(uint32_t p) {
  const uint32_t alpha = p >> 24;
  if (alpha == 0) return 0;
  const auto part = [&](int shift) { return std::min(255u, ((p >> shift & 255) * 255 + alpha / 2) / alpha); };
  return part(16) | part(8) << 8 | part(0) << 16 | alpha << 24;
}

}  // namespace

std::string Picture::ToPng() const {
  // Flat colours hardly grow without filters, and the game then decodes them four times as fast.
  [[maybe_unused]] static const int unfiltered = stbi_write_force_png_filter = 0;
  std::string bytes;
  const auto append = [](void* to, void* data, int size) {
    static_cast<std::string*>(to)->append(static_cast<char*>(data), size);
  };
  stbi_write_png_to_func(append, &bytes, Width, Height, 4, Pixels.data(), Width * 4);
  return bytes;
}

Area Extent(std::string_view svg) {
  const Handle handle = Parse(svg, "");
  GError* error = nullptr;
  const RsvgRectangle viewport{0, 0, 1, 1};  // in which a pixel is a point; it cuts nothing off
  RsvgRectangle ink;
  if (!rsvg_handle_get_geometry_for_layer(handle.get(), nullptr, &viewport, &ink, nullptr, &error)) Throw(error);
  return {static_cast<int>(std::floor(ink.x)), static_cast<int>(std::floor(ink.y)),
          static_cast<int>(std::ceil(ink.x + ink.width)), static_cast<int>(std::ceil(ink.y + ink.height))};
}

Picture Render(std::string_view svg, const Area& area, int pixelsPerPoint) {
  const auto number = [](int v) { return std::to_string(v) + " "; };
  const Handle handle = Parse(
      svg, " viewBox=\"" + number(area.Left) + number(area.Top) + number(area.Width()) + number(area.Height()) + "\"");
  Picture picture(area.Width() * pixelsPerPoint, area.Height() * pixelsPerPoint);
  cairo_surface_t* const surface =
      cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(picture.Pixels.data()), CAIRO_FORMAT_ARGB32,
                                          picture.Width, picture.Height, picture.Width * 4);
  cairo_t* const context = cairo_create(surface);
  const RsvgRectangle whole{0, 0, static_cast<double>(picture.Width), static_cast<double>(picture.Height)};
  GError* error = nullptr;
  const bool drawn = rsvg_handle_render_document(handle.get(), context, &whole, &error);
  cairo_destroy(context);
  cairo_surface_destroy(surface);
  if (!drawn) Throw(error);
  for (uint32_t& pixel : picture.Pixels) pixel = FromCairo(pixel);
  return picture;
}

}  // namespace Pack
