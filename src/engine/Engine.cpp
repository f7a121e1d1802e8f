/*
 * Drives the game loop. `Run` measures the real time since the last frame and hands it to `Frame`,
 * which takes input, runs as many steps as `Time` grants, does the work of the frame and then
 * draws. While nobody can see the window, `Run` waits in `AwaitSight`, and that time never reaches
 * `Frame`.
 */
#include "engine/Engine.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/base/Heap.h"
#include "engine/device/App.h"
#include "engine/device/Audio.h"
#include "engine/device/Http.h"
#include "engine/device/Input.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include "engine/motion/Tween.h"
#include "engine/physics/TriggerWorld.h"
#include "engine/scene/Phases.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Scene.h"
#include "engine/scene/StepBlend.h"
#include "engine/scene/Time.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/UiTouches.h"

namespace {

using Clock = std::chrono::steady_clock;
using Span = std::chrono::duration<double>;

constexpr int FramesPerReserve = 32;

// As on a phone, a game that nobody sees stops.
void AwaitSight() {
  const auto since = Clock::now();
  Audio::Silence(true);
  while (!Window::Seen() && !App::Ended()) {
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    Input::Listen();
  }
  if (!App::Ended()) Audio::Silence(false);
  App::Away += Span(Clock::now() - since).count();
}

}  // namespace

void Engine::Frame(double seconds) {
  Time::Advance(seconds);
  Http::Advance();
  Input::NextFrame();
  UiRoot::FitAll();
  UiTouches::Frame();

  // A long frame may take several steps and a short one none, so nothing in here may count on
  // running once per frame.
  while (Time::TakeStep()) {
    StepBlend::Remember();
    TriggerWorld::BeginStep();
    Phases::Step();
    TriggerWorld::Step();
    Routines::ResumeStep();
  }

  Phases::Frame();
  Routines::ResumeFrame();
  Tween::AdvanceAll();
  Skeleton::AdvanceAll();
  Phases::LateFrame();
  Audio::Advance();

  if (!Scene::Changing()) {
    StepBlend::Begin();
    Renderer::Draw();
    StepBlend::End();
    Window::Present();
  }
  Routines::ResumeEndOfFrame();

  // Destroyed objects are freed only now, when the steps, routines and drawing of this frame are
  // over.
  Scene::FreeDestroyed();
  Scene::Change();
  if (Time::Frame() % FramesPerReserve == 0) Heap::StayAhead();
}

void Engine::Run() {
  for (auto last = Clock::now(), due = last; !App::Ended();) {
    if (!Window::Seen()) {
      AwaitSight();
      // Without this the next frame would be given the whole absence as its time.
      last = Clock::now();
      continue;
    }
    const auto now = Clock::now();
    Frame(Span(now - last).count());
    last = now;
    // `due` stands still during a hurry. Afterwards the `max` below lifts it to the present, so no
    // burst of frames follows.
    if (InHurry && InHurry()) continue;
    // A frame that wakes late doesn't make the next one late.
    due = std::max(now, due + std::chrono::duration_cast<Clock::duration>(Span(1.0 / Time::FrameRate())));
    std::this_thread::sleep_until(due);
  }
}
