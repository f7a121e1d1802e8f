#pragma once

#include <array>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "engine/skeleton/SkeletonClip.h"

// A `TrackEntry` is one run of a clip on a track. The caller who starts it may change its fields until the next frame,
// and later through `Current`.
struct TrackEntry {
  const SkeletonClip* Clip = nullptr;  // Without a clip, the track lets the lower tracks show.
  bool Loop = false;
  float TimeScale = 1;
  double TrackTime = 0;   // The time goes on past the end, where a clip that doesn't loop rests in its last pose.
  float MixDuration = 0;  // The clip takes this many seconds to take over from what played before.
  float AttachmentThreshold = 0;  // The clip's attachments still show during this share of its fading out.
};

// `SkeletonTracks` plays a figure's clips on six tracks. A higher track overrides lower ones on the bones that its clip
// holds.
class SkeletonTracks {
 public:
  static constexpr int Count = 6;

  struct Passed {
    TrackEntry Entry;
    int Track;
    std::string_view Name;
  };

  TrackEntry& Set(int track, const SkeletonClip& clip, bool loop);
  // `QueueEmpty` fades the track out `delay` seconds after the start of its current clip. With a delay of 0, the fading
  // ends together with the clip.
  TrackEntry& QueueEmpty(int track, float mixDuration, float delay = 0);
  void SetEmpty(int track, float mixDuration);
  void SetEmpty(float mixDuration);  // This overload fades out every track.
  void Clear(int track);             // `Clear` empties the track at once, without fading.

  TrackEntry* Current(int track);  // The entry is null when nothing plays.
  bool IsCurrent(int track, const SkeletonClip& clip) const;

  // `Advance` adds to `events` what the clips passed on the way, in order, each event once per pass however fast the
  // clip runs. A loop that travels keeps up with `groundSpeed`, so that the feet don't slide: below 0 it runs
  // backwards, and at 0 it runs at its own speed.
  void Advance(float seconds, float groundSpeed, std::vector<Passed>& events);
  // `pose` comes in at rest and leaves as the clips have it. The result is how far the clips let the figure aim.
  float Pose(std::span<const BonePose> rest, std::span<const uint8_t> upper, std::span<BonePose> pose) const;
  // `Attachments` fills in, for each slot, what the clips want it to show.
  void Attachments(std::span<const std::string*> shown) const;

 private:
  struct Run : TrackEntry {
    float Mixed = 0;      // The run has been mixing in for this many seconds.
    bool Silent = false;  // A silent run was broken off, and its events no longer count.
    bool Fresh = true;    // A fresh run hasn't been shown yet.

    float Pace(float groundSpeed) const;
    float Taken() const { return Mixed < MixDuration ? Mixed / MixDuration : 1; }
    float ClipTime() const;
  };
  // The newest run stands last; those before it are fading out.
  struct Track {
    static constexpr int Depth = 4;
    std::array<Run, Depth> Runs;
    int Length = 0;
    std::optional<TrackEntry> Next;
    double NextAt = 0;  // `Next` starts when the newest run reaches this track time.

    std::span<Run> All() { return {Runs.data(), static_cast<size_t>(Length)}; }
    std::span<const Run> All() const { return {Runs.data(), static_cast<size_t>(Length)}; }
    Run& Push(const TrackEntry& entry);
    Run& Replace(const TrackEntry& entry);
    void DropFirst(int count);
  };

  void AdvanceTrack(int index, float seconds, float groundSpeed, std::vector<Passed>& events);
  static void Collect(const Run& run, int track, double from, double to, std::vector<Passed>& events);

  std::array<Track, Count> tracks_;
  bool shown_ = false;
};
