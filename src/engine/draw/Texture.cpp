/*
 * Keeps pixels in main memory until `Id` first needs a GL texture. Which of `sizes_`, `source_`
 * and `covered_` was filled by the factory decides what storage `Make` gives it, and a texture
 * with none of them becomes a clear target. Writes to a coverage texture gather in a range of rows
 * that the next `Id` sends. Pictures of an atlas go through `OnSheet` instead, and `Read` follows
 * them to their sheet.
 */
#include "engine/draw/Texture.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <utility>

#include "engine/draw/Cell.h"
#include "engine/draw/Window.h"

namespace {

// Two channels are worked on at once, with room for their sums between them. Loops over this have no branch.
constexpr uint32_t EveryOther = 0x00FF00FF;

// Multiplies the colours by alpha / 255, rounded, without dividing. Colour 255 at alpha 128 gives
// 32640 + 128 = 32768, then (32768 + 128) >> 8 = 128.
uint32_t Multiply(uint32_t pixel) {
  const uint32_t alpha = pixel >> 24;
  const auto times = [alpha](uint32_t two) {
    // Each channel has 16 bits to itself, and 255 * 255 + 128 = 65153 fits, so nothing carries
    // into its neighbour.
    const uint32_t product = two * alpha + 0x00800080;
    return (product + (product >> 8 & EveryOther)) >> 8 & EveryOther;
  };
  return times(pixel & EveryOther) | times(pixel >> 8 & 255) << 8 | alpha << 24;
}

// Undoes `Multiply` up to rounding: colour 128 at alpha 128 gives (32640 + 64) / 128 = 255. Alpha
// 0 would divide by zero, and the limit of 255 keeps a colour above its alpha from spilling into
// the next channel.
uint32_t Divide(uint32_t pixel) {
  const uint32_t alpha = pixel >> 24;
  if (alpha == 255 || alpha == 0) return pixel;
  const auto part = [&](int shift) {
    return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
  };
  return part(0) | part(8) | part(16) | alpha << 24;
}

Image Multiplied(Image image) {
  for (uint32_t& pixel : image.Pixels) pixel = Multiply(pixel);
  return image;
}

}  // namespace

std::shared_ptr<Texture> Texture::From(Image image, std::string_view name) {
  std::shared_ptr<Texture> texture(new Texture(name, image.Width, image.Height));
  texture->source_ = Multiplied(std::move(image));
  return texture;
}

std::shared_ptr<Texture> Texture::Load(Sheets::Source source, int width, int height) {
  std::shared_ptr<Texture> texture(new Texture("", width, height));
  texture->packed_ = std::move(source);
  return texture;
}

std::shared_ptr<Texture> Texture::Sheet(int width, int height, int sizes) {
  std::shared_ptr<Texture> texture(new Texture("", width, height));
  texture->sizes_ = sizes;
  return texture;
}

std::shared_ptr<Texture> Texture::Coverage(int width, int height) {
  std::shared_ptr<Texture> texture(new Texture("", width, height));
  // This copy starts at zero, uncovered, and stays for good, since `Send` takes the changed rows
  // from it.
  texture->covered_.resize(static_cast<size_t>(width) * height);
  return texture;
}

std::shared_ptr<Texture> Texture::Target(std::string_view name, int width, int height) {
  // GL refuses storage with a side of zero.
  return std::shared_ptr<Texture>(new Texture(name, std::max(width, 1), std::max(height, 1)));
}

Texture::~Texture() {
  // Without a device there is nothing left to delete. With one, GL ignores the handles that are
  // still zero.
  if (!Window::HasDevice()) return;
  glDeleteTextures(1, &id_);
  glDeleteFramebuffers(1, &frame_);
  glDeleteRenderbuffers(1, &stencil_);
}

uint32_t Texture::Id() {
  if (!id_) Make();
  // This comes after `Make`, which marks all rows of a coverage texture as changed, so what was
  // written earlier is sent at once.
  if (changedFrom_ < changedTo_) Send();
  return id_;
}

