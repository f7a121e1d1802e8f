/*
 * Fills a travel card and runs its stored callback on a tap. SetMap turns a map ID into a name and
 * picture, and the titled Set hands the callback on to the one that stores it.
 */
#include "hud/travel/UIItemWorldSelect.h"

#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "data/zones/MapInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemWorldSelect);

void UIItemWorldSelect::Set(std::string_view title, std::string_view sprite, std::function<void()> callback) {
  Title->Text = title;
  SPRITE_INFO::SetSprite(Img, sprite);
  Set(std::move(callback));
}

void UIItemWorldSelect::SetMap(std::string_view mapID, std::function<void()> callback) {
  // For an unknown map the card keeps its former title, picture and callback.
  if (const MapInfo* const map = MAP_INFO::Get(mapID))
    Set(STRING::Get(map->MapName()), map->MapImage(), std::move(callback));
}

void UIItemWorldSelect::SetActionIcon(std::string_view sprite) {
  if (ActionIcon) SPRITE_INFO::SetSprite(ActionIcon, sprite);
}

void UIItemWorldSelect::OnClick() {
  // A copy is called, so the function stays alive even if it replaces Callback while running.
  if (const auto callback = Callback) callback();
}
