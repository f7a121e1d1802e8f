/*
 * Gathers a pass's triangles into one list of vertices and indices, divided into batches, and
 * sends it all to OpenGL at the end. `Begin` opens the first batch; each picture then gets a page
 * in the current batch, is cut by the clips in force, and is appended. Masks become batches of
 * their own, which write to the stencil buffer instead of the picture. Nothing is drawn before
 * `End`, so the order of the batches is the order on the screen. Drawing is possible only between
 * `Begin` and `End`, since it relies on there being a last batch.
 */
#include "engine/draw/Canvas.h"

#include <GLES3/gl3.h>

#include <cstddef>

#include "engine/draw/BatchShader.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Window.h"

namespace {

// Each byte is blended apart, so that no channel spills into the next, and rounded: 10 and 20 at
// 0.25 give 13.
uint32_t Mix(uint32_t a, uint32_t b, float t) {
  if (a == b) return a;
  uint32_t mixed = 0;
  for (int shift = 0; shift < 32; shift += 8)
    mixed |= static_cast<uint32_t>(Lerp(a >> shift & 255, b >> shift & 255, t) + 0.5f) << shift;
  return mixed;
}

}  // namespace

void Canvas::Begin(const Pass& pass) {
  pass_ = pass;
  // This asks the caller's target, not `pass_.Target`, which the next line may set to the window's
  // picture. That picture must not count as off screen.
  isOffScreen_ = pass.Target && !pass.IsBlurred;
  if (!pass_.Target) pass_.Target = Window::Picture();
  // 800 pixels for a view 8 units high make 100 pixels per unit.
  pixelsPerUnit_ = pass.View.height > 0 ? pass.Pixels.height / pass.View.height : 1;
  vertices_.clear();
  indices_.clear();
  batches_.clear();
  edges_.clear();
  clips_.clear();
  masks_.clear();
  Start(Step::Draw);
}

void Canvas::Start(Step step) {
  // A batch without indices is used again, so that several calls in a row leave no empty ones
  // between them. All its fields that matter are therefore set anew below.
  if (batches_.empty() || indices_.size() > batches_.back().FirstIndex) batches_.emplace_back();
  Batch& next = batches_.back();
  next.FirstIndex = indices_.size();
  next.PageCount = 0;
  next.Masks = static_cast<uint8_t>(masks_.size());
  next.Effects = false;
  next.For = step;
}

// `find` gives `PageCount` if the batch lacks the texture, which is also the next free page. If
// that is the limit, the batch is full, and the texture becomes page 0 of a new one.
uint8_t Canvas::PageOf(const std::shared_ptr<Texture>& texture) {
  const auto find = [&] {
    const Batch& batch = batches_.back();
    uint8_t page = 0;
    while (page < batch.PageCount && batch.Pages[page] != texture) ++page;
    return page;
  };
  uint8_t page = find();
  if (page == (InSoftware ? 1 : MostPages)) {
    Start(Step::Draw);
    page = 0;
  }
  Batch& batch = batches_.back();
  if (page == batch.PageCount) batch.Pages[batch.PageCount++] = texture;
  return page;
}

void Canvas::Triangles(const std::shared_ptr<Texture>& texture, std::span<const Vertex> vertices,
                       std::span<const uint16_t> indices, const DrawEffect& effect) {
  if (indices.empty()) return;
  bool whole = true;
  // If all vertices lie beyond the same edge, nothing can be seen. If none lies beyond any edge,
  // the costlier `Cut` is spared.
  for (const Edge& edge : edges_) {
    size_t out = 0;
    for (const Vertex& vertex : vertices) out += edge.Depth(vertex.At) < 0;
    if (out == vertices.size()) return;
    whole &= out == 0;
  }

  const std::shared_ptr<Texture>& picture = texture ? texture : Blank().Picture;
  Look look;
  const Sheets::Place* const place = picture->OnSheet(IsSmall(*picture, vertices, indices));
  if (place) {
    look.Corner = place->Corner;
    look.Size = place->Size;
  }
  // `PageOf` may start a new batch, so it has to come before `Effects` is set on the last one.
  look.Same.Page = PageOf(place ? Sheets::Of(*place) : picture);
  if (effect.Kind != eDrawEffect::None) {
    look.Same.Grey = effect.Kind == eDrawEffect::Grey ? 255 : 0;
    look.Same.Paint = Pack(effect.Paint.Alpha(effect.Amount));
    batches_.back().Effects = true;
  }
  if (whole)
    Append(vertices, indices, look);
  else
    Cut(vertices, indices, look);
}

