#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Sprite.h"

// A `SpriteRef` is a sprite as templates name it, "Props/crate": the atlas, then the picture. The sprite is looked up
// when first needed.
class SpriteRef {
 public:
  SpriteRef() = default;
  SpriteRef(std::shared_ptr<const Sprite> sprite) : sprite_(std::move(sprite)) {}
  FIELDS(path_)
  static bool FromText(std::string_view text, SpriteRef& to);
  std::string ToText() const { return path_; }

  // `Get` gives null if no sprite is named. An unknown name is logged once, and gives null too.
  const Sprite* Get() const;
  explicit operator bool() const { return Get(); }
  const Sprite* operator->() const { return Get(); }
  const Sprite& operator*() const { return *Get(); }

 private:
  std::string path_;
  mutable std::shared_ptr<const Sprite> sprite_;
  mutable bool asked_ = false;
};
