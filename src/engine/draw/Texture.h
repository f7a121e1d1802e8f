#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Image.h"

enum class eWrapMode : uint8_t { Clamp, Repeat };
enum class eFilterMode : uint8_t { Bilinear, Point };

// A texture holds pixels that can be drawn with, and drawn into. They reach the graphics memory when first needed, so
// that a game without a screen never pays for them.
class Texture {
 public:
  // `From` copies a picture. Set `scales` if the texture is ever drawn at less than half its size.
  static std::shared_ptr<Texture> From(Image image, bool scales = false, std::string_view name = {});
  // `Load` takes a resource such as "Atlas/Props.0.1x.png", which is read only when the texture is first needed.
  static std::shared_ptr<Texture> Load(std::string path, int width, int height);
  // A coverage texture has one byte a pixel, which says how much of the pixel is covered. `Write` fills it with glyphs.
  static std::shared_ptr<Texture> Coverage(int width, int height);
  // A target texture starts out clear, and a camera draws into it.
  static std::shared_ptr<Texture> Target(std::string_view name, int width, int height);

  // These say how the texture is read beyond its edges and between its pixels. Set them before it is first drawn.
  eWrapMode WrapMode = eWrapMode::Clamp;
  eFilterMode FilterMode = eFilterMode::Bilinear;

  int Width() const { return width_; }
  int Height() const { return height_; }
  const std::string& Name() const { return name_; }

  // `Write` fills a rectangle of a coverage texture, with rows from the top.
  void Write(int x, int y, int width, int height, const uint8_t* covered);
  // `Read` waits until everything is drawn. The rectangle counts from the upper left corner.
  Image Read(int x, int y, int width, int height);
  Image Read() { return Read(0, 0, width_, height_); }

  // Drawing needs these handles of the graphics device.
  uint32_t Id();
  uint32_t Frame(bool stencil = false);

  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

 private:
  Texture(std::string_view name, int width, int height) : name_(name), width_(width), height_(height) {}
  void Make();
  void Fill(const Image& image);
  bool FillFromResource();
  void Send();

  std::string name_;
  int width_, height_;
  uint32_t id_ = 0, frame_ = 0, stencil_ = 0;
  bool scales_ = false;
  bool isResource_ = false;
  Image source_;  // Unlike those of other images, these colours are multiplied by alpha.
  std::vector<uint8_t> covered_;
  int changedFrom_ = 0, changedTo_ = 0;  // The graphics memory doesn't have these rows yet.
};
