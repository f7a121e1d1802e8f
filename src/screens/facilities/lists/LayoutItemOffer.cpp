/*
 * Switches a row between chosen and free; Selected reads its answer from the frame that is
 * switched here.
 */
#include "screens/facilities/lists/LayoutItemOffer.h"

#include "core/object/SceneObjects.h"

void LayoutItemOffer::SetSelect(bool selected) {
  Util::SetActive(SelectedBG, selected);
  Util::SetEnable(Btn, !selected);
}

void LayoutItemOffer::SetContents(std::string_view name, std::string_view desc) {
  Name->Text = name;
  Desc->Text = desc;
}
