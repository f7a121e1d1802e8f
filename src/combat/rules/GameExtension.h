#pragma once

#include <ranges>

namespace GameExtension {

// This adds several ids, in their order, to any atlas that is put together id by id.
void AddIds(auto& atlas, const std::ranges::input_range auto& ids) {
  for (const auto& id : ids) atlas.AddId(id);
}

}  // namespace GameExtension
