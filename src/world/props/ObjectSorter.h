#pragma once

#include "engine/scene/Component.h"

class Drawable;

// Gives a part of a template that never moves its place in the draw order, by where it stands.
class ObjectSorter : public Component {
 public:
  Ref<Drawable> Renderer;  // If the template names none, it is the one on the same object.
  Vec3 Offset;             // It leads from the object to the point where it touches the ground.
  FIELDS(Renderer, Offset)

  void UpdateSort();

 protected:
  void OnFirstFrame() override { UpdateSort(); }
};
