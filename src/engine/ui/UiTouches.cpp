#include "engine/ui/UiTouches.h"

#include <algorithm>
#include <map>
#include <vector>

#include "engine/device/Input.h"
#include "engine/device/Touch.h"
#include "engine/scene/Phases.h"
#include "engine/scene/Time.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Shortcut.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/Widget.h"

namespace {

constexpr float DragBegins = 10;  // units a finger moves before it scrolls instead of pressing

// What a finger took hold of when it landed.
struct Grip {
  int Finger;
  Ref<Widget> Pressed;
  LifeRef<Widget> AsItWas;  // a row that went through the pool meanwhile stands for something else
  Ref<ScrollView> Below;
  Vec2 Start, Last;
  bool Scrolls = false;
};

std::vector<Grip> grips;
std::optional<Vec2> mouse;  // where it was last
Ref<Widget> highlighted;
std::map<Key, float> rested;  // so many seconds ago each key was last held

// What a widget calls may throw; the other fingers still count.
template <class Call>
void Tell(Widget& widget, Call call) {
  try {
    call();
  } catch (...) {
    Phases::Report(widget, "touch", std::current_exception());
  }
}

void Let(Grip& grip, bool clicked) {
  Widget* const pressed = grip.Pressed;
  grip.Pressed = nullptr;
  if (pressed) Tell(*pressed, [&] { pressed->TouchUp(clicked); });
}

void Land(const Touch& touch) {
  const auto hits = UiRoot::Hits(touch.At);
  if (hits.empty()) return;
  Widget* widget = hits.front()->GetAbove<Widget>();
  if (widget && (!widget->Usable() || widget->Held())) widget = nullptr;
  grips.push_back({touch.Finger, widget, widget, hits.front()->GetAbove<ScrollView>(), touch.At, touch.At});
  if (widget) Tell(*widget, [&] { widget->TouchDown(touch.At); });
}

void Move(Grip& grip, Vec2 at) {
  const Vec2 moved = at - grip.Start;
  const bool keeps = grip.Pressed && grip.Pressed->KeepsDrag();
  if (!grip.Scrolls && !keeps && grip.Below && moved.Length() >= DragBegins * UiRoot::PixelsPerUnit() &&
      grip.Below->TakesDrag(moved)) {
    grip.Scrolls = true;
    grip.Below->DragBegin(at);
    Let(grip, false);
  }
  if (grip.Scrolls && grip.Below) grip.Below->Drag(at);
  if (Widget* const pressed = grip.Pressed) Tell(*pressed, [&] { pressed->TouchMove(at); });
}

void Lift(Grip& grip, const Touch& touch) {
  if (grip.Scrolls && grip.Below) grip.Below->DragEnd();
  if (!grip.Pressed) return;
  const auto hits = UiRoot::Hits(touch.At);
  const bool onIt = grip.AsItWas && !hits.empty() && hits.front()->GetAbove<Widget>() == grip.Pressed;
  Let(grip, onIt && touch.Phase == TouchPhase::Ended);
}

// Asked only when the mouse has moved, since it costs a look at the whole interface.
void Hover() {
  if (mouse == Touch::Hovering()) return;
  mouse = Touch::Hovering();
  const auto hits = mouse ? UiRoot::Hits(*mouse) : std::vector<Object*>();
  Widget* const under = hits.empty() ? nullptr : hits.front()->GetAbove<Widget>();
  if (under == highlighted) return;
  if (highlighted) highlighted->Highlight(false);
  highlighted = under;
  if (under) under->Highlight(true);
}

// Keys grip widgets as fingers do, under numbers that no finger has.
void Press(Key key) {
  const int finger = -1 - static_cast<int>(key);
  if (const auto grip = std::ranges::find(grips, finger, &Grip::Finger); grip != grips.end() && !Input::Held(key)) {
    Let(*grip, Input::Released(key));
    grips.erase(grip);
  }
  Widget* const widget = Input::Pressed(key) ? Shortcut::Target(key, rested[key]) : nullptr;
  rested[key] = Input::Held(key) ? 0 : rested[key] + Time::RealDelta();
  if (!widget) return;
  grips.push_back({finger, widget, widget});
  Tell(*widget, [&] { widget->TouchDown(UiRect::Of(widget->Host())->Middle()); });
}

void Roll() {
  if (Input::Wheel() == 0 || !mouse) return;
  const auto hits = UiRoot::Hits(*mouse);
  if (ScrollView* const view = hits.empty() ? nullptr : hits.front()->GetAbove<ScrollView>())
    view->Roll(Input::Wheel());
}

}  // namespace

void UiTouches::Frame() {
  Hover();
  Roll();
  for (Grip& grip : grips)
    if (grip.Pressed && !(grip.AsItWas && grip.Pressed->Usable())) Let(grip, false);
  for (const auto& key : NamesOf(Key{}).Members()) Press(static_cast<Key>(key.Number));
  for (const Touch& touch : Touch::All()) {
    if (touch.Phase == TouchPhase::Began) Land(touch);
    const auto grip = std::ranges::find(grips, touch.Finger, &Grip::Finger);
    if (grip == grips.end()) continue;
    if (touch.At != grip->Last) Move(*grip, touch.At);
    grip->Last = touch.At;
    if (touch.Down()) continue;
    Lift(*grip, touch);
    grips.erase(grip);
  }
}

bool UiTouches::OnInterface(int finger) {
  const auto touches = Touch::All();
  const auto touch = std::ranges::find(touches, finger, &Touch::Finger);
  return touch != touches.end() && !UiRoot::Hits(touch->At).empty();
}
