/*
 * Shows a buff's icon and an optional text; both setters return the entry itself, so that calls
 * can be chained.
 */
#include "screens/widgets/UIItemBuff.h"

#include "data/stats/BuffInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemBuff);

UIItemBuff& UIItemBuff::Set(const BuffInfo* data) {
  if (!data) return *this;
  SPRITE_INFO::SetSprite(Icon, data->BuffIcon());
  Host().Active(true);
  return *this;
}

UIItemBuff& UIItemBuff::SetDesc(std::string_view text) {
  if (Desc) Desc->Text = text;
  return *this;
}
