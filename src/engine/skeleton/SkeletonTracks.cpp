/*
 * Plays clips on tracks and blends them into one pose. A track holds up to four runs; starting a
 * clip pushes a new run, and the older ones play on while it takes over. `Advance` moves the time,
 * collects events, starts what is queued and drops runs that are wholly covered. `Pose` and
 * `Attachments` then read the runs without changing them. References to running entries point into
 * a track's array, where dropping a run moves the others, so they shouldn't be kept past the next
 * change.
 */
#include "engine/skeleton/SkeletonTracks.h"

#include <algorithm>
#include <utility>

namespace {

float Nearer(float degrees) {
  return degrees > 180 || degrees < -180 ? std::remainder(degrees, 360.f) : degrees;  // the short way round
}

}  // namespace

// --- what plays ---

SkeletonTracks::Run& SkeletonTracks::Track::Push(const TrackEntry& entry) {
  // A full track loses its oldest run, even if that one is still fading out.
  if (Length == Depth) DropFirst(1);
  Run& run = Runs[static_cast<size_t>(Length++)];
  run = Run{entry};
  return run;
}

// What was replaced before anybody saw it leaves no trace.
SkeletonTracks::Run& SkeletonTracks::Track::Replace(const TrackEntry& entry) {
  // What was queued was timed for the run that is now replaced.
  Next.reset();
  if (Length && All().back().Fresh) --Length;
  for (Run& run : All()) run.Silent = true;
  return Push(entry);
}

void SkeletonTracks::Track::DropFirst(int count) {
  std::shift_left(Runs.begin(), Runs.begin() + Length, count);
  Length -= count;
}

TrackEntry& SkeletonTracks::Set(int track, const SkeletonClip& clip, bool loop) {
  return tracks_.at(static_cast<size_t>(track)).Replace({.Clip = &clip, .Loop = loop});
}

TrackEntry& SkeletonTracks::QueueEmpty(int track, float mixDuration, float delay) {
  Track& t = tracks_.at(static_cast<size_t>(track));
  t.NextAt = delay;
  if (delay <= 0 && t.Length && t.All().back().Clip) {
    const Run& now = t.All().back();
    const double length = now.Clip->Duration, passes = now.Loop && length > 0 ? std::floor(now.TrackTime / length) : 0;
    // The end of the current pass counts: a loop of 2 seconds at time 5 has done 2 passes and ends
    // at 6, so a mix of 0.5 starts at 5.5. If the result has already gone by, the fade starts in
    // the next `Advance`.
    t.NextAt = std::max(0., (passes + 1) * length - mixDuration + delay);
  }
  return t.Next.emplace(TrackEntry{.MixDuration = mixDuration});
}

void SkeletonTracks::SetEmpty(int track, float mixDuration) {
  Track& t = tracks_.at(static_cast<size_t>(track));
  // A track that is already fading to nothing isn't started again.
  if (Current(track) && t.All().back().Clip) t.Replace({.MixDuration = mixDuration});
}

void SkeletonTracks::SetEmpty(float mixDuration) {
  for (int track = 0; track < Count; ++track) SetEmpty(track, mixDuration);
}

void SkeletonTracks::Clear(int track) { tracks_.at(static_cast<size_t>(track)) = {}; }

TrackEntry* SkeletonTracks::Current(int track) {
  Track& t = tracks_.at(static_cast<size_t>(track));
  return t.Length ? &t.All().back() : nullptr;
}

bool SkeletonTracks::IsCurrent(int track, const SkeletonClip& clip) const {
  const Track& t = tracks_.at(static_cast<size_t>(track));
  return t.Length && t.All().back().Clip == &clip;
}

// --- time ---

