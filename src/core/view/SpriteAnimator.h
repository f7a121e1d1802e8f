#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/SpriteRef.h"
#include "engine/scene/Component.h"

struct SpriteClip {
  std::string Name;
  std::vector<SpriteRef> Frames;
  float Rate = 30;  // frames a second
  bool Loop = false;
  FIELDS(Name, Frames, Rate, Loop)
};

// A `SpriteAnimator` shows the pictures of a clip one after the other on the sprite of its object.
class SpriteAnimator : public Component {
 public:
  std::vector<SpriteClip> Library;
  std::string DefaultClip;
  bool PlayAutomatically = false;
  FIELDS(Library, DefaultClip, PlayAutomatically)

  void Play(std::string_view clip);  // The clip plays from its start; an unknown clip leaves the picture as it is.
  void Stop() { playing_.clear(); }
  const SpriteClip* CurrentClip() const { return Find(playing_); }  // The clip is null when nothing plays.
  const SpriteClip* Find(std::string_view clip) const;

 protected:
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  std::string playing_;
  float time_ = 0;
};

namespace Util {
float GetSpriteAnimLength(const SpriteAnimator* anim);  // The length is that of the playing clip, or 0.
}
