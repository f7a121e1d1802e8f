#pragma once

#include <string_view>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;
struct ItemInfo;

// The picture of an item, with its grade, count and upgrade. A template may leave out any of these parts.
class UIItemIcon : public Component {
 public:
  Ref<UiImage> Icon, Grade;
  Ref<Label> Count, Upgrade, Name;  // The name stands in for a picture that is missing.
  int MinCount = 0;                 // Only a count above this is written.
  FIELDS(Icon, Grade, Count, Upgrade, Name, MinCount)

  // The last three size the picture as in `SPRITE_INFO::SetSprite`.
  void Set(const ItemInfo& data, int count, int upgrade = 0, bool nativeSize = false, float min = 0, float max = 0);
  void Set(std::string_view itemID, int count, int upgrade = 0, bool nativeSize = false, float min = 0, float max = 0);
  void SetEmpty();
  void SetOnlyIcon(std::string_view sprite);
  static void LoadIcon() {}  // It is told when the picture is there, and has nothing to do then.
};
