#pragma once

#include "core/object/Singleton.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"

// Shows as much of the world as the squad can search.
class CameraZoom : public Singleton<CameraZoom> {
 public:
  Ref<Camera> Cam;            // the one on its object, unless the scene names another
  float Min = 4, Max = 6.3f;  // half the view's height for the shortest and the longest range
  Tween Actor;
  float LastScreenW = 0, LastScreenH = 0;
  FIELDS(Cam, Min, Max)

  void Play(float range, bool animate);  // in hundredths of a map unit
  static float GetRatio();               // how much more a narrow screen shows
  float GetMin() const { return Min * GetRatio(); }
  float GetMax() const { return Max * GetRatio(); }
  float Range() const { return GetMax() - GetMin(); }

 protected:
  void OnAwake() override;
  void OnFrame() override;
};
