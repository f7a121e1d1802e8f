/*
 * Draws one weapon value as a bar, alone or against another value.
 */
#include "screens/inventory/card/UIItemCompareBar.h"

#include "core/object/SceneObjects.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "screens/widgets/Shares.h"

COMPONENT(UIItemCompareBar);

namespace {

constexpr Color Better = Color::Hex(0x70AD47), Worse = Color::Hex(0xC00000);

}  // namespace

void UIItemCompareBar::SetTitle(std::string_view text) { Title->Text = text; }

void UIItemCompareBar::SetCompare(float value, float other, float max) {
  // Equal values hide the difference, which is how SetBar shows a single value. With 30 against 50
  // of 100, Bar fills 0.3 and CompareBar 0.5, in red.
  Util::SetActive(CompareBar, value != other);
  CompareBar->Tint = CompareBarImg->Tint = value > other ? Better : Worse;
  CompareBar->FillAmount = Shares::Of(std::max(value, other), max);
  Bar->FillAmount = Shares::Of(std::min(value, other), max);
}
