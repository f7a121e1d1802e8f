// The drawings of `content/art`, made by the program there.
#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "tools/pack/Figure.h"
#include "tools/pack/Process.h"
#include "tools/pack/Shelf.h"
#include "tools/pack/Steps.h"
#include "tools/pack/art/Drawing.h"

namespace Pack {
namespace {

// What the program prints for one atlas, as JSON with these names. Sources are further files that
// the drawings were made from, and Skeleton is empty if the atlas is no figure.
struct Sheet {
  std::vector<Drawing> Sprites;
  std::string Skeleton;  // of a figure
  int Fine = 2;
  std::vector<std::string> Sources;
  FIELDS(Sprites, Skeleton, Fine, Sources)
};

// The part of an atlas file that is read back for its names. The members are written small because
// they must match the keys that WriteAtlas and Entry write.
struct AtlasNames {
  struct Sprite {
    std::string name;
    FIELDS(name)
  };
  std::vector<Sprite> sprites;
  FIELDS(sprites)
};

// These are the names of all figures together. Where a row or template says which figure, Rigs.cpp and Templates.cpp
// look closer.
void KnowFigure(Packer& packer, const std::string& name, const Figure& figure) {
  packer.Known.Add("figure", name);
  // A bone is known together with its figure, as "figure/bone", while skins, slots and clips of
  // the same name become one.
  for (const std::string& bone : figure.Bones) packer.Known.Add("bone", name + "/" + bone);
  for (const std::string& skin : figure.Skins) packer.Known.Add("skin", skin);
  for (const auto& [slot, attachments] : figure.Slots) packer.Known.Add("slot", slot);
  for (const auto& [clip, events] : figure.Clips) packer.Known.Add("clip", clip);
}

// An atlas is drawn anew when its line of the list changes, so that line is kept as one of its sources.
std::string LinePlace(const std::string& atlas) { return ".made/Atlas/" + atlas + ".line"; }

void Draw(Packer& packer, const Path& program, const std::string& atlas, std::string_view line) {
  std::vector<std::string> command{Python, "-B", program};
  // The line of the list is at once the arguments for drawing: its first word is the atlas, and
  // the rest goes to the program as it stands.
  for (const std::string_view word : Split(line, ' ')) command.emplace_back(word);
  const std::optional<std::string> output = Run(command);
  if (!output) return packer.Refuse(program, 1, atlas + " can't be drawn, see above");
  Sheet sheet;
  std::string error;
  if (!Json::Read(*output, sheet, error)) return packer.Refuse(program, 1, atlas + ": " + error);
  try {
    std::vector<Path> from(std::filesystem::directory_iterator(PACKER_ART), {});
    // A directory is listed in no fixed order, and the hash has to be the same for the same files.
    std::ranges::sort(from);
    // The hash covers all that shapes the result of WriteAtlas. The skeleton isn't part of it and
    // is written below in any case.
    const std::string hash = Hash(HashOf(from) + Json::Write(sheet.Sprites) + Json::Write(sheet.Fine));
    std::vector<std::string> places =
        FromShelf(packer, atlas, hash, [&] { return WriteAtlas(packer, atlas, sheet.Sprites, sheet.Fine); });
    if (!sheet.Skeleton.empty()) {
      places.push_back("Anims/" + atlas + ".txt");
      packer.Write(places.back(), sheet.Skeleton);
    }
    from.insert(from.end(), sheet.Sources.begin(), sheet.Sources.end());
    from.push_back(packer.Target() / LinePlace(atlas));
    packer.Made("Atlas/" + atlas, from, places);
    packer.Count("atlases drawn", 1);
  } catch (const std::exception& e) {
    packer.Refuse(program, 1, atlas + ", " + e.what());
  }
}

}  // namespace

void Steps::Art(Packer& packer) {
  const Path program = packer.Content() / "art/draw.py";
  if (!exists(program)) return;
  // Without further arguments the program prints the list, one atlas a line.
  const std::optional<std::string> list = Run({Python, "-B", program});
  if (!list) return packer.Refuse(program, 1, "can't tell what there is, see above");
  const std::vector<std::string_view> atlases = Split(Trim(*list), '\n');
  // Atlases are worked on side by side. Each call has its own line and its own results, and what
  // they all write to is the packer.
  InParallel(atlases.size(), [&](size_t i) {
    const std::string name(Split(atlases[i], ' ').front());
    // The line is a source of the atlas, so it must be written before Stands is asked, or a
    // changed line would go unnoticed.
    packer.Write(LinePlace(name), atlases[i]);
    if (!packer.Stands("Atlas/" + name)) Draw(packer, program, name, atlases[i]);
    packer.Known.Add("atlas", name);
    // The names are read from what has been written, so they become known whether the atlas was
    // drawn now or still stood from before.
    if (const std::optional<Figure> figure = Figure::Read(packer, name)) KnowFigure(packer, name, *figure);
    AtlasNames written;
    Json::Read(packer.Written("Atlas/" + name + ".json"), written);
    for (const auto& sprite : written.sprites) packer.Known.Add("sprite", name + "/" + sprite.name);
    packer.Count("sprites", static_cast<int>(written.sprites.size()));
  });
}

}  // namespace Pack
