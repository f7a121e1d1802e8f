#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/skeleton/SkeletonClip.h"
#include "engine/skeleton/SkeletonSkin.h"

class Atlas;

// `SkeletonData` is what all figures of one kind share: bones in a tree, slots from back to front, skins and clips.
//
// The file Anims/NAME.json is what the drawing kit exports: points, y down, angles clockwise, from the parent bone,
// parents first. Loaded, it is map units, y up, counter-clockwise.
//   "bones"   [[name, parent, x, y, angle], ...] at rest
//   "slots"   [[name, bone, attachment], ...]; without a third text it shows at first what is named like the slot
//   "skins"   {skin: {slot: {attachment: sprite, ...}, ...}}; where a slot has anything but an object, the sprite
//             "SKIN/SLOT" is named like the slot. A sprite's pivot lies on the bone. What the skin "default" has
//             everybody can show; without it, "default" is all skins together, later ones over earlier ones
//   "points"  {name: [bone, x, y]}   "boxes"  {name: [bone, x, y, width, height]}
//   "clips"   {name: {"time": 1.2, "stride": 120, "events": [[time, name], ...],
//                     "turn": {bone: [[time, angle], ...]}, "move": {bone: [[time, x, y], ...]},
//                     "show": {slot: [[time, attachment], ...]}, "only": [bone, ...], "aims": 0.5}}
//             A clip holds the whole figure, with "only" these bones and what hangs from them
//   "scale"   the size at which the rules ask for this figure, 1 if left out
//
// Some bones have a meaning. Once something drives `aim_target`, `aim` turns with its left side towards it (without
// one `gun1` and `gun2`) and `head` half as far, all times the clips' "aims". `guard` and the `shield` on it turn most
// of the way back, so that a shield stays upright and in front. Over a clip that travels, one that doesn't leaves the
// legs alone: it moves what hangs from `aim`, where that holds `gun1`, else `body` and what hangs from it.
class SkeletonData {
 public:
  struct Bone {
    std::string Name;
    int Parent;
    BonePose Rest;
  };
  struct Slot {
    std::string Name;
    int Bone;
    std::string Attachment;
  };
  struct Point {
    std::string Name;
    int Bone;
    Vec2 At;
  };
  struct Box {
    std::string Name;
    int Bone;
    Rect Area;
  };
  struct Aimed {
    int Bone;
    float Share;  // The bone turns by this share of the angle to the target.
  };

  std::vector<Bone> Bones;
  std::vector<Slot> Slots;
  std::vector<std::shared_ptr<const SkeletonSkin>> Skins;  // The skin "default" comes first.
  std::shared_ptr<const SkeletonSkin> Common;              // Every figure wears this skin below its own.
  std::vector<Point> Points;
  std::vector<Box> Boxes;
  std::vector<SkeletonClip> Clips;

  std::shared_ptr<const Atlas> Pictures;
  float UnitsPerPoint = 1;  // This is the scale of the figure's pictures.
  int AimTarget = -1;
  std::vector<Aimed> Aim;      // The angle to the target is measured at the first of these bones.
  std::vector<int> AimTurns;   // These are all the bones that aiming moves.
  std::vector<uint8_t> Upper;  // For each bone, this tells whether other clips may move it while the legs run.

  // `Load` gives null if there is no such file. The rules ask for a quarter of a figure's size, so at a scale of 0.25
  // the figure stands as drawn.
  static std::shared_ptr<const SkeletonData> Load(std::string_view name, std::string_view atlas, float scale = 0.25f);
  // `Parse` logs the fault and gives null if the document can't be used.
  static std::shared_ptr<const SkeletonData> Parse(std::string_view json, const Atlas* pictures, float scale = 0.25f);

  int FindBone(std::string_view name) const;  // An unknown bone or slot gives -1.
  int FindSlot(std::string_view name) const;
  // This search and those below give null for an unknown name.
  std::shared_ptr<const SkeletonSkin> FindSkin(std::string_view name) const;
  const SkeletonClip* FindClip(std::string_view name) const;
  const Point* FindPoint(std::string_view name) const;
  const Box* FindBox(std::string_view name) const;

 private:
  friend class SkeletonReader;
  void PrepareAim();
};
