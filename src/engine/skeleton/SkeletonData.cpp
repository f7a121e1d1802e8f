/*
 * Finds the parts of a figure by name and works out, after loading, which bones take part in
 * aiming. The searches go through the lists in order, so the first of several equal names wins.
 * `PrepareAim` needs the complete list of bones with parents before their children, and it appends
 * to its lists, so it runs once per figure.
 */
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
  const auto turn = [this](std::string_view name, float share) {
    if (const int bone = FindBone(name); bone >= 0) Aim.push_back({bone, share});
  };
  // `aim` goes in first because the angle is measured at the first entry.
  turn("aim", 1);
  if (Aim.empty()) turn("gun1", 1), turn("gun2", 1);
  // Shares add up along the tree: a shield on a guard under `aim` keeps 1 - 0.45 - 0.35 = 0.2 of
  // the angle.
  if (!Aim.empty()) turn("head", 0.5f), turn("guard", -0.45f), turn("shield", -0.35f);

  const int aim = FindBone("aim"), gun = FindBone("gun1"), body = FindBone("body");
  // Parents have smaller indexes, so the climb stops at `from` or passes it. A bone also counts as
  // hanging from itself. `from` mustn't be -1, which would match every bone.
  const auto hangsFrom = [this](int bone, int from) {
    while (bone > from) bone = Bones[static_cast<size_t>(bone)].Parent;
    return bone == from;
  };
  const bool holdsGun = aim >= 0 && gun >= 0 && hangsFrom(gun, aim);
  for (int bone = 0; bone < static_cast<int>(Bones.size()); ++bone) {
    const auto turns = [&](const Aimed& a) { return hangsFrom(bone, a.Bone); };
    if (std::ranges::any_of(Aim, turns)) AimTurns.push_back(bone);
    Upper.push_back(holdsGun ? bone != aim && hangsFrom(bone, aim) : body >= 0 && hangsFrom(bone, body));
  }
}
