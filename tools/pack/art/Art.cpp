// The drawings of `content/art`, made by the program there.
#include "engine/base/Json.h"
#include "tools/pack/Process.h"
#include "tools/pack/Steps.h"
#include "tools/pack/art/Drawing.h"

namespace Pack {
namespace {

struct Sheet {
  std::vector<Drawing> Sprites;
  std::vector<std::string> Sources;
  FIELDS(Sprites, Sources)
};

struct AtlasNames {
  struct Sprite {
    std::string name;
    FIELDS(name)
  };
  std::vector<Sprite> sprites;
  FIELDS(sprites)
};

void Draw(Packer& packer, const Path& source) {
  const std::string atlas = source.stem().string();
  const std::optional<std::string> output = Run({Python, "-B", (packer.Content() / "art/draw.py").string(), atlas});
  if (!output) return packer.Refuse(source, 1, "can't be drawn, see above");
  Sheet sheet;
  std::string error;
  if (!Json::Read(*output, sheet, error)) return packer.Refuse(source, 1, error);
  try {
    const std::vector<std::string> places = WriteAtlas(packer, atlas, sheet.Sprites);
    std::vector<Path> from(sheet.Sources.begin(), sheet.Sources.end());
    for (const auto& code : std::filesystem::directory_iterator(Path(__FILE__).parent_path())) from.push_back(code.path());
    packer.Made("Atlas/" + atlas, from, places);
    packer.Count("atlases drawn", 1);
  } catch (const std::exception& e) {
    packer.Refuse(source, 1, e.what());
  }
}

}  // namespace

void Steps::Art(Packer& packer) {
  const std::vector<Path> atlases = packer.Sources("art/atlases", ".py");
  InParallel(atlases.size(), [&](size_t i) {
    const std::string name = atlases[i].stem().string();
    if (!packer.Stands("Atlas/" + name)) Draw(packer, atlases[i]);
    AtlasNames written;
    Json::Read(packer.Written("Atlas/" + name + ".json"), written);
    for (const auto& sprite : written.sprites) packer.Known.Add("sprite", name + "/" + sprite.name);
    packer.Count("sprites", static_cast<int>(written.sprites.size()));
  });
}

}  // namespace Pack
