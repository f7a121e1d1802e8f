/*
 * Turns the command line into an `Order`, plays it and writes one file, a PNG or a WAV by the
 * ending of its name. Both kinds go through `Perform`, which runs the steps and then opens the
 * template; `Shoot` gathers pictures around it and `Record` attaches the sound before it. A fault
 * within `Perform` is logged, not passed on, so there is still a file to write. `Note` remembers
 * logged errors in `failed`, which decides the exit code at the end.
 */
#include <cmath>
#include <cstdio>
#include <fstream>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/windows/UIWindowManager.h"
#include "tools/play/Script.h"

// What the player would see, as a picture, or hear, as a recording: plays the game, or shows one of its templates,
// without a display or speakers.
namespace {

constexpr char Usage[] =
    "shot [options] [TEMPLATE] PICTURE.png\n"
    "shot [options] [TEMPLATE] RECORDING.wav, with its loudness and the clips that it holds\n"
    "  -x STEPS         to play, or a file of them; several pictures are laid out as one sheet\n"
    "  -s WIDTHxHEIGHT  of the window, 1280x720 if left out\n"
    "  -m WIDTHxHEIGHT  keeps only that much of the middle of each picture\n"
    "  -f FRAMES        of a 60th second that pass before a template is looked at, 60 if left out\n"
    "  -c FOLDER        of the sprites for a template that stands alone, such as tests/pictures\n"
    "  -l LANGUAGE      of the player, such as KOR, ENG if left out\n"
    "  -p PROGRESS.json of the player, where it differs from a new game\n"
    "  -r SEED          of all chance, 1 if left out\n"
    "  -o CLIPS         are heard alone: those whose names contain it, or with \"!\" before it all others\n"
    "The game begins at its title. A TEMPLATE is a window such as UI/Windows/UIWindowHelp, which opens after the "
    "steps,\n"
    "or another path or a file of its own, which stands alone. A logged error fails. The steps:\n";

struct Order {
  Play::Start Start{.Drawn = true};
  std::string Template, Result, Steps, Content, Clips;
  // A middle of 0 keeps the full side of the picture.
  int MiddleWidth = 0, MiddleHeight = 0, Frames = 60;
};

bool Heard(const Order& order) { return order.Result.ends_with(".wav"); }

bool failed = false;

// The text is a view that need not end in a zero, so its length is passed along to the print.
void Note(Log::Level level, std::string_view text) {
  failed |= level == Log::Level::Error;
  if (level != Log::Level::Info) std::fprintf(stderr, "%.*s\n", static_cast<int>(text.size()), text.data());
}

// A file that can't be opened reads as an empty string.
std::string ReadFile(const std::string& path) {
  std::ifstream file(path);
  return {std::istreambuf_iterator<char>(file), {}};
}

// Wants exactly two parts, both above 0. A part that isn't a number counts as 0 and is refused:
// "1280x720" passes, "1280" and "1280xa" don't.
bool ReadSize(std::string_view text, int& width, int& height) {
  const auto sides = Split(text, 'x');
  if (sides.size() != 2) return false;
  width = ParseNumber<int>(sides[0]).value_or(0);
  height = ParseNumber<int>(sides[1]).value_or(0);
  return width > 0 && height > 0;
}

// An empty value leaves `to` at its default and makes the option fail.
template <class T>
bool Take(std::optional<T> value, T& to) {
  if (value) to = *value;
  return value.has_value();
}

bool ReadOption(std::string_view option, const std::string& value, Order& order) {
  if (option == "-s") return ReadSize(value, order.Start.Width, order.Start.Height);
  if (option == "-m") return ReadSize(value, order.MiddleWidth, order.MiddleHeight);
  if (option == "-l") return Take(ValueOf<eLanguage>(value), order.Start.Language);
  if (option == "-f") return Take(ParseNumber<int>(value), order.Frames);
  if (option == "-r") return Take(ParseNumber<uint64_t>(value), order.Start.Seed);
  if (option == "-c") order.Content = value;
  if (option == "-o") order.Clips = value;
  if (option == "-p") order.Start.Progress = ReadFile(value);
  // Repeated -x options add up in their order, and the line break keeps the last step of one apart
  // from the first of the next.
  if (option == "-x") order.Steps += (value.ends_with(".play") ? ReadFile(value) : value) + "\n";
  // The four options above don't return by themselves, so their names are repeated here; any other
  // word is refused.
  return option == "-c" || option == "-o" || option == "-p" || option == "-x";
}

bool Read(const std::vector<std::string>& words, Order& order) {
  std::vector<std::string> paths;
  // An option takes the next word whatever it looks like, so a value may begin with "-". In "-f 30
  // a.png", `i` moves on to "30" and only "a.png" becomes a path.
  for (size_t i = 0; i < words.size(); ++i) {
    if (!words[i].starts_with('-'))
      paths.push_back(words[i]);
    else if (++i == words.size() || !ReadOption(words[i - 1], words[i], order))
      return false;
  }
  if (paths.empty() || paths.size() > 2) return false;
  if (paths.size() == 2) order.Template = paths.front();
  order.Result = paths.back();
  order.Start.Drawn = !Heard(order);
  return true;
}

// Only a path that ends in .xml is read from disk; others are looked up by `Template::Make`. What
// is thrown here ends up in `Perform`.
void ShowAlone(const std::string& path) {
  Scene::Clear();
  if (!path.ends_with(".xml")) {
    if (!Template::Make(path)) throw std::runtime_error("there is no template " + path);
    return;
  }
  std::string error;
  const auto parsed = Template::Parse(ReadFile(path), error);
  if (!parsed) throw std::runtime_error(path + ", " + error);
  parsed->Make();
}

void Show(const std::string& path) {
  constexpr std::string_view windows = "UI/Windows/";
  if (!path.starts_with(windows)) return ShowAlone(path);
  Pool_World::Create();  // rows of lists come from it
  UIWindow* const window = UIWindowManager::Find(path.substr(windows.size()));
  if (!window) throw std::runtime_error("there is no window " + path);
  window->Show();
}

// The pictures in rows, as near to the shape of one as their number allows.
Image Sheet(const std::vector<Image>& pictures, const Order& order) {
  constexpr int gap = 4;
  const Image& first = pictures.front();
  // Never wider than the picture, or the offset of the middle below would be negative.
  const int width = order.MiddleWidth ? std::min(order.MiddleWidth, first.Width) : first.Width;
  const int height = order.MiddleHeight ? std::min(order.MiddleHeight, first.Height) : first.Height;
  // Five pictures get 3 columns, as the root 2.24 is rounded up, and (5 + 2) / 3 = 2 rows.
  const int count = static_cast<int>(pictures.size()), columns = static_cast<int>(std::ceil(std::sqrt(count)));
  Image sheet(columns * (width + gap) - gap, (count + columns - 1) / columns * (height + gap) - gap, 0xFF000000);
  // With 3 columns, picture 4 lands in column 1 of row 1. Offsets come from the first picture, so
  // the others must be at least as large.
  for (int i = 0; i < count; ++i)
    for (int y = 0; y < height; ++y)
      for (int x = 0; x < width; ++x)
        sheet.At(i % columns * (width + gap) + x, i / columns * (height + gap) + y) =
            pictures[i].At((first.Width - width) / 2 + x, (first.Height - height) / 2 + y);
  return sheet;
}

// `Perform` plays the steps and opens the template. The result is false if that failed.
bool Perform(const Order& order, Script& script) try {
  script.Run(order.Steps);
  if (order.Template.empty()) return true;
  if (!order.Content.empty()) Resources::Folder(order.Content);
  Show(order.Template);
  script.Game.Frames(order.Frames - 1);
  return true;
} catch (const std::exception& fault) {
  // Being logged as an error, this also sets `failed` through `Note`.
  Log::Error(fault.what());
  return false;
}

// A step that fails still leaves a picture, which mostly shows why.
Image Shoot(const Order& order) {
  Play game(order.Start);
  Script script(game);
  const bool done = Perform(order, script);
  // `Sheet` needs at least one picture, so the last view is added if no step took any, as well as
  // after a failure or for a template.
  if (!done || !order.Template.empty() || script.Pictures.empty()) script.Pictures.push_back(game.Picture());
  return Sheet(script.Pictures, order);
}

std::string Record(const Order& order) {
  Play game(order.Start);
  Script script(game);
  // Must come before `Perform`, so that the steps are heard too.
  script.Sound.emplace(game, order.Clips);
  Perform(order, script);
  std::printf("%s", script.Sound->Figures().c_str());
  return script.Sound->ToWav();
}

}  // namespace

int main(int count, char** words) try {
  Order order;
  if (!Read({words + 1, words + count}, order)) {
    std::fprintf(stderr, "%s%s", Usage, Script::Help().c_str());
    return 2;
  }
  Log::SetSink(Note);
  // Made in full before the file is opened, so an exception until then leaves an older file as it
  // was.
  const std::string result = Heard(order) ? Record(order) : Shoot(order).ToPng();
  std::ofstream file(order.Result, std::ios::binary);
  file << result;
  // Flushing first brings out write errors, which count as failure just like logged ones.
  return file.flush() && !failed ? 0 : 1;
} catch (const std::exception& fault) {
  std::fprintf(stderr, "%s\n", fault.what());
  return 1;
}
