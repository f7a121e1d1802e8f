#pragma once

#include <chrono>
#include <utility>
#include <vector>

#include "engine/draw/Texture.h"
#include "engine/draw/Window.h"
#include "tools/play/Script.h"

// The real game, of which every frame is drawn to the end and timed once it stands where the first steps lead.
class Watched {
 public:
  explicit Watched(std::string_view steps, std::string progress = "{}")
      : Game({.Progress = std::move(progress), .Drawn = true}) {
    Script(Game).Run(steps);
    Window::Seen(true);
    Game.AfterFrame.Add([this] {
      Window::Picture()->Read(0, 0, 1, 1);
      const auto now = Clock::now();
      frames_.push_back(std::chrono::duration<double, std::milli>(now - std::exchange(last_, now)).count());
    });
    Game.Pass(1);
  }

  // How many milliseconds each frame takes while that is done.
  std::vector<double> Frames(const std::function<void()>& work) {
    frames_.clear();
    last_ = Clock::now();
    work();
    return std::exchange(frames_, {});
  }
  std::vector<double> Frames(const std::string& steps) {
    return Frames([&] { Script(Game).Run(steps); });
  }

  Play Game;

 private:
  using Clock = std::chrono::steady_clock;
  std::vector<double> frames_;
  Clock::time_point last_;
};
