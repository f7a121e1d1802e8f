/*
 * Keeps the triggers that have entered in one list and turns their overlaps into contacts recorded
 * on both sides. `BeginStep` has to run before anything moves, since sweeping triggers need a
 * start for their way. In `Step`, the others go through `Look`, which only collects pairs to be
 * sorted and acted on later, while sweeping ones go through `Fly`, which replays their way. Hooks
 * may switch triggers off or move them, so a pair is checked again right before its turn. The
 * lists are shared, so a hook must not call `Step`.
 */
#include "engine/physics/TriggerWorld.h"

#include <algorithm>
#include <array>
#include <bit>
#include <tuple>

#include "engine/base/Log.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Phases.h"

namespace {

// Pointers are safe within a step: what is destroyed keeps its memory until the frame is over, and `Since` shows
// whether a trigger was switched off in the meantime, even if it is in use again.
struct Pair {
  Trigger *A, *B;
  uint64_t SinceA, SinceB;

  // The trigger switched on earlier comes first, so two triggers give the same pair from either
  // side: 9 and 4 become 4 and 9, just as 4 and 9 do.
  Pair(Trigger& a, Trigger& b) : A(&a), B(&b), SinceA(a.Since()), SinceB(b.Since()) {
    if (SinceB < SinceA) {
      std::swap(A, B);
      std::swap(SinceA, SinceB);
    }
  }
  bool On() const { return A->Since() == SinceA && B->Since() == SinceB; }
  bool Overlap() const { return A->InWorld().Overlaps(B->InWorld()); }
};

struct OnTheWay {
  float Share;
  uint64_t Since;
  Trigger* Who;
};

std::array<Layers::Mask, Layers::Most> meetings{};
std::vector<Trigger*> on;
std::vector<Pair> left, came, flying;
std::vector<OnTheWay> ahead;
Layers::Mask standing = 0;  // layers with triggers that don't sweep

// The layer is a mask with one bit, so 8 leads to entry 3. An empty mask has to be caught first,
// as its 32 trailing zeros would point past the array.
Layers::Mask MeetingsOf(const Trigger& t) { return t.Layer() ? meetings[std::countr_zero(t.Layer())] : 0; }

// A pair of which both moved was found twice.
void Sort(std::vector<Pair>& pairs) {
  const auto order = [](const Pair& p) { return std::tuple(p.SinceA, p.SinceB); };
  std::ranges::sort(pairs, {}, order);
  const auto twice = std::ranges::unique(pairs, {}, order);
  pairs.erase(twice.begin(), twice.end());
}

Rect Around(const Rect& a, const Rect& b) {
  const Vec2 low{std::min(a.x, b.x), std::min(a.y, b.y)}, x = a.Max(), y = b.Max();
  return Rect::Between(low, {std::max(x.x, y.x), std::max(x.y, y.y)});
}

}  // namespace

void TriggerWorld::Meetings(std::initializer_list<std::pair<std::string_view, std::string_view>> categories) {
  meetings.fill(0);
  for (const auto& [one, other] : categories) {
    const int a = Layers::Find(one), b = Layers::Find(other);
    if (a < 0 || b < 0) {
      Log::Error("no layer " + std::string(a < 0 ? one : other));
      continue;
    }
    meetings[a] |= Layers::Only(b);
    meetings[b] |= Layers::Only(a);
  }
}

void TriggerWorld::Enter(Trigger& trigger) {
  trigger.place_ = static_cast<int>(on.size());
  on.push_back(&trigger);
  // One less than the current count makes the next `Step` look at a standing trigger even if it
  // never moves.
  trigger.settled_ = trigger.Changes() - 1;
  trigger.flying_ = false;
}

void TriggerWorld::Leave(Trigger& trigger) {
  // The last trigger fills the gap, which spares moving the rest but leaves `on` unordered; `Step`
  // therefore sorts its pairs.
  on.back()->place_ = trigger.place_;
  on[trigger.place_] = on.back();
  on.pop_back();
  while (!trigger.contacts_.empty()) Part(trigger, *trigger.contacts_.front().With);
}

void TriggerWorld::BeginStep() {
  for (Trigger* const t : on)
    if (t->Sweep && !t->flying_) t->SweepFrom(t->Flier().Position());
}

void TriggerWorld::Step() {
  left.clear();
  came.clear();
  flying.clear();
  standing = 0;
  for (Trigger* const t : on) {
    if (t->Sweep)
      flying.emplace_back(*t, *t);
    else
      standing |= t->Layer();
  }
  for (Trigger* const t : on)
    if (!t->Sweep && t->settled_ != t->Changes()) Look(*t);
  // Doubles must be gone before anything is acted on: a second `Part` would search for a contact
  // that no longer exists.
  Sort(left);
  Sort(came);
  Sort(flying);
  for (const Pair& p : left)
    if (p.On()) Part(*p.A, *p.B);
  for (const Pair& p : came)
    if (p.On() && p.Overlap()) Meet(*p.A, *p.B);
  for (const Pair& p : flying)
    if (p.On()) Fly(*p.A);
}

