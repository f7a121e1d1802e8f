/*
 * Moves the content by changing its local position, with `ReachOn` giving the present offset and
 * its limits on each axis. A drag places the content directly and the late hook measures its
 * speed; after the drag, the same hook lets that speed run out and pulls the content back within
 * its limits. It then aligns the drawing to whole pixels and updates the bars, so these follow the
 * final position of the frame.
 */
#include "engine/ui/ScrollView.h"

#include "engine/scene/Time.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"

COMPONENT(ScrollView);

namespace {

constexpr float KeptSpeed = 0.135f;       // of a glide, after a second
constexpr float Notch = 72;               // units
constexpr float Slowest = 2;              // units a second
constexpr float Return = 12, Brake = 20;  // how fast it comes back from beyond an end, and loses its speed there

// The further a finger pulls beyond an end, the less the content follows.
float Stretched(float beyond, float view) {
  // The result stays below `view` however far the pull goes: 100 beyond the end of a view of 100
  // shows as about 35.
  const float share = std::abs(beyond) * 0.55f / view;
  return std::copysign(view * (1 - 1 / (share + 1)), beyond);
}

}  // namespace

void ScrollView::OnPlace() {
  Host().GetOrAdd<UiRect>();
  // Running after layout lets the limits rest on the sizes of this frame.
  Order(LayoutGroup::Late + 1);
}

// A finger can take hold between the rows too.
void ScrollView::OnWake() {
  Object& view = View().Host();
  view.GetOrAdd<UiMask>();
  if (!View().Shown) view.Add<UiImage>().Tint = {0, 0, 0, 0};
}

void ScrollView::OnDisable() {
  drags_ = false;
  StopMovement();
}

ScrollView::Reach ScrollView::ReachOn(int axis) const {
  const Rect view = View().Area();
  const float seen = view.Size()[axis], size = Content->Size()[axis], pivot = Content->Pivot()[axis];
  // The local position marks the content's pivot, so the part below the pivot is taken off to
  // reach its lower end.
  const float at = Vec2(Content->Host().LocalPosition())[axis] - pivot * size - view.Min()[axis];
  // Content of 300 in a view of 100 may lie from -200, with its upper end in view, to 0, with its
  // lower end in view.
  if (size > seen) return {at, seen - size, 0, size, seen};
  // Smaller content has a single resting place. `Low` equal to `High` is how the other methods see
  // that there is nothing to scroll.
  const float rest = (seen - size) * pivot;
  return {at, rest, rest, size, seen};
}

float ScrollView::Position(int axis) const {
  if (!Content) return 0;
  const Reach reach = ReachOn(axis);
  // `Low` is negative here, so -50 of -200 gives 0.25. Content that fits reports the left end on x
  // and the upper end on y.
  return reach.Low < reach.High ? reach.At / reach.Low : static_cast<float>(axis);
}

void ScrollView::Position(int axis, float position) {
  if (!Content) return;
  const Reach reach = ReachOn(axis);
  speed_[axis] = 0;
  Move(axis, (reach.Low < reach.High ? reach.Low * position : reach.Low) - reach.At);
}

void ScrollView::Move(int axis, float by) {
  if (by == 0) return;
  Vec2 at = Content->Host().LocalPosition();
  at[axis] += by;
  Content->Host().LocalPosition(at);
}

bool ScrollView::TakesDrag(Vec2 moved) const {
  // An exact diagonal counts for either axis.
  return Running() && Content &&
         ((Horizontal && std::abs(moved.x) >= std::abs(moved.y)) ||
          (Vertical && std::abs(moved.y) >= std::abs(moved.x)));
}

void ScrollView::DragBegin(Vec2 pixel) {
  StopMovement();
  drags_ = true;
  finger_ = View().Host().ToLocal(pixel);
  // Setting `last_` too keeps earlier movement out of the first speed measured.
  start_ = last_ = Content->Host().LocalPosition();
}

void ScrollView::Drag(Vec2 pixel) {
  if (!Content || !drags_) return;
  const Vec2 pulled = View().Host().ToLocal(pixel) - finger_;
  for (const int axis : {0, 1}) {
    if (!Scrolls(axis)) continue;
    const Reach reach = ReachOn(axis);
    const float now = Vec2(Content->Host().LocalPosition())[axis];
    // The target is counted from the start of the drag, not from the last step, so the resistance
    // beyond an end does not build up with each call.
    const float free = reach.At + start_[axis] + pulled[axis] - now;
    const float end = std::clamp(free, reach.Low, reach.High);
    Move(axis, end + Stretched(free - end, reach.View) - reach.At);
  }
}

void ScrollView::Roll(float notches) {
  if (!Running() || !Content || drags_) return;
  const int axis = Vertical ? 1 : 0;
  const Reach reach = ReachOn(axis);
  StopMovement();
  // Positive notches move the content down in a vertical view, towards its upper end.
  Move(axis, std::clamp(reach.At + (Vertical ? -notches : notches) * Notch, reach.Low, reach.High) - reach.At);
}

void ScrollView::OnLateFrame() {
  if (!Content) return;
  const float seconds = Time::RealDelta();
  for (const int axis : {0, 1})
    if (Scrolls(axis)) Glide(axis, seconds);
  last_ = Content->Host().LocalPosition();
  // Letters stand on whole pixels, and would tremble on rows that glide between them.
  const Affine& world = Content->Host().World();
  // Only the drawing offset is rounded. The position keeps its fraction, so slow glides still add
  // up.
  const Vec2 whole{std::round(world.Origin.x), std::round(world.Origin.y)};
  Content->DrawnOff = world.Inverse().Direction(whole - world.Origin);
  ShowBar(HorizontalBar, 0);
  ShowBar(VerticalBar, 1);
}

void ScrollView::Glide(int axis, float seconds) {
  if (seconds <= 0) return;
  float& speed = speed_[axis];
  const Reach reach = ReachOn(axis);
  if (drags_) {
    const float moved = Vec2(Content->Host().LocalPosition())[axis] - last_[axis];
    // Blending evens out jerky fingers: at 60 frames a second, each frame moves the speed a sixth
    // of the way to the latest measure.
    speed = Lerp(speed, moved / seconds, seconds * 10);
    return;
  }
  const float beyond = reach.At - std::clamp(reach.At, reach.Low, reach.High);
  // Powers of the elapsed time make the slowing independent of the frame rate: half a second keeps
  // about 0.37 of the speed, whether in one step or many.
  speed *= beyond != 0 ? std::exp(-Brake * seconds) : std::pow(KeptSpeed, seconds);
  if (std::abs(speed) < Slowest) speed = 0;
  // The last half unit is closed at once, as the exponential return alone would only creep towards
  // the end.
  const float back = std::abs(beyond) < 0.5f ? beyond : beyond * (1 - std::exp(-Return * seconds));
  Move(axis, speed * seconds - back);
}

void ScrollView::ShowBar(UiRect* bar, int axis) const {
  if (!bar) return;
  const Reach reach = ReachOn(axis);
  const bool scrolls = reach.Low < reach.High;
  if (bar->Host().Active() != scrolls) bar->Host().Active(scrolls);
  if (!scrolls) return;
  UiAnchors anchors = bar->Anchors();
  // With the content of 200 at -50 in a view of 100, the bar spans 0.25 to 0.75. Clamping shortens
  // it while the content is pulled beyond an end.
  anchors.Min[axis] = Clamp01(-reach.At / reach.Content);
  anchors.Max[axis] = Clamp01((reach.View - reach.At) / reach.Content);
  if (anchors != bar->Anchors()) bar->Anchors(anchors);
}
