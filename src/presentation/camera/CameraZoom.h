#pragma once

#include "core/object/Singleton.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"

// `CameraZoom` makes the camera show as much of the world as the squad can search.
class CameraZoom : public Singleton<CameraZoom> {
 public:
  Ref<Camera> Cam;            // The camera is the one on this object, unless the scene names another.
  float Min = 4, Max = 6.3f;  // These are half the view's height at the shortest and the longest range.
  Tween Actor;
  float LastScreenW = 0, LastScreenH = 0;
  FIELDS(Cam, Min, Max)

  void Play(float range, bool animate);  // `range` is in hundredths of a map unit.
  static float GetRatio();               // A narrow screen shows more by this factor.
  float GetMin() const { return Min * GetRatio(); }
  float GetMax() const { return Max * GetRatio(); }
  float Range() const { return GetMax() - GetMin(); }

 protected:
  void OnAwake() override;
  void OnFrame() override;
};
