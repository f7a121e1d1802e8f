#pragma once

#include <string_view>

#include "core/object/SimpleObj.h"

class Label;
class UIItemIcon;

// One material that was won, and how much more of it an ad would bring.
class UIItemDisassemble : public SimplePoolObj {
 public:
  Ref<UIItemIcon> ItemIcon;
  Ref<Label> AdsCount;
  FIELDS(ItemIcon, AdsCount)

  void Set(std::string_view itemID, int count, int bonus);
};
