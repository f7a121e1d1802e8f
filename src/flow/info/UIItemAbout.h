#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/BaseUI.h"

// A `UIItemAbout` is one entry of the credits: a part of the work, and who did it.
class UIItemAbout : public BaseUI {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Title, Name;
  Ref<UiGroup> Group;
  FIELDS(Icon, Title, Name, Group)

  void Set(std::string_view icon, int number);  // `number` picks the texts TXT_ABOUT_DESC_n and TXT_ABOUT_NAME_n.
  void Play(float delay);                       // The entry fades in while it shrinks from double size.
};
