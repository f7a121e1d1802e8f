#include <typeinfo>

#include "core/view/Textures.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/Backdrop.h"
#include "engine/draw/Camera.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "world/ground/BgFrame.h"
#include "world/ground/BgInside.h"
#include "world/map/BgManager.h"

namespace {

constexpr float ScreenShotSide = 2048;  // pixels, along the longer side

// The child of the map's own object that a drawable lies below; null if it is no part of the map.
const Object* BranchOf(const Drawable& drawable, const Object& map) {
  const Object* branch = &drawable.Host();
  while (branch && branch->Parent() != &map) branch = branch->Parent();
  return branch;
}

bool LiesFlat(const Drawable& drawable) {
  const SortingGroup* const group = drawable.Host().GetAbove<SortingGroup>();
  return (group ? group->SortingLayer : drawable.SortingLayer) <= SortingLayerUtil::BG_ID();
}

}  // namespace

// This runs right after a build, while nothing is culled. Ground that moves stays out of `StillGround`, and so is drawn
// above all of it.
void BgManager::CaptureStillPictures() {
  const Object* const border = Inside ? &Inside->Host() : Frame ? &Frame->Host() : Node_Tile.Get();
  const Object* const ground[] = {&Sea->Host(), Node_Tile, Node_Ground, border};
  const Object* const standing[] = {Node_Object, Node_Building, Node_Ceiling};
  for (Drawable* const drawable : DrawList::AllInOrder()) {
    const Object* const branch = BranchOf(*drawable, Host());
    const bool isGround = std::ranges::count(ground, branch) > 0;
    if (!isGround && std::ranges::count(standing, branch) == 0) continue;
    Chart->Add(*drawable);
    if (isGround && typeid(*drawable) == typeid(SpriteRenderer) && LiesFlat(*drawable))
      StillGround->TakeOver(*drawable);
  }
}

// Everything is shown here and now, since this frame's culling may be over. The camera doesn't see the layer Night, so
// a map is always as bright as by day.
void BgManager::MakeScreenShot(bool withFog, std::function<void(std::shared_ptr<Texture>)> callback) {
  ForceShow = true;
  ShowAll();
  ScreenShot.reset();
  const Vec2 pixels = BgCameraRect.Size() * (ScreenShotSide / std::max(BgCameraRect.width, BgCameraRect.height));
  ScreenShotCam->Host().Position(BgCameraRect.Center());
  ScreenShotCam->Target = Util::CreateRenderTexture("RT_BgScreenShot", RoundToInt(pixels.x), RoundToInt(pixels.y), 16);
  ScreenShotCam->HalfHeight = BgCameraRect.height / 2;
  ScreenShotCam->Sees = withFog ? Layers::Only({"Background", "BackgroundFog"}) : Layers::Only("Background");
  StartRoutine(ScreenShot_(std::move(callback)));
}

Routine BgManager::ScreenShot_(std::function<void(std::shared_ptr<Texture>)> callback) {
  ScreenShotCam->Host().Active(true);
  co_await EndOfFrame();
  ScreenShot = Extension::ToTexture2D(*ScreenShotCam->Target, "BgScreenShot");
  if (callback) callback(ScreenShot);
  ScreenShotCam->Host().Active(false);
  ForceShow = false;
  ForceUpdate();
}
