#pragma once

#include <optional>
#include <span>

#include "engine/draw/Drawable.h"
#include "engine/scene/Event.h"
#include "engine/skeleton/SkeletonData.h"
#include "engine/skeleton/SkeletonTracks.h"

class BoneFollowers;

// A figure in the world. It faces left; mirrored, with an x scale below 0, right. `Tint` is its colour.
class Skeleton : public Drawable {
 public:
  // What a template gives it; code uses `Data` instead.
  std::string Figure, Pictures, Look, Clip;
  float Size = 1;
  FIELDS_AFTER(Drawable, Figure, Pictures, Look, Clip, Size)

  // Once a frame: all poses, what follows their bones, then the events that the clips passed. Listeners may do
  // anything, with this skeleton too.
  static void AdvanceAll();
  // By hand while game time stands still. 0 shows what has changed.
  void Advance(float seconds);

  const std::shared_ptr<const SkeletonData>& Data() const { return data_; }
  void Data(std::shared_ptr<const SkeletonData> data);  // starts anew, at rest
  float ScaleX() const { return scaleX_; }
  void ScaleX(float scale);

  SkeletonTracks Tracks;
  float TimeScale = 1;
  Event<const TrackEntry&, std::string_view> Events;  // a clip passed the event of this name

  // Clothes. Attachments are looked for in the skin it wears, then in the default one.
  const SkeletonSkin* Skin() const { return skin_.get(); }  // none without a figure
  bool Skin(std::string_view name);                         // false, and nothing changes, without such a skin
  void Skin(std::shared_ptr<SkeletonSkin> own);             // what is changed in it shows when a slot is set again
  bool HasAttachment(int slot, std::string_view name) const { return FindAttachment(slot, name); }

  struct Slot {
    std::string Attachment;  // none when empty
    std::shared_ptr<const Sprite> Picture;
    Color Tint;
  };
  std::span<const Slot> Slots() const { return slots_; }
  bool Show(int slot, std::string_view attachment);  // one that it lacks, or none, clears the slot and is false
  bool Shows(int slot) const;                        // false too while a clip has put the attachment away
  void Paint(int slot, Color tint) { slots_.at(static_cast<size_t>(slot)).Tint = tint; }
  // Gives what the slot shows another picture, or none, from now on and for this skeleton only.
  void Picture(int slot, std::shared_ptr<const Sprite> picture);
  void Reset(int slot);  // as the figure was made

  // Where a bone lies on the skeleton's object, unmirrored.
  const Affine& Bone(int bone) const { return bones_[static_cast<size_t>(bone)]; }
  Affine World() const { return Host().World() * Affine{{scaleX_, 0}, {0, 1}, {}}; }

  void Draw(Painter& painter, const Affine& world) override;
  void DrawSlots(Painter& painter, const Affine& world, size_t from, size_t to) const;
  size_t SlotsDrawn = static_cast<size_t>(-1);  // whatever comes after them is left to others
  Rect Bounds() const override;

 protected:
  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class BoneFollowers;

  // Where an object holds a bone: on another bone, or on none with -1.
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
  std::vector<const std::string*> keyed_;  // by slot: the attachment that a clip shows for the time being
  std::shared_ptr<const SkeletonSkin> skin_;
  std::shared_ptr<SkeletonSkin> own_;  // the same, while it is this skeleton's to change

  Ref<BoneFollowers> followers_;
  float scaleX_ = 1;
  std::optional<Vec2> lastPlace_;  // in the world, when it was last posed
  Vec2 velocity_;
};
