#pragma once

#include <string>
#include <vector>

#include "core/view/ClipAnimation.h"
#include "core/view/SpriteAnimator.h"

class SpriteRenderer;

// A `SpriteAnimatorCtrl` sets up the animator of its object, and adds an animator if there is none.
class SpriteAnimatorCtrl : public Component {
 public:
  std::string ClipName;
  Color SpriteColor;
  bool PlayAutomatically = false;
  int SortingOrder = 0;
  FIELDS(ClipName, SpriteColor, PlayAutomatically, SortingOrder)

  void Init();  // `Init` shows the beginning of the first clip.
  void Init(std::string_view clipName);
  void Play() { Play(ClipName); }
  void Play(std::string_view clipName) { Anim().Play(clipName); }

  SpriteAnimator& Anim() const { return Host().GetOrAdd<SpriteAnimator>(); }
  SpriteRenderer& Sprite() const;
  const std::vector<SpriteClip>& Library() const { return Anim().Library; }

 private:
  void Show(const SpriteClip* clip);
};

// An `AnimCtrl` lists the clips of the animation on its object.
class AnimCtrl : public Component {
 public:
  ClipAnimation* Anim() const { return Get<ClipAnimation>(); }
  std::vector<std::string> Clips() const;
};
