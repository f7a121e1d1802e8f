#pragma once

#include <string_view>

#include "engine/base/Curve.h"
#include "engine/scene/ComponentClass.h"
#include "flow/world/Journey.h"

class NPC;

// The Goose takes off from Long Field, bombs the Seedbeds and carries the crew over the cable to Third Post. All of it
// runs on game time.
class Event_M1004 final : public Component {
 public:
  Curve MoveCurve;  // It gives the share of the runway that lies behind the Goose at each share of `MoveTime`.
  float MoveTime = 7.5f, BombWaitTime = 5, BombDelayTime = 1;
  FIELDS(MoveCurve, MoveTime, BombWaitTime, BombDelayTime)

  static void Create();

 private:
  void OnWake() override;
  void OnFirstFrame() override { Play(); }
  void Play();
  Routine Play_();
  Routine MoveCam_();
  Routine MoveAircraft_();
  Routine MoveEndAircraft_();
  Routine Bomb_();
  Routine RandBomb_();
  static Routine PlayBomb_(std::string_view effectName, Vec3 pos, float scale, float delay);
  Routine FadeOut_();
  void OnEnd();

  Journey scene_;
  LifeRef<NPC> Aircraft;  // On a map without the Goose, the bombs fall all the same.
};