// Whether no pixel of these triangles reads more than the smallest size of their picture. What is drawn to the screen
// never counts as small, since it may be about to grow.
bool Canvas::IsSmall(const Texture& picture, std::span<const Vertex> vertices,
                     std::span<const uint16_t> indices) const {
  if (!isOffScreen_) return false;
  const float least = BatchShader::SmallestFrom * pixelsPerUnit_;
  const Vec2 size(static_cast<float>(picture.Width()), static_cast<float>(picture.Height()));
  for (size_t i = 0; i + 2 < indices.size(); i += 3) {
    const Vertex &a = vertices[indices[i]], &b = vertices[indices[i + 1]], &c = vertices[indices[i + 2]];
    // Both cross products are twice a triangle's area, one in the picture's pixels and one in
    // world units, so the scale counts squared. A picture 480 pixels wide and high, drawn at 100 x
    // 100, passes, as 480 is more than 4.76 * 100.
    const float read = std::abs(Cross((b.Uv - a.Uv) * size, (c.Uv - a.Uv) * size));
    if (read < std::abs(Cross(b.At - a.At, c.At - a.At)) * least * least) return false;
  }
  return true;
}

void Canvas::Append(std::span<const Vertex> vertices, std::span<const uint16_t> indices, const Look& look) {
  const auto first = static_cast<uint32_t>(vertices_.size());
  for (const Vertex& vertex : vertices) vertices_.push_back(look.Of(vertex));
  // The caller's indices count from its own first vertex, so they are moved behind those already
  // stored.
  for (const uint16_t index : indices) indices_.push_back(first + index);
}

// Each edge in turn takes away what lies beyond it, which leaves a convex ring of a triangle.
void Canvas::Cut(std::span<const Vertex> vertices, std::span<const uint16_t> indices, const Look& look) {
  for (size_t i = 0; i + 2 < indices.size(); i += 3) {
    ring_.assign({vertices[indices[i]], vertices[indices[i + 1]], vertices[indices[i + 2]]});
    for (const Edge& edge : edges_) {
      cut_.clear();
      for (size_t k = 0; k < ring_.size(); ++k) {
        const Vertex &a = ring_[k], &b = ring_[(k + 1) % ring_.size()];
        const float inA = edge.Depth(a.At), inB = edge.Depth(b.At);
        if (inA >= 0) cut_.push_back(a);
        // Where the ring crosses the edge, a new vertex is put at the crossing. With depths of 3
        // and -1, `t` is 3 / 4. The divisor can't be 0, since one depth is negative and the other
        // isn't.
        if ((inA < 0) == (inB < 0)) continue;
        const float t = inA / (inA - inB);
        cut_.push_back({a.At + (b.At - a.At) * t, a.Uv + (b.Uv - a.Uv) * t, Mix(a.Tint, b.Tint, t)});
      }
      std::swap(ring_, cut_);
    }
    const auto first = static_cast<uint32_t>(vertices_.size());
    for (const Vertex& vertex : ring_) vertices_.push_back(look.Of(vertex));
    // The ring is convex, so a fan from its first vertex fills it: 5 corners make 3 triangles.
    // Fewer than 3 corners make none.
    for (uint32_t k = 2; k < ring_.size(); ++k) indices_.insert(indices_.end(), {first, first + k - 1, first + k});
  }
}

// The edges are added to those of the outer clips, so nested clips show only what lies in all of
// them.
void Canvas::Clip(const Affine& pose, const Rect& rect) {
  clips_.push_back(edges_.size());
  const Vec2 corners[] = {pose * rect.Min(), pose * Vec2(rect.x + rect.width, rect.y), pose * rect.Max(),
                          pose * Vec2(rect.x, rect.y + rect.height)};
  const float area = pose.Determinant() * rect.width * rect.height;
  // Here `Depth` is -1 for every point, so `Triangles` drops everything. Leaving early also avoids
  // dividing by a side of length 0 below.
  if (area == 0) {
    edges_.push_back({{0, 0}, 1});  // nothing lies in it
    return;
  }
  for (int i = 0; i < 4; ++i) {
    const Vec2 along = corners[(i + 1) % 4] - corners[i];
    // The corners run counterclockwise, so inside is to the left: a side along (4, 0) gives (0,
    // 1). A mirrored pose turns them round, which the negative area tells.
    const Vec2 inward = (area > 0 ? Vec2{-along.y, along.x} : Vec2{along.y, -along.x}) / along.Length();
    edges_.push_back({inward, Dot(inward, corners[i])});
  }
}

