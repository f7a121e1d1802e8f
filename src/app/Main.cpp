/*
 * Starts the game, runs it to its end and clears the scene. The order matters: the content folder
 * is set before the window opens and a scene loads, and the save folder is locked before earlier
 * saves are touched.
 */
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "data/GameLayers.h"
#include "engine/Engine.h"
#include "engine/base/Heap.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"
#include "engine/device/App.h"
#include "engine/device/Audio.h"
#include "engine/device/Files.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"
#include "save/User.h"

namespace {

// The content lies beside the program, wherever that was put.
void FindContent(const char* program) {
  std::error_code unknown;
  // This link leads to the program's real place. If it can't be resolved, `unknown` is set instead
  // of an exception being thrown, and the path from the command line serves.
  const auto self = std::filesystem::canonical("/proc/self/exe", unknown);
  Resources::Folder(((unknown ? std::filesystem::path(program) : self).parent_path() / "content").string());
}

}  // namespace

int main(int, char** words) {
  Heap::Reserve();
  FindContent(words[0]);
  Log::Verbose = std::getenv((ToUpper(GAME_NAME) + "_LOG").c_str());
  // `lock` lives until `main` returns, so it is held for as long as the game runs.
  const Files::Lock lock(Files::Folder(), Files::Lock::IfTaken::GiveUp);
  if (lock.IsTakenByAnother()) {
    std::fputs(GAME_NAME " is running already, and two games would overwrite each other's progress.\n", stderr);
    return 1;
  }
  User::KeepEarlierSaves();
  GameLayers::Init();
  if (!Window::Open(GAME_NAME, 1280, 720, true)) return 1;
  App::QuitWithSession();
  Audio::Open(true);
  Random::Seed(static_cast<uint64_t>(Time::UtcMs()));
  Scene::Load("Load");
  Engine::Run();
  Scene::Clear();
}