void SkeletonTracks::Advance(float seconds, float groundSpeed, std::vector<Passed>& events) {
  if (!shown_)  // nothing to come from yet
    for (Track& track : tracks_)
      for (Run& run : track.All()) run.Mixed = run.MixDuration;
  shown_ = true;
  for (int track = 0; track < Count; ++track)
    if (tracks_[static_cast<size_t>(track)].Length) AdvanceTrack(track, seconds, groundSpeed, events);
}

void SkeletonTracks::AdvanceTrack(int index, float seconds, float groundSpeed, std::vector<Passed>& events) {
  Track& track = tracks_[static_cast<size_t>(index)];
  for (Run& run : track.All()) {
    const double step = seconds * run.TimeScale * run.Pace(groundSpeed);
    // `ClipTime` and `Collect` count on a time of 0 or more: a clip of 2 seconds at 0.5 with a
    // step of -1 first goes up to 2.5 and then back to 1.5.
    if (run.Clip && run.TrackTime + step < 0)  // going backwards, it borrows whole passes
      run.TrackTime += std::ceil(-step / run.Clip->Duration) * run.Clip->Duration;
    const double from = run.TrackTime;
    run.TrackTime += step;
    run.Mixed += seconds;
    run.Fresh = false;
    // `Collect` takes the lower end but not the upper one, so an event on the border between two
    // frames counts once while the direction stays the same.
    if (!run.Silent) Collect(run, index, std::min(from, run.TrackTime), std::max(from, run.TrackTime), events);
  }
  if (Run& last = track.All().back(); track.Next && last.TrackTime >= track.NextAt) {
    // What concerns `last` comes before `Push`, which may shift the array beneath it. Time past
    // the start counts as mixing: 0.1 beyond `NextAt` at a `TimeScale` of 2 is 0.05 seconds.
    const double late = last.TimeScale > 0 ? (last.TrackTime - track.NextAt) / last.TimeScale : 0;
    // A loop must be silent before it is dropped, since collecting its events up to infinity would
    // never end.
    last.Silent = last.Loop;
    Run& next = track.Push(*std::exchange(track.Next, {}));
    next.Mixed = std::min(static_cast<float>(late), seconds);
    next.Fresh = false;
  }
  // The newest run that has wholly taken over hides those before it. If that is an empty run at
  // the end, it goes as well.
  int faded = 0;
  for (int i = 1; i < track.Length; ++i)
    if (track.All()[static_cast<size_t>(i)].Taken() >= 1) faded = i;
  if (!track.All().back().Clip && track.All().back().Taken() >= 1) faded = track.Length;
  // A clip that was let out to the end has passed its last events too.
  for (const Run& run : track.All().first(static_cast<size_t>(faded)))
    if (!run.Silent) Collect(run, index, run.TrackTime, Infinity, events);
  track.DropFirst(faded);
}

void SkeletonTracks::Collect(const Run& run, int track, double from, double to, std::vector<Passed>& events) {
  if (!run.Clip || run.Clip->Events.empty()) return;
  // A length of 0 stands for a single pass, as in a clip that doesn't loop.
  const double length = run.Loop ? run.Clip->Duration : 0;
  // From one pass earlier, since an event at the very end lies where the next pass begins.
  double pass = length > 0 ? std::max(0., std::floor(from / length) - 1) : 0;
  // With a length of 2, a step from 2 to 2.5 starts at pass 0 and so finds an event at time 2.
  do {
    for (const SkeletonClip::Mark& event : run.Clip->Events)
      if (const double at = pass * length + event.Time; at >= from && at < to)
        events.push_back({run, track, event.Name});
  } while (length > 0 && ++pass * length < to);
}

float SkeletonTracks::Run::Pace(float groundSpeed) const {
  constexpr float Slowest = 0.25f, Fastest = 2.5f;  // beyond these, sliding feet look better
  if (!Clip || !Loop || Clip->Stride <= 0 || Clip->Duration <= 0 || groundSpeed == 0) return 1;
  // 120 units in 1.2 seconds are a speed of 100, so a ground speed of 150 gives a pace of 1.5,
  // while 20 gives 0.25 instead of 0.2.
  return std::copysign(std::clamp(std::abs(groundSpeed) * Clip->Duration / Clip->Stride, Slowest, Fastest),
                       groundSpeed);
}

