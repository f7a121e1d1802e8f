#pragma once

#include "core/object/Singleton.h"

// Lets a finger drag the camera on whose object it lies across a picture of 15 x 8 map units.
class CameraTouchMove : public Singleton<CameraTouchMove> {
 public:
  float xSmooth = 5;  // higher follows faster
  Vec3 StartPos, Offset;
  Vec3 Min, Max;  // of its place
  bool IsUpdate = true;
  bool IsTouch = false;  // a drag is on
  Vec2 TouchStartPos;    // where in the world it began
  FIELDS(xSmooth, StartPos, Offset, IsUpdate)

  void ResetCamera();
  static void InitMinMax();  // for the present screen
  Vec3 CheckMinMax(Vec3 target) const;
  bool CheckMargin(Vec3 position) const;
  void SetUpdate(bool update) { IsUpdate = update; }

 protected:
  void OnAwake() override { ResetCamera(); }
  void OnFrame() override;

 private:
  void UpdatePosition(Vec2 pointer);
};
