/*
 * Turns the player's wishes into stick, key and touch input and lets frames pass in between. A tap
 * first frees the stick and the fire key, reads away a page of help, drags the control into view
 * and waits until a finger would hit it. If the story takes over meanwhile, the call throws
 * `Interrupted`, and if nothing explains the failure, `Stuck`. Two flags remember what is held
 * down, so that letting go costs nothing when nothing is held.
 */
#include "tools/autoplay/body/Hands.h"

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiRoot.h"
#include "flow/info/UIWindowHelp.h"
#include "flow/story/UIWindowDialogue.h"
#include "hud/control/MobileJoystick_UI.h"
#include "hud/control/UIWindowControl.h"

namespace Autoplay {

namespace {

constexpr double BetweenTaps = 0.5, WindowMoves = 0.3, OverHelp = 8;
constexpr int MostDrags = 40, MostWindows = 8;

Vec2 MiddleOf(const Object& control) { return UiRect::Of(control)->Middle(); }

// The first hit is what the finger meets. It counts if it lies below the control in the tree, or
// if it is a button or toggle that the control itself is part of, as with a label on a button.
bool IsUnderFinger(const Object& control) {
  const std::vector<Object*> hits = UiRoot::Hits(MiddleOf(control));
  if (hits.empty()) return false;
  const Object& hit = *hits.front();
  return hit.IsBelow(control) || (control.IsBelow(hit) && (hit.Get<Button>() || hit.Get<Toggle>()));
}

}  // namespace

void Hands::Steer(Vec2 tilt) {
  const UIWindowControl* const controls = UIWindowControl::This();
  // The stick forgets its finger whenever the controls are taken away, and then the finger has to land anew.
  if (steers_ && controls && controls->MoveCtrl->Power == 0) game_.Stick({});
  steers_ = tilt != Vec2();
  game_.Stick(tilt);
}

// Only a change of state sends a key event, so this may be called in every frame with the same
// answer.
void Hands::Fire(bool hold) {
  if (std::exchange(fires_, hold) == hold) return;
  hold ? Input::Press(Key::Act) : Input::Release(Key::Act);
}

void Hands::LetGo() {
  if (!steers_ && !fires_) return;
  Fire(false);
  steers_ = false;
  game_.Stick({});
}

// Frames pass before the tap, and the control may be gone by then. That is why its name is copied
// at the start and `still` is asked before the control is looked at again.
void Hands::Tap(const Object& control) {
  const Ref<const Object> still(&control);
  const std::string name = control.Name();
  LetGo();
  if (SkipHelp()) Wait(WindowMoves);
  if (control.Live()) ScrollTo(control);
  // The story is asked about only while the control is out of reach, so that a dialogue ends the
  // wait as `Interrupted` instead of letting it run out.
  const auto isInReach = [&] {
    if (still && control.Live() && IsUnderFinger(control)) return true;
    YieldToStory();
    return false;
  };
  Until("a finger can reach " + name, isInReach, 2);
  game_.TapAt(MiddleOf(control));
  Think(BetweenTaps);
}

void Hands::Tap(std::string_view control) {
  const Object* const found = Play::Find(control);
  if (!found) YieldToStory();
  if (!found) throw Stuck(std::string(control) + " isn't on the screen");
  Tap(*found);
}

// A share of 0 is the left end and 1 the right. On a bar 200 units wide, at 2 pixels per unit,
// 0.75 lands 0.25 * 200 * 2 = 100 pixels right of the middle.
void Hands::TapAlong(const Component& slider, float share) {
  const UiRect& bar = *UiRect::Of(slider.Host());
  game_.TapAt(bar.Middle() + Vec2((share - 0.5f) * bar.Size().x * UiRoot::PixelsPerUnit(), 0));
  Think(BetweenTaps);
}

void Hands::TapFirstTabs(const UIWindow& window) {
  for (const Toggle* const tab : window.Host().GetAllBelow<Toggle>(false))
    if (const Object& host = tab->Host();
        host.Name() == "tabs" && host.Parent()->Children().front() == &host && !tab->On())
      Tap(host);
}

// A dialogue, a defeat or a flight may come between two taps.
void Hands::YieldToStory() {
  // An ordinary window on top is no interruption, although `CanAct` is false then. Without a
  // window, the loss of the controls is one.
  if (UIWindow::TopWindow() ? See::OnTop<UIWindowDialogue>() != nullptr : !See::CanAct()) throw Interrupted();
}

bool Hands::SkipHelp() {
  if (!See::OnTop<UIWindowHelp>()) return false;
  Think(OverHelp);
  Press(Key::Back);
  return true;
}

// A drag covers at most 0.4 of the view each way. Once the control is that near to the middle,
// more dragging wouldn't uncover it, and `Tap` waits instead.
void Hands::ScrollTo(const Object& control) {
  const ScrollView* const list = control.GetAbove<ScrollView>();
  for (int drags = 0; list && drags < MostDrags && !IsUnderFinger(control); ++drags) {
    const Vec2 middle = list->View().Middle(), most = list->View().Size() * (UiRoot::PixelsPerUnit() * 0.4f);
    const Vec2 way = middle - MiddleOf(control);
    if (std::abs(way.x) < most.x && std::abs(way.y) < most.y) return;
    game_.Drag(middle, middle + Vec2(list->Horizontal ? std::clamp(way.x, -most.x, most.x) : 0,
                                     list->Vertical ? std::clamp(way.y, -most.y, most.y) : 0));
  }
}

void Hands::Press(Key key) {
  if (key == Key::Act) Fire(false);
  game_.Tap(key);
}

void Hands::Flick(const Component& control) { game_.Tap(control); }

// Eight windows may be closed in a row. One that is still there after the eighth Back means that
// Back has no effect.
void Hands::CloseWindows() {
  for (int closed = 0; UIWindow::TopWindow(); ++closed) {
    if (UIWindow::TopWindow()->IsLockEsc || See::OnTop<UIWindowDialogue>()) throw Interrupted();
    if (closed == MostWindows) throw Stuck(UIWindow::TopWindow()->Host().Name() + " doesn't close");
    Press(Key::Back);
    Think(WindowMoves);
  }
}

bool Hands::Think(double seconds) {
  if (habits_.Reads) Wait(seconds);
  return habits_.Reads;
}

void Hands::Until(std::string_view what, const std::function<bool()>& holds, double atMost) {
  game_.Until(what, holds, atMost);
}

}  // namespace Autoplay
