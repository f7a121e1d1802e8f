/*
 * Finds clips, skins, slots and bone objects by name and changes what one skeleton plays, wears
 * and shows. `GetAnim`, `HasSkin` and `SlotOf` turn a missing skeleton or an empty name into null,
 * false or -1, and the functions built on them test for that. Skins and pictures may be shared, so
 * changes go into copies: `Fill` copies the worn skin and `ChangePicture` the shown sprite before
 * either is edited. A picture's place is kept in its pivot, which `MiddleOf` reads and `SetMiddle`
 * writes.
 */
#include "core/view/Skeletons.h"

#include <algorithm>
#include <set>
#include <stdexcept>

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/Atlas.h"

namespace Extension {
namespace {

constexpr std::string_view EmptySprite = "Empty";

// A negative slot covers a null skeleton, missing data and an empty name alike, so callers need a
// single test.
int SlotOf(const Skeleton* anim, std::string_view name) { return anim ? GetSlotIndex(anim->Data().get(), name) : -1; }

// What a slot shows; null if that is nothing.
const Sprite* PictureOf(const Skeleton* anim, int slot) {
  // The slot is tested before `anim` is used. `SlotOf` gives -1 for a null skeleton, so its result
  // can be passed on unchecked.
  return slot < 0 ? nullptr : anim->Slots()[static_cast<size_t>(slot)].Picture.get();
}

// The middle of a picture from its bone, in points.
Vec2 MiddleOf(const Sprite& sprite) { return sprite.Size * (Vec2(0.5f, 0.5f) - sprite.Pivot); }

// This is the reverse of `MiddleOf`, so neither side of the size may be 0. With a width of 40 and
// a middle of 10 the pivot becomes 0.5 - 10 / 40 = 0.25, and `MiddleOf` gives 40 * (0.5 - 0.25) =
// 10 again.
void SetMiddle(Sprite& sprite, Vec2 middle) {
  sprite.Pivot = Vec2(0.5f, 0.5f) - Vec2(middle.x / sprite.Size.x, middle.y / sprite.Size.y);
}

// A slot that shows nothing first gets something named like itself.
void Fill(Skeleton* anim, std::string_view slotName) {
  const int slot = SlotOf(anim, slotName);
  // The test is on the attachment's name, not its picture, so a slot that names an attachment
  // without a picture is left as it is.
  if (slot < 0 || !anim->Slots()[static_cast<size_t>(slot)].Attachment.empty()) return;
  const Atlas* const pictures = anim->Data()->Pictures.get();
  // The new entry goes into a copy of the worn skin. Written into the skin itself, it would reach
  // everything else that holds that skin.
  const auto own = std::make_shared<SkeletonSkin>(*anim->Skin());
  own->Set(slot, slotName, pictures ? pictures->Find(EmptySprite) : nullptr);
  anim->Skin(own);
  anim->Show(slot, slotName);
}

// `change` gets a copy of the shown sprite, which then becomes the slot's picture. It runs only
// for a slot that was found, so it may rely on the skeleton and its data.
template <class Change>
void ChangePicture(Skeleton* anim, std::string_view slotName, Change change) {
  Fill(anim, slotName);
  const int slot = SlotOf(anim, slotName);
  const Sprite* const shown = PictureOf(anim, slot);
  // `Fill` can leave a slot without a picture, for instance when the skeleton has no atlas. Empty
  // sizes are turned away because `SetMiddle` divides by them.
  if (!shown || shown->Size.x <= 0 || shown->Size.y <= 0) return;
  const auto changed = std::make_shared<Sprite>(*shown);
  change(*changed);
  anim->Picture(slot, changed);
}

}  // namespace

const SkeletonClip* GetAnim(const Skeleton* anim, std::string_view clip) {
  return anim && anim->Data() && !clip.empty() ? anim->Data()->FindClip(clip) : nullptr;
}

// An unknown clip gives 0, which can't be told from a clip without length.
float GetLength(const Skeleton* anim, std::string_view clip) {
  const SkeletonClip* const found = GetAnim(anim, clip);
  return found ? found->Duration : 0;
}

// For an unknown clip the track isn't touched, so whatever it was playing goes on.
TrackEntry* Play(Skeleton* anim, std::string_view clip, int trackIndex, bool loop) {
  const SkeletonClip* const found = GetAnim(anim, clip);
  return found ? &anim->Tracks.Set(trackIndex, *found, loop) : nullptr;
}

float PlayRand(Skeleton* anim, std::string_view clip, int trackIndex, bool loop) {
  if (!anim) return 0;
  anim->Tracks.Clear(0);
  TrackEntry* const entry = Play(anim, clip, trackIndex, loop);
  if (!entry) return 0;
  // A clip of 2 seconds starts somewhere from 0 to 2, so skeletons that are given the same clip
  // this way don't move in step.
  const float time = Random::Range(0.f, entry->Clip->Duration);
  entry->TrackTime = time;
  return time;
}

void PlayOnce(Skeleton* anim, std::string_view clip, int trackIndex, float mixDuration, float delay) {
  TrackEntry* const entry = Play(anim, clip, trackIndex);
  if (!entry) return;
  entry->AttachmentThreshold = 1;
  // The clip's own entry gets no mixing time. The `mixDuration` passed in belongs to the empty
  // entry queued behind it.
  entry->MixDuration = 0;
  anim->Tracks.QueueEmpty(trackIndex, mixDuration, delay).AttachmentThreshold = 1;
}

float GetEventTime(const Skeleton* anim, std::string_view animName, std::string_view eventName) {
  const SkeletonClip* const clip = GetAnim(anim, animName);
  if (!clip) return 0;
  // If the name occurs more than once, the first mark in the list counts. A missing event gives 0,
  // just like one at the very start.
  const auto found = std::ranges::find(clip->Events, eventName, &SkeletonClip::Mark::Name);
  return found == clip->Events.end() ? 0 : found->Time;
}

// True also means that the skeleton and its data exist, so callers can use both without a further
// test.
bool HasSkin(const Skeleton* skeleton, std::string_view skinName) {
  return skeleton && skeleton->Data() && !skinName.empty() && skeleton->Data()->FindSkin(skinName);
}

void SetSkin(Skeleton* anim, std::string_view skinName) {
  if (HasSkin(anim, skinName)) anim->Skin(skinName);
}

// The skins are added to the caller's `mix` itself, which the skeleton then wears without a copy.
// Unknown names are skipped. `anim` must not be null.
void SetMixSkin(Skeleton* anim, const std::shared_ptr<SkeletonSkin>& mix, std::span<const std::string> skinNames) {
  for (const std::string& name : skinNames)
    if (HasSkin(anim, name)) mix->Add(*anim->Data()->FindSkin(name));
  anim->Skin(mix);
  // The reset reads the names from the worn skin, so it has to come after the new one is put on.
  SetSkinToSetupPose(anim);
}

// The skin stays this skeleton's own: under the first one's name in the shared data it would dress all others too.
void SetMixSkin(Skeleton* anim, std::span<const std::string> skinNames) {
  const auto mix = std::make_shared<SkeletonSkin>();
  const auto first = std::ranges::find_if(skinNames, [](const std::string& name) { return !name.empty(); });
  // Only the part before the first "&" is kept: the names "", "body&hat" and "shoes" give "body".
  // Without an "&" the whole name is taken, and if all names are empty the skin gets no name here.
  if (first != skinNames.end()) mix->Name = first->substr(0, first->find('&'));
  SetMixSkin(anim, mix, skinNames);
}

// Slots are picked by comparing their names with those of the skin's attachments. A slot "arm" is
// reset if the skin has an attachment called "arm", while slots without such a namesake keep what
// they show.
void SetSkinToSetupPose(Skeleton* skeleton) {
  if (!skeleton || !skeleton->Data()) return;
  std::set<std::string_view> names;
  for (const SkeletonSkin::Attachment& attachment : skeleton->Skin()->Attachments()) names.insert(attachment.Name);
  const auto& slots = skeleton->Data()->Slots;
  for (size_t i = 0; i < slots.size(); ++i)
    if (names.contains(slots[i].Name)) skeleton->Reset(static_cast<int>(i));
}

int GetSlotIndex(const SkeletonData* data, std::string_view slotName) {
  return data && !slotName.empty() ? data->FindSlot(slotName) : -1;
}

bool SetSlot(Skeleton* skeleton, std::string_view slotName, std::string_view attachmentName) {
  const int slot = SlotOf(skeleton, slotName);
  return slot >= 0 && skeleton->Show(slot, attachmentName);
}

// The skins come first because `SetMixSkin` resets slots, which would undo what the loop copies.
// They also decide which attachments `HasAttachment` can find.
void Copy(Skeleton* anim, const Skeleton& source) {
  const auto skins = Split(source.Skin()->Name, '&');
  SetMixSkin(anim, std::vector<std::string>(skins.begin(), skins.end()));
  for (size_t i = 0; i < source.Slots().size(); ++i) {
    // The two skeletons may number their slots differently, so each slot is matched by name. Those
    // that `anim` lacks are passed over.
    const int slot = SlotOf(anim, source.Data()->Slots[i].Name);
    if (slot < 0) continue;
    const std::string& shown = source.Slots()[i].Attachment;
    // An empty name counts as known, so a slot that shows nothing in `source` shows nothing here
    // too. For an attachment that `anim` lacks, the slot falls back to the one its own data names.
    const bool known = shown.empty() || anim->HasAttachment(slot, shown);
    anim->Show(slot, known ? shown : anim->Data()->Slots[static_cast<size_t>(slot)].Attachment);
  }
}

void ChangeAttachmentUV(Skeleton* anim, std::string_view slotName, const Atlas* scData, std::string_view spriteName,
                        bool /*create*/) {
  const int slot = SlotOf(anim, slotName);
  if (slot < 0) return;
  if (!scData) scData = anim->Data()->Pictures.get();
  std::shared_ptr<const Sprite> picture;
  if (scData && !spriteName.empty()) picture = scData->Find(spriteName);
  // The atlas's empty sprite stands in for a missing name or a failed search. If that isn't found
  // either, the slot is handed a null picture.
  if (scData && !picture) picture = scData->Find(EmptySprite);
  anim->Picture(slot, std::move(picture));
}

// The order matters: the slot needs an attachment before it gets a picture, and the position is
// stored in the pivot of that picture, so a picture set later would replace it.
void ChangeAttachment(Skeleton* anim, std::string_view slotName, std::string_view spriteName, Vec3 pos) {
  Fill(anim, slotName);
  ChangeAttachmentUV(anim, slotName, nullptr, spriteName);
  ChangeAttachmentPos(anim, slotName, pos);
}

void ChangeAttachmentScale(Skeleton* anim, std::string_view slotName, Vec2 scale) {
  ChangePicture(anim, slotName, [&](Sprite& sprite) {
    // The scale applies to the sprite in the atlas, not to the present size, so calls don't build
    // up: a width of 40 at scale 0.5 gives 20 however often it is set. A sprite that the
    // skeleton's own atlas doesn't know stays unchanged.
    const auto whole = anim->Data()->Pictures ? anim->Data()->Pictures->Find(sprite.Name) : nullptr;
    if (!whole) return;
    // The middle depends on the size, so it is read before the size changes and put back
    // afterwards. From width 40 and pivot 0.25 the middle is 10; at width 20 the pivot becomes 0.5
    // - 10 / 20 = 0.
    const Vec2 middle = MiddleOf(sprite);
    sprite.Size = whole->Size * scale;
    sprite.Kept = {whole->Kept.x * scale.x, whole->Kept.y * scale.y, whole->Kept.width * scale.x,
                   whole->Kept.height * scale.y};
    SetMiddle(sprite, middle);
  });
}

void ChangeAttachmentPos(Skeleton* anim, std::string_view slotName, Vec3 pos) {
  // The division turns the position into points, and `GetAttackmentPos` multiplies by the same
  // factor. At 0.01 units per point, 0.3 becomes 30 points.
  ChangePicture(anim, slotName, [&](Sprite& sprite) { SetMiddle(sprite, pos / anim->Data()->UnitsPerPoint); });
}

// A slot without a picture gives zero, the same as a picture centred on its bone.
Vec3 GetAttackmentPos(const Skeleton* anim, std::string_view slotName) {
  const Sprite* const shown = PictureOf(anim, SlotOf(anim, slotName));
  return shown ? MiddleOf(*shown) * anim->Data()->UnitsPerPoint : Vec2();
}

SkeletonSkin::Attachment NewAttachment(const Atlas& scData, eAttachmentType type, std::string_view name) {
  const std::string typeName(NameOf(type));
  if (type != eAttachmentType::Region) throw std::invalid_argument("Unknown attachment type: " + typeName);
  // Only what follows the last slash or backslash counts: "a/b" gives "b". Without either, `npos`
  // + 1 wraps round to 0 and the whole name stays.
  name = name.substr(name.find_last_of("/\\") + 1);
  auto picture = scData.Find(name);
  if (!picture) throw std::invalid_argument("Sprite not found in atlas: " + std::string(name) + " (" + typeName + ")");
  return {-1, std::string(name), std::move(picture)};
}

void SetUVs(std::span<float, 8> corners, float u, float v, float u2, float v2, int degrees) {
  // Each list holds four corners as pairs of u and v. The turned one is the straight one moved on
  // by a corner, and only exactly 90 degrees selects it.
  const float turned[] = {u2, v, u2, v2, u, v2, u, v}, straight[] = {u2, v2, u, v2, u, v, u2, v};
  std::ranges::copy(degrees == 90 ? turned : straight, corners.begin());
}

Object* SpawnRoot(Skeleton* anim) {
  BoneFollowers* const followers = anim ? anim->Get<BoneFollowers>() : nullptr;
  return followers ? followers->Root() : nullptr;
}

Object* SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root, BoneFollowers::Mode mode) {
  // The root needs no search, so it is returned even for a skeleton without followers.
  if (bonePath == "root") return root;
  BoneFollowers* const followers = anim ? anim->Get<BoneFollowers>() : nullptr;
  return followers && root ? followers->Find(bonePath, *root, mode) : nullptr;
}

