#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "tools/pack/Packer.h"

namespace Pack {

// A `Figure` lists the parts of a drawn figure, for checking whatever names them. SkeletonData.h describes the file.
struct Figure {
  using NameSet = std::set<std::string, std::less<>>;
  template <class T>
  using ByName = std::map<std::string, T, std::less<>>;

  // A hit box is measured in map units on its bone.
  struct Box {
    std::string Bone;
    Vec2 Centre, Size;
  };

  NameSet Bones, Skins;
  ByName<NameSet> Slots;                   // Each slot lists the attachments that any skin has for it.
  ByName<std::vector<std::string>> Clips;  // Each clip lists its events.
  ByName<Box> Boxes;

  // The answer is empty unless the step for the art has made a figure of that name.
  static std::optional<Figure> Read(const Packer& packer, std::string_view name);
};

}  // namespace Pack
