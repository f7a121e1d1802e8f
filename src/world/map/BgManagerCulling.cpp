/*
 * Switches scenery and characters on near the view and off elsewhere, spreading the work over
 * frames. OnFrame decides whether anything is due, refreshes MinimapCamRect and hands one slice of
 * each list to the cullers; UpdateAll does a full sweep at once. Scenery is tested by overlap or
 * by distance from the center of MinimapCamRect, so that rectangle must be refreshed before any
 * test.
 */
#include <span>

#include "combat/character/BaseChar.h"
#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "core/view/Cameras.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraUtil.h"
#include "save/Hooks.h"
#include "world/finds/GatheringObject.h"
#include "world/ground/BgTile.h"
#include "world/map/BgManager.h"
#include "world/props/BgItem.h"
#include "world/props/Building.h"

namespace {

constexpr float LeastActiveLen = 500, ActiveRatio = 1.2f;  // Both are about squared distances.
constexpr float MobViewGrowth = 1.0001f;
// Who stands here, as seen from the foot of the largest thing, may be hidden by it.
constexpr Rect MayHide{-5, 0, 10, 7};

Rect MinimapView(float scale) { return Util::GetCameraRect(MinimapCamera::Inst().Cam, scale); }

// A sweep by frames leaves out whoever the camera shows already. UpdateAll does not use this
// filter and checks every enemy.
bool IsCulledByFrame(const BaseChar& character) {
  const eObjectType type = character.ObjectType();
  return (type == eObjectType::Enemy || type == eObjectType::Soldier) && character.IsValid() &&
         (character.IsLive() || character.IsBroken()) && !CharManager::Inst().IsInCamera(&character);
}

}  // namespace

// One of several equal shares of every list. The last takes what is left over.
struct BgManager::Slice {
  // The defaults describe the whole list, which is what UpdateAll passes as `{}`.
  size_t Index = 0, Count = 1;

  template <class T>
  std::span<T> Of(std::vector<T>& list) const {
    // A list of 103 in 10 slices has a share of 10: the first nine slices take 10 each and the
    // last takes 13. When a list is shorter than the count, the share is 0 and every slice is the
    // whole list.
    const size_t share = list.size() / Count;
    const std::span rest = std::span(list).subspan(share * Index);
    return share > 0 && Index + 1 < Count ? rest.first(share) : rest;
  }
};

void BgManager::OnFrame() {
  if (!IsUpdate) return;
  if (ForceShow) return ShowAll();
  // Whoever a wider view shows has to be there at once.
  if (const Vec2 view = CameraUtil::MainRect().Size(); std::exchange(cachedView_, view) != view) ForceUpdate();
  // IsUpdateCam stands first so that it runs each time and keeps its cached values current, even
  // while forced slices are pending.
  if (!IsUpdateCam() && NextFrameUpdate <= 0) return;
  if (NextFrameUpdate > 0) --NextFrameUpdate;
  MinimapCamRect = MinimapView(1);
  UpdatByFrame();
}

bool BgManager::IsUpdateCam() {
  const float size = MinimapCamera::Inst().Cam->HalfHeight;
  // The cached values start at infinity, so the first call always reports a change.
  if (std::exchange(cachedCamSize_, size) != size) return true;
  const Object* const followed = CameraFollow::Inst().Player;
  return followed && std::exchange(cachedCamPosition_, followed->Position()) != followed->Position();
}

void BgManager::UpdatByFrame() {
  // The frame number picks the slice, so FrameMax frames in a row cover every list once, which is
  // why ForceUpdate asks for that many. With 200 tiles a sweep takes 25 frames, and frame 1003
  // culls slice 3.
  const Slice slice{static_cast<size_t>(Time::Frame() % FrameMax()), static_cast<size_t>(FrameMax())};
  CullScenery(slice);
  for (BaseChar* const character : slice.Of(CharManager::Inst().CharList))
    if (character && IsCulledByFrame(*character)) CheckCameraMob(character);
}

