#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Image.h"
#include "engine/draw/Sheets.h"

struct Cell;

enum class eWrapMode : uint8_t { Clamp, Repeat };
enum class eFilterMode : uint8_t { Bilinear, Point };

// A texture holds pixels that can be drawn with, and drawn into. They reach the graphics memory when first needed, so
// that a game without a screen never pays for them.
class Texture {
 public:
  // `From` copies a picture.
  static std::shared_ptr<Texture> From(Image image, std::string_view name = {});
  // `Load` takes a picture of an atlas, which has no graphics memory of its own but a place on a sheet.
  static std::shared_ptr<Texture> Load(Sheets::Source source, int width, int height);
  // A sheet starts out with anything on it. `Put` fills the place of a picture, in as many sizes as the sheet has.
  static std::shared_ptr<Texture> Sheet(int width, int height, int sizes);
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
  void Put(int x, int y, const Cell& cell, const uint32_t* pixels);
  // `Read` waits until everything is drawn. The rectangle counts from the upper left corner.
  Image Read(int x, int y, int width, int height);
  Image Read() { return Read(0, 0, width_, height_); }

  // Only a picture of an atlas has a place on a sheet, which is then drawn with instead, after `Sheets::Fill`. Whoever
  // draws it so `small` that only its smallest size would be read gets a place that may have no other.
  const Sheets::Place* OnSheet(bool small = false);

  // Drawing needs these handles of the graphics device.
  uint32_t Id();
  uint32_t Frame(bool stencil = false);

  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

 private:
  Texture(std::string_view name, int width, int height) : name_(name), width_(width), height_(height) {}
  void Make();
  void MakeFrame();
  void Fill(const Image& image);
  void Send();

  std::string name_;
  int width_, height_;
  uint32_t id_ = 0, frame_ = 0, stencil_ = 0;
  int sizes_ = 0;  // of the pictures on a sheet
  Sheets::Source packed_;
  Sheets::Place place_, smallPlace_;
  Image source_;  // Unlike those of other images, these colours are multiplied by alpha.
  std::vector<uint8_t> covered_;
  int changedFrom_ = 0, changedTo_ = 0;  // The graphics memory doesn't have these rows yet.
};
