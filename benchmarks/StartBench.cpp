#include <filesystem>

#include "benchmarks/Bench.h"
#include "engine/Engine.h"
#include "engine/base/Resources.h"
#include "engine/device/Files.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scene.h"
#include "flow/start/IntroMain.h"
#include "save/User.h"

namespace {

// From the first line of the program until a player who has been here before sees the title.
double ToTitle() {
  return Milliseconds([] {
    Window::Open(GAME_NAME, 1920, 1080, false);
    Scene::Load("Load");
    while (!IntroMain::IsValid() || !IntroMain::Inst().IntroWin) Engine::Frame(1 / 60.0);
    Window::Read();
  });
}

std::vector<Bench::Line> Start() {
  const std::string content = Resources::Folder(), files = Files::Folder();
  const auto folder = std::filesystem::temp_directory_path() / "farfall-start";
  Resources::Folder(CONTENT_FOLDER);
  Files::Folder(folder.string());
  User::Inst().Data.Option.ChooseSpec = true;
  User::Inst().SaveJson(true, true);
  Scene::Clear();
  const double time = ToTitle();
  Scene::Clear();
  Resources::Folder(content);
  Files::Folder(files);
  std::filesystem::remove_all(folder);
  return {{"start to title", time, "ms", 1500}};
}

const Bench start(Start);

}  // namespace
