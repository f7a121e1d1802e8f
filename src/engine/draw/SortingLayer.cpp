/*
 * Translates between layer names and their positions in one shared list, which `Names` has to set
 * first.
 */
#include "engine/draw/SortingLayer.h"

#include <algorithm>

namespace {
std::vector<std::string> list;
}

void SortingLayer::Names(std::vector<std::string> names) { list = std::move(names); }

int SortingLayer::Find(std::string_view name) {
  const auto at = std::ranges::find(list, name);
  return at == list.end() ? 0 : static_cast<int>(at - list.begin());
}

bool SortingLayer::FromText(std::string_view text, SortingLayer& to) {
  // `Find` gives 0 for the first layer and for unknown names alike, so presence is tested
  // separately.
  if (std::ranges::find(list, text) == list.end()) return false;
  to = Find(text);
  return true;
}

std::string SortingLayer::ToText() const {
  return Number >= 0 && Number < static_cast<int>(list.size()) ? list[static_cast<size_t>(Number)] : "";
}
