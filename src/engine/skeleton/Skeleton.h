#pragma once

#include <optional>
#include <span>

#include "engine/draw/Drawable.h"
#include "engine/scene/Event.h"
#include "engine/skeleton/SkeletonData.h"
#include "engine/skeleton/SkeletonTracks.h"

class BoneFollowers;

// A `Skeleton` shows a figure in the world. The figure faces left, or right with an x scale below 0. `Tint` is its
// colour.
class Skeleton : public Drawable {
 public:
  // A template names the figure through these fields; code uses `Data` instead.
  std::string Figure, Pictures, Look, Clip;
  float Size = 1;
  FIELDS_AFTER(Drawable, Figure, Pictures, Look, Clip, Size)

  // Once a frame, `AdvanceAll` poses all skeletons, moves what follows their bones, and then raises the events that the
  // clips passed. Listeners may do anything, even to the skeleton that calls them.
  static void AdvanceAll();
  // `Advance` moves this skeleton on by hand while game time stands still. With 0 seconds it only shows what has
  // changed.
  void Advance(float seconds);

  const std::shared_ptr<const SkeletonData>& Data() const { return data_; }
  void Data(std::shared_ptr<const SkeletonData> data);  // With new data the skeleton starts anew, at rest.
  float ScaleX() const { return scaleX_; }
  void ScaleX(float scale);

  SkeletonTracks Tracks;
  float TimeScale = 1;
  Event<const TrackEntry&, std::string_view> Events;  // Listeners get the name of each event that a clip passes.

  // Attachments are looked for in the skin that the skeleton wears, then in the default skin.
  const SkeletonSkin* Skin() const { return skin_.get(); }  // The skin is null without a figure.
  bool Skin(std::string_view name);                         // An unknown name changes nothing and returns false.
  void Skin(std::shared_ptr<SkeletonSkin> own);             // Later changes to `own` show when a slot is set again.
  bool HasAttachment(int slot, std::string_view name) const { return FindAttachment(slot, name); }

  struct Slot {
    std::string Attachment;  // The name is empty if the slot shows nothing.
    std::shared_ptr<const Sprite> Picture;
    Color Tint;
  };
  std::span<const Slot> Slots() const { return slots_; }
  // An unknown or empty attachment clears the slot and returns false.
  bool Show(int slot, std::string_view attachment);
  bool Shows(int slot) const;  // `Shows` is also false while a clip has put the attachment away.
  void Paint(int slot, Color tint) { slots_.at(static_cast<size_t>(slot)).Tint = tint; }
  // `Picture` gives the slot's attachment another picture, or none, from now on and for this skeleton only.
  void Picture(int slot, std::shared_ptr<const Sprite> picture);
  void Reset(int slot);  // The slot becomes as it was when the figure was made.

  // `Bone` tells where a bone lies on the skeleton's object, unmirrored.
  const Affine& Bone(int bone) const { return bones_[static_cast<size_t>(bone)]; }
  Affine World() const { return Host().World() * Affine{{scaleX_, 0}, {0, 1}, {}}; }

  void Draw(Painter& painter, const Affine& world) override;
  void DrawSlots(Painter& painter, const Affine& world, size_t from, size_t to) const;
  // The skeleton draws only this many slots, and leaves the rest to other drawables.
  size_t SlotsDrawn = static_cast<size_t>(-1);
  Rect Bounds() const override;

 protected:
  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class BoneFollowers;

  // A `Hold` is the pose in which an object holds a bone: relative to the bone `On`, or to no bone with -1.
  struct Hold {
    static constexpr int Free = -2;
    int On = Free;
    Affine At;
  };
  struct Heard;

  void Pose(float seconds, std::vector<Heard>& heard);
  static void Tell(const std::vector<Heard>& heard);
  void Place(int bone);
  void Aim(float share);
  float GroundSpeed(float seconds);
  const SkeletonSkin::Attachment* FindAttachment(int slot, std::string_view name) const;
  const Sprite* Shown(size_t slot) const;

  std::shared_ptr<const SkeletonData> data_;
  std::vector<BonePose> rest_, pose_;
  std::vector<Affine> bones_;
  std::vector<Hold> holds_;  // by bone

  std::vector<Slot> slots_;
  // For each slot, this is the attachment that a clip shows for the time being.
  std::vector<const std::string*> keyed_;
  std::shared_ptr<const SkeletonSkin> skin_;
  std::shared_ptr<SkeletonSkin> own_;  // `own_` is the same as `skin_` while this skeleton may change that skin.

  Ref<BoneFollowers> followers_;
  float scaleX_ = 1;
  std::optional<Vec2> lastPlace_;  // The skeleton stood here in the world when it was last posed.
  Vec2 velocity_;
};