// Each call needs its own earlier `Clip`, and the last clip added is the first to go.
void Canvas::Unclip() {
  edges_.resize(clips_.back());
  clips_.pop_back();
}

// Each pixel counts the masks that it may be seen through, so that only what passes them all is drawn. One that hides
// counts everywhere and takes its shape back.
void Canvas::Mask(const Sprite& sprite, const Affine& pose, const Rect& area, bool hides) {
  Shape shape{nullptr, 0, 0, hides};
  if (hides) {
    Start(Step::Mark);
    Plain({}, pass_.View, {});
  }
  Start(hides ? Step::Unmark : Step::Mark);
  // `Unmask` draws the shape again from this range of indices. It thus meets the very same pixels,
  // even if the clips have changed since.
  shape.FirstIndex = indices_.size();
  Stretched(sprite, pose, area, {});
  shape.Count = indices_.size() - shape.FirstIndex;
  shape.Page = batches_.back().Pages[0];
  // The mask counts only from here on: the batches that mark it were started with the number of
  // masks outside it.
  masks_.push_back(shape);
  Start(Step::Draw);
}

void Canvas::Unmask() {
  const Shape shape = masks_.back();
  // The shape must go before `Start`, so that the batch gets the same `Masks` as when the shape
  // was marked.
  masks_.pop_back();
  Start(shape.Hides ? Step::Mark : Step::Unmark);
  // The stored vertices already name page 0, which the texture gets again as the first of a fresh
  // batch. A shape that was clipped away has no indices and needs no page.
  if (shape.Count) PageOf(shape.Page);
  for (size_t i = 0; i < shape.Count; ++i) indices_.push_back(indices_[shape.FirstIndex + i]);
  if (shape.Hides) {
    Start(Step::Unmark);
    Plain({}, pass_.View, {});
  }
  Start(Step::Draw);
}

void Canvas::End() {
  Submit();
  drawCalls_ = static_cast<int>(batches_.size());
  batches_.clear();
}

