/*
 * Builds the list of help pages once and shows the selected page beside it. Both `Show` calls end
 * in `SelectItem`, which moves the mark from the old row to the new one and fills in the texts and
 * the picture.
 */
#include "flow/info/UIWindowHelp.h"

#include "core/text/STRING.h"

COMPONENT(UIWindowHelp);

void UIWindowHelp::Show() {
  Base::Show();
  // Later shows stop here, which keeps the list and the page selected before.
  if (std::exchange(IsInit, true)) return;
  for (const HelpInfo& page : HELP_INFO::Rows()) DataList.push_back(&page);
  InitList(0, true, false);
  SelectItem(0);
}

void UIWindowHelp::Show(std::string_view helpID) {
  Show();
  Deselect();
  const auto page = std::ranges::find(DataList, helpID, [](const HelpInfo* info) { return info->HelpID(); });
  if (page == DataList.end()) return;
  const int index = static_cast<int>(page - DataList.begin());
  SelectItem(index);
  MoveIndex(index);
}

void UIWindowHelp::SelectItem(int index) {
  LayoutItemHelp* const row = GetLayoutItem(index);
  // An index without a row returns before `Deselect`, so the old selection stays.
  if (!row) return;
  Deselect();
  SelectedIndex = index;
  row->Select(true);
  Title->Text = STRING::Get(row->Data->HelpName());
  SPRITE_INFO::SetSprite(Img, row->Data->HelpImg());
  Desc->Text = STRING::Get(row->Data->HelpDECS());
  Extension::SetAmount(*DescScroll, 0);
}

void UIWindowHelp::Deselect() {
  // With nothing selected the index is -1, for which `GetLayoutItem` has to give null.
  if (LayoutItemHelp* const row = GetLayoutItem(std::exchange(SelectedIndex, -1))) row->Select(false);
}
