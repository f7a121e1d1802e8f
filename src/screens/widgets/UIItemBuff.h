#pragma once

#include <string_view>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;
struct BuffInfo;

// The sign of a buff, and a text about it if the template has one.
class UIItemBuff : public Component {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Desc;
  FIELDS(Icon, Desc)

  UIItemBuff& Set(const BuffInfo* data);  // Without a row it stays as it is.
  UIItemBuff& SetDesc(std::string_view text);
};
