/*
 * Stores the keys of all bones end to end in shared arrays, with a track for each keyed bone that
 * marks its stretch. `Read` overwrites only the angles and places that have tracks.
 */
#include "engine/skeleton/SkeletonClip.h"

#include <algorithm>

namespace {

// Keys must be in order of time, and there must be at least one. Before the first and after the
// last, the end value holds. Keys of 10 at 0 and 30 at 2 give 15 at 0.5.
template <class T>
T Between(const float* times, const T* values, uint32_t count, float time) {
  uint32_t next = 0;
  while (next < count && times[next] <= time) ++next;
  if (next == 0) return values[0];
  if (next == count) return values[count - 1];
  const float share = (time - times[next - 1]) / (times[next] - times[next - 1]);
  return values[next - 1] + (values[next] - values[next - 1]) * share;
}

}  // namespace

void SkeletonClip::Turn(int bone, std::vector<std::pair<float, float>> keys) {
  // A track without keys would leave `Between` nothing to read.
  if (keys.empty()) return;
  turns_.push_back(
      {static_cast<uint32_t>(bone), static_cast<uint32_t>(angles_.size()), static_cast<uint32_t>(keys.size())});
  for (const auto& [time, angle] : keys) turnTimes_.push_back(time), angles_.push_back(angle);
}

void SkeletonClip::Move(int bone, std::vector<std::pair<float, Vec2>> keys) {
  if (keys.empty()) return;
  moves_.push_back(
      {static_cast<uint32_t>(bone), static_cast<uint32_t>(places_.size()), static_cast<uint32_t>(keys.size())});
  for (const auto& [time, place] : keys) moveTimes_.push_back(time), places_.push_back(place);
}

void SkeletonClip::Read(float time, std::span<BonePose> pose) const {
  for (const Track& t : turns_) pose[t.Bone].Angle = Between(&turnTimes_[t.First], &angles_[t.First], t.Count, time);
  for (const Track& t : moves_) pose[t.Bone].At = Between(&moveTimes_[t.First], &places_[t.First], t.Count, time);
}
