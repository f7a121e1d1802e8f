/*
 * Lets random input loose on the game between the player's own actions. When `Moments` says so,
 * after a frame, both hands are lifted, a spell of random taps, drags, keys and app switches
 * follows, and the player's turn is broken off. Taps aim mostly at controls that can really be
 * hit, so that many of them have an effect.
 */
#include "engine/device/App.h"
#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/Widget.h"
#include "presentation/windows/UIWindowManager.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/trouble/Trouble.h"

namespace Autoplay {

namespace {

constexpr int FirstFinger = 20, FingerCount = 3;  // The player's own have lower numbers.
constexpr size_t LongestSpell = 150;

// Now and then the game is handed to somebody who does anything, with several fingers at once, and hands it back as it
// is then.
class Fidgeting final : public Trouble {
 public:
  using Trouble::Trouble;

  void AfterFrame() override {
    if (!moments_.HasCome()) return;
    stage_.Note("fingers in a " + Moments::WhatGoesOn());
    stage_.Victim.Hand.LetGo();
    LetGo();
    // A spell has from 1 to 150 moves, and each is counted in the tally.
    for (size_t left = chance_.Below(LongestSpell) + 1; left > 0; --left) {
      DoAnything();
      ++stage_.Tally["random moves"];
      // Half of the pauses last 0 to 2 frames, the others 0 to 15, so some moves fall into the
      // same frame as the one before.
      game_.Frames(chance_.OneIn(2) ? static_cast<int>(chance_.Below(3)) : static_cast<int>(chance_.Below(16)));
    }
    LetGo();
    // The game may now be in quite another state than the one the player's turn was working on, so
    // he has to start afresh.
    throw Interrupted();
  }

 private:
  void DoAnything() {
    const int finger = FirstFinger + static_cast<int>(chance_.Below(FingerCount));
    // The limits below add up: 48 rolls of 100 tap a control, the 5 from 48 to 52 tap two at once,
    // and only 99 sends the app to the background and back.
    const size_t roll = chance_.Below(100);
    if (roll < 48) return game_.TapAt(SomeControl());
    if (roll < 53) return TapTwoAtOnce();
    if (roll < 58) return game_.TapAt(Anywhere());
    if (roll < 64) return game_.Drag(SomeControl(), Anywhere());
    if (roll < 69) return Touch::Lift(finger), Touch::Land(finger, SomeControl());
    if (roll < 73) return Touch::Move(finger, Anywhere());
    if (roll < 78) return chance_.OneIn(4) ? Touch::Cancel(finger) : Touch::Lift(finger);
    if (roll < 86) return game_.Tap(Key::Back);
    if (roll < 94) return game_.Tap(SomeKey());
    if (roll < 96) return Input::Press(SomeKey());
    if (roll < 99) return LetGo();
    App::Background(true);
    App::Background(false);
  }

  void TapTwoAtOnce() {
    Touch::Lift(FirstFinger);
    Touch::Land(FirstFinger, SomeControl());
    // The second control is chosen while the first finger is already down. Both stay down for one
    // frame, so that the game sees them together.
    const Vec2 other = SomeControl();
    Touch::Lift(FirstFinger + 1);
    Touch::Land(FirstFinger + 1, other);
    game_.Frames(1);
    Touch::Lift(FirstFinger);
    Touch::Lift(FirstFinger + 1);
  }

  void LetGo() {
    game_.TakeHandsOff();
    game_.Frames(2);
  }

  Key SomeKey() { return static_cast<Key>(chance_.OneOf(NamesOf(Key{}).Members()).Number); }
  Vec2 Anywhere() { return Vec2{chance_.Unit(), chance_.Unit()} * Screen::Size(); }

  // Every name of a control is as likely as any other, or the cells of a list would take all taps.
  Vec2 SomeControl() {
    if (!UIWindowManager::IsValid()) return Anywhere();
    std::map<std::string, std::vector<const Widget*>> byName;
    for (const Widget* const widget : UIWindowManager::Node()->GetAllBelow<Widget>(false))
      if (widget->Usable()) byName[widget->Host().Name()].push_back(widget);
    for (int tries = 0; tries < 30 && !byName.empty(); ++tries) {
      // A name is drawn first and then one widget of that name. With twenty cells of one name and
      // a single button, the button is drawn half of the time rather than once in 21.
      const Object& control = chance_.OneOf(chance_.OneOf(byName).second)->Host();
      const Vec2 middle = UiRect::Of(control)->Middle();
      const std::vector<Object*> hits = UiRoot::Hits(middle);
      // A control that something else covers at its middle doesn't count. After 30 such misses the
      // tap goes anywhere.
      if (!hits.empty() && hits.front()->IsBelow(control)) return middle;
    }
    return Anywhere();
  }

  Play& game_ = stage_.Game;
  Dice& chance_ = stage_.Chance;
  // This is built from `chance_`, so it has to be declared after it.
  Moments moments_{chance_, 1, 60};
};

}  // namespace

std::unique_ptr<Trouble> Trouble::Fingers(Stage& stage) { return std::make_unique<Fidgeting>(stage); }

}  // namespace Autoplay
