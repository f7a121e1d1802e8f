#pragma once

#include <string_view>

#include "engine/base/Enumeration.h"

ENUMERATION(eSortingLayerType, BGUnder, Default, BG, ObjectUnder, Object, ObjectOver, Frame, Sky, UI, UIText, Count)

// `SortingLayerUtil` names the layers in which the world is drawn. Before `Init` there is only layer 0.
class SortingLayerUtil {
 public:
  static void Init();
  static std::string_view GetName(eSortingLayerType type);  // A value that is no layer gives an empty name.
  static int GetID(eSortingLayerType type);

#define SORTING_LAYER(Name, type)                                             \
  static std::string_view Name() { return GetName(eSortingLayerType::type); } \
  static int Name##_ID() { return GetID(eSortingLayerType::type); }
  SORTING_LAYER(BGUnder, BGUnder)
  SORTING_LAYER(DEFAULT, Default)
  SORTING_LAYER(BG, BG)
  SORTING_LAYER(ObjectUnder, ObjectUnder)
  SORTING_LAYER(OBJECT, Object)
  SORTING_LAYER(ObjectOver, ObjectOver)
  SORTING_LAYER(Frame, Frame)
  SORTING_LAYER(Sky, Sky)
  SORTING_LAYER(UI, UI)
  SORTING_LAYER(UIText, UIText)
#undef SORTING_LAYER

 private:
  inline static bool isInit_ = false;
};
