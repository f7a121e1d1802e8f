#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/UiRect.h"

// A window on something larger, moved by a finger. It goes on for a while when let go, and comes back from beyond its
// ends. All of it runs on real time.
class ScrollView final : public Component {
 public:
  Ref<UiRect> Viewport;  // where the content shows; its own rectangle if left out
  Ref<UiRect> Content;   // directly below the viewport
  bool Horizontal = false, Vertical = true;
  // Handles that lie on tracks of their own and show how much is seen, and where. Without anything to scroll they hide.
  Ref<UiRect> HorizontalBar, VerticalBar;
  FIELDS(Viewport, Content, Horizontal, Vertical, HorizontalBar, VerticalBar)

  UiRect& View() const { return Viewport ? *Viewport : *UiRect::Of(Host()); }

  // 0 is the left or lower end, 1 the right or upper one. Beyond the ends it comes back by itself. What is smaller than
  // the view lies where its pivot says.
  float HorizontalPosition() const { return Position(0); }
  float VerticalPosition() const { return Position(1); }
  void HorizontalPosition(float position) { Position(0, position); }
  void VerticalPosition(float position) { Position(1, position); }

  void StopMovement() { speed_ = {}; }

  // For the fingers, with their place in window pixels.
  bool TakesDrag(Vec2 moved) const;
  void DragBegin(Vec2 pixel);
  void Drag(Vec2 pixel);
  void DragEnd() { drags_ = false; }
  void Roll(float notches);  // of the mouse wheel; it stops at the ends

 protected:
  void OnPlace() override;
  void OnWake() override;
  void OnDisable() override;
  void OnLateFrame() override;

 private:
  // Where the content's lower end lies on one axis, from the view's, and between where it may rest.
  struct Reach {
    float At, Low, High;
    float Content, View;  // sizes
  };
  Reach ReachOn(int axis) const;
  bool Scrolls(int axis) const { return axis == 0 ? Horizontal : Vertical; }
  float Position(int axis) const;
  void Position(int axis, float position);
  void Move(int axis, float by);
  void Glide(int axis, float seconds);
  void ShowBar(UiRect* bar, int axis) const;

  Vec2 speed_;                  // units a second
  Vec2 finger_, start_, last_;  // where the drag began, and the content then and a frame ago
  bool drags_ = false;
};