void Texture::Make() {
  glGenTextures(1, &id_);
  glBindTexture(GL_TEXTURE_2D, id_);
  const GLint wrap = WrapMode == eWrapMode::Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  const GLint filter = FilterMode == eFilterMode::Point ? GL_NEAREST : GL_LINEAR;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, sizes_ ? GL_LINEAR_MIPMAP_NEAREST : filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, std::max(sizes_ - 1, 0));
  if (sizes_) {
    glTexStorage2D(GL_TEXTURE_2D, sizes_, GL_RGBA8, width_, height_);
  } else if (!source_.Pixels.empty()) {
    // The exchange empties `source_`, so the pixels leave main memory once GL has them.
    Fill(std::exchange(source_, {}));
  } else if (!covered_.empty()) {
    // The single channel is read as all four, so a covered pixel looks like white already
    // multiplied by alpha.
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, width_, height_);
    changedFrom_ = 0;
    changedTo_ = height_;
    for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
      glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
  } else {
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width_, height_);
    // New storage holds undefined pixels, and clearing them takes a framebuffer. `MakeFrame`
    // leaves it bound for the clear.
    MakeFrame();
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
  }
}

void Texture::Fill(const Image& image) {
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, image.Pixels.data());
}

void Texture::MakeFrame() {
  glGenFramebuffers(1, &frame_);
  glBindFramebuffer(GL_FRAMEBUFFER, frame_);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, id_, 0);
}

uint32_t Texture::Frame(bool stencil) {
  // `Id` comes first because `Make` may already create the framebuffer, and otherwise the texture
  // must exist to be attached.
  Id();
  if (!frame_) MakeFrame();
  if (stencil && !stencil_) {
    glGenRenderbuffers(1, &stencil_);
    glBindRenderbuffer(GL_RENDERBUFFER, stencil_);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, width_, height_);
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, stencil_);
  }
  return frame_;
}

// Changes main memory alone. The rectangle must lie inside the texture. The rows to send stay one
// range: with 10 to 20 waiting, 8 rows written at 40 make it 10 to 48, with the untouched rows
// between.
void Texture::Write(int x, int y, int width, int height, const uint8_t* covered) {
  for (int row = 0; row < height; ++row)
    std::copy_n(covered + static_cast<size_t>(row) * width, width,
                covered_.begin() + static_cast<ptrdiff_t>(y + row) * width_ + x);
  changedFrom_ = changedFrom_ < changedTo_ ? std::min(changedFrom_, y) : y;
  changedTo_ = std::max(changedTo_, y + height);
}

void Texture::Put(int x, int y, const Cell& cell, const uint32_t* pixels) {
  glBindTexture(GL_TEXTURE_2D, Id());
  // `pixels` holds the sizes one after another, the largest first. Each size halves place and
  // extent again: with `Largest` 1, x = 64 lands at 32 on level 0 and at 16 on level 1.
  for (int size = cell.Largest; size < Cell::Sizes; pixels += cell.Pixels(size++))
    glTexSubImage2D(GL_TEXTURE_2D, size - cell.Largest, x >> size, y >> size, cell.Width >> size, cell.Height >> size,
                    GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

const Sheets::Place* Texture::OnSheet(bool small) {
  if (packed_.File.empty()) return nullptr;
  // The separate small place serves until the full one has settled. From then on the full one is
  // used for small drawing too.
  if (small && !Sheets::HasSettled(place_)) {
    Sheets::Settle(smallPlace_, packed_, width_, height_, true);
    return &smallPlace_;
  }
  Sheets::Settle(place_, packed_, width_, height_);
  return &place_;
}

void Texture::Send() {
  glBindTexture(GL_TEXTURE_2D, id_);
  // Rows of one byte a pixel can have any length, while GL expects multiples of four by default.
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexSubImage2D(GL_TEXTURE_2D, 0, 0, changedFrom_, width_, changedTo_ - changedFrom_, GL_RED, GL_UNSIGNED_BYTE,
                  covered_.data() + static_cast<size_t>(changedFrom_) * width_);
  changedFrom_ = changedTo_ = 0;
}

Image Texture::Read(int x, int y, int width, int height) {
  if (const Sheets::Place* const place = OnSheet()) {
    Sheets::Fill();
    // A texture from `Sheet` has no `packed_`, so the nested `Read` goes straight to the pixels.
    // The corner is a share of the sheet: 0.25 of 2048 is pixel 512, and rounding removes the
    // float error.
    Texture& sheet = *Sheets::Of(*place);
    const auto pixel = [](float share, int side) { return RoundToInt(share * static_cast<float>(side)); };
    return sheet.Read(pixel(place->Corner.x, sheet.width_) + x, pixel(place->Corner.y, sheet.height_) + y, width,
                      height);
  }
  Image image(width, height);
  glBindFramebuffer(GL_FRAMEBUFFER, Frame());
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, image.Pixels.data());
  for (uint32_t& pixel : image.Pixels) pixel = Divide(pixel);
  return image;
}
