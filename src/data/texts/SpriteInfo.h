#pragma once

#include <functional>

#include "data/Accessor.h"

class SpriteRenderer;
class UiImage;

// This table says which atlas holds each sprite, so that code and other tables can name a sprite without its atlas.
struct SpriteInfo : Row {
  KEY(Text, Id);
  COLUMNS(To<"atlas">, Atlas);
};

class SpriteInfoTable final : public DataParser<SpriteInfo> {};

class SPRITE_INFO : public Accessor<SpriteInfoTable> {
 public:
  using Callback = std::function<void()>;

  // `SetSprite` shows the sprite, or "NoImage" if the table doesn't know it. `nativeSize` gives the image the sprite's
  // own size, then makes it larger until both sides have `min`, then smaller until none is above `max`; a limit of 0 is
  // ignored.
  static bool SetSprite(UiImage* image, std::string_view spriteName, bool nativeSize = false, float min = 0,
                        float max = 0, const Callback& callback = {});
  static void SetSprite(SpriteRenderer* sr, std::string_view spriteName, const Callback& callback = {});
  // Nothing needs logging: the picture "NoImage" shows that a sprite is missing, and the packer refuses content that
  // lacks one.
  static void LogError(std::string_view /*atlasName*/, std::string_view /*spriteName*/) {}
};
