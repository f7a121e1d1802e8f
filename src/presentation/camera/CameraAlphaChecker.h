#pragma once

#include "core/object/Singleton.h"

class CameraAlphaObj;

// Looks for what hides the squad's leader and has it fade.
class CameraAlphaChecker : public Singleton<CameraAlphaChecker> {
 public:
  Ref<Object> Player;
  std::vector<Ref<CameraAlphaObj>> Ojbs;  // what hid the leader when last looked

  void SetPlayer(Object* player) { Player = player; }
  bool Contains(const CameraAlphaObj* object) const;

 protected:
  void OnFrame() override;
};
