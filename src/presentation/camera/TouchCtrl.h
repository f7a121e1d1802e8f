#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/device/Touch.h"
#include "engine/scene/Component.h"

// Tells what a finger that has just landed meets in the world.
class TouchCtrl : public Component {
 public:
  bool IsUpdate = true;
  std::string Tag;   // of what counts
  int UILayer = -1;  // what lies on it takes the touch
  // With the objects under the finger; null for one that touched nothing at all.
  std::function<void(const std::vector<Object*>* touched)> CallbackTouch;
  FIELDS(IsUpdate, Tag)

  void Init(std::string_view tag, std::function<void(const std::vector<Object*>*)> callback);
  void SetUpdate(bool update) { IsUpdate = update; }

 protected:
  void OnFrame() override;

 private:
  void OnTouch(Vec2 position) const;
};
