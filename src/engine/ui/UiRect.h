#pragma once

#include "engine/scene/Component.h"

class ContentFitter;
class Graphic;
class LayoutGroup;
class UiGroup;
class UiMask;

// Anchors say which part of its parent a rectangle holds on to, as shares of the parent's size: "1, 1" is the upper
// right corner, "0, 0, 1, 1" the whole.
struct UiAnchors {
  Vec2 Min{0.5f, 0.5f}, Max{0.5f, 0.5f};
  FIELDS(Min, Max)
  bool operator==(const UiAnchors&) const = default;

  static bool FromText(std::string_view text, UiAnchors& to);
  std::string ToText() const;
};

// A `UiRect` gives an object of the interface its size. Place and size follow the parent's rectangle: at the anchors
// the object keeps its distance, between them it stretches. All of it counts at once, in inactive trees too.
//
//   <UiImage at="-24, -24" UiRect.anchors="1, 1" UiRect.pivot="1, 1" UiRect.size="200, 40"/>
//
// In a template `at` is the distance from the anchors; later the object's local position says where the rectangle is,
// and the anchored position is only another way to read and write it.
class UiRect final : public Component {
 public:
  static UiRect* Of(const Object& object);  // An object without a rectangle gives null.
  UiRect* Parent() const;

  const UiAnchors& Anchors() const { return anchors_; }
  void Anchors(const UiAnchors& anchors);
  // The pivot is the point that lies at the object's position, as a share of the size. Setting it keeps the anchored
  // position.
  Vec2 Pivot() const { return pivot_; }
  void Pivot(Vec2 pivot);

  // `SizeDelta` is what the rectangle measures beyond the span of its anchors.
  Vec2 SizeDelta() const { return sizeDelta_; }
  void SizeDelta(Vec2 delta);
  // Setting the size leaves the anchors alone.
  Vec2 Size() const { return size_; }
  void Size(Vec2 size) { SizeDelta(sizeDelta_ + size - size_); }

  Vec2 AnchoredPosition() const;
  void AnchoredPosition(Vec2 at);

  // The offsets say how far the lower left and upper right corners lie from the anchors.
  Vec2 OffsetMin() const { return AnchoredPosition() - sizeDelta_ * pivot_; }
  Vec2 OffsetMax() const { return OffsetMin() + sizeDelta_; }
  void OffsetMin(Vec2 offset) { Offsets(offset, OffsetMax()); }
  void OffsetMax(Vec2 offset) { Offsets(OffsetMin(), offset); }
  void Offsets(Vec2 min, Vec2 max);

  // The area is in the object's local units.
  Rect Area() const { return {-size_.x * pivot_.x, -size_.y * pivot_.y, size_.x, size_.y}; }
  Vec2 Middle() const { return Host().ToWorld(Area().Center()); }  // in window pixels
  Rect Place() const;                                              // in window pixels, where its picture is drawn
  bool Contains(Vec2 pixel) const;

  // `RebuildLayout` lays out every group and fitter here and below; what is switched off takes no room.
  void RebuildLayout();

  // The object's other components enter themselves here, so that drawing and layout needn't search for them.
  Graphic* Shown = nullptr;
  UiGroup* Group = nullptr;
  UiMask* Mask = nullptr;
  LayoutGroup* Layout = nullptr;
  ContentFitter* Fitter = nullptr;
  bool TakesRest = false;  // With `TakesRest`, the rectangle gets the room that the others in its row or column leave.
  // These shift and fade only the picture of this object and all below, as for a key that is held down.
  Vec2 DrawnOff;
  float DrawnAlpha = 1;

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    visit("Anchors", self.anchors_);
    visit("Pivot", self.pivot_);
    visit("Size", self.sizeDelta_);
    visit("TakesRest", self.TakesRest);
  }

 protected:
  void OnPlace() override;

 private:
  // The place and size of everything below a rectangle depend on its `Frame`.
  struct Frame {
    Vec2 Size, Pivot;
    bool operator==(const Frame&) const = default;
  };
  Frame ParentFrame() const;
  Vec2 Origin() const;  // `Origin` is where anchored position 0 lies on the parent.
  void Follow(const Frame& parent);
  void Resize();

  UiAnchors anchors_;
  Vec2 pivot_{0.5f, 0.5f}, sizeDelta_{100, 100}, size_;
  // `parent_` is the parent's frame as last seen, and `told_` this frame as the children know it.
  Frame parent_, told_;
  bool placed_ = false;
};
