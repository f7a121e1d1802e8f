#include "engine/device/App.h"

#include <dlfcn.h>

#include <csignal>
#include <cstdlib>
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

void QuitWithSession() {
  std::signal(SIGPIPE, SIG_IGN);
  std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });  // which the window turns into its request to quit

  // X11's library ends the program inside whatever call finds the display gone, after telling this handler.
  using Handler = int (*)(void* display);
  if (const auto set = reinterpret_cast<Handler (*)(Handler)>(dlsym(RTLD_DEFAULT, "XSetIOErrorHandler")))
    set([](void*) -> int {
      Quit();
      std::_Exit(1);
    });
}

bool Ended() { return ended; }

}  // namespace App
