#pragma once

#include <string>
#include <vector>

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"

// This component shows pictures of a collection one after the other, each for its own time, for ever.
class CollectionSpriteAnimation : public Component {
 public:
  struct Data {
    std::string Clip;  // This is the picture's name.
    float Time = 0;
    FIELDS(Clip, Time)
  };
  std::string CollectionName;
  bool IsClone = false;
  std::vector<Data> Datas;
  size_t Index = 0;
  double NextTime = -1;
  FIELDS(CollectionName, IsClone, Datas)

 protected:
  void OnFirstFrame() override;
  void OnFrame() override;
};

// This component fades its sprite out, over and over if wished.
class CollectionSpriteFade : public Component {
 public:
  float FadeTime = 0;
  ::Curve Curve;
  int Loop = 1;
  eTweenLoop LoopType = eTweenLoop::Restart;
  FIELDS(FadeTime, Curve, Loop, LoopType)

 protected:
  void OnFirstFrame() override;
};
