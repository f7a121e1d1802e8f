/*
 * Draws an item into whichever parts the template has: icon, name, grade, count and upgrade.
 * SetEmpty hides or clears them all, and SetOnlyIcon builds on it.
 */
#include "screens/widgets/UIItemIcon.h"

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemIcon);

void UIItemIcon::Set(const ItemInfo& data, int count, int upgrade, bool nativeSize, float min, float max) {
  if (Icon) {
    Util::SetActive(Icon, true);
    const bool hasPicture = SPRITE_INFO::SetSprite(Icon, data.Icon(), nativeSize, min, max, LoadIcon);
    // The name stands in for a missing picture, so the two are never shown together.
    Util::SetActive(Name, !hasPicture);
    if (Name && !hasPicture) Name->Text = ITEM_INFO::GetName(&data, 0, 0, true);
  }
  if (Grade) {
    Util::SetActive(Grade, ITEM_INFO::IsTuningParts(data) && !ITEM_INFO::IsBullet(data));
    Grade->Tint = GameColor::GetGrade(data.ItemGrade(), true);
  }
  // An item that doesn't stack gets no number, however large the count; for others it must exceed
  // MinCount.
  if (Count) Count->Text = count > MinCount && data.StackMax() > 1 ? std::to_string(count) : "";
  if (Upgrade) {
    Util::SetActive(Upgrade, upgrade > 0);
    Upgrade->Text = Format("+{0}", upgrade);
  }
}

void UIItemIcon::Set(std::string_view itemID, int count, int upgrade, bool nativeSize, float min, float max) {
  // An unknown id changes nothing, so the entry keeps what it showed before.
  if (const ItemInfo* const data = ITEM_INFO::Get(itemID)) Set(*data, count, upgrade, nativeSize, min, max);
}

void UIItemIcon::SetEmpty() {
  if (Count) Count->Text.clear();
  Util::SetActive(Icon, false);
  Util::SetActive(Grade, false);
  Util::SetActive(Upgrade, false);
  Util::SetActive(Name, false);
}

void UIItemIcon::SetOnlyIcon(std::string_view sprite) {
  SetEmpty();
  Util::SetActive(Icon, true);
  SPRITE_INFO::SetSprite(Icon, sprite);
}
