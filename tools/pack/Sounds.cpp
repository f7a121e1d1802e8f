// The recordings lie beside the recipes and scores they are rendered from, so that nobody needs the tools to build.
#include <algorithm>
#include <cstdio>
#include <map>
#include <sstream>

#include "tools/pack/Process.h"
#include "tools/pack/Steps.h"

namespace Pack {
namespace {

// A change in any of `Sources` calls for a new rendering, and `Command` only runs if all `Tools`
// are installed. `Name` is the key in `rendered.txt` and must hold no spaces, because the file is
// read word by word.
struct Recipe {
  std::string Name;
  std::vector<Path> Sources;
  std::vector<std::string> Tools, Command;
};

std::vector<Recipe> Recipes(const Path& sound) {
  const Path fx = sound / "fx", music = sound / "music";
  std::vector<Recipe> all;
  if (exists(fx))
    all.push_back({"fx", {fx / "fx.py", fx / "synth.py", fx / "make.py"}, {"ffmpeg"}, {Python, "-B", fx / "make.py"}});
  // Each set also lists the scripts it shares with the others, so a change to `synth.py` renders
  // them all again.
  if (exists(fx / "sets"))
    for (const auto& entry : std::filesystem::directory_iterator(fx / "sets"))
      if (const Path& set = entry.path(); set.extension() == ".py")
        all.push_back({"fx/" + set.stem().string(),
                       {set, fx / "fx.py", fx / "synth.py", fx / "make.py"},
                       {"ffmpeg"},
                       {Python, "-B", fx / "make.py", "--set", set.stem()}});
  if (exists(music))
    for (const auto& entry : std::filesystem::directory_iterator(music))
      if (const Path& score = entry.path(); score.extension() == ".txt")
        all.push_back({score.stem(),
                       {score, music / "score.py", music / "bank.py", music / "make.py"},
                       {"ffmpeg", "fluidsynth"},
                       {Python, "-B", music / "make.py", score.stem()}});
  // Folders are read in no fixed order; sorting keeps `rendered.txt` from changing without need.
  std::ranges::sort(all, {}, &Recipe::Name);
  return all;
}

// `rendered.txt` says from which state of its sources each recording was made.
void RenderChanged(const Path& sound) {
  const Path file = sound / "rendered.txt";
  std::map<std::string, std::string> rendered;
  std::istringstream lines(ReadFile(file));
  for (std::string name, state; lines >> name >> state;) rendered[name] = state;

  std::string now;
  for (const Recipe& recipe : Recipes(sound)) {
    // A new recipe gets an empty state here, which equals no hash, so it is rendered.
    std::string& state = rendered[recipe.Name];
    const std::string wanted = HashOf(recipe.Sources);
    if (state != wanted) {
      // The state only moves on after a successful run. Otherwise the build goes on with a
      // warning, and the next run tries again.
      if (std::ranges::all_of(recipe.Tools, Installed) && Run(recipe.Command))
        state = wanted;
      else
        std::fprintf(stderr, "warning: the recording of %s is older than its source\n", recipe.Name.c_str());
    }
    // The word "unknown" keeps two words on each line; with an empty state, reading would take the
    // next recipe's name for it. Recipes that are gone drop out, since only present ones are
    // written.
    now += recipe.Name + " " + (state.empty() ? "unknown" : state) + "\n";
  }
  if (now != ReadFile(file)) WriteFile(file, now);
}

}  // namespace

void Steps::Sounds(Packer& packer) {
  // Rendering comes first, so that the search below finds new recordings as well.
  RenderChanged(packer.Content() / "sound");
  const std::vector<Path> files = packer.Sources("sound", ".ogg");
  InParallel(files.size(), [&](size_t i) {
    // The channel is the folder that directly holds the file: "sound/ui/click.ogg" goes to
    // "Sounds/ui/click.ogg" and is known as "click". Folders above it are dropped, so a channel's
    // file names must differ even across them.
    const std::string channel = files[i].parent_path().filename();
    packer.Write("Sounds/" + channel + "/" + files[i].filename().string(), ReadFile(files[i]));
    packer.Known.Add("sound", files[i].stem().string());
  });
  packer.Count("sounds", static_cast<int>(files.size()));
}

}  // namespace Pack
