/*
 * Places a figure before its own camera, which draws into a texture. Seat prepares the texture and
 * resets positions, and Fit then frames the figure through Node.
 */
#include "screens/portraits/PortraitStage.h"

#include "core/object/SceneObjects.h"
#include "core/view/Textures.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Time.h"
#include "engine/skeleton/Skeleton.h"

COMPONENT(PortraitStage);

namespace {

constexpr Vec3 OffTheMap{-1000, -1000};  // All portraits share this place, since each camera sees only its own.
constexpr float PersonHeight = 1.3f, FloorBelowCamera = 0.75f;

}  // namespace

void PortraitStage::InitRT() {
  // An existing texture is kept. After FreeRT the next Seat makes a new one.
  if (!Cam->Target) Cam->Target = Util::CreateRenderTexture("CharRT", TextureSize, TextureSize, 0);
  Cam->Only = &Host();
}

void PortraitStage::Seat(Skeleton* figure) {
  InitRT();
  figure_ = figure;
  if (figure) {
    figure->Host().Parent(Node);
    Extension::ResetLocal(figure->Host());
  }
  Extension::ResetLocal(Host());
  Host().Position(OffTheMap);
  Host().LayerBelow(Layers::Find("CharUI"));
}

void PortraitStage::Fit(float size, float altitude) {
  Node->LocalPosition({0, altitude - FloorBelowCamera});
  // A size of 2.6 gives a scale of 0.5, while anything up to 1.3 stays at 1.
  Node->LocalScale(PersonHeight / std::max(size, PersonHeight));
}

void PortraitStage::OnFrame() {
  // Real time is used only at time scale 0, when game time stands still.
  if (figure_ && Time::Scale() == 0) figure_->Advance(Time::RealDelta());
}
