#include "engine/scene/Phases.h"

#include <cxxabi.h>

#include <algorithm>
#include <memory>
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

std::string ClassName(const Component& component) {
  const std::unique_ptr<char, void (*)(void*)> name(
      abi::__cxa_demangle(typeid(component).name(), nullptr, nullptr, nullptr), std::free);
  return name ? name.get() : typeid(component).name();
}

}  // namespace

void Phases::Join(Component& component) {
  component.joined_ = ++joins;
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
    lane.Settled -= static_cast<size_t>(std::count_if(lane.Entries.begin(), settled, stale));
    std::erase_if(lane.Entries, stale);
  }
}

void Phases::Call(Kind kind) {
  Lane& lane = lanes[kind];
  const auto order = [](const Entry& e) { return e.Who->order_; };
  const auto settled = lane.Entries.begin() + static_cast<ptrdiff_t>(lane.Settled);
  if (settled != lane.Entries.end()) {
    std::ranges::stable_sort(settled, lane.Entries.end(), {}, order);
    std::ranges::inplace_merge(lane.Entries, settled, {}, order);
    lane.Settled = lane.Entries.size();
  }
  // Whoever joins meanwhile comes behind `Settled` and waits for the next call.
  for (size_t i = 0; i < lane.Settled; ++i) {
    const auto [who, joined] = lane.Entries[i];
    if (!who->running_ || who->joined_ != joined) continue;
    const char* step = "OnFirstFrame";
    try {
      if (!who->started_) {
        who->started_ = true;
        who->OnFirstFrame();
        if (!who->running_) continue;
      }
      if (who->idle_ & (1 << kind)) continue;
      if (kind == StepPhase)
        step = "OnStep", who->OnStep();
      else if (kind == FramePhase)
        step = "OnFrame", who->OnFrame();
      else
        step = "OnLateFrame", who->OnLateFrame();
    } catch (...) {
      Report(*who, step, std::current_exception());
    }
  }
}

void Phases::Step() { Call(StepPhase); }
void Phases::Frame() { Call(FramePhase); }
void Phases::LateFrame() { Call(LatePhase); }

void Phases::Report(const Component& component, std::string_view step, std::exception_ptr thrown) {
  Report(ClassName(component), step, std::move(thrown));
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
