#pragma once

#include "core/object/Singleton.h"
#include "engine/base/Enumeration.h"

ENUMERATION(eCameraEffectType, None, Shake)

// Shakes the camera on whose object it lies, after that has followed the leader. Switched on only while it has to.
class CameraEffector : public Singleton<CameraEffector> {
 public:
  struct Data {
    eCameraEffectType Type = eCameraEffectType::None;
    float Duration = 0;  // seconds left
    float Amount = 0;    // how far at most, in map units
    Vec3 OriginalPos;    // where the camera was
  };
  std::vector<Data> DataList;

  CameraEffector() { Order(-1); }

  // The amount in hundredths of a map unit.
  static void Play(eCameraEffectType type, float amount, float duration) { Inst().Add(type, amount, duration); }
  static void Stop() { Inst().ForceDone(); }
  void Add(eCameraEffectType type, float amount, float duration);
  void ForceDone();

 protected:
  void OnLateFrame() override;

 private:
  void UpdateShake(Data& data);
};
