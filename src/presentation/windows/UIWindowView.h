#pragma once

#include "engine/ui/ScrollView.h"
#include "presentation/windows/UIWindow.h"

ENUMERATION(eListAlign, First, Center)

// A `UIWindowView` is a window with something to scroll.
class UIWindowView : public UIWindow {
 public:
  using eSortPos = eListAlign;

  virtual ::ScrollView* scrollRect() = 0;
  virtual Object* ItemNode() = 0;  // The rows lie below this object.
  virtual float CellSize() = 0;
  virtual void InitSortPos(eSortPos sortPos) = 0;
  virtual void Reposition() = 0;
  virtual void ResetPosition() = 0;
};
