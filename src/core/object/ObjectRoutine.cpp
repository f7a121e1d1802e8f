/*
 * Keeps one handle per name, through which a routine is replaced or stopped.
 */
#include "core/object/ObjectRoutine.h"

#include <stdexcept>

#include "engine/scene/ComponentClass.h"

COMPONENT(ObjectRoutine);

void ObjectRoutine::Play(std::string_view key, Routine routine) {
  Stop(key);
  // With an inactive host the old routine still ends, but the new one isn't started.
  if (!Host().Active()) return;
  const RoutineHandle started = StartRoutine(std::move(routine));
  Routines.insert_or_assign(std::string(key), started);
}

// Entries stay when a routine ends by itself, so the result can be true for a finished one.
bool ObjectRoutine::Stop(std::string_view key) {
  const auto at = Routines.find(key);
  if (at == Routines.end()) return false;
  const RoutineHandle known = at->second;
  Routines.erase(at);
  known.Stop();
  return true;
}

void ObjectRoutine::Clear() {
  StopRoutines();
  Routines.clear();
}

Routine WaitFor::Frames(int frameCount) {
  if (frameCount < 1) throw std::out_of_range("frameCount: Cannot wait for less that 1 frame");
  co_await ::Frames(frameCount);
}
