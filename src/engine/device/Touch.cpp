#include "engine/device/Touch.h"

#include <algorithm>
#include <vector>

namespace {

struct Event {
  int Finger;
  TouchPhase Phase;
  Vec2 At;
};

std::vector<Touch> shown;
std::vector<Event> waiting;

auto Find(int finger) { return std::ranges::find(shown, finger, &Touch::Finger); }

// A finger has one phase a frame: it shows its first event, several moves being one, and a move that leads up to its
// end is part of that. The rest waits for the next frame.
bool Take(const Event& event) {
  const auto touch = Find(event.Finger);
  if (event.Phase == TouchPhase::Began) {
    if (touch != shown.end()) return false;
    shown.push_back({event.Finger, TouchPhase::Began, event.At});
    return true;
  }
  if (touch == shown.end()) return true;  // it never landed here
  if (touch->Phase != TouchPhase::Stationary && touch->Phase != TouchPhase::Moved) return false;
  touch->Phase = event.Phase;
  if (event.Phase == TouchPhase::Moved) touch->At = event.At;
  return true;
}

}  // namespace

std::span<const Touch> Touch::All() { return shown; }

void Touch::Land(int finger, Vec2 at) { waiting.push_back({finger, TouchPhase::Began, at}); }
void Touch::Move(int finger, Vec2 at) { waiting.push_back({finger, TouchPhase::Moved, at}); }
void Touch::Lift(int finger) { waiting.push_back({finger, TouchPhase::Ended, {}}); }
void Touch::Cancel(int finger) { waiting.push_back({finger, TouchPhase::Cancelled, {}}); }

void Touch::CancelAll() {
  std::erase_if(waiting, [](const Event& e) { return e.Phase == TouchPhase::Began; });
  for (const Touch& touch : shown)
    if (touch.Down()) Cancel(touch.Finger);
}

void Touch::NextFrame() {
  std::erase_if(shown, [](const Touch& t) { return !t.Down(); });
  for (Touch& touch : shown) touch.Phase = TouchPhase::Stationary;

  std::vector<int> later;  // fingers whose order of events would break if one were taken now
  std::erase_if(waiting, [&](const Event& event) {
    if (std::ranges::find(later, event.Finger) != later.end()) return false;
    const bool taken = Take(event);
    if (!taken) later.push_back(event.Finger);
    return taken;
  });
}