void Canvas::Submit() {
  Sheets::Fill();
  // The stencil buffer is asked for and cleared only if some batch uses it.
  const bool masked =
      std::ranges::any_of(batches_, [](const Batch& batch) { return batch.Masks || batch.For != Step::Draw; });
  for (const Batch& batch : batches_)
    for (int i = 0; i < batch.PageCount; ++i) batch.Pages[i]->Id();  // what isn't there yet disturbs what is bound

  // A texture's first row is its top one, a window's its bottom one.
  Texture* const target = pass_.Target.get();
  const Rect& pixels = pass_.Pixels;
  const auto x = static_cast<GLint>(pixels.x), width = static_cast<GLint>(pixels.width);
  // In a texture 600 high, 200 rows from 100 up begin at 600 - 100 - 200 = 300.
  const auto y = static_cast<GLint>(target ? target->Height() - pixels.y - pixels.height : pixels.y);
  const auto height = static_cast<GLint>(pixels.height);
  glBindFramebuffer(GL_FRAMEBUFFER, target ? target->Frame(masked) : 0);
  glViewport(x, y, width, height);
  if (pass_.Clear || masked) {
    const Color clear = pass_.Clear.value_or(Color());
    glClearColor(clear.r * clear.a, clear.g * clear.a, clear.b * clear.a, clear.a);
    // `glClear` ignores the viewport, so the scissor keeps it from wiping the rest of the target.
    glEnable(GL_SCISSOR_TEST);
    glScissor(x, y, width, height);
    glClear((pass_.Clear ? GL_COLOR_BUFFER_BIT : 0) | (masked ? GL_STENCIL_BUFFER_BIT : 0));
    glDisable(GL_SCISSOR_TEST);
  }
  // A pass without triangles has still cleared its pixels by now.
  if (indices_.empty()) return;

  if (!array_) {
    glGenVertexArrays(1, &array_);
    glGenBuffers(1, &vertexBuffer_);
    glGenBuffers(1, &indexBuffer_);
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer_);
    const auto attribute = [](GLuint at, GLint size, GLenum type, size_t offset) {
      glEnableVertexAttribArray(at);
      // Bytes are scaled to the range from 0 to 1, so 255 arrives as 1.
      glVertexAttribPointer(at, size, type, type == GL_UNSIGNED_BYTE, sizeof(Sent), reinterpret_cast<void*>(offset));
    };
    attribute(0, 2, GL_FLOAT, offsetof(Sent, From.At));
    attribute(1, 2, GL_FLOAT, offsetof(Sent, From.Uv));
    attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(Sent, From.Tint));
    attribute(3, 4, GL_UNSIGNED_BYTE, offsetof(Sent, Paint));
    glEnableVertexAttribArray(4);
    // The shader takes these two as whole numbers, which needs the call with the `I`. They are
    // read together, so `Grey` must directly follow `Page` in `Sent`.
    glVertexAttribIPointer(4, 2, GL_UNSIGNED_BYTE, sizeof(Sent), reinterpret_cast<void*>(offsetof(Sent, Page)));
  }
  glBindVertexArray(array_);
  // The vertex array remembers the index buffer but not this binding, which `glBufferData` needs.
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
  // New storage each time, so that nothing waits for the last picture to be drawn.
  glBufferData(GL_ARRAY_BUFFER, vertices_.size() * sizeof(Sent), vertices_.data(), GL_STREAM_DRAW);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices_.size() * sizeof(uint32_t), indices_.data(), GL_STREAM_DRAW);
  glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);

  // The view is mapped to -1 to 1: for x from 10 to 30, the scale is 0.1 and the offset -2. A
  // texture is drawn upside down, to match its rows.
  const Vec2 scale{2 / pass_.View.width, (target ? -2 : 2) / pass_.View.height};
  const Vec2 offset = -(pass_.View.Center() * scale);
  std::array<GLuint, MostPages> bound{};
  size_t begun = 0;
  for (size_t i = 0; i < batches_.size(); ++i) {
    const Batch& batch = batches_[i];
    const size_t end = i + 1 < batches_.size() ? batches_[i + 1].FirstIndex : indices_.size();
    if (end == batch.FirstIndex) continue;
    // Masks need the cutout, since the stencil would otherwise count a shape's transparent pixels
    // too.
    const BatchShader& shader = BatchShader::For(batch.PageCount, batch.Effects, batch.For != Step::Draw);
    shader.Program.Use();
    glUniform4f(shader.View, scale.x, scale.y, offset.x, offset.y);
    for (int page = 0; page < batch.PageCount; ++page) {
      const GLuint id = batch.Pages[page]->Id();
      if (bound[page] == id) continue;
      glActiveTexture(GL_TEXTURE0 + page);
      glBindTexture(GL_TEXTURE_2D, id);
      bound[page] = id;
    }
    if (masked) Stencil(batch);
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(end - batch.FirstIndex), GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(batch.FirstIndex * sizeof(uint32_t)));
    if (InSoftware && (end - begun > MostWaiting || end == indices_.size())) {
      glFlush();
      begun = end;
    }
  }
  // The colour mask has to be opened again, because it also holds back `glClear`, and the last
  // batch may have been a mask's.
  glActiveTexture(GL_TEXTURE0);
  glDisable(GL_STENCIL_TEST);
  glColorMask(true, true, true, true);
}

void Canvas::Stencil(const Batch& batch) {
  const bool draws = batch.For == Step::Draw;
  if (batch.Masks || !draws)
    glEnable(GL_STENCIL_TEST);
  else
    glDisable(GL_STENCIL_TEST);
  glColorMask(draws, draws, draws, draws);
  // Inside one mask, pixels with a count of 1 are drawn. A second mask raises 1 to 2 where its
  // shape lies, and taking it back looks for 2 and lowers it to 1. Testing for the exact count
  // also keeps overlapping triangles of one shape from counting twice.
  glStencilFunc(GL_EQUAL, batch.Masks + (batch.For == Step::Unmark), 255);
  glStencilOp(GL_KEEP, GL_KEEP, draws ? GL_KEEP : batch.For == Step::Mark ? GL_INCR : GL_DECR);
}
