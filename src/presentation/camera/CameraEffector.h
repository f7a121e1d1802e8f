#pragma once

#include "core/object/Singleton.h"
#include "engine/base/Enumeration.h"

ENUMERATION(eCameraEffectType, None, Shake)

// `CameraEffector` shakes the camera on its object, after the camera has followed the leader. It is enabled only while
// it shakes.
class CameraEffector : public Singleton<CameraEffector> {
 public:
  struct Data {
    eCameraEffectType Type = eCameraEffectType::None;
    float Duration = 0;  // seconds left
    float Amount = 0;    // The camera moves at most this many map units.
    Vec3 OriginalPos;    // The camera stood here before the shake.
  };
  std::vector<Data> DataList;

  CameraEffector() { Order(-1); }

  // `amount` is in hundredths of a map unit.
  static void Play(eCameraEffectType type, float amount, float duration) { Inst().Add(type, amount, duration); }
  static void Stop() { Inst().ForceDone(); }
  void Add(eCameraEffectType type, float amount, float duration);
  void ForceDone();

 protected:
  void OnLateFrame() override;

 private:
  void UpdateShake(Data& data);
};
