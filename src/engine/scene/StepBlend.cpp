/*
 * Shows objects between two steps: `Remember` stores their local positions before a step, `Begin`
 * moves them part of the way to the present ones, and `End` puts those back.
 */
#include "engine/scene/StepBlend.h"

#include <vector>

#include "engine/scene/Object.h"
#include "engine/scene/Time.h"

namespace {

struct Follower {
  Ref<Object> Who;
  uint32_t Known;  // the age it had before the last step, 0 if it wasn't live: one from the pool comes from elsewhere
  Vec3 Before, Now;
};

std::vector<Follower> followers;

}  // namespace

void StepBlend::Follow(Object& object, bool on) {
  std::erase_if(followers, [&](const Follower& f) { return !f.Who || f.Who == &object; });
  if (on) followers.push_back({&object, 0, {}, {}});
}

void StepBlend::Remember() {
  std::erase_if(followers, [](const Follower& f) { return !f.Who; });
  for (Follower& f : followers) {
    f.Known = f.Who->live_ ? f.Who->age_ : 0;
    f.Before = f.Who->at_;
  }
}

void StepBlend::Begin() {
  const float progress = Time::StepProgress();
  for (Follower& f : followers) {
    Object* const who = f.Who;
    if (!who) continue;
    f.Now = who->at_;
    // With 2 before, 4 now and a progress of 0.25, the object is shown at 2.5. One whose age
    // changed stays at its present position.
    if (who->live_ && f.Known == who->age_) who->LocalPosition(f.Before + (f.Now - f.Before) * progress);
  }
}

void StepBlend::End() {
  for (Follower& f : followers)
    if (f.Who && f.Who->at_ != f.Now) f.Who->LocalPosition(f.Now);
}
