#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <vector>

#include "engine/base/Math.h"

// Where a bone lies on its parent.
struct BonePose {
  Vec2 At;
  float Angle = 0;
};

// A movement: keys of single bones, and what happens on the way. It holds the whole figure, at rest where it has no
// keys, unless it is made for a part of it.
class SkeletonClip {
 public:
  struct Mark {
    float Time;
    std::string Name;
  };
  // From this time on the slot shows another attachment, or none.
  struct Change {
    float Time;
    int Slot;
    std::string Attachment;
  };

  std::string Name;
  float Duration = 0;
  float Stride = 0;             // how far the ground moves meanwhile; 0 for who stays where he is
  float Aims = 1;               // how far the figure turns to its target meanwhile, from 0 to 1
  std::vector<Mark> Events;     // by time
  std::vector<Change> Changes;  // by time
  std::vector<uint8_t> Holds;   // by bone

  // Keys of one bone, by time. Between them it goes straight.
  void Turn(int bone, std::vector<std::pair<float, float>> keys);
  void Move(int bone, std::vector<std::pair<float, Vec2>> keys);

  // Writes the bones that have keys.
  void Read(float time, std::span<BonePose> pose) const;

 private:
  struct Track {
    uint32_t Bone, First, Count;
  };
  std::vector<Track> turns_, moves_;
  std::vector<float> turnTimes_, moveTimes_, angles_;
  std::vector<Vec2> places_;
};
