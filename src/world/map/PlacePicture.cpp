#include "world/map/PlacePicture.h"

#include "core/view/Textures.h"
#include "engine/draw/Darkness.h"
#include "engine/draw/Renderer.h"
#include "engine/ui/UiRoot.h"
#include "presentation/camera/CameraAlphaChecker.h"
#include "presentation/camera/CameraAlphaObj.h"
#include "world/map/BgManager.h"

COMPONENT(PlacePicture);

namespace {

constexpr Vec3 OutOfSight{-1000, 1000};

}  // namespace

void PlacePicture::Take(Vec2 middle, float scale, Rect lit) {
  middle_ = middle;
  scale_ = scale;
  lit_ = lit;
  const Vec2 pixels = Pixels();
  Eye->Target = Util::CreateRenderTexture("Place", RoundToInt(pixels.x), RoundToInt(pixels.y), 0);
  Eye->HalfHeight = View->Area().Size().y / scale / 2;
  Eye->Host().Position(middle);
  StartRoutine(Show());
}

// On a desktop the game's window may get another size meanwhile.
void PlacePicture::OnFrame() {
  const Texture* const shown = View->Picture.get();
  if (shown && Vec2(static_cast<float>(shown->Width()), static_cast<float>(shown->Height())) != Pixels())
    Take(middle_, scale_, lit_);
}

Vec2 PlacePicture::Pixels() const {
  const Vec2 pixels = View->Area().Size() * UiRoot::PixelsPerUnit();
  return {std::round(pixels.x), std::round(pixels.y)};
}

Routine PlacePicture::Show() {
  co_await NextFrame();  // The frame in which a window opens has enough to do.
  // The squad isn't in the picture, so nothing has to be see-through for it.
  for (CameraAlphaObj* const house : CameraAlphaChecker::Inst().Ojbs)
    if (house) house->ResetObj();
  // Nobody but this picture sees the lamp.
  std::vector<Darkness::Light>& lights = BgManager::Inst().LightRenderer->Carried;
  lights.push_back({lit_});
  const Vec3 place = Without ? Without->Position() : Vec3();
  if (Without) Without->Position(OutOfSight);
  Renderer::Draw(*Eye);
  if (Without) Without->Position(place);
  lights.pop_back();
  View->Picture = Eye->Target;
  View->Enabled(true);
}

void PlacePicture::Remove() {
  View->Enabled(false);
  View->Picture = Eye->Target = nullptr;
}
