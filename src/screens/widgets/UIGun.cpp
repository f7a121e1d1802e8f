#include "screens/widgets/UIGun.h"

#include "core/view/Textures.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Layers.h"
#include "engine/ui/RawImage.h"
#include "world/pickups/GunSprite.h"

COMPONENT(UIGun);

namespace {

constexpr int TextureSize = 512;
constexpr float HalfView = 3.6f;  // It is measured in units of the interface, like all else below the widget.
constexpr Vec2 GunPlace{-0.5f, 0}, WidgetPlace{20, 0};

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
  Cam->HalfHeight = HalfView * Host().Scale().y;
  Cam->Enabled(std::exchange(isStale_, false));
}
