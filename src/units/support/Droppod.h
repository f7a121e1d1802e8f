#pragma once

#include <functional>

#include "core/object/AnimObject.h"
#include "engine/base/Curve.h"

class Shadow;

// `Droppod` is the pod in which the night's hunter falls onto the map. It is only a show: whoever makes it runs `Drop`,
// spawns the hunter and runs `Open`, after which the pod fades and removes itself.
class Droppod : public AnimObject {
 public:
  Curve ShadowDropCurve;  // This gives the share of its full size that the shadow has, over the share of the fall.
  FIELDS_AFTER(AnimObject, ShadowDropCurve)
  Ref<Object> Body;
  Ref<Shadow> MyShadow;

  // The pod is invisible until it drops. The answer is null if there is no pod to be had, or no figure for it.
  static Droppod* Create(Vec3 pos);
  bool LoadData();
  void Remove() override;

  float Scale() const override { return 3.5f; }
  float ShadowScale() const override { return Scale() * 0.7f; }
  using AnimObject::Alpha;
  void Alpha(float alpha) override;
  void Fade(float from, float to, float duration, std::function<void()> callback = {});

  Routine Drop();
  Routine Open();

 private:
  void Announce(std::string_view effect, std::string_view sound) const;
  Vec3 ShadowSize(float share) const { return Vec3(1, 1, 1) * (ShadowScale() * share); }
};
