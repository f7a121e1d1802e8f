#pragma once

#include "engine/base/Curve.h"
#include "engine/draw/Camera.h"
#include "engine/skeleton/Skeleton.h"

// The title's picture: a country at dusk into which the wreck with the squad and the walker slide from both sides. It
// moves on while the game is paused, and has a camera of its own.
class TitleBG : public Component {
 public:
  Ref<Camera> Cam;
  Ref<Skeleton> Anim;  // carries the rest
  Ref<Object> Pan, Walker;
  Curve Move_Pan, Move_Walker;
  Vec3 DefPos_P, DefPos_W;  // where the two rest; where they stand if both are left out
  FIELDS(Cam, Anim, Pan, Walker, Move_Pan, Move_Walker, DefPos_P, DefPos_W)

  void Init();
  void Play(bool first);
  void Hide();  // all but the country, which stands still

 protected:
  void OnFrame() override;

 private:
  void Fit();

  bool isInit_ = false;
};
