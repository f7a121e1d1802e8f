#pragma once

#include "engine/draw/Camera.h"
#include "engine/skeleton/Skeleton.h"

// `EndingBG` is the moving picture of the Goose above the fallen cable. It has a camera of its own, and flies on while
// the game is paused.
class EndingBG : public Component {
 public:
  Ref<Camera> Cam;
  Ref<Skeleton> Anim;
  FIELDS(Cam, Anim)

  void Play();

 protected:
  void OnFrame() override;
};