void RemoveUtilityBone(Skeleton* anim) {
  if (BoneFollowers* const followers = anim ? anim->Get<BoneFollowers>() : nullptr) followers->RemoveRoot();
}

namespace {

// Draws the slots of another skeleton from `From` to the last, as a drawable with a sorting order
// of its own. The bounds are those of the whole skeleton, not just of these slots.
class SkeletonPart : public Drawable {
 public:
  Ref<Skeleton> Whole;
  size_t From = 0;

  void Draw(Painter& painter, const Affine& world) override {
    if (Whole) Whole->DrawSlots(painter, world, From, Whole->Slots().size());
  }
  Rect Bounds() const override { return Whole ? Whole->Bounds() : Rect(); }
};

}  // namespace

void AddSeparator(Skeleton* anim, std::string_view separatorSlot, std::span<const int> sortingOrders) {
  const int slot = SlotOf(anim, separatorSlot);
  if (slot < 0 || sortingOrders.size() < 2) return;
  SkeletonPart& part = anim->Host().Add<SkeletonPart>();
  part.Whole = anim;
  // One number sets both sides of the split. At slot 5 of 12 the skeleton keeps the 5 slots 0 to
  // 4, and the part draws 5 to 11.
  part.From = anim->SlotsDrawn = static_cast<size_t>(slot);
  anim->SortingOrder = sortingOrders[0];
  part.SortingOrder = sortingOrders[1];
}

}  // namespace Extension
