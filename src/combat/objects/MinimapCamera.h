#pragma once

#include <memory>

#include "core/object/Singleton.h"

class Camera;
class Texture;

// Draws the map around the leader into the picture that the minimap shows.
class MinimapCamera : public Singleton<MinimapCamera> {
 public:
  Ref<Camera> Cam;
  Ref<Object> Player;
  float xSmooth = 5;
  Vec3 Offset;
  Vec3 Min, Max;  // The camera stays between these, so that it never looks beyond the map.
  std::shared_ptr<Texture> RT;
  FIELDS(Cam, xSmooth, Offset)

  void SetPlayer(Object* player, bool force);
  static void ForceUpdate();
  static void UpdateMinMax();
  static void UpdateMinMax(const Rect& area, float orthographicSize);
  // Answers half the height that the view should have now, in map units.
  static float GetOrthographicSize();
  // Answers that size as a multiple of the one that the camera has, which is less on a small map.
  static float GetCurRatio();

  void InitRT();
  Vec3 CalPos(Vec3 target) const;
  static bool CheckMargin(Vec3 target);

 private:
  void OnFrame() override;
};
