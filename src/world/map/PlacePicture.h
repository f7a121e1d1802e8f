#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/RawImage.h"

// A `PlacePicture` shows a part of the map in a window. Nothing moves there while the window is open, so one picture is
// enough.
class PlacePicture : public Component {
 public:
  Ref<Camera> Eye;
  Ref<RawImage> View;
  Ref<Object> Without;  // This is left out of the picture, with all below it.
  FIELDS(Eye, View)

  // `scale` counts units of the interface to a map unit. By night a lamp is held to `lit`.
  void Take(Vec2 middle, float scale, Rect lit = {});
  void Remove();

 protected:
  void OnFrame() override;
  void OnDisable() override { Remove(); }

 private:
  Vec2 Pixels() const;
  Routine Show();

  Vec2 middle_;
  float scale_ = 1;
  Rect lit_;
};
