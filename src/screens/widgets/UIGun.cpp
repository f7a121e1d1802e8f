#include "screens/widgets/UIGun.h"

#include <algorithm>

#include "core/view/Textures.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Layers.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UiGroup.h"
#include "world/pickups/GunSprite.h"

COMPONENT(UIGun);

namespace {

constexpr int TextureSize = 512;
constexpr float HalfView = 3.6f;  // It is measured in units of the interface, like all else below the widget.
constexpr Vec2 GunPlace{-0.5f, 0}, WidgetPlace{20, 0};
constexpr float Share = 0.92f;  // of the stage, which a gun may take

}  // namespace

void UIGun::Set(std::string_view itemID, const std::vector<std::string>& partIDs) {
  InitRT(TextureSize);
  Gun->Set(itemID, partIDs, true);
  Gun->Host().LocalPosition(GunPlace);
  const WeaponInfo* const weapon = WEAPON_INFO::Get(itemID);
  Host().LocalPosition(WidgetPlace + (weapon ? weapon->UIPos : Vec2()));
  isStale_ = true;
}

void UIGun::InitRT(int size) {
  if (RT) return;
  RT = Util::CreateRenderTexture("CharRT", size, size, 0);
  Gun->Host().LayerBelow(Layers::Find("CharUI"));
  Cam->Only = &Gun->Host();
  Cam->Target = RT;
  Img->Picture = RT;
}

void UIGun::ResetRT() {
  Cam->Target = nullptr;
  Img->Picture = nullptr;
  RT = nullptr;
}

// The camera works for one frame after each change. The gun grows and shrinks with the window, so its view must too.
void UIGun::OnLateFrame() {
  if (isStale_) {
    Cam->HalfHeight = HalfView * Host().Scale().y;
    KeepOnStage();
  }
  Cam->Enabled(std::exchange(isStale_, false));
}

// With a long magazine, a scope or a horn it may reach beyond the stage. Then it stands in the middle, and as far away
// as it has to.
void UIGun::KeepOnStage() {
  const Rect picture = Img->Area().Place(), stage = UiRect::Of(Host().GetAbove<UiMask>()->Host())->Place();
  const Rect shown = picture.Common(stage), view = Cam->View(), gun = Gun->Bounds();
  const float pixel = view.height / picture.height;
  const Vec2 middle = (shown.Center() - picture.Center()) * pixel;
  const Rect room = Rect::Around(view.Center() + middle, shown.Size() * (pixel * Share));
  if (room.Contains(gun.Min()) && room.Contains(gun.Max())) return;

  const float distance = std::max({1.f, gun.width / room.width, gun.height / room.height});
  Cam->HalfHeight *= distance;
  Gun->Host().Position(Gun->Host().Position() + view.Center() + middle * distance - gun.Center());
}