void TriggerWorld::Look(Trigger& t) {
  t.settled_ = t.Changes();
  // Contacts with sweeping triggers are left to the end of `Fly`.
  for (const auto& contact : t.contacts_)
    if (const Pair pair(t, *contact.With); !contact.With->Sweep && !pair.Overlap()) left.push_back(pair);
  const Layers::Mask layers = MeetingsOf(t) & standing;
  if (!layers) return;
  Trigger::All().ForEachNear(t.Bounds(), layers, [&](Collider& c) {
    Trigger& other = static_cast<Trigger&>(c);
    if (&other != &t && !other.Sweep && !Knows(t, other))
      if (const Pair pair(t, other); pair.Overlap()) came.push_back(pair);
    return true;
  });
}

void TriggerWorld::Fly(Trigger& t) {
  const uint64_t since = t.Since();
  Object& mover = t.Flier();
  const Vec3 end = mover.LocalPosition();
  const Vec2 to = mover.Position(), from = t.flying_ ? t.last_ : to, way = to - from;
  t.flying_ = true;
  t.last_ = to;

  // The shape is taken as it is at the end and moved back, so a turn during the step isn't swept.
  const Shape start = t.InWorld().MovedBy(-way);
  const Layers::Mask layers = MeetingsOf(t);
  ahead.clear();
  Trigger::All().ForEachNear(Around(start.Bounds(), t.Bounds()), layers, [&](Collider& c) {
    Trigger& other = static_cast<Trigger&>(c);
    if (&other != &t && !Knows(t, other))
      if (const auto share = start.Meets(other.InWorld(), way)) ahead.push_back({*share, other.Since(), &other});
    return true;
  });
  std::ranges::sort(ahead, {}, [](const OnTheWay& o) { return std::tuple(o.Share, o.Since); });

  for (const OnTheWay& next : ahead) {
    if (next.Who->Since() != next.Since) continue;
    // Hooks see the mover where it touches: on a way from 0 to 10, a share of 0.3 puts it at 3.
    mover.Position(from + way * next.Share);
    const Vec3 contact = mover.Position();
    Meet(t, *next.Who);
    if (t.Since() != since) return;
    if (mover.Position() != contact) {  // the call has put it elsewhere
      // The next flight starts from the new place, and the old end isn't restored.
      t.last_ = mover.Position();
      return;
    }
  }
  if (!ahead.empty()) mover.LocalPosition(end);

  const auto behind = [&t] {
    return std::ranges::find_if(t.contacts_,
                                [&t](const Trigger::Contact& c) { return !t.InWorld().Overlaps(c.With->InWorld()); });
  };
  // What was met on the way but lies behind at the end is left in the same step. The search starts
  // over each time, as an exit hook may change the list.
  for (auto c = behind(); c != t.contacts_.end(); c = behind()) Part(t, *c->With);
}

void TriggerWorld::Meet(Trigger& a, Trigger& b) {
  if (b.Since() < a.Since()) return Meet(b, a);
  // Both sides record the contact before anybody is told, so a hook that switches one of them off
  // finds all of it to end.
  a.contacts_.push_back({&b, false});
  b.contacts_.push_back({&a, false});
  Tell(a, b, true);
  Tell(b, a, true);
}

void TriggerWorld::Part(Trigger& a, Trigger& b) {
  // Both sides forget first, so that a hook can't end the contact a second time. A side that never
  // heard of the entry hears of no exit.
  const bool tellA = Forget(a, b), tellB = Forget(b, a);
  if (tellA) Tell(a, b, false);
  if (tellB) Tell(b, a, false);
}

// While they are told of an entry, anybody may end it again.
void TriggerWorld::Tell(Trigger& mine, Trigger& other, bool entering) {
  const auto& components = mine.Host().Components();
  for (size_t i = 0; i < components.size(); ++i) {
    if (entering) {
      const auto contact = std::ranges::find(mine.contacts_, &other, &Trigger::Contact::With);
      if (contact == mine.contacts_.end()) return;
      contact->Told = true;
    }
    Component& c = *components[i];
    if (!c.woken_) continue;
    try {
      entering ? c.OnTriggerEnter(mine, other) : c.OnTriggerExit(mine, other);
    } catch (...) {
      Phases::Report(c, entering ? "OnTriggerEnter" : "OnTriggerExit", std::current_exception());
    }
  }
}

bool TriggerWorld::Knows(const Trigger& mine, const Trigger& other) {
  return std::ranges::find(mine.contacts_, &other, &Trigger::Contact::With) != mine.contacts_.end();
}

bool TriggerWorld::Forget(Trigger& mine, const Trigger& other) {
  const auto contact = std::ranges::find(mine.contacts_, &other, &Trigger::Contact::With);
  const bool told = contact->Told;
  mine.contacts_.erase(contact);
  return told;
}
