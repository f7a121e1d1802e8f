/*
 * Reports what a new touch meets in the world to the one callback given to `Init`. `OnFrame`
 * passes on each touch that has just begun, unless updates are off, no callback is set or time
 * stands still. `OnTouch` then asks the interface first and the triggers after it.
 */
#include "presentation/camera/TouchCtrl.h"

#include <algorithm>
#include <array>

#include "core/view/Cameras.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiRoot.h"

COMPONENT(TouchCtrl);

void TouchCtrl::Init(std::string_view tag, std::function<void(const std::vector<Object*>*)> callback) {
  Tag = tag;
  CallbackTouch = std::move(callback);
  UILayer = Layers::Find("UI");
}

void TouchCtrl::OnFrame() {
  if (!IsUpdate || !CallbackTouch || Time::Scale() == 0) return;
  for (const Touch& touch : Touch::All())
    if (touch.Phase == TouchPhase::Began) OnTouch(touch.At);
}

void TouchCtrl::OnTouch(Vec2 position) const {
  const auto interface = UiRoot::Hits(position);
  if (std::ranges::any_of(interface, [this](const Object* hit) { return hit->Layer() == UILayer; })) return;

  std::array<Collider*, 32> room;
  const auto hits = Trigger::All().Find(Shape::Point(Util::ScreenToWorldPoint(position)), Layers::Every, room);
  // A part of the interface on another layer doesn't stop the search, but it does keep an empty
  // spot from being reported as null.
  if (hits.empty()) {
    if (interface.empty()) CallbackTouch(nullptr);
    return;
  }
  std::vector<Object*> touched;
  for (const Collider* hit : hits)
    if (hit->Host().Tag() == Tag) touched.push_back(&hit->Host());
  // The list is empty if triggers were hit but none has the tag, which differs from null. It lives
  // only as long as this call, so the callback must not keep the pointer.
  CallbackTouch(&touched);
}
