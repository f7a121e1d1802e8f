/*
 * Reads atlases from JSON and shares them by name through the map `loaded`. `Load` answers from
 * the map if it can; otherwise `Read` parses the file, `ReadSprite` builds each sprite with a
 * picture from its `Set`, and `Index` makes the names findable. A held sprite keeps its whole
 * atlas alive, and `ForgetUnused` tells by the reference count which atlases nobody holds.
 */
#include "engine/draw/Atlas.h"

#include <simdjson.h>

#include <map>

#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/draw/Texture.h"

namespace {

using simdjson::dom::array;
using simdjson::dom::element;

std::map<std::string, std::shared_ptr<const Atlas>, std::less<>> loaded;  // null for one that doesn't exist
int fineness = 1;

// A value that is missing or of the wrong type throws here and in the readers below, and
// `Atlas::Read` catches it.
float Number(element value) { return static_cast<float>(value.get_double().value()); }
Vec2 Pair(element value) { return {Number(value.at(0)), Number(value.at(1))}; }

// The pictures of one set. Equal sprites share theirs.
struct Set {
  std::string File;
  // This picks the entry of "packed" that belongs to the chosen file: 0 for the coarse one, 1 for
  // the fine one.
  size_t Index;
  int PixelsPerPoint;
  std::unordered_map<size_t, std::shared_ptr<Texture>> Loaded;

  std::shared_ptr<Texture> Load(element packed, Vec2 points) {
    const element at = packed.at(Index);
    const size_t from = at.at(0).get_uint64().value();
    // The place in the file is the key, so sprites packed at the same place get the same texture.
    // A new entry starts out null and is filled below.
    std::shared_ptr<Texture>& picture = Loaded[from];
    const auto pixels = [this](float side) { return static_cast<int>(side) * PixelsPerPoint; };
    if (!picture)
      picture = Texture::Load({File, from, at.at(1).get_uint64().value(), at.at(2).get_uint64().value()},
                              pixels(points.x), pixels(points.y));
    return picture;
  }
};

Sprite ReadSprite(element from, Set& set) {
  Sprite sprite;
  sprite.Name = from["name"].get_string().value();
  const element kept = from["kept"];
  sprite.Kept = {Number(kept.at(0)), Number(kept.at(1)), Number(kept.at(2)), Number(kept.at(3))};
  sprite.Picture = set.Load(from["packed"], sprite.Kept.Size());
  sprite.Size = Pair(from["size"]);

  element given;
  // From here on the fields may be left out: `get` then reports an error and the sprite keeps its
  // default. A field that is there but malformed still throws.
  if (!from["pivot"].get(given)) sprite.Pivot = Pair(given);
  if (!from["border"].get(given)) {
    sprite.Left = Number(given.at(0));
    sprite.Bottom = Number(given.at(1));
    sprite.Right = Number(given.at(2));
    sprite.Top = Number(given.at(3));
  }
  if (!from["outline"].get(given)) {
    for (const element share : given.get_array()) sprite.Outline.push_back(Pair(share));
    // An outline with too few or too many corners is dropped, and the sprite is kept without it.
    if (sprite.Outline.size() < 3 || sprite.Outline.size() > Sprite::MostCorners) sprite.Outline.clear();
  }
  if (!from["points"].get(given))
    for (const auto& [name, point] : given.get_object()) sprite.Points.push_back({std::string(name), Pair(point)});
  if (!from["shapes"].get(given))
    for (const element shape : given.get_array())
      for (sprite.Shapes.emplace_back(); const element corner : shape.get_array())
        sprite.Shapes.back().push_back(Pair(corner));
  if (!from["box"].get(given)) sprite.IsBox = given.get_bool();
  return sprite;
}

}  // namespace

std::shared_ptr<const Atlas> Atlas::Load(std::string_view name) {
  const auto known = loaded.find(name);
  if (known != loaded.end()) return known->second;
  // The entry is made before reading, so a missing or damaged atlas stays in the map as null and
  // isn't read again on each call.
  std::shared_ptr<const Atlas>& atlas = loaded[std::string(name)];
  if (const auto json = Resources::Read("Atlas/" + std::string(name) + ".json")) {
    const auto read = std::make_shared<Atlas>();
    read->name_ = name;
    if (read->Read(*json)) atlas = read;
  }
  return atlas;
}

bool Atlas::Read(std::string_view json) try {
  simdjson::dom::parser parser;
  const element file = parser.parse(json.data(), json.size());
  const auto finest = static_cast<int>(file["fine"].get_int64().value());
  // If the file says 4 and `fineness` is 2, the 4x file is used with 4 pixels a point. If the file
  // says 1, the 1x file serves both settings.
  const bool fine = fineness > 1 && finest > 1;
  const int pixelsPerPoint = fine ? finest : 1;
  Set set{"Atlas/" + name_ + "." + std::to_string(pixelsPerPoint) + "x", fine, pixelsPerPoint, {}};
  for (const element sprite : file["sprites"].get_array()) sprites_.push_back(ReadSprite(sprite, set));
  Index();
  return true;
} catch (const std::exception& e) {
  Log::Error("The atlas " + name_ + " is damaged: " + e.what());
  return false;
}

void Atlas::Index() {
  for (size_t i = 0; i < sprites_.size(); ++i) {
    sprites_[i].Collection = name_;
    // The keys are views of the names inside `sprites_`, so that vector must not change after
    // this. Of two sprites with the same name, the later one is found.
    byName_[sprites_[i].Name] = i;
  }
}

std::shared_ptr<const Atlas> Atlas::Add(std::string_view name, std::vector<Sprite> sprites) {
  const auto atlas = std::make_shared<Atlas>();
  atlas->name_ = name;
  atlas->sprites_ = std::move(sprites);
  atlas->Index();
  // This replaces an atlas of the same name, which lives on for those who still hold it.
  return loaded[std::string(name)] = atlas;
}

void Atlas::Forget(std::string_view name) {
  const auto known = loaded.find(name);
  if (known != loaded.end()) loaded.erase(known);
}

void Atlas::ForgetUnused() {
  // A count of 1 means that only the map holds the atlas. Null entries count 0, so they stay.
  std::erase_if(loaded, [](const auto& known) { return known.second.use_count() == 1; });
}

std::vector<std::string> Atlas::Loaded() {
  std::vector<std::string> names;
  for (const auto& [name, atlas] : loaded)
    if (atlas) names.push_back(name);
  return names;
}

void Atlas::Fineness(int set) { fineness = set; }

std::shared_ptr<const Sprite> Atlas::Find(std::string_view name) const {
  const auto at = byName_.find(name);
  // The pointer leads to the sprite but shares ownership of the atlas.
  return at == byName_.end() ? nullptr : std::shared_ptr<const Sprite>(shared_from_this(), &sprites_[at->second]);
}