float SkeletonTracks::Run::ClipTime() const {
  const double length = Clip->Duration;
  return static_cast<float>(Loop && length > 0 ? std::fmod(TrackTime, length) : std::min(TrackTime, length));
}

// --- poses ---

float SkeletonTracks::Pose(std::span<const BonePose> rest, std::span<const uint8_t> upper,
                           std::span<BonePose> pose) const {
  // All calls share this buffer, so two threads mustn't pose at the same time.
  static std::vector<BonePose> clip;
  clip.resize(rest.size());
  float travelling = 0;  // how much of what lies below moves over the ground
  float aims = 1;
  for (const Track& track : tracks_) {
    // Each run leaves a share of the figure to those before it; what the first leaves belongs to the lower tracks.
    std::array<float, Track::Depth> shares{};
    float under = 1, travels = 0;
    // From the newest run back, each takes its part of what is left: if the newest is a quarter in
    // and the one before it wholly, their shares are 0.25 and 0.75.
    for (size_t i = static_cast<size_t>(track.Length); i-- > 0;) {
      const float taken = track.Runs[i].Taken();
      shares[i] = under * taken;
      under *= 1 - taken;
    }
    for (size_t i = 0; i < track.All().size(); ++i)
      if (!track.Runs[i].Clip) under += shares[i];
    for (size_t i = 0; i < track.All().size(); ++i) {
      const Run& run = track.Runs[i];
      if (!run.Clip || shares[i] <= 0) continue;
      under += shares[i];
      const bool travelsToo = run.Clip->Stride != 0;
      if (travelsToo) travels += shares[i];
      // Blending one run after another needs shares relative to what is already there: 0.75 / 0.75
      // = 1 for the older run, then 0.25 / 1 for the newer. `travelling` speaks of lower tracks
      // here, as this one is added at the end.
      const float share = shares[i] / under, lower = travelsToo ? share : share * (1 - travelling);
      // A clip that doesn't hold the first bone leaves the aiming as it is.
      if (run.Clip->Holds.front()) aims += (run.Clip->Aims - aims) * share;
      // Starting from rest gives held bones without keys their rest pose and clears what the run
      // before left in the buffer.
      std::ranges::copy(rest, clip.begin());
      run.Clip->Read(run.ClipTime(), clip);
      for (size_t b = 0; b < pose.size(); ++b) {
        const float amount = run.Clip->Holds[b] ? upper[b] ? share : lower : 0;
        pose[b].At += (clip[b].At - pose[b].At) * amount;
        // From 170 to -170 the difference is -340, which becomes a turn of 20.
        pose[b].Angle += Nearer(clip[b].Angle - pose[b].Angle) * amount;
      }
    }
    travelling += (1 - travelling) * travels;
  }
  return aims;
}

void SkeletonTracks::Attachments(std::span<const std::string*> shown) const {
  for (const Track& track : tracks_)
    for (int i = 0; i < track.Length; ++i) {
      const Run& run = track.Runs[static_cast<size_t>(i)];
      const bool fades = i + 1 < track.Length;
      // With a threshold of 0 the attachments go as soon as another run follows; with 0.5 they
      // stay until that one is half in.
      if (!run.Clip || (fades && track.Runs[static_cast<size_t>(i) + 1].Taken() >= run.AttachmentThreshold)) continue;
      // Later changes and higher tracks overwrite what came before, and a slot that no change has
      // reached keeps what the caller put in. The pointers lead into the clips, which must outlive
      // them.
      for (const SkeletonClip::Change& change : run.Clip->Changes)
        if (change.Time <= run.ClipTime()) shown[static_cast<size_t>(change.Slot)] = &change.Attachment;
    }
}
