/*
 * Finds places for rectangles with stb_rect_pack; a place once given is not freed again.
 */
#include "engine/draw/FreeSpace.h"

#include <vector>

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#include <stb/stb_rect_pack.h>

// `Context` points into `Nodes`, so the packer stays on the heap, where moving a `FreeSpace`
// doesn't shift it.
struct FreeSpace::Packer {
  std::vector<stbrp_node> Nodes;
  stbrp_context Context;
};

FreeSpace::FreeSpace(int width, int height) : packer_(std::make_unique<Packer>()) {
  // With one node per unit of width, stb packs without rounding widths up.
  packer_->Nodes.resize(static_cast<size_t>(width));
  stbrp_init_target(&packer_->Context, width, height, packer_->Nodes.data(), width);
}

FreeSpace::FreeSpace(FreeSpace&&) noexcept = default;
FreeSpace& FreeSpace::operator=(FreeSpace&&) noexcept = default;
FreeSpace::~FreeSpace() = default;

std::optional<FreeSpace::Place> FreeSpace::Find(int width, int height) {
  stbrp_rect rect{0, width, height, 0, 0, 0};
  if (!stbrp_pack_rects(&packer_->Context, &rect, 1)) return std::nullopt;
  return Place{rect.x, rect.y};
}
