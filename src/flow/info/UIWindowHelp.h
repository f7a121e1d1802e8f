#pragma once

#include "flow/info/LayoutItemHelp.h"
#include "presentation/windows/UIWindowScrollView.h"

// This window shows the pages of the help, and remembers the page that was read last.
class UIWindowHelp : public UIWindowScrollView<const HelpInfo*, LayoutItemHelp> {
  using Base = UIWindowScrollView<const HelpInfo*, LayoutItemHelp>;

 public:
  Ref<Label> Title;
  Ref<UiImage> Img;
  Ref<Label> Desc;
  Ref<::ScrollView> DescScroll;
  FIELDS_AFTER(Base, Title, Img, Desc, DescScroll)

  bool IsInit = false;
  int SelectedIndex = -1;

  void Show() override;
  void Show(std::string_view helpID);
  void SelectItem(int index);

 private:
  void Deselect();
};
