/*
 * Plans where pictures lie on atlas pages and copies them there. `Layout::Of` widens each picture
 * by its border, tries pages of several widths through `Fill`, compares them by `Used`, and
 * carries what didn't fit over to a further page. `Put` then draws a picture at the place found
 * for it.
 */
#include "tools/pack/art/Pages.h"

#include <algorithm>
#include <stdexcept>

#define STBRP_STATIC
#define STB_RECT_PACK_IMPLEMENTATION
#include <stb/stb_rect_pack.h>

namespace Pack {
namespace {

using Rects = std::vector<stbrp_rect>;

// Puts what fits on a page of this width, and says whether that was all.
bool Fill(Rects& rects, int width, int height) {
  // With a node for each unit of width, stb_rect_pack needn't round widths up.
  std::vector<stbrp_node> nodes(width);
  stbrp_context context;
  stbrp_init_target(&context, width, height, nodes.data(), width);
  return stbrp_pack_rects(&context, rects.data(), static_cast<int>(rects.size()));
}

// Sides are rounded up to a multiple of 4: 61 becomes 64, and 64 stays.
Layout::Size Used(const Rects& rects) {
  Layout::Size page{0, 0};
  for (const stbrp_rect& r : rects)
    if (r.was_packed) page = {std::max(page.Width, r.x + r.w), std::max(page.Height, r.y + r.h)};
  return {(page.Width + 3) / 4 * 4, (page.Height + 3) / 4 * 4};
}

}  // namespace

Layout Layout::Of(const std::vector<Size>& pictures, int largestSide) {
  Layout layout;
  layout.Places.resize(pictures.size());
  Rects left;
  for (size_t i = 0; i < pictures.size(); ++i) {
    const int width = pictures[i].Width + 2 * Border, height = pictures[i].Height + 2 * Border;
    if (std::max(width, height) > largestSide) throw std::runtime_error("a picture is larger than a page");
    left.push_back({static_cast<int>(i), width, height, 0, 0, 0});
  }
  while (!left.empty()) {
    Rects best = left;
    bool all = Fill(best, largestSide, largestSide);
    // Widths run 64, 80, 100, 124 and so on. A narrower page wins only if it takes everything, and
    // on less area than the best so far unless that left something over.
    for (int width = 64; width < largestSide; width += width / 4 / 4 * 4) {
      Rects rects = left;
      const auto area = [](const Rects& r) { return Used(r).Width * Used(r).Height; };
      if (Fill(rects, width, largestSide) && (!all || area(rects) < area(best))) {
        best = std::move(rects);
        all = true;
      }
    }
    layout.Pages.push_back(Used(best));
    // No picture is larger than a page, so each round places at least one and the loop ends. The
    // sizes left over already include the border.
    left.clear();
    for (const stbrp_rect& r : best) {
      if (r.was_packed)
        layout.Places[r.id] = {static_cast<int>(layout.Pages.size()) - 1, r.x + Border, r.y + Border};
      else
        left.push_back({r.id, r.w, r.h, 0, 0, 0});
    }
  }
  return layout;
}

// `x` and `y` are the picture's own corner, so the page must have `border` more pixels on each
// side of it.
void Put(Picture& page, const Picture& picture, int x, int y, int border) {
  for (int row = -border; row < picture.Height + border; ++row)
    for (int column = -border; column < picture.Width + border; ++column)
      page.At(x + column, y + row) =
          picture.At(std::clamp(column, 0, picture.Width - 1), std::clamp(row, 0, picture.Height - 1));
}

}  // namespace Pack
