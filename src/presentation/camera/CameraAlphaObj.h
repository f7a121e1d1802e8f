#pragma once

#include <functional>
#include <vector>

#include "engine/physics/Obstacle.h"

class Drawable;

// A `CameraAlphaObj` is a building or prop that turns see-through while the leader is behind it.
class CameraAlphaObj : public Component {
 public:
  Ref<Obstacle> Collider;  // The leader is hidden inside this collider, on the layer "CameraAlphaObj".
  float Cur = 1;
  bool IsPlay = false;                           // The object is see-through, or fading towards that.
  std::function<void(float)> ChangeAlphaAction;  // This function shows the object at a given alpha.
  FIELDS(Collider)

  void Init(const std::vector<Drawable*>& renderers, std::function<void(float)> action);
  void Play();
  void End();
  void ResetObj();
  void SetAlpha(float alpha);
  static constexpr bool CheckAlpha(Vec3 /*point*/) { return false; }

 protected:
  void OnPlace() override;
  void OnDisable() override;

 private:
  void Fade(float to);
  Routine FadeStep(float from, float to);
  Routine Watch();
};
