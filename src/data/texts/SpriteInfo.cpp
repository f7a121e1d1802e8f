/*
 * Shows a sprite by its name alone: the table gives the atlas, and `Hooks` loads the picture from
 * it. There is one way for interface images and one for renderers, and a hook offers the latter to
 * code that doesn't use this table directly. A null target or an empty name changes nothing.
 */
#include "data/texts/SpriteInfo.h"

#include "data/Hooks.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/UiImage.h"

TABLE(SpriteInfo);

namespace {

constexpr std::string_view NoImage = "NoImage";

// Side by side, each with what the one before left.
void Fit(UiRect& area, float side, bool (*off)(float, float)) {
  Vec2 size = area.SizeDelta();
  // Both sides are divisors below, so they must not be 0.
  if (side <= 0 || size.x <= 0 || size.y <= 0) return;
  // With a `min` of 100, an area of 80 x 50 first becomes 100 x 62.5 and then 160 x 100, which
  // keeps its proportions.
  if (off(size.x, side)) size = {side, size.y * side / size.x};
  if (off(size.y, side)) size = {size.x * side / size.y, side};
  area.SizeDelta(size);
}

}  // namespace

bool SPRITE_INFO::SetSprite(UiImage* image, std::string_view spriteName, bool nativeSize, float min, float max,
                            const Callback& callback) {
  if (!image || spriteName.empty()) return false;
  const SpriteInfo* const data = Get(spriteName);
  if (!data) {
    // Without this check, a table that lacks `NoImage` would make the method call itself without
    // end. The callback isn't passed on, and the result stays false although a picture may be
    // shown.
    if (spriteName != NoImage) SetSprite(image, NoImage, nativeSize, min, max);
    return false;
  }
  image->Sprite = Hooks::LoadSprite(data->Atlas(), spriteName);
  if (nativeSize) {
    image->TakeNativeSize();
    Fit(image->Area(), min, [](float a, float b) { return a < b; });
    // The upper limit comes last and so wins: 100 x 300 with the limits 100 and 200 ends as about
    // 67 x 200.
    Fit(image->Area(), max, [](float a, float b) { return a > b; });
  }
  if (callback) callback();
  return true;
}

void SPRITE_INFO::SetSprite(SpriteRenderer* sr, std::string_view spriteName, const Callback& callback) {
  if (!sr || spriteName.empty()) return;
  const SpriteInfo* data = Get(spriteName);
  // The name changes together with the row, as `LoadSprite` needs both to match. Unlike with an
  // image, the callback runs for `NoImage` too.
  if (!data) data = Get(spriteName = NoImage);
  if (!data) return;
  sr->Sprite = Hooks::LoadSprite(data->Atlas(), spriteName);
  if (callback) callback();
}

static const auto hooked =
    Hooks::SetSprite = [](SpriteRenderer& sr, std::string_view spriteName) { SPRITE_INFO::SetSprite(&sr, spriteName); };
