#include "world/map/PlacePicture.h"

#include "core/object/SceneObjects.h"
#include "core/view/Textures.h"
#include "engine/draw/Darkness.h"
#include "engine/ui/UiRoot.h"
#include "world/map/BgManager.h"

COMPONENT(PlacePicture);

void PlacePicture::Take(Vec2 middle, float scale, Rect lit) {
  middle_ = middle;
  scale_ = scale;
  lit_ = lit;
  const Vec2 pixels = Pixels();
  Eye->Target = Util::CreateRenderTexture("Place", RoundToInt(pixels.x), RoundToInt(pixels.y), 0);
  Eye->HalfHeight = View->Area().Size().y / scale / 2;
  Eye->Host().Position(middle);
  isLit_ = lit.width > 0;
  if (isLit_) {
    Darkness& night = *BgManager::Inst().LightRenderer;
    night.Lamp = {lit};
    night.LampView = Eye->View().height;
  }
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
  Util::SetActive(Eye, true);
  co_await EndOfFrame();
  Util::SetActive(Eye, false);
  PutOutLamp();
  View->Picture = Eye->Target;
  View->Enabled(true);
}

void PlacePicture::Remove() {
  PutOutLamp();
  View->Enabled(false);
  View->Picture = Eye->Target = nullptr;
}

void PlacePicture::PutOutLamp() {
  if (std::exchange(isLit_, false)) BgManager::Inst().LightRenderer->LampView = 0;
}
