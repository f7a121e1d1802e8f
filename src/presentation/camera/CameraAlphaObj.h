#pragma once

#include <functional>
#include <vector>

#include "engine/physics/Obstacle.h"

class Drawable;

// A building or prop that turns see-through while the leader is behind it.
class CameraAlphaObj : public Component {
 public:
  Ref<Obstacle> Collider;  // where the leader is hidden; on the layer "CameraAlphaObj"
  float Cur = 1;
  bool IsPlay = false;                           // see-through, or on its way there
  std::function<void(float)> ChangeAlphaAction;  // shows an alpha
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
