#pragma once

#include "engine/draw/Camera.h"

// `CameraUtil` gives access to the camera that looks at the world.
class CameraUtil {
 public:
  static constexpr float DEFAULT_ASPECT = 1.7777778f, DEFAULT_ORTHOGRAPHICSIZE = 3.6f;
  inline static Ref<Camera> main;

  static Camera* Main() { return main ? main : (main = Camera::Main()); }

  // Without a camera, these properties read as zero and ignore what is set.
  static Vec3 MainWorldPos();
  static void MainWorldPos(Vec3 pos);
  static float MainOrthographicSize();
  static void MainOrthographicSize(float size);
  static void UpdateMainOrthographicSize(float aspect);  // A screen narrower than 16:9 still shows the width of 16:9.
  static Rect MainRect();                                // The camera sees this rectangle of the world.
};
