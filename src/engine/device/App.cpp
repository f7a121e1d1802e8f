#include "engine/device/App.h"

#include <utility>

namespace App {
namespace {

bool hidden = false, ended = false;

}  // namespace

Event<bool>& Paused() {
  static Event<bool> paused;
  return paused;
}

Event<>& Quitting() {
  static Event<> quitting;
  return quitting;
}

void Background(bool now) {
  if (std::exchange(hidden, now) != now) Paused()(now);
}

void Quit() {
  if (!std::exchange(ended, true)) Quitting()();
}

bool Ended() { return ended; }

}  // namespace App
