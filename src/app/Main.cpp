#include <chrono>
#include <filesystem>
#include <thread>

#include "data/GameLayers.h"
#include "engine/Engine.h"
#include "engine/base/Random.h"
#include "engine/base/Resources.h"
#include "engine/device/App.h"
#include "engine/device/Audio.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"

namespace {

// The content lies beside the program, wherever that was put.
void FindContent(const char* program) {
  std::error_code unknown;
  const auto self = std::filesystem::canonical("/proc/self/exe", unknown);
  Resources::Folder(((unknown ? std::filesystem::path(program) : self).parent_path() / "content").string());
}

void Run() {
  using Clock = std::chrono::steady_clock;
  using Span = std::chrono::duration<double>;
  auto last = Clock::now();
  while (!App::Ended()) {
    const auto now = Clock::now();
    Engine::Frame(Span(now - last).count());
    last = now;
    std::this_thread::sleep_until(now + std::chrono::duration_cast<Clock::duration>(Span(1.0 / Time::FrameRate())));
  }
}

}  // namespace

int main(int, char** words) {
  FindContent(words[0]);
  GameLayers::Init();
  if (!Window::Open(GAME_NAME, 1280, 720, true)) return 1;
  Audio::Open(true);
  Random::Seed(static_cast<uint64_t>(Time::UtcMs()));
  Scene::Load("Load");
  Run();
  Scene::Clear();
}
