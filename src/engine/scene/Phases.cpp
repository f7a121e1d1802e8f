/*
 * Keeps one lane of entries for each of the three frame hooks and calls the hooks through it.
 * `Join` appends a component to the lanes, `Call` sorts the newcomers in and runs the hook, and
 * `Forget` drops entries that went stale. An entry counts while its number equals the component's
 * `joined_`, so joining again voids the older entry and the component isn't called twice.
 */
#include "engine/scene/Phases.h"

#include <cxxabi.h>

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

#include "engine/base/Log.h"
#include "engine/scene/Component.h"

namespace {

struct Entry {
  Component* Who;
  uint32_t Joined;
};

// Sorted by order up to `Settled`; behind that lie those that joined since the last call.
struct Lane {
  std::vector<Entry> Entries;
  size_t Settled = 0;
};

Lane lanes[3];
uint32_t joins = 0;

std::string ClassName(const Tracked& who) {
  const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(typeid(who).name(), nullptr, nullptr, nullptr),
                                                    std::free);
  return name ? name.get() : typeid(who).name();
}

}  // namespace

void Phases::Join(Component& component) {
  component.joined_ = ++joins;
  // A component that hasn't started joins even the lanes of hooks it is idle in, because
  // `OnFirstFrame` runs from whichever lane is called first.
  for (int kind = 0; kind < Count; ++kind)
    if (!component.started_ || !(component.idle_ & (1 << kind))) lanes[kind].Entries.push_back({&component, joins});
}

void Phases::Forget() {
  for (int kind = 0; kind < Count; ++kind) {
    Lane& lane = lanes[kind];
    const auto stale = [kind](const Entry& e) {
      return !e.Who->running_ || e.Who->joined_ != e.Joined || (e.Who->idle_ & (1 << kind));
    };
    const auto settled = lane.Entries.begin() + static_cast<ptrdiff_t>(lane.Settled);
    // Counted before the erase, while `settled` still marks the border: with 5 settled entries of
    // which 2 are stale, `Settled` becomes 3.
    lane.Settled -= static_cast<size_t>(std::count_if(lane.Entries.begin(), settled, stale));
    std::erase_if(lane.Entries, stale);
  }
}

void Phases::Call(Kind kind) {
  static constexpr struct {
    std::string_view Name;
    void (Component::*Call)();
  } hooks[] = {
      {"OnStep", &Component::OnStep}, {"OnFrame", &Component::OnFrame}, {"OnLateFrame", &Component::OnLateFrame}};

  Lane& lane = lanes[kind];
  const auto runs = [](const Entry& e) { return e.Who->running_ && e.Who->joined_ == e.Joined; };
  // Whoever joins meanwhile comes behind these and waits for the next call.
  const size_t count = lane.Entries.size();
  if (lane.Settled < count) {
    const auto order = [](const Entry& e) { return e.Who->order_; };
    std::ranges::stable_sort(lane.Entries.begin() + static_cast<ptrdiff_t>(lane.Settled), lane.Entries.end(), {},
                             order);
    // The entry is copied because a hook may let others join, which can move the vector's storage.
    // `started_` is set before the hook runs, so the other lanes don't call it again.
    for (size_t i = lane.Settled; i < count; ++i)
      if (const Entry e = lane.Entries[i]; runs(e) && !std::exchange(e.Who->started_, true))
        e.Who->Call("OnFirstFrame", &Component::OnFirstFrame);
    // These iterators are taken only after the hooks above, which may have grown the vector. The
    // merge is stable: settled orders 0, 5 and new orders 1, 5 give 0, 1, 5, 5, with the settled 5
    // first.
    const auto from = lane.Entries.begin(), end = from + static_cast<ptrdiff_t>(count);
    std::ranges::inplace_merge(from, from + static_cast<ptrdiff_t>(lane.Settled), end, {}, order);
    lane.Settled = count;
  }
  for (size_t i = 0; i < count; ++i)
    if (const Entry e = lane.Entries[i]; runs(e) && !(e.Who->idle_ & (1 << kind)))
      e.Who->Call(hooks[kind].Name, hooks[kind].Call);
}

void Phases::Step() { Call(StepPhase); }
void Phases::Frame() { Call(FramePhase); }
void Phases::LateFrame() { Call(LatePhase); }

void Phases::Report(const Tracked& who, std::string_view step, std::exception_ptr thrown) {
  Report(ClassName(who), step, std::move(thrown));
}

void Phases::Report(std::string_view who, std::string_view step, std::exception_ptr thrown) {
  std::string what = "unknown";
  try {
    std::rethrow_exception(thrown);
  } catch (const std::exception& e) {
    what = e.what();
  } catch (...) {
  }
  Log::Error(std::string(who) + ": " + std::string(step) + ": " + what);
}
