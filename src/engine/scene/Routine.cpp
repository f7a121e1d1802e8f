/*
 * Runs coroutines across frames. `Start` gives a routine a place and runs it to its first wait,
 * where `Wait::await_suspend` records the waiting frame in that place and files a `Rest` under its
 * kind of wait. The three phases collect the rests that are due and pass them to `ResumeAll`,
 * which resumes the routines in order of id. Stopping a routine doesn't search the lists for its
 * rests: they stay until due and are then skipped, as the id or the wait count no longer matches.
 */
#include "engine/scene/Routine.h"

#include <algorithm>
#include <deque>
#include <optional>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Phases.h"
#include "engine/scene/Time.h"

namespace {

// That a routine rests, and until when. Void once it has gone on or ended.
struct Rest {
  uint64_t Id;
  uint32_t Wait;
  double Due = 0;
};

struct Place {
  uint64_t Id = 0;  // counts the starts, then names this place; 0 while free
  std::optional<Routine> Work;
  Routine::Frame Leaf;        // the innermost routine that rests
  const Wait* For = nullptr;  // lies in that routine's frame
  uint32_t Waits = 0;
  Component* Owner = nullptr;
  uint64_t Newer = 0, Older = 0;  // of the same owner
  bool Active = false, Stopped = false;
  std::vector<Rest> Awaited;
};

constexpr int PlaceBits = 20;

// Rests that wait for a clock, the earliest on top.
class Heap {
 public:
  void Push(const Rest& rest) {
    rests_.push_back(rest);
    // `greater` turns the usual largest-first heap round, so the front holds the smallest `Due`.
    std::ranges::push_heap(rests_, std::greater(), &Rest::Due);
  }
  void TakeDue(double now, std::vector<Rest>& due) {
    while (!rests_.empty() && rests_.front().Due <= now) {
      due.push_back(rests_.front());
      std::ranges::pop_heap(rests_, std::greater(), &Rest::Due);
      rests_.pop_back();
    }
  }

 private:
  std::vector<Rest> rests_;
};

// Moves what is due by this frame out of a list that isn't sorted.
void TakeDueFrames(std::vector<Rest>& from, std::vector<Rest>& due) {
  const auto now = static_cast<double>(Time::Frame());
  // The partition moves those still waiting to the front, so the returned range is the due tail.
  // Its order doesn't matter, since `ResumeAll` sorts by id.
  const auto rest = std::ranges::partition(from, [now](const Rest& r) { return r.Due > now; });
  due.insert(due.end(), rest.begin(), rest.end());
  from.erase(rest.begin(), rest.end());
}

}  // namespace

struct Routines::Scheduler {
  // A deque keeps its elements where they are when it grows at the end, so a `Place&` stays valid
  // while the routine it runs starts others.
  std::deque<Place> Places;
  std::vector<uint32_t> Free;
  uint64_t Starts = 0;
  Heap Scaled, Real;
  std::vector<Rest> Frames, Steps, Ends, Conditions, Released;

  Place* Find(uint64_t id) {
    const size_t place = id & ((1 << PlaceBits) - 1);
    return id && place < Places.size() && Places[place].Id == id ? &Places[place] : nullptr;
  }

  uint64_t Start(Component& owner, Routine routine) {
    if (!owner.Live()) return 0;
    if (Free.empty()) {
      Free.push_back(static_cast<uint32_t>(Places.size()));
      Places.emplace_back();
    }
    const uint32_t index = Free.back();
    Free.pop_back();

    Place& place = Places[index];
    // The count of starts sits above the 20 bits of the index, so later starts have greater ids
    // and a reused place gets a new one. Start 3 in place 5 gives 3 * 1048576 + 5 = 3145733.
    const uint64_t id = (++Starts << PlaceBits) | index;
    place.Id = id;
    place.Leaf = routine.frame_;
    place.Leaf.promise().Id = id;
    place.Work = std::move(routine);
    place.Owner = &owner;
    place.Older = owner.routines_;
    if (Place* const older = Find(place.Older)) older->Newer = id;
    owner.routines_ = id;
    Resume(place);
    return id;
  }

  // Runs a routine to its next wait.
  void Resume(Place& place) {
    place.Active = true;
    place.Leaf.resume();
    place.Active = false;
    const Routine::Frame root = place.Work->frame_;
    if (root.done() && root.promise().Thrown) Phases::Report(*place.Owner, "routine", root.promise().Thrown);
    if (place.Stopped)
      Release(place);
    else if (root.done())
      End(place);
  }

  // One that stops itself is only marked, and released after it has come to rest.
  void End(Place& place) {
    if (place.Stopped) return;
    place.Stopped = true;
    // Unlinking happens at once, even for a routine that is still running, so the loop in
    // `StopRoutines` reaches the next older one.
    if (Place* const newer = Find(place.Newer))
      newer->Older = place.Older;
    else
      place.Owner->routines_ = place.Older;
    if (Place* const older = Find(place.Older)) older->Newer = place.Newer;
    if (!place.Active) Release(place);
  }

