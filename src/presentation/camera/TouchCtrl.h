#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/device/Touch.h"
#include "engine/scene/Component.h"

// `TouchCtrl` tells what a finger that has just landed meets in the world.
class TouchCtrl : public Component {
 public:
  bool IsUpdate = true;
  std::string Tag;   // Of the triggers under the finger, only those whose object has this tag are reported.
  int UILayer = -1;  // A part of the interface on this layer swallows the touch, so that nothing is reported.
  // The callback gets the objects under the finger, or null if the finger touched nothing at all.
  std::function<void(const std::vector<Object*>* touched)> CallbackTouch;
  FIELDS(IsUpdate, Tag)

  void Init(std::string_view tag, std::function<void(const std::vector<Object*>*)> callback);
  void SetUpdate(bool update) { IsUpdate = update; }

 protected:
  void OnFrame() override;

 private:
  void OnTouch(Vec2 position) const;
};
