/*
 * Makes a sprite out of a whole texture, with nothing trimmed away, and searches a sprite's points
 * by name.
 */
#include "engine/draw/Sprite.h"

#include "engine/draw/Texture.h"

Sprite Sprite::Of(std::shared_ptr<Texture> whole) {
  Sprite sprite;
  sprite.Size = {static_cast<float>(whole->Width()), static_cast<float>(whole->Height())};
  sprite.Kept = Rect::Between({}, sprite.Size);
  // The move comes last, because the size is read through `whole`.
  sprite.Picture = std::move(whole);
  return sprite;
}

const Vec2* Sprite::FindPoint(std::string_view name) const {
  for (const Point& point : Points)
    if (point.Name == name) return &point.At;
  return nullptr;
}
