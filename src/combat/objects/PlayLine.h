#pragma once

#include "core/object/SimpleObj.h"
#include "engine/scene/Layers.h"

class BaseChar;
class Line;

// The line that shows where a character is about to shoot.
class PlayLine : public SimplePoolObj {
 public:
  // With `lookUpdate` it goes along with the aim. It ends at the first obstacle on one of the layers.
  static PlayLine* Create(BaseChar& c, float maxDistance, float duration, bool lookUpdate, Layers::Mask checkLayerMask);
  void Init(BaseChar& c, float maxDistance, bool lookUpdate, Layers::Mask checkLayerMask);
  void Play(float duration) { DelayRemove(duration); }
  void UpdatePosition();

 private:
  void OnFrame() override;

  Ref<::Line> Line;
  LifeRef<BaseChar> Owner;
  Ref<Object> Follow;
  float MaxDistance = 0;
  bool LookUpdate = false;
  Vec3 Dir;
  Layers::Mask CheckLayerMask = 0;
};
