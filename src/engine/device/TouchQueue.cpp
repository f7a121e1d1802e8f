#include "engine/device/TouchQueue.h"

#include <algorithm>

const Touch* TouchQueue::Find(int finger) const {
  const auto at = std::ranges::find(shown_, finger, &Touch::Finger);
  return at == shown_.end() ? nullptr : &*at;
}

void TouchQueue::CancelAll() {
  std::erase_if(waiting_, [](const Touch& event) { return event.Phase == TouchPhase::Began; });
  for (const Touch& touch : shown_)
    if (touch.Down()) Add({touch.Finger, TouchPhase::Cancelled});
}

void TouchQueue::NextFrame() {
  std::erase_if(shown_, [](const Touch& touch) { return !touch.Down(); });
  for (Touch& touch : shown_) touch.Phase = TouchPhase::Stationary;

  std::vector<int> later;  // whose next event has to wait, and with it all that follow
  std::erase_if(waiting_, [&](const Touch& event) {
    const bool taken = std::ranges::find(later, event.Finger) == later.end() && Take(event);
    if (!taken) later.push_back(event.Finger);
    return taken;
  });
}

// Several moves are one, and moves that lead up to the end are part of it. Nothing else shares a frame.
bool TouchQueue::Take(const Touch& event) {
  const auto touch = std::ranges::find(shown_, event.Finger, &Touch::Finger);
  if (event.Phase == TouchPhase::Began) {
    if (touch != shown_.end()) return false;
    shown_.push_back(event);
    return true;
  }
  if (touch == shown_.end()) return true;  // it never landed here
  if (touch->Phase != TouchPhase::Stationary && touch->Phase != TouchPhase::Moved) return false;
  touch->Phase = event.Phase;
  if (event.Phase == TouchPhase::Moved) touch->At = event.At;
  return true;
}
