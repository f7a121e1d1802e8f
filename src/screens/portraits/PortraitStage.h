#pragma once

#include <memory>

#include "engine/draw/Camera.h"
#include "engine/scene/ComponentClass.h"

class Skeleton;

// Where a figure sits for its portrait: far off the map, before a camera that sees nothing else. It lies beside the
// figure's own component, and keeps the figure moving while the game is paused.
class PortraitStage : public Component {
 public:
  Ref<Object> Node;  // The figure hangs under this, which frames it.
  Ref<Camera> Cam;
  int TextureSize = 1024;
  FIELDS(Node, Cam, TextureSize)

  void InitRT();
  void Seat(Skeleton* figure);
  // A figure that is taller or wider than a person is tall is made smaller, and one that flies keeps its height.
  void Fit(float size, float altitude);
  void FreeRT() { Cam->Target = nullptr; }

 private:
  void OnFrame() override;

  Ref<Skeleton> figure_;
};

// Makes a portrait of a class of figures. `Kind` is one of the interfaces that the portrait manager knows.
template <class Figure, class Kind>
class Portrait : public Figure, public Kind {
 public:
  Object& GetSceneObject() override { return this->Host(); }
  std::shared_ptr<Texture> GetTexture() override { return Stage().Cam->Target; }
  void Reload() override {}
  void Remove() override {
    Stage().FreeRT();
    Figure::Remove();
  }

 protected:
  PortraitStage& Stage() const { return *this->template Get<PortraitStage>(); }
};
