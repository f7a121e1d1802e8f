#include <cstdio>
#include <filesystem>
#include <fstream>
#include <optional>
#include <string>
#include <vector>

#include "data/GameLayers.h"
#include "engine/Engine.h"
#include "engine/base/Json.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"
#include "engine/device/Files.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"

// What the player would see, as a picture: runs a template or a scene for some frames without a display.
namespace {

constexpr char Usage[] =
    "shot [options] TEMPLATE PICTURE.png\n"
    "  -s WIDTHxHEIGHT  of the window, 1280x720 if left out\n"
    "  -f FRAMES        of a 60th second that pass first, 60 if left out\n"
    "  -c FOLDER        the packed content, build/content if left out\n"
    "  -l LANGUAGE      of the player, such as KOR, ENG if left out\n"
    "  -o SCENE         in which a window opens after as many frames, World if left out\n"
    "  -p PROGRESS.json of the player, where it differs from a new game\n"
    "TEMPLATE is a path such as UI/Windows/UIWindowPause, or a file of its own; Scenes/NAME runs that scene: "
    "Scenes/Load\n"
    "starts the whole game.\n";

struct Order {
  std::string Template, Picture, Content = "build/content", Scene = "World", Progress = "{}";
  std::optional<eLanguage> Language = eLanguage::ENG;
  int Width = 1280, Height = 720, Frames = 60;
};

bool ReadSize(std::string_view text, Order& order) {
  const auto sides = Split(text, 'x');
  if (sides.size() != 2) return false;
  order.Width = ParseNumber<int>(sides[0]).value_or(0);
  order.Height = ParseNumber<int>(sides[1]).value_or(0);
  return order.Width > 0 && order.Height > 0;
}

std::string ReadFile(const std::string& path) {
  std::ifstream file(path);
  return {std::istreambuf_iterator<char>(file), {}};
}

bool Read(std::vector<std::string> arguments, Order& order) {
  std::vector<std::string> paths;
  for (size_t i = 0; i < arguments.size(); ++i) {
    const std::string& word = arguments[i];
    if (!word.starts_with('-')) {
      paths.push_back(word);
      continue;
    }
    if (++i == arguments.size()) return false;
    if (word == "-s" && ReadSize(arguments[i], order)) continue;
    if (word == "-l" && (order.Language = ValueOf<eLanguage>(arguments[i]))) continue;
    if (word == "-c")
      order.Content = arguments[i];
    else if (word == "-o")
      order.Scene = arguments[i];
    else if (word == "-p")
      order.Progress = ReadFile(arguments[i]);
    else if (word == "-f")
      order.Frames = ParseNumber<int>(arguments[i]).value_or(-1);
    else
      return false;
  }
  if (paths.size() != 2 || order.Frames < 1) return false;
  order.Template = paths[0];
  order.Picture = paths[1];
  return true;
}

// Nobody's progress is read or changed: the picture has a player of its own, who has answered what the game first asks.
class Player {
 public:
  explicit Player(const Order& order) {
    std::string folder = std::filesystem::temp_directory_path() / "shotXXXXXX";
    Files::Folder(mkdtemp(folder.data()));
    UserData& data = User::Inst().Data;
    Json::Read(order.Progress, data, Fault);
    UserOption& option = data.Option;
    option.Language = *order.Language;
    option.ChooseSpec = true;
    User::Inst().SaveJson(true, true);
    Scene::Clear();
    User::Create();
  }
  ~Player() { std::filesystem::remove_all(Files::Folder()); }
  Player(const Player&) = delete;

  std::string Fault;  // of the progress that it was to have
};

bool BeginFile(const std::string& path) {
  std::string error;
  const auto made = Template::Parse(ReadFile(path), error);
  if (!made) std::fprintf(stderr, "%s, %s\n", path.c_str(), error.c_str());
  return made && made->Make().Live();
}

void Pass(int frames) {
  for (int i = 0; i < frames; ++i) Engine::Frame(1 / 60.0);
}

bool BeginScene(std::string_view name) {
  ::Scene::Load(name);
  Engine::Frame(0);
  return Template::Find("Scenes/" + std::string(name));
}

bool Begin(const Order& order) {
  const std::string_view path = order.Template;
  constexpr std::string_view scenes = "Scenes/", windows = "UI/Windows/";
  if (path.ends_with(".xml")) return BeginFile(order.Template);
  if (path.starts_with(scenes)) return BeginScene(path.substr(scenes.size()));
  if (!path.starts_with(windows)) return Template::Make(path);
  if (!BeginScene(order.Scene)) return false;
  Pass(order.Frames);
  Pool_World::Create();  // rows of lists come from it
  UIWindow* const window = UIWindowManager::Find(path.substr(windows.size()));
  if (window) window->Show();
  return window || Template::Make(path);
}

}  // namespace

int main(int count, char** words) {
  Order order;
  if (!Read({words + 1, words + count}, order)) {
    std::fputs(Usage, stderr);
    return 2;
  }
  Resources::Folder(order.Content);
  GameLayers::Init();
  Atlas::Fineness(order.Height > 720 ? 2 : 1);
  if (!Window::Open(GAME_NAME, order.Width, order.Height, false)) return 1;
  const Player player(order);
  if (!player.Fault.empty()) {
    std::fprintf(stderr, "This is no progress: %s\n", player.Fault.c_str());
    return 1;
  }
  if (!Begin(order)) {
    std::fprintf(stderr, "There is no template %s in %s.\n", order.Template.c_str(), order.Content.c_str());
    return 1;
  }
  Pass(order.Frames);
  std::ofstream file(order.Picture, std::ios::binary);
  file << Window::Read().ToPng();
  Scene::Clear();
  return file.flush() ? 0 : 1;
}
