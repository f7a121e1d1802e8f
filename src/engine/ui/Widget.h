#pragma once

#include <array>

#include "engine/draw/SpriteRef.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Graphic.h"

ENUMERATION(eWidgetState, Normal, Highlighted, Pressed, Selected, Disabled)

// A `WidgetLook` says how a widget's graphic shows a state. "#AAAAAA Keys/down 0,-3" gives a tint, another sprite and
// an offset, each of which may be left out.
struct WidgetLook {
  Color Tint;
  SpriteRef Sprite;
  Vec2 Offset;
  FIELDS(Tint, Sprite, Offset)

  static bool FromText(std::string_view text, WidgetLook& to);
  std::string ToText() const;
};

// A widget is something to press. A finger holds it until the finger lifts; a widget that is disabled or hidden earlier
// gets its release all the same.
class Widget : public Component {
 public:
  Ref<Graphic> Face;     // The face shows the widget's state; left out, it is the widget's own graphic.
  Ref<Graphic> Caption;  // If there is a caption it takes the tints, while the face takes sprites and offsets.

  bool Interactable() const { return interactable_; }
  void Interactable(bool interactable);
  bool Usable() const;  // A usable widget is live and interactable, as are all groups above it.
  bool Held() const { return held_; }

  eWidgetState State() const { return state_; }
  const WidgetLook& Look(eWidgetState state) const { return looks_[static_cast<size_t>(state)]; }
  void Look(eWidgetState state, WidgetLook look);

  // These calls take what a finger does, with its place in window pixels.
  void TouchDown(Vec2 pixel);
  void TouchMove(Vec2 pixel) { OnTouchMove(pixel); }
  void TouchUp(bool clicked);  // `clicked` is true if the finger lifted on the widget.
  void Highlight(bool on);
  // Unless the widget keeps a drag, a scroll view under the finger takes it over.
  virtual bool KeepsDrag() const { return false; }

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    visit("Face", self.Face);
    visit("Caption", self.Caption);
    visit("Interactable", self.interactable_);
    visit("NormalLook", self.looks_[0]);
    visit("HighlightedLook", self.looks_[1]);
    visit("PressedLook", self.looks_[2]);
    visit("SelectedLook", self.looks_[3]);
    visit("DisabledLook", self.looks_[4]);
  }

 protected:
  virtual void OnTouchDown(Vec2 /*pixel*/) {}
  virtual void OnTouchMove(Vec2 /*pixel*/) {}
  virtual void OnTouchUp(bool /*clicked*/) {}
  virtual bool Chosen() const { return false; }  // A chosen widget shows as selected.
  virtual void OnState(eWidgetState state);      // `OnState` shows a state that has just begun.

  void OnEnable() override;
  void OnLateFrame() override { Refresh(); }  // A group above may have changed.
  void Refresh();

 private:
  std::array<WidgetLook, 5> looks_;
  eWidgetState state_ = eWidgetState::Normal;
  bool interactable_ = true, held_ = false, highlighted_ = false;
};
