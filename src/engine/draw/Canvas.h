#pragma once

#include <array>
#include <optional>
#include <vector>

#include "engine/draw/Painter.h"

// `Canvas` is the painter that reaches the screen. Up to eight textures share a draw call, each vertex naming its own,
// and clips cut the triangles themselves, so neither ends a batch; only a sprite's mask does.
class Canvas final : public Painter {
 public:
  // A pass draws what lies in `View` into `Pixels` of the target, counted from the lower left. A null target is the
  // window.
  struct Pass {
    std::shared_ptr<Texture> Target;
    Rect Pixels, View;
    std::optional<Color> Clear;
    bool IsBlurred = false;  // It will soon be seen in its full size again.
  };
  void Begin(const Pass& pass);
  void End();

  void Triangles(const std::shared_ptr<Texture>& texture, std::span<const Vertex> vertices,
                 std::span<const uint16_t> indices, const DrawEffect& effect) override;
  void Clip(const Affine& pose, const Rect& rect) override;
  void Unclip() override;
  void Mask(const Sprite& sprite, const Affine& pose, const Rect& area, bool hides) override;
  void Unmask() override;
  const Rect& View() const override { return pass_.View; }
  float PixelsPerUnit() const override { return pixelsPerUnit_; }

  // Without a graphics card, all pages of a draw call are read for every pixel, so each call then gets only one page.
  inline static bool InSoftware = false;

  // The count is that of the last pass.
  int DrawCalls() const { return drawCalls_; }

 private:
  static constexpr size_t MostPages = 8;
  // Without a graphics card, other cores draw, but only once they are told to begin. They needn't wait until all is
  // prepared: this many indices are enough to begin with.
  static constexpr size_t MostWaiting = 6000;

  struct Sent {
    Vertex From;
    uint32_t Paint;  // The vertex's colour is blended towards `Paint`, whose highest byte says how far.
    uint8_t Page, Grey, Spare[2];
  };
  // The vertices of one picture are alike but for themselves, and each knows its place within the picture.
  struct Look {
    Sent Same{};
    Vec2 Corner, Size{1, 1};  // of the picture on its page
    Sent Of(const Vertex& vertex) const {
      Sent sent = Same;
      sent.From = {vertex.At, Corner + vertex.Uv * Size, vertex.Tint};
      return sent;
    }
  };
  enum class Step : uint8_t { Draw, Mark, Unmark };
  struct Batch {
    size_t FirstIndex = 0;
    std::array<std::shared_ptr<Texture>, MostPages> Pages;
    uint8_t PageCount = 0, Masks = 0;
    bool Effects = false;
    Step For = Step::Draw;
  };
  struct Edge {
    Vec2 Inward;
    float From;  // A point is inside if it lies at least this far along `Inward`.
    float Depth(Vec2 at) const { return Dot(Inward, at) - From; }
  };

  struct Shape {
    std::shared_ptr<Texture> Page;
    size_t FirstIndex, Count;
    bool Hides;
  };

  void Start(Step step);
  uint8_t PageOf(const std::shared_ptr<Texture>& texture);
  bool IsSmall(const Texture& picture, std::span<const Vertex> vertices, std::span<const uint16_t> indices) const;
  void Append(std::span<const Vertex> vertices, std::span<const uint16_t> indices, const Look& look);
  void Cut(std::span<const Vertex> vertices, std::span<const uint16_t> indices, const Look& look);
  void Submit();
  static void Stencil(const Batch& batch);

  Pass pass_;
  bool isOffScreen_ = false;
  float pixelsPerUnit_ = 1;
  std::vector<Sent> vertices_;
  std::vector<uint32_t> indices_;
  std::vector<Batch> batches_;
  std::vector<Edge> edges_;
  std::vector<size_t> clips_;  // Each entry is the number of edges before that clip was added.
  std::vector<Vertex> ring_, cut_;
  std::vector<Shape> masks_;
  int drawCalls_ = 0;
  uint32_t array_ = 0, vertexBuffer_ = 0, indexBuffer_ = 0;
};
