#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/draw/Sprite.h"

// An atlas holds the pictures of one theme on a few pages, and finds them by name. The packer writes them:
//
//   Atlas/NAME.json     {"pages": [[1024, 512], ...], "sprites": [{"name": "crate", "page": 0, ...}, ...]}
//   Atlas/NAME.0.1x.png page 0, a pixel for each point, colours not multiplied by alpha
//   Atlas/NAME.0.2x.png the same page, twice as fine. An atlas that says "fine": 4 has a 4x page in its place, and one
//                       that says "fine": 1 is alike in both sets.
//
// All measures are points, so both sets share them. Of a sprite only the first four are needed:
//   "name"     may contain "/", the atlas's own name may not
//   "page"     which one it lies on
//   "at"       [x, y, width, height] there, from the page's upper left corner; never turned
//   "size"     [width, height] with its empty margin
//   "kept"     [x, y] of the part on the page, from the lower left corner of the whole; 0, 0 if left out
//   "pivot"    [x, y] as a share of the size; the middle if left out
//   "border"   [left, bottom, right, top] that a nine-slice doesn't stretch
//   "outline"  [[x, y], ...] a convex polygon around all that shows, in shares of the kept part, y up
//   "points"   {"muzzle": [x, y]} from the pivot, y up
//   "shapes"   [[[x, y], ...], ...] polygons that block, from the pivot, y up; "box": true if they are one box
//
// A picture trimmed to its kept part keeps one clear point at each trimmed side, or its edge would look cut when it
// is turned. Around each picture lie two points that repeat its outermost ones, so that none takes colour from its
// neighbours. Page sides are multiples of 4 and at most 2048 points.
class Atlas : public std::enable_shared_from_this<Atlas> {
 public:
  // `Load` gives null if there is no such atlas. Its answer is remembered until `Forget`.
  static std::shared_ptr<const Atlas> Load(std::string_view name);
  // A forgotten atlas is freed once none of its sprites is in use.
  static void Forget(std::string_view name);
  static void ForgetUnused();
  static std::vector<std::string> Loaded();

  // `Fineness` chooses which pages are loaded from now on: 1, or 2 for the finer ones.
  static void Fineness(int set);

  const std::string& Name() const { return name_; }
  // `Find` gives null for an unknown name. Holding a sprite keeps its page loaded.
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
