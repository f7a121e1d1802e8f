/*
 * Works out a rectangle's size from its anchors and size delta, and keeps its distance from the
 * anchors when these, the pivot or the parent change. Such changes read the anchored position
 * first and write it back afterwards, because `Origin` depends on what changes. `Resize` then
 * hands a new frame to the children, whose `Follow` does the same one level down.
 */
#include "engine/ui/UiRect.h"

#include <typeinfo>

#include "engine/base/Text.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/LayoutGroup.h"

COMPONENT(UiRect);

bool UiAnchors::FromText(std::string_view text, UiAnchors& to) {
  float values[4];
  size_t count = 0;
  for (const std::string_view part : Split(text, ',')) {
    const auto value = ParseNumber<float>(part);
    if (!value || count == 4) return false;
    values[count++] = *value;
  }
  // Two numbers set both corners to one point. `to` is written only after this check, so a failed
  // parse leaves it as it was.
  if (count != 2 && count != 4) return false;
  to.Min = {values[0], values[1]};
  to.Max = count == 4 ? Vec2(values[2], values[3]) : to.Min;
  return true;
}

std::string UiAnchors::ToText() const {
  const std::string min = ValueToText(TypeOf<Vec2>(), &Min);
  return Min == Max ? min : min + ", " + ValueToText(TypeOf<Vec2>(), &Max);
}

UiRect* UiRect::Of(const Object& object) {
  for (Component* c : object.Components())
    if (typeid(*c) == typeid(UiRect)) return static_cast<UiRect*>(c);
  return nullptr;
}

UiRect* UiRect::Parent() const {
  const Object* const above = Host().Parent();
  return above ? Of(*above) : nullptr;
}

UiRect::Frame UiRect::ParentFrame() const {
  const UiRect* const parent = Parent();
  return parent ? Frame{parent->size_, parent->pivot_} : Frame{};
}

Vec2 UiRect::Origin() const {
  // On a parent of 1280 x 720 with its pivot in the middle, anchors at "1, 1" give 640, 360.
  return (anchors_.Min + (anchors_.Max - anchors_.Min) * pivot_ - parent_.Pivot) * parent_.Size;
}

Vec2 UiRect::AnchoredPosition() const { return Vec2(Host().LocalPosition()) - Origin(); }
void UiRect::AnchoredPosition(Vec2 at) { Host().LocalPosition(Origin() + at); }

void UiRect::OnPlace() {
  parent_ = ParentFrame();
  // Only at the first placing is the local position read as a distance from the anchors. Doing it
  // again would add the origin twice.
  if (!placed_) AnchoredPosition(Host().LocalPosition());
  placed_ = true;
  Resize();
}

void UiRect::Anchors(const UiAnchors& anchors) {
  const Vec2 at = AnchoredPosition();
  anchors_ = anchors;
  AnchoredPosition(at);
  Resize();
}

void UiRect::Pivot(Vec2 pivot) {
  const Vec2 at = AnchoredPosition();
  pivot_ = pivot;
  AnchoredPosition(at);
  Resize();
}

void UiRect::SizeDelta(Vec2 delta) {
  sizeDelta_ = delta;
  Resize();
}

void UiRect::Offsets(Vec2 min, Vec2 max) {
  SizeDelta(max - min);
  // The new delta must be set by now: offsets of 10 and -10 give a delta of -20, and with a middle
  // pivot the position 10 - 10 = 0.
  AnchoredPosition(min + sizeDelta_ * pivot_);
}

void UiRect::Follow(const Frame& parent) {
  const Vec2 at = AnchoredPosition();
  parent_ = parent;
  AnchoredPosition(at);
  Resize();
}

void UiRect::Resize() {
  size_ = (anchors_.Max - anchors_.Min) * parent_.Size + sizeDelta_;
  const Frame now{size_, pivot_};
  // An unchanged frame ends the walk here, so the tree below isn't visited. Children not yet
  // placed are skipped below, as they fetch the frame in their own `OnPlace`.
  if (told_ == now) return;
  told_ = now;
  for (const Object* child : Host().Children())
    if (UiRect* const rect = Of(*child); rect && rect->placed_) rect->Follow(now);
}

bool UiRect::Contains(Vec2 pixel) const {
  const Affine& world = Host().World();
  // An object scaled to zero has no inverse and contains no point.
  return world.Determinant() != 0 && Area().Contains(world.Inverse() * pixel);
}

Rect UiRect::Place() const {
  const Rect area = Area();
  return BoundsOf(Host().World(), {area.x + DrawnOff.x, area.y + DrawnOff.y, area.width, area.height});
}

void UiRect::RebuildLayout() { LayoutGroup::Rebuild(*this); }
