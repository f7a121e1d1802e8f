#pragma once

#include "engine/scene/Component.h"

class ContentFitter;
class Graphic;
class LayoutGroup;
class UiGroup;
class UiMask;

// Which part of its parent a rectangle holds on to, as shares of the parent's size: "1, 1" is the upper right corner,
// "0, 0, 1, 1" the whole.
struct UiAnchors {
  Vec2 Min{0.5f, 0.5f}, Max{0.5f, 0.5f};
  FIELDS(Min, Max)
  bool operator==(const UiAnchors&) const = default;

  static bool FromText(std::string_view text, UiAnchors& to);
  std::string ToText() const;
};

// Gives an object of the interface its size. Place and size follow the parent's rectangle: at the anchors the object
// keeps its distance, between them it stretches. All of it counts at once, in inactive trees too.
//
//   <UiImage at="-24, -24" UiRect.anchors="1, 1" UiRect.pivot="1, 1" UiRect.size="200, 40"/>
//
// In a template `at` is the distance from the anchors; later the object's local position says where the rectangle is,
// and the anchored position is only another way to read and write it.
class UiRect final : public Component {
 public:
  static UiRect* Of(const Object& object);  // null when it has none
  UiRect* Parent() const;

  const UiAnchors& Anchors() const { return anchors_; }
  void Anchors(const UiAnchors& anchors);
  // The point that the object's position means, as a share of the size. The anchored position stays.
  Vec2 Pivot() const { return pivot_; }
  void Pivot(Vec2 pivot);

  // What it measures beyond the span of its anchors.
  Vec2 SizeDelta() const { return sizeDelta_; }
  void SizeDelta(Vec2 delta);
  // What it measures. Writing it leaves the anchors alone.
  Vec2 Size() const { return size_; }
  void Size(Vec2 size) { SizeDelta(sizeDelta_ + size - size_); }

  Vec2 AnchoredPosition() const;
  void AnchoredPosition(Vec2 at);

  // How far its lower left and upper right corner lie from the anchors.
  Vec2 OffsetMin() const { return AnchoredPosition() - sizeDelta_ * pivot_; }
  Vec2 OffsetMax() const { return OffsetMin() + sizeDelta_; }
  void OffsetMin(Vec2 offset) { Offsets(offset, OffsetMax()); }
  void OffsetMax(Vec2 offset) { Offsets(OffsetMin(), offset); }
  void Offsets(Vec2 min, Vec2 max);

  Rect Area() const { return {-size_.x * pivot_.x, -size_.y * pivot_.y, size_.x, size_.y}; }  // on the object
  Vec2 Middle() const { return Host().ToWorld(Area().Center()); }                             // in window pixels
  bool Contains(Vec2 pixel) const;

  // Lays out every group and fitter here and below; what is switched off takes no room.
  void RebuildLayout();

  // What else the object has. They set these themselves, so that drawing and layout needn't search.
  Graphic* Shown = nullptr;
  UiGroup* Group = nullptr;
  UiMask* Mask = nullptr;
  LayoutGroup* Layout = nullptr;
  ContentFitter* Fitter = nullptr;
  bool TakesRest = false;  // in a row or column it gets the room that the others leave
  Vec2 DrawnOff;           // moves the picture of it and all below, not where it lies: a key that is down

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
  // What the place and size of everything below hang on.
  struct Frame {
    Vec2 Size, Pivot;
    bool operator==(const Frame&) const = default;
  };
  Frame ParentFrame() const;
  Vec2 Origin() const;  // where anchored position 0 lies on the parent
  void Follow(const Frame& parent);
  void Resize();

  UiAnchors anchors_;
  Vec2 pivot_{0.5f, 0.5f}, sizeDelta_{100, 100}, size_;
  Frame parent_, told_;  // the parent's as last seen, and its own as the children know it
  bool placed_ = false;
};