  void Release(Place& place) {
    Released.insert(Released.end(), place.Awaited.begin(), place.Awaited.end());
    const auto index = static_cast<uint32_t>(place.Id & ((1 << PlaceBits) - 1));
    const std::optional<Routine> work = std::move(place.Work);  // the end of its locals may start or stop others
    // The place is cleared and listed as free before `work` is destroyed at the closing brace. By
    // then the old id finds nothing, and a routine started by those destructors may take the
    // place.
    place = {};
    Free.push_back(index);
  }

  // Asking may end the routine, and the question lies in its frame.
  bool Holds(Place& place) {
    bool holds = false;
    place.Active = true;
    try {
      holds = place.For->Condition();
    } catch (...) {
      // A condition that throws counts as not met, so it is asked again in a later frame.
      Phases::Report(*place.Owner, "condition", std::current_exception());
    }
    place.Active = false;
    return holds;
  }

  void ResumeAll(std::vector<Rest>& due) {
    std::ranges::sort(due, {}, &Rest::Id);
    for (const Rest& rest : due) {
      Place* const place = Find(rest.Id);
      if (!place || place->Stopped || place->Waits != rest.Wait) continue;
      const bool goesOn = place->For->For != Wait::Kind::Until || Holds(*place);
      if (place->Stopped)
        Release(*place);
      else if (goesOn)
        Resume(*place);
      else
        Conditions.push_back({rest.Id, rest.Wait, static_cast<double>(Time::Frame()) + 1});
    }
    due.clear();
  }
};

// Never destroyed: components may still stop their routines while the program ends.
Routines::Scheduler& Routines::Get() {
  static Scheduler& scheduler = *new Scheduler;
  return scheduler;
}

std::coroutine_handle<> Routine::promise_type::Ended::await_suspend(Frame frame) const noexcept {
  const Frame outer = frame.promise().Waiting;
  // Returning the outer frame resumes it directly; without one, control goes back to `Resume`.
  return outer ? std::coroutine_handle<>(outer) : std::noop_coroutine();
}

bool Wait::await_suspend(::Routine::Frame frame) {
  Routines::Scheduler& all = Routines::Get();
  Place* const place = all.Find(frame.promise().Id);
  if (!place || place->Stopped) return true;
  // False means going on without a rest: an id that finds no place has nobody left to release the
  // waiter.
  if (For == Kind::Routine && !all.Find(Other)) return false;
  place->Leaf = frame;
  place->For = this;
  const auto thisFrame = static_cast<double>(Time::Frame());
  const auto rest = [&](double due) { return Rest{place->Id, place->Waits, due}; };
  ++place->Waits;
  // The first three kinds need a positive amount, and otherwise become a wait of one frame:
  // `Seconds(0)` in frame 10 is due in frame 11. The comparison relies on the order of the values
  // in `Kind`.
  switch (Amount > 0 || For > Kind::RealSeconds ? For : Kind::Frames) {
    case Kind::Frames:
      all.Frames.push_back(rest(thisFrame + std::max(Amount, 1.0)));
      break;
    case Kind::Seconds:
      all.Scaled.Push(rest(Time::Now() + Amount));
      break;
    case Kind::RealSeconds:
      all.Real.Push(rest(Time::RealNow() + Amount));
      break;
    case Kind::EndOfFrame:
      all.Ends.push_back(rest(0));
      break;
    case Kind::Step:
      all.Steps.push_back(rest(0));
      break;
    case Kind::Until:
      all.Conditions.push_back(rest(thisFrame + 1));
      break;
    case Kind::Routine:
      all.Find(Other)->Awaited.push_back(rest(0));
      break;
  }
  return true;
}

bool RoutineHandle::Running() const {
  const Place* const place = Routines::Get().Find(id_);
  return place && !place->Stopped;
}

void RoutineHandle::Stop() const {
  if (Place* const place = Routines::Get().Find(id_)) Routines::Get().End(*place);
}

RoutineHandle Component::StartRoutine(Routine routine) {
  return RoutineHandle(Routines::Get().Start(*this, std::move(routine)));
}

void Component::StopRoutines() {
  Routines::Scheduler& all = Routines::Get();
  while (Place* const place = all.Find(routines_)) all.End(*place);
}

void Routines::ResumeFrame() {
  Scheduler& all = Get();
  static std::vector<Rest> due;
  all.Scaled.TakeDue(Time::Now(), due);
  all.Real.TakeDue(Time::RealNow(), due);
  TakeDueFrames(all.Frames, due);
  TakeDueFrames(all.Conditions, due);
  do {  // the end of one may be what another waits for
    // `Released` is emptied only here, so whoever waits for a routine that ended in a physics step
    // or at the end of the frame goes on at the next `ResumeFrame`.
    due.insert(due.end(), all.Released.begin(), all.Released.end());
    all.Released.clear();
    all.ResumeAll(due);
  } while (!all.Released.empty());
}

void Routines::ResumeStep() {
  // The list is taken out first, so a routine that waits for another step lands in the emptied
  // list and rests until the next call.
  std::vector<Rest> due = std::exchange(Get().Steps, {});
  Get().ResumeAll(due);
}

void Routines::ResumeEndOfFrame() {
  std::vector<Rest> due = std::exchange(Get().Ends, {});
  Get().ResumeAll(due);
}
