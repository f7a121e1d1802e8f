#pragma once

#include "engine/base/Curve.h"
#include "engine/draw/Camera.h"
#include "engine/skeleton/Skeleton.h"

// `TitleBG` is the title's picture: a country at dusk into which the wreck with the squad and the walker slide from
// both sides. It moves on while the game is paused, and has a camera of its own.
class TitleBG : public Component {
 public:
  Ref<Camera> Cam;
  Ref<Skeleton> Anim;  // The skeleton carries the rest of the picture.
  Ref<Object> Pan, Walker;
  Curve Move_Pan, Move_Walker;
  // `Pan` and `Walker` come to rest here; if both places are left out, they rest where the template puts them.
  Vec3 DefPos_P, DefPos_W;
  FIELDS(Cam, Anim, Pan, Walker, Move_Pan, Move_Walker, DefPos_P, DefPos_W)

  void Init();
  void Play(bool first);
  void Hide();  // `Hide` leaves only the country, which stands still.

 protected:
  void OnFrame() override;

 private:
  void Fit();

  bool isInit_ = false;
};
