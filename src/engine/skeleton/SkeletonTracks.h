#pragma once

#include <array>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "engine/skeleton/SkeletonClip.h"

// One run of a clip on a track. Whoever starts it may change these until the next frame, and later through `Current`.
struct TrackEntry {
  const SkeletonClip* Clip = nullptr;  // without one the track lets go of what lies below
  bool Loop = false;
  float TimeScale = 1;
  double TrackTime = 0;           // goes on past the end; a clip that doesn't loop rests in its last pose
  float MixDuration = 0;          // seconds until it has taken over from what was there before
  float AttachmentThreshold = 0;  // share of its own fading during which its attachments still show
};

// What a figure does, on six tracks. Higher ones lie over lower ones, as far as their clips hold the figure.
class SkeletonTracks {
 public:
  static constexpr int Count = 6;

  struct Passed {
    TrackEntry Entry;
    int Track;
    std::string_view Name;
  };

  TrackEntry& Set(int track, const SkeletonClip& clip, bool loop);
  // Lets go after what plays there now: `delay` seconds after its start, or with 0 so that the fading ends with it.
  TrackEntry& QueueEmpty(int track, float mixDuration, float delay = 0);
  void SetEmpty(int track, float mixDuration);
  void SetEmpty(float mixDuration);  // on every track
  void Clear(int track);             // at once

  TrackEntry* Current(int track);  // null when nothing plays
  bool IsCurrent(int track, const SkeletonClip& clip) const;

  // Adds what the clips passed on the way, in order; each event once per pass, however fast it goes.
  // A loop that travels keeps up with `groundSpeed`, so that its feet don't slide: below 0 it runs backwards, and for
  // a figure that stays where it is, at its own speed.
  void Advance(float seconds, float groundSpeed, std::vector<Passed>& events);
  // `pose` comes at rest and leaves as the clips have it. The answer is how far they let the figure aim.
  float Pose(std::span<const BonePose> rest, std::span<const uint8_t> upper, std::span<BonePose> pose) const;
  // What the clips want the slots to show, by slot.
  void Attachments(std::span<const std::string*> shown) const;

 private:
  struct Run : TrackEntry {
    float Mixed = 0;      // seconds of its own mixing
    bool Silent = false;  // broken off: its events don't count any more
    bool Fresh = true;    // not shown yet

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
    double NextAt = 0;  // of the newest run's track time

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
