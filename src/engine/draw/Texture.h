#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Image.h"

enum class eWrapMode : uint8_t { Clamp, Repeat };
enum class eFilterMode : uint8_t { Bilinear, Point };

// Pixels that can be drawn with, and drawn into. They reach the graphics memory when first needed, so that a game
// without a screen never pays for them.
class Texture {
 public:
  // A copy of the picture; `scales` if it's ever drawn at less than half its size.
  static std::shared_ptr<Texture> From(Image image, bool scales = false, std::string_view name = {});
  // Of a resource such as "Atlas/Props.0.1x.png", which is read only then.
  static std::shared_ptr<Texture> Load(std::string path, int width, int height);
  // Filled by `Write`, one byte a pixel: how much of it is covered. Glyphs are kept so.
  static std::shared_ptr<Texture> Coverage(int width, int height);
  // Clear at first; a camera draws into it.
  static std::shared_ptr<Texture> Target(std::string_view name, int width, int height);

  // How it is read beyond its edges and between its pixels. These count when it is first drawn.
  eWrapMode WrapMode = eWrapMode::Clamp;
  eFilterMode FilterMode = eFilterMode::Bilinear;

  int Width() const { return width_; }
  int Height() const { return height_; }
  const std::string& Name() const { return name_; }

  // Into a coverage texture, from `x`, `y` on, rows from the top.
  void Write(int x, int y, int width, int height, const uint8_t* covered);
  // Waits until everything is drawn. Of any part, from the upper left corner.
  Image Read(int x, int y, int width, int height);
  Image Read() { return Read(0, 0, width_, height_); }

  // For drawing.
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
  Image source_;  // its colours are multiplied by alpha
  std::vector<uint8_t> covered_;
  int changedFrom_ = 0, changedTo_ = 0;  // rows that the graphics memory doesn't have yet
};
