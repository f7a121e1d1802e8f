/*
 * Measures what a frame costs while many routines sleep and only a few of them wake.
 */
#include "benchmarks/Bench.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"

namespace {

class Sleeper : public Component {
 public:
  Routine Sleep(double first) {
    co_await Seconds(first);
    for (;;) co_await Seconds(10);
  }
};

// 10,000 routines that wait for a time, 100 of them due in each frame.
std::vector<Bench::Line> Waiting() {
  Time::Reset();
  Sleeper& sleeper = Object::Create("sleeper").Add<Sleeper>();
  // `i / 100` is a whole number, so the first hundred wake at 0.05 s and the last at 9.95 s,
  // halfway between two frames of 0.1 s.
  for (int i = 0; i < 10000; ++i) sleeper.StartRoutine(sleeper.Sleep(0.1 * (1 + i / 100) - 0.05));
  const double ms = Median(
      [] {
        Time::Advance(0.1);
        Routines::ResumeFrame();
      },
      99);
  Scene::Clear();
  return {{"10,000 waiting routines, 100 due in a frame", ms, "ms", 0.05}};
}

const Bench waiting(Waiting);

}  // namespace
