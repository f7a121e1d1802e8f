#pragma once

#include <sys/mman.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <span>
#include <utility>
#include <vector>

#include "benchmarks/Bench.h"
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

struct TimedFrame {
  size_t Part;  // of what was played
  double Time;
};

// Plays the same three times, each time in a new process, and answers the least time of each frame. A frame in which
// the game has much to do is slow every time; one that the machine's other work held up isn't.
inline std::vector<TimedFrame> LeastTimes(const std::function<std::vector<std::vector<double>>()>& play) {
  constexpr size_t most = 1 << 16, size = most * sizeof(TimedFrame);
  void* const shared = mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  const std::span frames(static_cast<TimedFrame*>(shared), most);
  std::vector<TimedFrame> least;
  for (int round = 0; round < 3; ++round) {
    const bool played = DoApart([&] {
      const std::vector<std::vector<double>> parts = play();
      auto next = frames.begin();
      for (size_t part = 0; part < parts.size(); ++part)
        for (const double time : parts[part]) *next++ = {part, time};
    });
    if (!played) std::exit(EXIT_FAILURE);
    const std::vector<TimedFrame> now(frames.begin(), std::ranges::find(frames, 0., &TimedFrame::Time));
    std::ranges::fill(frames, TimedFrame{});
    if (round == 0) least = now;
    if (now.size() != least.size()) std::exit(EXIT_FAILURE);  // The same steps have to give the same frames.
    for (size_t i = 0; i < now.size(); ++i) least[i].Time = std::min(least[i].Time, now[i].Time);
  }
  munmap(shared, size);
  return least;
}
