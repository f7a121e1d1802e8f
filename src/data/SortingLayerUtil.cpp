/*
 * Hands the engine the layer names in the order of the enumeration, and later finds a layer's
 * number by its name.
 */
#include "data/SortingLayerUtil.h"

#include <string>
#include <vector>

#include "engine/draw/SortingLayer.h"

void SortingLayerUtil::Init() {
  // A second call returns here, so the names are registered once.
  if (isInit_) return;
  isInit_ = true;
  std::vector<std::string> names;
  for (int i = 0; i < static_cast<int>(eSortingLayerType::Count); ++i) names.emplace_back(NameOf(eSortingLayerType{i}));
  SortingLayer::Names(std::move(names));
}

// Count marks the end of the enumeration and is no layer, so it gets the empty name.
std::string_view SortingLayerUtil::GetName(eSortingLayerType type) {
  return isInit_ && type != eSortingLayerType::Count ? NameOf(type) : std::string_view();
}

int SortingLayerUtil::GetID(eSortingLayerType type) { return SortingLayer::Find(GetName(type)); }
