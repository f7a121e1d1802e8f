#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/UiRect.h"

// A `ScrollView` shows a part of something larger, which a finger moves. The content glides on for a while when let go,
// and springs back from beyond its ends. All of this runs on real time.
class ScrollView final : public Component {
 public:
  Ref<UiRect> Viewport;  // The content shows in the viewport, which is the view's own rectangle if left out.
  Ref<UiRect> Content;   // The content lies directly below the viewport.
  bool Horizontal = false, Vertical = true;
  // The bars are handles that lie on tracks of their own and show how much is seen, and where. Without anything to
  // scroll they hide.
  Ref<UiRect> HorizontalBar, VerticalBar;
  FIELDS(Viewport, Content, Horizontal, Vertical, HorizontalBar, VerticalBar)

  UiRect& View() const { return Viewport ? *Viewport : *UiRect::Of(Host()); }

  // Position 0 is the left or lower end, and 1 the right or upper end. From beyond the ends the content comes back by
  // itself. Content that is smaller than the view lies where its pivot says.
  float HorizontalPosition() const { return Position(0); }
  float VerticalPosition() const { return Position(1); }
  void HorizontalPosition(float position) { Position(0, position); }
  void VerticalPosition(float position) { Position(1, position); }

  void StopMovement() { speed_ = {}; }

  // These calls take a finger's movement or place, in window pixels.
  bool TakesDrag(Vec2 moved) const;
  void DragBegin(Vec2 pixel);
  void Drag(Vec2 pixel);
  void DragEnd() { drags_ = false; }
  void Roll(float notches);  // `Roll` scrolls by the mouse wheel, and stops at the ends.

 protected:
  void OnPlace() override;
  void OnWake() override;
  void OnDisable() override;
  void OnLateFrame() override;

 private:
  // On one axis, the content's lower end lies `At` from the view's, and may rest between `Low` and `High`.
  struct Reach {
    float At, Low, High;
    float Content, View;  // These are the sizes of the content and the view.
  };
  Reach ReachOn(int axis) const;
  bool Scrolls(int axis) const { return axis == 0 ? Horizontal : Vertical; }
  float Position(int axis) const;
  void Position(int axis, float position);
  void Move(int axis, float by);
  void Glide(int axis, float seconds);
  void ShowBar(UiRect* bar, int axis) const;

  Vec2 speed_;  // units a second
  // The drag began at `finger_`; the content then lay at `start_`, and a frame ago at `last_`.
  Vec2 finger_, start_, last_;
  bool drags_ = false;
};
