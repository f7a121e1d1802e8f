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
constexpr float Rim = 0.04f;  // of the stage's height, which stays free around the gun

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

// A long magazine, a scope or a horn may reach beyond the stage. Such a gun is seen from further away, or moves.
void UIGun::KeepOnStage() {
  const auto* const mask = Host().GetAbove<UiMask>();
  if (!mask) return;
  const Rect picture = Img->Area().Place(), stage = UiRect::Of(mask->Host())->Place(), gun = Gun->Bounds();
  const float rim = stage.height * Rim, pixel = Cam->View().height / picture.height;
  const Vec2 lower{std::max(picture.x, stage.x) + rim, std::max(picture.y, stage.y) + rim};
  const Vec2 upper{std::min(picture.Max().x, stage.Max().x) - rim, std::min(picture.Max().y, stage.Max().y) - rim};
  const Vec2 room = (upper - lower) * pixel;
  const float distance = std::max({1.f, gun.width / room.x, gun.height / room.y});
  Cam->HalfHeight *= distance;

  const Vec2 from = Cam->View().Min() + (lower - picture.Min()) * pixel * distance;
  const Vec2 to = from + room * distance - gun.Size();
  const Vec2 place{std::max(from.x, std::min(gun.x, to.x)), std::max(from.y, std::min(gun.y, to.y))};
  Gun->Host().Position(Gun->Host().Position() + place - gun.Min());
}
