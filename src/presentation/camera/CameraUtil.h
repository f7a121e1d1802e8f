#pragma once

#include "engine/draw/Camera.h"

// The camera that looks at the world.
class CameraUtil {
 public:
  static constexpr float DEFAULT_ASPECT = 1.7777778f, DEFAULT_ORTHOGRAPHICSIZE = 3.6f;
  inline static Ref<Camera> main;

  static Camera* Main() { return main ? main : (main = Camera::Main()); }

  // Without a camera these read as zero and write nothing.
  static Vec3 MainWorldPos();
  static void MainWorldPos(Vec3 pos);
  static float MainOrthographicSize();
  static void MainOrthographicSize(float size);
  static void UpdateMainOrthographicSize(float aspect);  // as wide as on 16:9 where the screen is narrower
  static Rect MainRect();                                // what it sees
};
