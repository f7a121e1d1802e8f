/*
 * Keeps the usable objects in reach sorted by their distance from the leader, and tells the first
 * one that it is the nearest. It also runs one progress bar at a time, with a callback for its
 * outcome and another for cancelling. Each callback is taken out of its member before it is
 * called, so it runs at most once and may itself start the next use.
 */
#include "world/interaction/InteractionManager.h"

#include <algorithm>

#include "combat/registry/CharManager.h"
#include "core/math/Bounds.h"
#include "data/GameColor.h"
#include "engine/physics/Trigger.h"
#include "hud/popups/UIPopupProgress.h"
#include "units/squad/TeamChar.h"

COMPONENT(InteractionManager);

namespace {

const TeamChar* Leader() {
  const TeamChar* const leader = CharManager::LeaderInst();
  return leader && leader->IsValid() ? leader : nullptr;
}

}  // namespace

void InteractionManager::Add(InteractionObj* obj) {
  // An object that is already listed must not enter twice.
  if (std::ranges::find(Objs, obj, &Ref<InteractionObj>::Get) != Objs.end()) return;
  Objs.emplace_back(obj);
  Sort();
}

void InteractionManager::Del(InteractionObj* obj) {
  if (std::erase(Objs, obj)) Sort();
}

void InteractionManager::OnFrame() {
  const TeamChar* const leader = Leader();
  // Sorting again is needed only once the leader has moved; `Add` and `Del` sort by themselves.
  if (!leader || leader->Trans().Position() == CachedLeaderPos) return;
  CachedLeaderPos = leader->Trans().Position();
  Sort();
}

void InteractionManager::Sort() {
  const TeamChar* const leader = Leader();
  if (!leader) return;
  // Emptied references must go first, because the distance below reads through each of them.
  std::erase(Objs, nullptr);
  const auto distance = [from = leader->Trans().Position()](const Ref<InteractionObj>& obj) {
    // Squared distances give the same order without a root: an offset of (3, 4) counts 25 and
    // comes before (0, 6) with 36.
    return (obj->Host().Position() - from).LengthSquared();
  };
  // This runs at every step of the leader, and a stable sort allocates even where there is nothing to move.
  if (!std::ranges::is_sorted(Objs, {}, distance)) std::ranges::stable_sort(Objs, {}, distance);
  SetNearObj(Objs.empty() ? nullptr : Objs.front().Get());
}

void InteractionManager::SetNearObj(InteractionObj* obj) {
  // The old object is told before the new one. The nearest hears true again at every sort, even if
  // it hasn't changed, so its reaction must bear repeats.
  if (NearObj && NearObj != obj) NearObj->OnInteraction(false);
  NearObj = obj;
  if (obj) obj->OnInteraction(true);
}

bool InteractionManager::IsLoading() const { return PopupLoading && PopupLoading->IsProgress(); }

void InteractionManager::Loading(const std::string& text, float duration, Object* point,
                                 std::function<void(bool)> callback, std::function<void()> cancel) {
  // A bar still running ends first, and its callback hears false. This has to precede the
  // assignments below, or the new callback would be the one told.
  Stop(false);
  ObjCollider = point->GetBelow<Trigger>();
  Callback = std::move(callback);
  CallbackCancel = std::move(cancel);
  PopupLoading = UIPopupProgress::Play(text, GameColor::InteractionBar, false, duration,
                                       Bind(this, &InteractionManager::Complete));
}

void InteractionManager::Complete() {
  // CallbackCancel and ObjCollider are kept here, as a popup opened by the callback still needs
  // them in `StopAll`.
  StopLoading();
  if (const auto callback = std::exchange(Callback, nullptr)) callback(true);
}

void InteractionManager::Stop(bool cancel) {
  StopLoading();
  ObjCollider = nullptr;
  if (const auto callback = std::exchange(Callback, nullptr)) callback(false);
  if (cancel) RunCancel();
}

void InteractionManager::StopLoading() {
  if (UIPopupProgress* const bar = std::exchange(PopupLoading, nullptr)) bar->Stop();
}

bool InteractionManager::StopAll(bool checkBounds) {
  // A bar whose time is up but which hasn't told yet is stopped too: its object may be about to leave with the map.
  const bool hadBar = PopupLoading;
  if (hadBar) Stop(true);
  if (!Popup) return hadBar;
  const Vec3 leader = CharManager::LeaderPos();
  if (checkBounds && IsInBounds(leader.x, leader.y)) return hadBar;
  ClosePopup(true);
  return true;
}

bool InteractionManager::IsInBounds(float x, float y) const {
  // Without a collider the leader counts as out of bounds, so a checked `StopAll` closes the
  // popup.
  return ObjCollider && Bounds(ObjCollider->Bounds()).Contains({x, y});
}

void InteractionManager::SetPopup(BaseUI* popup) { Popup = popup; }

void InteractionManager::ClosePopup(bool cancel) {
  if (BaseUI* const popup = std::exchange(Popup, nullptr)) popup->RemovePooly();
  if (cancel) RunCancel();
}

void InteractionManager::RunCancel() {
  if (const auto cancel = std::exchange(CallbackCancel, nullptr)) cancel();
}
