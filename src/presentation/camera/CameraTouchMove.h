#pragma once

#include "core/object/Singleton.h"

// `CameraTouchMove` lets a finger drag the camera on its object across a picture of 15 x 8 map units.
class CameraTouchMove : public Singleton<CameraTouchMove> {
 public:
  float xSmooth = 5;  // A higher value follows faster.
  Vec3 StartPos, Offset;
  Vec3 Min, Max;  // These limit the camera's position.
  bool IsUpdate = true;
  bool IsTouch = false;  // A finger is dragging the camera.
  Vec2 TouchStartPos;    // The drag began at this place in the world.
  FIELDS(xSmooth, StartPos, Offset, IsUpdate)

  void ResetCamera();
  static void InitMinMax();  // The limits are worked out for the present screen.
  Vec3 CheckMinMax(Vec3 target) const;
  bool CheckMargin(Vec3 position) const;
  void SetUpdate(bool update) { IsUpdate = update; }

 protected:
  void OnAwake() override { ResetCamera(); }
  void OnFrame() override;

 private:
  void UpdatePosition(Vec2 pointer);
};
