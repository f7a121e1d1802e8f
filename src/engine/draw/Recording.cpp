/*
 * Stores the triangles of all strokes in two shared arrays, and for each stroke the ranges that
 * belong to it. `Replay` walks the strokes in the order they came and passes on slices of those
 * arrays. `bounds_` and `strokes_` grow together, so one index serves both.
 */
#include "engine/draw/Recording.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"

void Recording::Triangles(const std::shared_ptr<Texture>& texture, std::span<const Vertex> vertices,
                          std::span<const uint16_t> indices, const DrawEffect& effect) {
  Extent extent;
  for (const Vertex& vertex : vertices) {
    extent.Add(vertex.At);
    all_.Add(vertex.At);
  }
  const auto count = [](const auto& list) { return static_cast<uint32_t>(list.size()); };
  bounds_.push_back(extent.Box());
  // The starts have to be taken before the arrays grow below. If 8 vertices are stored, a stroke
  // of 4 begins at 8. Its indices still count from 0, as `Replay` hands over just its own
  // vertices.
  strokes_.push_back({texture, effect, count(vertices_), count(vertices), count(indices_), count(indices)});
  vertices_.insert(vertices_.end(), vertices.begin(), vertices.end());
  indices_.insert(indices_.end(), indices.begin(), indices.end());
}

const Rect& Recording::View() const { return DrawList::Everywhere; }
float Recording::PixelsPerUnit() const { return PointsPerUnit; }

// The memory stays for the next picture.
void Recording::Clear() {
  bounds_.clear();
  strokes_.clear();
  vertices_.clear();
  indices_.clear();
  all_ = {};
}

void Recording::Replay(Painter& painter) const {
  const Rect view = painter.View();
  for (size_t i = 0; i < bounds_.size(); ++i) {
    if (!bounds_[i].Overlaps(view)) continue;
    const Stroke& stroke = strokes_[i];
    painter.Triangles(stroke.Page, std::span(vertices_).subspan(stroke.FirstVertex, stroke.Vertices),
                      std::span(indices_).subspan(stroke.FirstIndex, stroke.Indices), stroke.Effect);
  }
}
