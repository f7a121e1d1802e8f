#include "engine/draw/Texture.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <utility>

#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/draw/PngReader.h"
#include "engine/draw/Window.h"

namespace {

constexpr int Halvings = 2;  // of a texture that scales; further ones would mix neighbours on a page

// Two channels are worked on at once, with room for their sums between them. Loops over this have no branch.
constexpr uint32_t EveryOther = 0x00FF00FF;

uint32_t Multiply(uint32_t pixel) {
  const uint32_t alpha = pixel >> 24;
  const auto times = [alpha](uint32_t two) {
    const uint32_t product = two * alpha + 0x00800080;
    return (product + (product >> 8 & EveryOther)) >> 8 & EveryOther;
  };
  return times(pixel & EveryOther) | times(pixel >> 8 & 255) << 8 | alpha << 24;
}

// Each square of four becomes its mean, and the smaller picture lies at the beginning.
void Halve(std::vector<uint32_t>& pixels, int width, int height) {
  uint32_t* to = pixels.data();
  for (int y = 0; y + 1 < height; y += 2) {
    const uint32_t *upper = &pixels[static_cast<size_t>(y) * width], *lower = upper + width;
    for (int x = 0; x + 1 < width; x += 2) {
      const auto mean = [&](int shift) {
        const auto part = [shift](uint32_t pixel) { return pixel >> shift & EveryOther; };
        return (part(upper[x]) + part(upper[x + 1]) + part(lower[x]) + part(lower[x + 1]) + 0x00020002) >> 2 &
               EveryOther;
      };
      *to++ = mean(0) | mean(8) << 8;
    }
  }
}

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

std::shared_ptr<Texture> Texture::From(Image image, bool scales, std::string_view name) {
  std::shared_ptr<Texture> texture(new Texture(name, image.Width, image.Height));
  texture->scales_ = scales;
  texture->source_ = Multiplied(std::move(image));
  return texture;
}

std::shared_ptr<Texture> Texture::Load(std::string path, int width, int height) {
  std::shared_ptr<Texture> texture(new Texture(path, width, height));
  texture->scales_ = texture->isResource_ = true;
  return texture;
}

std::shared_ptr<Texture> Texture::Coverage(int width, int height) {
  std::shared_ptr<Texture> texture(new Texture("", width, height));
  texture->covered_.resize(static_cast<size_t>(width) * height);
  return texture;
}

std::shared_ptr<Texture> Texture::Target(std::string_view name, int width, int height) {
  return std::shared_ptr<Texture>(new Texture(name, std::max(width, 1), std::max(height, 1)));
}

Texture::~Texture() {
  if (!Window::HasDevice()) return;
  glDeleteTextures(1, &id_);
  glDeleteFramebuffers(1, &frame_);
  glDeleteRenderbuffers(1, &stencil_);
}

uint32_t Texture::Id() {
  if (!id_) Make();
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
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, scales_ ? GL_LINEAR_MIPMAP_NEAREST : filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, scales_ ? Halvings : 0);
  if (isResource_) {
    if (FillFromResource()) return;
    Log::Error("The picture " + name_ + " is missing, damaged or not of the size that its atlas tells.");
    Fill(Image(width_, height_));
  } else if (!source_.Pixels.empty()) {
    Fill(std::exchange(source_, {}));
  } else if (!covered_.empty()) {
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, width_, height_);
    changedFrom_ = 0;
    changedTo_ = height_;
    for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
      glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
  } else {
    Fill(Image(width_, height_));
  }
}

void Texture::Fill(const Image& image) {
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, image.Pixels.data());
  if (scales_) glGenerateMipmap(GL_TEXTURE_2D);
}

// A strip at a time goes from the file into all sizes of the texture. Whole pages would wait in memory beside their
// textures, and fresh memory costs more than the decoding.
bool Texture::FillFromResource() {
  constexpr int StripRows = 64;
  const std::string bytes = Resources::Read(name_).value_or("");
  PngReader reader(bytes);
  if (reader.Width() != width_ || reader.Height() != height_) return false;

  int levels = 1;
  while (levels <= Halvings && std::min(width_, height_) >> levels > 0) ++levels;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, levels - 1);
  for (int level = 0; level < levels; ++level)
    glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, width_ >> level, height_ >> level, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 nullptr);

  std::vector<uint32_t> strip;
  for (int top = 0; top < height_; top += StripRows) {
    const int rows = std::min(StripRows, height_ - top);
    strip.resize(static_cast<size_t>(width_) * rows);
    if (!reader.Read(strip)) return false;
    for (uint32_t& pixel : strip) pixel = Multiply(pixel);
    for (int level = 0; level < levels; ++level) {
      if (level > 0) Halve(strip, width_ >> (level - 1), rows >> (level - 1));
      glTexSubImage2D(GL_TEXTURE_2D, level, 0, top >> level, width_ >> level, rows >> level, GL_RGBA, GL_UNSIGNED_BYTE,
                      strip.data());
    }
  }
  return true;
}

uint32_t Texture::Frame(bool stencil) {
  if (!frame_) {
    const GLuint texture = Id();
    glGenFramebuffers(1, &frame_);
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  }
  if (stencil && !stencil_) {
    glGenRenderbuffers(1, &stencil_);
    glBindRenderbuffer(GL_RENDERBUFFER, stencil_);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, width_, height_);
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, stencil_);
  }
  return frame_;
}

void Texture::Write(int x, int y, int width, int height, const uint8_t* covered) {
  for (int row = 0; row < height; ++row)
    std::copy_n(covered + static_cast<size_t>(row) * width, width,
                covered_.begin() + static_cast<ptrdiff_t>(y + row) * width_ + x);
  changedFrom_ = changedFrom_ < changedTo_ ? std::min(changedFrom_, y) : y;
  changedTo_ = std::max(changedTo_, y + height);
}

void Texture::Send() {
  glBindTexture(GL_TEXTURE_2D, id_);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexSubImage2D(GL_TEXTURE_2D, 0, 0, changedFrom_, width_, changedTo_ - changedFrom_, GL_RED, GL_UNSIGNED_BYTE,
                  covered_.data() + static_cast<size_t>(changedFrom_) * width_);
  changedFrom_ = changedTo_ = 0;
}

Image Texture::Read(int x, int y, int width, int height) {
  Image image(width, height);
  glBindFramebuffer(GL_FRAMEBUFFER, Frame());
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, image.Pixels.data());
  for (uint32_t& pixel : image.Pixels) pixel = Divide(pixel);
  return image;
}
