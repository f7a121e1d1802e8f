/*
 * Fills and shows one pooled entry: the icon takes the count won, and the "+n" label appears for a
 * positive bonus alone.
 */
#include "screens/inventory/UIItemDisassemble.h"

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "engine/ui/Label.h"
#include "screens/widgets/UIItemIcon.h"

COMPONENT(UIItemDisassemble);

void UIItemDisassemble::Set(std::string_view itemID, int count, int bonus) {
  Host().Active(true);
  ItemIcon->Set(itemID, count);
  Util::SetActive(AdsCount, bonus > 0);
  AdsCount->Text = Format("+{0}", bonus);
}
