#include <cstdio>
#include <exception>
#include <fstream>
#include <iterator>

#include "engine/Engine.h"
#include "engine/device/App.h"
#include "engine/device/Audio.h"
#include "engine/draw/Window.h"
#include "tools/play/Script.h"

// Plays steps like `shot`, also with somebody's progress, and then hands the game over. Nothing of it is kept.
int main(int count, char** words) try {
  if (count < 2 || count > 3) {
    std::fprintf(stderr, "try STEPS [PROGRESS.json]\nThe steps:\n%s", Script::Help().c_str());
    return 2;
  }
  Play::Start start{.Drawn = true};
  if (count == 3) {
    std::ifstream progress(words[2]);
    start.Progress.assign(std::istreambuf_iterator(progress), {});
  }
  if (!Window::Open(GAME_NAME, 1280, 720, true)) return 1;
  App::QuitWithSession();
  Audio::Open(true);
  Play game(start);
  Script(game).Run(words[1]);
  Window::Seen(true);
  Engine::Run();
} catch (const std::exception& fault) {
  std::fprintf(stderr, "%s\n", fault.what());
  return 1;
}
