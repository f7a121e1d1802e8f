/*
 * Writes an item's total count into a label. Components join `List` on their first frame and leave
 * it when destroyed, and the `RefreshItemCount` hook updates those whose `ItemID` matches.
 */
#include "presentation/windows/UIItemCountText.h"

#include "core/text/Format.h"
#include "core/util/Collections.h"
#include "data/Hooks.h"
#include "data/items/ItemInfo.h"

COMPONENT(UIItemCountText);

namespace {

[[maybe_unused]] const auto refresh = Hooks::RefreshItemCount = &UIItemCountText::Refresh;

}  // namespace

void UIItemCountText::OnFirstFrame() {
  Valid = ITEM_INFO::Valid(ItemID);
  Update();
  Extension::AddConfirm(List, this);
}

void UIItemCountText::OnEnable() { StartRoutine(UpdateLayouts()); }
void UIItemCountText::OnDestroy() { std::erase(List, this); }

void UIItemCountText::Refresh(std::string_view itemID) {
  // The loop runs over a copy, so it survives a change to `List` during an update.
  for (UIItemCountText* text : std::vector(List))
    if (text && text->ItemID == itemID) text->Update();
}

void UIItemCountText::Update() {
  if (!Valid) return;
  Count = Hooks::TotalCount(ItemID);
  if (Label* const text = Get<Label>()) text->Text = Format.empty() ? std::to_string(Count) : ::Format(Format, Count);
  StartRoutine(UpdateLayouts());
}

Routine UIItemCountText::UpdateLayouts() {
  // The layouts wait for the end of the frame, so that changes made earlier in it are taken in
  // too.
  co_await EndOfFrame();
  for (UiRect* layout : Layouts)
    if (layout) layout->RebuildLayout();
}
