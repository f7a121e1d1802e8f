#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/skeleton/SkeletonClip.h"
#include "engine/skeleton/SkeletonSkin.h"

class Atlas;

// What all figures of one kind share: bones in a tree, slots from back to front, skins and clips.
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
    float Share;  // of the angle to the target
  };

  std::vector<Bone> Bones;
  std::vector<Slot> Slots;
  std::vector<std::shared_ptr<const SkeletonSkin>> Skins;  // "default" comes first
  std::shared_ptr<const SkeletonSkin> Common;              // what everybody wears below his own
  std::vector<Point> Points;
  std::vector<Box> Boxes;
  std::vector<SkeletonClip> Clips;

  std::shared_ptr<const Atlas> Pictures;
  float UnitsPerPoint = 1;  // of its pictures
  int AimTarget = -1;
  std::vector<Aimed> Aim;      // the first one's place is where the angle is taken
  std::vector<int> AimTurns;   // every bone that aiming moves
  std::vector<uint8_t> Upper;  // by bone: free on the run

  // Null when there is no such file. Rules ask for a quarter of a figure's size: at a scale of 0.25 it stands as drawn.
  static std::shared_ptr<const SkeletonData> Load(std::string_view name, std::string_view atlas, float scale = 0.25f);
  // Null, and logged, when it can't be used.
  static std::shared_ptr<const SkeletonData> Parse(std::string_view json, const Atlas* pictures, float scale = 0.25f);

  int FindBone(std::string_view name) const;  // -1 when missing
  int FindSlot(std::string_view name) const;
  std::shared_ptr<const SkeletonSkin> FindSkin(std::string_view name) const;  // null when missing, so with the rest
  const SkeletonClip* FindClip(std::string_view name) const;
  const Point* FindPoint(std::string_view name) const;
  const Box* FindBox(std::string_view name) const;

 private:
  friend class SkeletonReader;
  void PrepareAim();
};
