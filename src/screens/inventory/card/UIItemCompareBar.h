#pragma once

#include <string_view>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;

// One value of a weapon. Beside that of another weapon, the difference shows in green or red.
class UIItemCompareBar : public Component {
 public:
  Ref<Label> Title;
  Ref<UiImage> Bar;            // It reaches to the lower of the two values.
  Ref<UiImage> CompareBar;     // It lies behind, and reaches to the higher.
  Ref<UiImage> CompareBarImg;  // It takes the same colour, and is as large whatever the values are.
  FIELDS(Title, Bar, CompareBar, CompareBarImg)

  void SetTitle(std::string_view text);
  void SetBar(float value, float max) { SetCompare(value, value, max); }
  void SetCompare(float value, float other, float max);
};
