#include "engine/skeleton/SkeletonData.h"

#include <algorithm>

namespace {

template <class List>
int IndexOf(const List& list, std::string_view name) {
  for (size_t i = 0; i < list.size(); ++i)
    if (list[i].Name == name) return static_cast<int>(i);
  return -1;
}

template <class Item>
const Item* Named(const std::vector<Item>& list, std::string_view name) {
  const int index = IndexOf(list, name);
  return index < 0 ? nullptr : &list[static_cast<size_t>(index)];
}

}  // namespace

int SkeletonData::FindBone(std::string_view name) const { return IndexOf(Bones, name); }
int SkeletonData::FindSlot(std::string_view name) const { return IndexOf(Slots, name); }
const SkeletonClip* SkeletonData::FindClip(std::string_view name) const { return Named(Clips, name); }
const SkeletonData::Point* SkeletonData::FindPoint(std::string_view name) const { return Named(Points, name); }
const SkeletonData::Box* SkeletonData::FindBox(std::string_view name) const { return Named(Boxes, name); }

std::shared_ptr<const SkeletonSkin> SkeletonData::FindSkin(std::string_view name) const {
  const auto found = std::ranges::find(Skins, name, [](const auto& skin) -> const std::string& { return skin->Name; });
  return found == Skins.end() ? nullptr : *found;
}

void SkeletonData::PrepareAim() {
  AimTarget = FindBone("aim_target");
  const int aim = FindBone("aim");
  if (aim >= 0)
    Aim = {{aim, 1}};
  else
    for (const char* gun : {"gun1", "gun2"})
      if (const int bone = FindBone(gun); bone >= 0) Aim.push_back({bone, 1});
  const size_t facing = Aim.size();
  for (const auto& [name, share] : {std::pair("head", 0.5f), std::pair("shield", -0.5f)})
    if (const int bone = FindBone(name); bone >= 0 && facing) Aim.push_back({bone, share});

  const auto hangsFrom = [this](int bone, int from) {
    while (bone > from) bone = Bones[static_cast<size_t>(bone)].Parent;
    return bone == from;
  };
  for (int bone = 0; bone < static_cast<int>(Bones.size()); ++bone) {
    const auto turns = [&](const Aimed& a) { return hangsFrom(bone, a.Bone); };
    if (std::ranges::any_of(Aim, turns)) AimTurns.push_back(bone);
    Upper.push_back(bone != aim && std::any_of(Aim.begin(), Aim.begin() + static_cast<ptrdiff_t>(facing), turns));
  }
}
