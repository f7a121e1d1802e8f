/*
 * Eases the minimap's camera towards the object it follows and holds it within limits.
 * UpdateMinMax derives those limits from the map area and the view size, so it has to run again
 * when either changes, or CalPos goes on using the old ones. It also makes the render target on
 * first use.
 */
#include "combat/objects/MinimapCamera.h"

#include "combat/rules/Stats.h"
#include "core/view/Cameras.h"
#include "core/view/Textures.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "hud/status/UIWindowWorldMain.h"
#include "world/map/BgManager.h"

COMPONENT(MinimapCamera);

namespace {

constexpr int Pixels = 256;
constexpr float PlainSize = 12, DroneSize = 18, RadarSize = 25;

}  // namespace

void MinimapCamera::SetPlayer(Object* player, bool force) {
  Player = player;
  if (force) ForceUpdate();
}

void MinimapCamera::ForceUpdate() {
  // This jump is neither eased nor limited; the next OnFrame brings the camera back between Min
  // and Max.
  if (IsValid() && Inst().Player) Inst().Cam->Host().Position(Inst().Player->Position() + Inst().Offset);
}

float MinimapCamera::GetOrthographicSize() {
  const UIWindowWorldMain* const window = UIWindowWorldMain::Inst();
  if (window && window->IsRadar) return RadarSize;
  return GameUtil::HasDroneSkill(eDroneSkill::Minimap) ? DroneSize : PlainSize;
}

// If 12 is wanted but a small map has cut the camera to 6, the answer is 2.
float MinimapCamera::GetCurRatio() { return IsValid() ? GetOrthographicSize() / Inst().Cam->HalfHeight : 1; }

void MinimapCamera::InitRT() {
  if (!RT) Cam->Target = RT = Util::CreateRenderTexture("MinimapRT", Pixels, Pixels, 16);
}

void MinimapCamera::UpdateMinMax() {
  if (BgManager::IsValid()) UpdateMinMax(BgManager::RECT_CAM(), GetOrthographicSize());
}

void MinimapCamera::UpdateMinMax(const Rect& area, float orthographicSize) {
  MinimapCamera& minimap = Inst();
  minimap.InitRT();
  Camera& cam = *minimap.Cam;
  cam.HalfHeight = orthographicSize;
  // The target is square, so half the shorter side fits both ways. On an area of 20 by 30 a size
  // of 12 would show 24 by 24, and the half height becomes 10.
  if (const Rect view = Util::GetCameraRect(&cam); view.width > area.width || view.height > area.height)
    cam.HalfHeight = std::min(area.width, area.height) / 2;
  const Vec2 halfView = Util::GetCameraRect(&cam).Size() / 2;
  minimap.Min = area.Min() + halfView;
  minimap.Max = area.Max() - halfView;
  ForceUpdate();
}

void MinimapCamera::OnFrame() {
  if (Player) Cam->Host().Position(CalPos(Player->Position()));
}

bool MinimapCamera::CheckMargin(Vec3 target) { return !std::isnan(target.x) && !std::isnan(target.y); }

Vec3 MinimapCamera::CalPos(Vec3 target) const {
  Vec3 pos = Cam->Host().Position();
  // With an xSmooth of 5 and a frame of 0.02 seconds the camera covers a tenth of the remaining
  // way. The clamp keeps a long frame from overshooting.
  if (CheckMargin(target)) pos += (target + Offset - pos) * Clamp01(xSmooth * Time::Delta());
  // Where the limits cross, the upper one holds.
  return {std::min(std::max(pos.x, Min.x), Max.x), std::min(std::max(pos.y, Min.y), Max.y)};
}
