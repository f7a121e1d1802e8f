#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Sprite.h"

// A sprite as templates name it, "Props/crate": the atlas, then the picture. It is looked up when first needed.
class SpriteRef {
 public:
  SpriteRef() = default;
  SpriteRef(std::shared_ptr<const Sprite> sprite) : sprite_(std::move(sprite)) {}
  FIELDS(path_)
  static bool FromText(std::string_view text, SpriteRef& to);
  std::string ToText() const { return path_; }

  // Null for none. A name that leads nowhere is logged once, then there is none.
  const Sprite* Get() const;
  explicit operator bool() const { return Get(); }
  const Sprite* operator->() const { return Get(); }
  const Sprite& operator*() const { return *Get(); }

 private:
  std::string path_;
  mutable std::shared_ptr<const Sprite> sprite_;
  mutable bool asked_ = false;
};
