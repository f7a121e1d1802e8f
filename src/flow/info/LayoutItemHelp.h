#pragma once

#include "data/story/HelpInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/BaseLayoutItem.h"

class UIWindowHelp;

// A `LayoutItemHelp` is the row for one page in the help window's list.
class LayoutItemHelp : public BaseLayoutItem {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Name;
  Ref<UiRect> SelectedBG;
  FIELDS(Icon, Name, SelectedBG)

  Ref<UIWindowHelp> HelpWin;
  Ref<Button> Btn;
  const HelpInfo* Data = nullptr;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const HelpInfo* data);
  void Select(bool selected);
  void OnItemClick() override;
};
