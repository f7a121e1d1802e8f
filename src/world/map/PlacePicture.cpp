#include "world/map/PlacePicture.h"

#include "core/object/SceneObjects.h"
#include "core/view/Textures.h"
#include "engine/ui/UiRoot.h"
#include "world/map/BgManager.h"

COMPONENT(PlacePicture);

void PlacePicture::Take(Vec2 middle, float scale, Rect lit) {
  const Vec2 size = View->Area().Size(), pixels = size * UiRoot::PixelsPerUnit();
  Eye->Target = Util::CreateRenderTexture("Place", RoundToInt(pixels.x), RoundToInt(pixels.y), 0);
  Eye->HalfHeight = size.y / scale / 2;
  Eye->Host().Position(middle);
  HoldLamp(lit);
  StartRoutine(Show());
}

Routine PlacePicture::Show() {
  Util::SetActive(Eye, true);
  co_await EndOfFrame();
  Util::SetActive(Eye, false);
  HoldLamp({});
  View->Picture = Eye->Target;
  View->Enabled(true);
}

void PlacePicture::Remove() {
  HoldLamp({});
  View->Enabled(false);
  View->Picture = Eye->Target = nullptr;
}

void PlacePicture::HoldLamp(Rect to) {
  if (std::exchange(lit_, to) != to) BgManager::Inst().Lamplit = to;
}
