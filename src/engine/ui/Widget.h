#pragma once

#include <array>

#include "engine/draw/SpriteRef.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Graphic.h"

ENUMERATION(eWidgetState, Normal, Highlighted, Pressed, Selected, Disabled)

// How a widget's graphic shows a state: "#AAAAAA Keys/down 0,-3" tints it, takes another sprite and moves it, of which
// each may be left out.
struct WidgetLook {
  Color Tint;
  SpriteRef Sprite;
  Vec2 Offset;
  FIELDS(Tint, Sprite, Offset)

  static bool FromText(std::string_view text, WidgetLook& to);
  std::string ToText() const;
};

// Something to press. A finger that presses it holds it until it lifts; a widget that is switched off or hidden before
// gets its release all the same.
class Widget : public Component {
 public:
  Ref<Graphic> Face;     // what shows its state; its own graphic if left out
  Ref<Graphic> Caption;  // if there is one it takes the tints, and the face the rest

  bool Interactable() const { return interactable_; }
  void Interactable(bool interactable);
  bool Usable() const;  // live, interactable, and so are all groups above
  bool Held() const { return held_; }

  eWidgetState State() const { return state_; }
  const WidgetLook& Look(eWidgetState state) const { return looks_[static_cast<size_t>(state)]; }
  void Look(eWidgetState state, WidgetLook look);

  // For the fingers, with their place in window pixels.
  void TouchDown(Vec2 pixel);
  void TouchMove(Vec2 pixel) { OnTouchMove(pixel); }
  void TouchUp(bool clicked);  // `clicked` if it was let go on the widget
  void Highlight(bool on);
  virtual bool KeepsDrag() const { return false; }  // else a scroll view below the finger takes it over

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
  virtual bool Chosen() const { return false; }  // shows as selected
  virtual void OnState(eWidgetState state);      // shows a state that has just begun

  void OnEnable() override;
  void OnLateFrame() override { Refresh(); }  // a group above may have changed
  void Refresh();

 private:
  std::array<WidgetLook, 5> looks_;
  eWidgetState state_ = eWidgetState::Normal;
  bool interactable_ = true, held_ = false, highlighted_ = false;
};
