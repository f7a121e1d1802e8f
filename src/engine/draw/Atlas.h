#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/draw/Sprite.h"

// An atlas holds the pictures of one theme, and finds them by name. The packer writes them:
//
//   Atlas/NAME.json {"fine": 2, "sprites": [{"name": "crate", ...}, ...]}
//   Atlas/NAME.1x   the `Cell` of each picture, packed, with a pixel for each point
//   Atlas/NAME.2x   the same, twice as fine. An atlas that says "fine": 4 has a 4x file in its place, and one that says
//                   "fine": 1 is alike in both sets.
//
// All measures are points, so both sets share them. Of a sprite only the first four are needed:
//   "name"     may contain "/", the atlas's own name may not
//   "packed"   [[from, length, small], [from, length, small]] in bytes: where the cell stands in each file, and how
//              many of its last bytes are its smallest size
//   "size"     [width, height] with its empty margin
//   "kept"     [x, y, width, height] of the part that there are pixels of, from the lower left corner of the whole
//   "pivot"    [x, y] as a share of the size; the middle if left out
//   "border"   [left, bottom, right, top] that a nine-slice doesn't stretch
//   "outline"  [[x, y], ...] a convex polygon around all that shows, in shares of the kept part, y up
//   "points"   {"muzzle": [x, y]} from the pivot, y up
//   "shapes"   [[[x, y], ...], ...] polygons that block, from the pivot, y up; "box": true if they are one box
//
// A picture trimmed to its kept part keeps one clear point at each trimmed side, or its edge would look cut when it
// is turned.
class Atlas : public std::enable_shared_from_this<Atlas> {
 public:
  // `Load` gives null if there is no such atlas. Its answer is remembered until `Forget`.
  static std::shared_ptr<const Atlas> Load(std::string_view name);
  // A forgotten atlas is freed once none of its sprites is in use.
  static void Forget(std::string_view name);
  static void ForgetUnused();
  static std::vector<std::string> Loaded();

  // `Fineness` chooses which set is loaded from now on: 1, or 2 for the finer one.
  static void Fineness(int set);

  const std::string& Name() const { return name_; }
  // `Find` gives null for an unknown name. A sprite that is held stays loaded.
  std::shared_ptr<const Sprite> Find(std::string_view name) const;
  const std::vector<Sprite>& Sprites() const { return sprites_; }

  // `Add` makes an atlas of sprites at hand, which `Load` finds from then on.
  static std::shared_ptr<const Atlas> Add(std::string_view name, std::vector<Sprite> sprites);

 private:
  bool Read(std::string_view json);
  void Index();

  std::string name_;
  std::vector<Sprite> sprites_;
  std::unordered_map<std::string_view, size_t> byName_;
};