void BgManager::UpdateAll() {
  MinimapCamRect = MinimapView(MinimapCamera::GetCurRatio());
  CullScenery({});
  for (BaseChar* const character : CharManager::Inst().CharList)
    if (character && character->IsEnemy()) CheckCameraMob(character);
}

void BgManager::CullScenery(Slice slice) {
  const Rect view = CameraUtil::MainRect();
  for (const BgTile* const tile : slice.Of(BgTiles))
    for (const auto& [sprite, area] : tile->TileRects)
      sprite->Host().Active(area.Overlaps(MinimapCamRect) || area.Overlaps(view));
  for (Building* const building : slice.Of(Buildings)) building->SetActive(IsActivePos(building->Trans().Position()));
  CullItems(slice);
  for (GatheringObject* const find : slice.Of(GatheringObjs))
    if (find) find->SetActive(IsActivePos(find->Trans().Position()));
}

void BgManager::CullItems(Slice slice) {
  // New items are appended to BgObjs, and this catches up with them. Whoever removes or reorders
  // items there must clear the places too, or the indexes no longer match.
  for (size_t i = itemPlaces_.size(); i < BgObjs.size(); ++i)
    itemPlaces_.push_back({BgObjs[i]->Trans().Position(), BgObjs[i]->IsActive});

  const Vec2 center = MinimapCamRect.Center(), leader = CharManager::LeaderPos();
  const float reach = GetActiveLen(MinimapCamRect, ActiveRatio);
  for (ItemPlace& place : slice.Of(itemPlaces_)) {
    const bool near = (place.At - center).LengthSquared() <= reach;
    // The index follows from the address of the place within its vector. The item itself is
    // fetched only when there is something to change, which spares a memory access for the rest.
    const auto item = [&] { return BgObjs[&place - itemPlaces_.data()].Get(); };
    if (std::exchange(place.Active, near) != near) item()->SetActive(near);
    // With an item at (20, 10), a leader at (22, 14) is offset by (2, 4) and may be hidden. At
    // (22, 9) the offset is negative in y, so he stands in front.
    if (MayHide.Contains(leader - place.At)) item()->LetSeeThrough();
  }
}

void BgManager::ShowAll() {
  for (BgTile* const tile : BgTiles) tile->SetActiveTileRect(true);
  for (Building* const building : Buildings) building->SetActive(true);
  for (BgItem* const item : BgObjs) item->SetActive(true);
  // CullItems calls SetActive only when a place changes. Places still marked inactive would leave
  // far items shown for good, so they are read afresh after this.
  itemPlaces_.clear();
  for (GatheringObject* const find : GatheringObjs)
    if (find) find->SetActive(true);
}

bool BgManager::IsActivePos(Vec2 pos) const {
  return (pos - MinimapCamRect.Center()).LengthSquared() <= GetActiveLen(MinimapCamRect, ActiveRatio);
}

float BgManager::GetActiveLen(const Rect& rect, float ratio) {
  // Half the diagonal, squared. A view of 40 by 20 gives 400 + 100 = 500, times 1.2 is 600, a
  // reach of about 24.5; smaller views get the same reach.
  return std::max((rect.Size() / 2).LengthSquared(), LeastActiveLen) * ratio;
}

void BgManager::CheckCameraMob(BaseChar* mob) const {
  if (!mob) return;
  const auto isOnMinimap = [&] {
    const Vec2 size = MinimapCamRect.Size() * (MobViewGrowth * MinimapCamera::GetCurRatio());
    return Rect::Around(MinimapCamRect.Center(), size).Contains(mob->Trans().Position());
  };
  // In a small room, or on a wide screen, the player sees further than the minimap shows.
  const auto isInView = [&] { return CharManager::InCameraRect().Contains(mob->Trans().Position()); };
  // Any one reason keeps a character enabled, and the position tests run only if the first two do
  // not settle it.
  mob->SetEnableChar(Hooks::IsChallengeMode() || !mob->CheckCamera() || isOnMinimap() || isInView());
}
