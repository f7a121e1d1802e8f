/*
 * Decides which picture each slot of a figure shows, and draws the slots in their order. A slot
 * keeps the name of its attachment together with the picture found for it, so a change of skin has
 * to run `Show` again for every slot. Names set by clips lie apart in `keyed_` and override the
 * slot's own without changing it. The worn skin is shared until `Picture` changes it for this
 * figure; from then on `own_` and `skin_` are the same object.
 */
#include <algorithm>

#include "engine/draw/Sprite.h"
#include "engine/skeleton/Skeleton.h"

bool Skeleton::Skin(std::string_view name) {
  auto skin = data_ ? data_->FindSkin(name) : nullptr;
  if (!skin) return false;
  // Slots go on showing what they were told to. Only one that the old skin had nothing for begins with its default.
  std::vector<std::string> shown;
  // The names are gathered before `skin_` changes, since the test needs the old skin.
  for (size_t s = 0; s < slots_.size(); ++s) {
    const std::string& usual = data_->Slots[s].Attachment;
    const bool wasLacking = slots_[s].Attachment.empty() && !(skin_ && FindAttachment(static_cast<int>(s), usual));
    shown.emplace_back(wasLacking ? usual : slots_[s].Attachment);
  }
  // Forgetting `own_` makes the next `Picture` copy the new skin instead of writing to the old
  // one.
  own_ = nullptr;
  skin_ = std::move(skin);
  for (size_t s = 0; s < slots_.size(); ++s) Show(static_cast<int>(s), shown[s]);
  return true;
}

void Skeleton::Skin(std::shared_ptr<SkeletonSkin> own) {
  own_ = own;
  skin_ = std::move(own);
  // `Show` overwrites the string that the name comes from, so it gets a copy.
  for (size_t s = 0; s < slots_.size(); ++s) Show(static_cast<int>(s), std::string(slots_[s].Attachment));
}

// A worn attachment without a picture still hides the common one of the same name.
const SkeletonSkin::Attachment* Skeleton::FindAttachment(int slot, std::string_view name) const {
  if (!data_ || name.empty()) return nullptr;
  const SkeletonSkin::Attachment* const worn = skin_->Find(slot, name);
  return worn ? worn : data_->Common->Find(slot, name);
}

bool Skeleton::Show(int slot, std::string_view attachment) {
  Slot& s = slots_.at(static_cast<size_t>(slot));
  const SkeletonSkin::Attachment* const found = FindAttachment(slot, attachment);
  s.Attachment = found ? attachment : "";
  s.Picture = found ? found->Picture : nullptr;
  return found;
}

// A keyed empty name hides the slot; a name whose picture is null still counts as showing.
bool Skeleton::Shows(int slot) const {
  const auto s = static_cast<size_t>(slot);
  return !(keyed_.at(s) ? *keyed_[s] : slots_[s].Attachment).empty();
}

void Skeleton::Picture(int slot, std::shared_ptr<const Sprite> picture) {
  Slot& s = slots_.at(static_cast<size_t>(slot));
  if (s.Attachment.empty()) return;
  // The first change copies the skin, as other figures may wear it too. A skin handed in as `own`
  // is written to directly.
  if (!own_) skin_ = own_ = std::make_shared<SkeletonSkin>(*skin_);
  own_->Set(slot, s.Attachment, picture);
  s.Picture = std::move(picture);
}

void Skeleton::Reset(int slot) {
  Show(slot, data_->Slots.at(static_cast<size_t>(slot)).Attachment);
  Paint(slot, {});
}

const Sprite* Skeleton::Shown(size_t slot) const {
  if (!keyed_[slot]) return slots_[slot].Picture.get();
  const SkeletonSkin::Attachment* const keyed = FindAttachment(static_cast<int>(slot), *keyed_[slot]);
  return keyed ? keyed->Picture.get() : nullptr;
}

void Skeleton::Draw(Painter& painter, const Affine& world) { DrawSlots(painter, world, 0, SlotsDrawn); }

void Skeleton::DrawSlots(Painter& painter, const Affine& world, size_t from, size_t to) const {
  const Affine mirrored = world * Affine{{scaleX_, 0}, {0, 1}, {}};
  for (size_t s = from; s < std::min(to, slots_.size()); ++s) {
    const Color tint = Tint * slots_[s].Tint;
    if (const Sprite* const picture = Shown(s); picture && tint.a > 0)
      painter.Picture(*picture, mirrored * Bone(data_->Slots[s].Bone), data_->UnitsPerPoint, tint, Effect);
  }
}

Rect Skeleton::Bounds() const {
  const Affine world = World();
  Vec2 lower{Infinity, Infinity}, upper = -lower;
  for (size_t s = 0; s < slots_.size(); ++s) {
    const Sprite* const picture = Shown(s);
    if (!picture) continue;
    const Vec2 at = world * Bone(data_->Slots[s].Bone).Origin;
    // The pivot may lie anywhere in the picture and the bone may turn, so the whole diagonal
    // counts: 30 by 40 at 0.5 units per point reaches 25 times the length of `world.Y`.
    const float reach = picture->Size.Length() * data_->UnitsPerPoint * world.Y.Length();
    lower = {std::min(lower.x, at.x - reach), std::min(lower.y, at.y - reach)};
    upper = {std::max(upper.x, at.x + reach), std::max(upper.y, at.y + reach)};
  }
  // Without a picture the corners stay at infinity, and the result is an empty box at the figure's
  // origin.
  return lower.x <= upper.x ? Rect::Between(lower, upper) : Rect{world.Origin.x, world.Origin.y, 0, 0};
}
