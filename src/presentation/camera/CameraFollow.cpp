/*
 * Moves the camera after the player and keeps it within the map's edges. CalPos goes part of the
 * way to the target and then applies Min and Max, which the UpdateMinMax overloads derive from the
 * map and the current view. OnLateFrame follows only in the state Track, whereas ForceUpdate jumps
 * to the player without smoothing or limits.
 */
#include "presentation/camera/CameraFollow.h"

#include "core/view/Cameras.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraUtil.h"

COMPONENT(CameraFollow);

namespace {

Vec2 ViewSize() { return Util::GetCameraBounds(CameraUtil::Main(), 1, 1).Size; }

// A map that the view covers still leaves the camera a little room, since equal ends would set it free.
void Bound(float from, float length, float view, float& min, float& max) {
  // The limits are for the camera's middle: a map from 0 to 20 with a view of 8 allows 4 to 16.
  min = view < length ? from + view / 2 : -0.1f;
  max = view < length ? from + length - view / 2 : 0.1f;
}

}  // namespace

void CameraFollow::SetPlayer(Object* player, bool force) {
  Player = player;
  if (force) ForceUpdate();
}

void CameraFollow::ForceUpdate() {
  CameraFollow& camera = Inst();
  if (camera.Player) camera.Host().Position(camera.Player->Position() + camera.Offset);
}

void CameraFollow::SetPos(Vec3 pos) {
  // CalPos starts from the camera's present position, so the camera is put there first and then
  // limited.
  Host().Position(pos);
  Host().Position(CalPos(pos));
}

void CameraFollow::ResetCamera(Vec3 pos) {
  Host().Position(pos);
  SetState(State::None);
}

void CameraFollow::OnLateFrame() {
  if (MyState == State::Track && Player) Host().Position(CurPos());
}

bool CameraFollow::CheckMargin(Vec3 target) const { return !std::isnan(target.x) && !std::isnan(target.y); }

Vec3 CameraFollow::CalPos(Vec3 target) const {
  Vec2 at = Host().Position();
  // The share is capped at 1, so a long frame can't overshoot the target. An xSmooth of 5 and a
  // frame of 0.02 seconds cover a tenth of the distance.
  if (CheckMargin(target)) at = at + (target + Offset - at) * Clamp01(xSmooth * Time::Delta());
  if (Min.x != Max.x) at.x = std::min(std::max(at.x, Min.x), Max.x);
  if (Min.y != Max.y) at.y = std::min(std::max(at.y, Min.y), Max.y);
  return at;
}

void CameraFollow::UpdateMinMax(const Rect& mapRect) {
  const Vec2 view = ViewSize();
  Min = Max = {};
  Bound(mapRect.x, mapRect.width, view.x, Min.x, Max.x);
  Bound(mapRect.y, mapRect.height, view.y, Min.y, Max.y);
  ForceUpdate();
  CachedRect = mapRect;
}

void CameraFollow::UpdateMinMax(int mapSize, float tileWidth, float tileHeight) {
  UpdateMinMax(static_cast<float>(mapSize) * tileWidth, static_cast<float>(mapSize) * tileHeight, Vec3());
}

void CameraFollow::UpdateMinMax(float mapWidth, float mapHeight, Vec3 offset) {
  // Here the map's middle lies at the offset: a width of 40 and a view of 10 let the camera go 15
  // to either side.
  const Vec2 reach = (Vec2{mapWidth, mapHeight} - ViewSize()) / 2;
  Max = offset + reach;
  Min = offset - reach;
  Max.z = Min.z = 0;
}
