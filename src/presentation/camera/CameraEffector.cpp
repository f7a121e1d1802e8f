/*
 * Shakes the camera by random offsets around the position that CameraFollow gives. Add queues a
 * shake and enables the component; OnLateFrame drops finished entries, disables itself once none
 * remain, and otherwise moves the camera.
 */
#include "presentation/camera/CameraEffector.h"

#include "core/math/Chance.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraFollow.h"

COMPONENT(CameraEffector);

void CameraEffector::Add(eCameraEffectType type, float amount, float duration) {
  Enabled(true);
  DataList.push_back({type, duration, amount * 0.01f, Host().LocalPosition()});
}

void CameraEffector::ForceDone() {
  // Entries are only marked here; the next OnLateFrame erases them.
  for (Data& data : DataList) data.Type = eCameraEffectType::None;
}

void CameraEffector::OnLateFrame() {
  std::erase_if(DataList, [](const Data& data) { return data.Type == eCameraEffectType::None; });
  if (DataList.empty()) return Enabled(false);
  for (Data& data : DataList) UpdateShake(data);
}

void CameraEffector::UpdateShake(Data& data) {
  // While time stands still the shake pauses and keeps its remaining duration.
  if (Time::Scale() == 0) return;
  if (data.Duration <= 0) {
    data.Type = eCameraEffectType::None;
    data.Duration = 0;
    return;
  }
  const CameraFollow& follow = CameraFollow::Inst();
  if (follow.Player) Host().LocalPosition(follow.CurPos() + Vec2(Util::RandBallPos()) * data.Amount);
  data.Duration -= Time::Delta();
}
