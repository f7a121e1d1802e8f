/*
 * Reads a sprite's name from text and finds the sprite in its atlas on first use.
 */
#include "engine/draw/SpriteRef.h"

#include "engine/base/Log.h"
#include "engine/draw/Atlas.h"

bool SpriteRef::FromText(std::string_view text, SpriteRef& to) {
  // An empty text is accepted and names no sprite.
  if (!text.empty() && text.find('/') == text.npos) return false;
  to = {};
  to.path_ = text;
  return true;
}

const Sprite* SpriteRef::Get() const {
  if (!sprite_ && !asked_ && !path_.empty()) {
    // Set before loading, so that a failed lookup isn't tried again.
    asked_ = true;
    const size_t slash = path_.find('/');
    const auto atlas = Atlas::Load(std::string_view(path_).substr(0, slash));
    if (atlas) sprite_ = atlas->Find(std::string_view(path_).substr(slash + 1));
    if (!sprite_) Log::Error("no sprite " + path_);
  }
  return sprite_.get();
}
