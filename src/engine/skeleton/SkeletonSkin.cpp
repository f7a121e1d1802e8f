/*
 * Keeps a skin's attachments in one flat list, where a slot and a name together occur once: `Set`
 * looks for the pair and changes its picture in place, and `Add` goes through `Set` for each
 * attachment of the other skin.
 */
#include "engine/skeleton/SkeletonSkin.h"

#include <algorithm>

// The pointer leads into the list, so it holds only until an attachment is added or removed.
const SkeletonSkin::Attachment* SkeletonSkin::Find(int slot, std::string_view name) const {
  const auto found =
      std::ranges::find_if(attachments_, [&](const Attachment& a) { return a.Slot == slot && a.Name == name; });
  return found == attachments_.end() ? nullptr : &*found;
}

void SkeletonSkin::Set(int slot, std::string_view name, std::shared_ptr<const Sprite> picture) {
  if (const Attachment* const known = Find(slot, name))
    attachments_[static_cast<size_t>(known - attachments_.data())].Picture = std::move(picture);
  else
    attachments_.push_back({slot, std::string(name), std::move(picture)});
}

void SkeletonSkin::Remove(int slot, std::string_view name) {
  std::erase_if(attachments_, [&](const Attachment& a) { return a.Slot == slot && a.Name == name; });
}

void SkeletonSkin::Add(const SkeletonSkin& other) {
  for (const Attachment& a : other.attachments_) Set(a.Slot, a.Name, a.Picture);
}
