#pragma once

#include "core/object/Singleton.h"

class CameraAlphaObj;

// `CameraAlphaChecker` looks for whatever hides the squad's leader, and makes it fade.
class CameraAlphaChecker : public Singleton<CameraAlphaChecker> {
 public:
  Ref<Object> Player;
  std::vector<Ref<CameraAlphaObj>> Ojbs;  // These objects hid the leader at the last check.

  void SetPlayer(Object* player) { Player = player; }
  bool Contains(const CameraAlphaObj* object) const;

 protected:
  void OnFrame() override;
};
