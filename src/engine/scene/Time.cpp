/*
 * Keeps the game and real clocks, which `Advance` moves once a frame. Game time also collects in
 * `Unstepped`, from which `TakeStep` takes whole physics steps; what remains gives `StepProgress`.
 * After 0.05 seconds, two steps are taken and the progress is about 0.5.
 */
#include "engine/scene/Time.h"

#include <algorithm>
#include <chrono>

namespace Time {
namespace {

struct Clocks {
  double Now = 0, RealNow = 0, Unstepped = 0;
  float Delta = 0, RealDelta = 0, Scale = 1;
  int64_t Frame = 0, FixedUtc = -1;
} clocks;
int frameRate = 60;

}  // namespace

double Now() { return clocks.Now; }
float Delta() { return clocks.Delta; }
double RealNow() { return clocks.RealNow; }
float RealDelta() { return clocks.RealDelta; }
int64_t Frame() { return clocks.Frame; }
float Scale() { return clocks.Scale; }
void Scale(float scale) { clocks.Scale = std::max(scale, 0.f); }

int FrameRate() { return frameRate; }
void FrameRate(int rate) { frameRate = std::max(rate, 10); }

int64_t UtcMs() {
  // Starting from 5000 with 2.5 real seconds gone, this gives 7500.
  if (clocks.FixedUtc >= 0) return clocks.FixedUtc + static_cast<int64_t>(clocks.RealNow * 1000);
  const auto now = std::chrono::system_clock::now().time_since_epoch();
  return std::chrono::duration_cast<std::chrono::milliseconds>(now).count();
}

void Advance(double realSeconds) {
  // The limit applies before the scale, so a frame of 0.5 seconds at scale 2 adds about 0.2 game
  // seconds.
  const double game = std::min<double>(realSeconds, LongestFrame) * clocks.Scale;
  ++clocks.Frame;
  clocks.RealDelta = static_cast<float>(realSeconds);
  clocks.RealNow += realSeconds;
  clocks.Delta = static_cast<float>(game);
  clocks.Now += game;
  clocks.Unstepped += game;
}

bool TakeStep() {
  // A hair's breadth of grace, so that frames of exactly one step have one each.
  if (clocks.Unstepped < Step - 1e-6) return false;
  // A step taken within the grace would otherwise leave slightly less than 0.
  clocks.Unstepped = std::max(clocks.Unstepped - Step, 0.0);
  return true;
}

float StepProgress() { return std::min(static_cast<float>(clocks.Unstepped / Step), 1.f); }

void FixUtc(int64_t ms) { clocks.FixedUtc = ms; }
// The scale and the fixed calendar are reset too, but not the frame rate.
void Reset() { clocks = {}; }

}  // namespace Time
