#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/BaseUI.h"

// Who did one part of the work.
class UIItemAbout : public BaseUI {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Title, Name;
  Ref<UiGroup> Group;
  FIELDS(Icon, Title, Name, Group)

  void Set(std::string_view icon, int number);  // of its texts
  void Play(float delay);                       // it comes from nearer and settles
};
