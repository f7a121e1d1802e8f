#pragma once

#include "engine/scene/Component.h"
#include "tools/autoplay/Habits.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"
#include "tools/play/Play.h"

namespace Autoplay {

// `Hands` are the only way by which the player changes the game. All of this takes frames.
class Hands {
 public:
  Hands(Play& game, const Habits& habits) : game_(game), habits_(habits) {}

  void Steer(Vec2 tilt);  // This holds the stick for one frame. Zero lets go of it.
  void Fire(bool hold);
  void LetGo();

  // A control in a list is first dragged into view. One that no finger can reach has the player stuck.
  void Tap(const Object& control);
  void Tap(const Component& control) { Tap(control.Host()); }
  void Tap(std::string_view control);
  void TapAlong(const Component& slider, float share);
  template <class List, class Data>
  void TapRow(const List& list, const Data& data) {
    const auto place = std::ranges::find(list.DataList, data);
    const auto* const row = list.GetLayoutItem(static_cast<int>(place - list.DataList.begin()));
    if (!row) throw Stuck(list.Host().Name() + " lacks the row that the player looks for");
    Tap(*row);
  }
  void TapFirstTabs(const UIWindow& window);  // A window comes up with the tabs on which it was left.
  void Press(Key key);
  void Flick(const Component& control);  // This tap is neither checked nor waited for.
  void CloseWindows();

  void Wait(double seconds) { game_.Pass(seconds); }
  bool Think(double seconds);  // Only a player who reads takes this time, and the answer tells whether he did.
  void Until(std::string_view what, const std::function<bool()>& holds, double atMost = 30);
  // A page of help that comes up in front of the window is read first.
  template <class Window>
  Window& Await() {
    for (const double end = See::Clock() + LongestOpening; SkipHelp() || !See::OnTop<Window>(); Wait(0.1)) {
      YieldToStory();
      if (See::Clock() > end) throw Stuck("the window that the player has asked for doesn't open");
    }
    return *See::OnTop<Window>();
  }

 private:
  static constexpr double LongestOpening = 30;

  bool SkipHelp();
  static void YieldToStory();
  void ScrollTo(const Object& control);

  Play& game_;
  const Habits& habits_;
  bool steers_ = false, fires_ = false;
};

}  // namespace Autoplay
