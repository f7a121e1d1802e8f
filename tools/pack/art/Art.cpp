// The drawings of `content/art`, made by the program there.
#include <simdjson.h>

#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "tools/pack/Process.h"
#include "tools/pack/Steps.h"
#include "tools/pack/art/Drawing.h"

namespace Pack {
namespace {

struct Sheet {
  std::vector<Drawing> Sprites;
  std::string Skeleton;  // of a figure
  bool Coarse = false;
  std::vector<std::string> Sources;
  FIELDS(Sprites, Skeleton, Coarse, Sources)
};

struct AtlasNames {
  struct Sprite {
    std::string name;
    FIELDS(name)
  };
  std::vector<Sprite> sprites;
  FIELDS(sprites)
};

void KnowFigure(Packer& packer, const std::string& name, const std::string& skeleton) {
  packer.Known.Add("figure", name);
  simdjson::dom::parser parser;
  const auto figure = parser.parse(skeleton);
  simdjson::dom::array list;
  if (figure["bones"].get(list) == simdjson::SUCCESS)
    for (const auto bone : list) packer.Known.Add("bone", name + "/" + std::string(std::string_view(bone.at(0))));
  if (figure["slots"].get(list) == simdjson::SUCCESS)
    for (const auto slot : list) packer.Known.Add("slot", std::string_view(slot.at(0)));
  simdjson::dom::object named;
  for (const auto& [kind, part] : {std::pair("skin", "skins"), std::pair("clip", "clips")})
    if (figure[part].get(named) == simdjson::SUCCESS)
      for (const auto& [own, content] : named) packer.Known.Add(kind, own);
  // A slot with one picture has it under its own name.
  if (figure["skins"].get(named) == simdjson::SUCCESS)
    for (const auto& [skin, slots] : named)
      for (const auto& [slot, pictures] : slots.get_object()) {
        simdjson::dom::object several;
        packer.Known.Add("attachment", slot);
        if (pictures.get(several) == simdjson::SUCCESS)
          for (const auto& [attachment, picture] : several) packer.Known.Add("attachment", attachment);
      }
}

void Draw(Packer& packer, const Path& program, const std::string& atlas) {
  const std::optional<std::string> output = Run({Python, "-B", program, atlas});
  if (!output) return packer.Refuse(program, 1, atlas + " can't be drawn, see above");
  Sheet sheet;
  std::string error;
  if (!Json::Read(*output, sheet, error)) return packer.Refuse(program, 1, atlas + ": " + error);
  try {
    std::vector<std::string> places = WriteAtlas(packer, atlas, sheet.Sprites, sheet.Coarse);
    if (!sheet.Skeleton.empty()) {
      places.push_back("Anims/" + atlas + ".txt");
      packer.Write(places.back(), sheet.Skeleton);
    }
    std::vector<Path> from(sheet.Sources.begin(), sheet.Sources.end());
    for (const auto& code : std::filesystem::directory_iterator(PACKER_ART)) from.push_back(code.path());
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
  const std::optional<std::string> list = Run({Python, "-B", program});
  if (!list) return packer.Refuse(program, 1, "can't tell what there is, see above");
  const std::vector<std::string_view> atlases = Split(Trim(*list), '\n');
  InParallel(atlases.size(), [&](size_t i) {
    const std::string name(atlases[i]);
    if (!packer.Stands("Atlas/" + name)) Draw(packer, program, name);
    packer.Known.Add("atlas", name);
    const std::string skeleton = packer.Written("Anims/" + name + ".txt");
    if (!skeleton.empty()) KnowFigure(packer, name, skeleton);
    AtlasNames written;
    Json::Read(packer.Written("Atlas/" + name + ".json"), written);
    for (const auto& sprite : written.sprites) packer.Known.Add("sprite", name + "/" + sprite.name);
    packer.Count("sprites", static_cast<int>(written.sprites.size()));
  });
}

}  // namespace Pack
