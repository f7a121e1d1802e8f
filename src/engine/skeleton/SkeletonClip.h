#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <vector>

#include "engine/base/Math.h"

// A `BonePose` says where a bone lies on its parent.
struct BonePose {
  Vec2 At;
  float Angle = 0;
};

// A clip is a movement: keys of single bones, and what happens on the way. Unless it is made for a part of the figure,
// it holds all bones, and those without keys stay at rest.
class SkeletonClip {
 public:
  struct Mark {
    float Time;
    std::string Name;
  };
  // From `Time` on the slot shows another attachment, or none.
  struct Change {
    float Time;
    int Slot;
    std::string Attachment;
  };

  std::string Name;
  float Duration = 0;
  float Stride = 0;             // The figure covers this much ground during the clip; 0 means that it stays in place.
  float Aims = 1;               // During the clip the figure turns this far to its target, from 0 to 1.
  std::vector<Mark> Events;     // Events are sorted by time.
  std::vector<Change> Changes;  // Changes are sorted by time.
  std::vector<uint8_t> Holds;   // For each bone, this tells whether the clip holds it.

  // These set the keys of one bone, sorted by time. Between two keys the bone moves linearly.
  void Turn(int bone, std::vector<std::pair<float, float>> keys);
  void Move(int bone, std::vector<std::pair<float, Vec2>> keys);

  // `Read` writes the pose of the bones that have keys, and leaves the others alone.
  void Read(float time, std::span<BonePose> pose) const;

 private:
  struct Track {
    uint32_t Bone, First, Count;
  };
  std::vector<Track> turns_, moves_;
  std::vector<float> turnTimes_, moveTimes_, angles_;
  std::vector<Vec2> places_;
};
