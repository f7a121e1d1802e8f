#include "engine/scene/StepBlend.h"

#include <vector>

#include "engine/scene/Object.h"
#include "engine/scene/Time.h"

namespace {

struct Follower {
  Ref<Object> Who;
  bool Known;  // it was live before the last step
  Vec3 Before, Now;
};

std::vector<Follower> followers;

}  // namespace

void StepBlend::Follow(Object& object, bool on) {
  std::erase_if(followers, [&](const Follower& f) { return !f.Who || f.Who == &object; });
  if (on) followers.push_back({&object, false, {}, {}});
}

void StepBlend::Remember() {
  std::erase_if(followers, [](const Follower& f) { return !f.Who; });
  for (Follower& f : followers) {
    f.Known = f.Who->live_;
    f.Before = f.Who->at_;
  }
}

void StepBlend::Begin() {
  const float progress = Time::StepProgress();
  for (Follower& f : followers) {
    Object* const who = f.Who;
    if (!who) continue;
    f.Now = who->at_;
    if (who->live_ && f.Known) who->LocalPosition(f.Before + (f.Now - f.Before) * progress);
  }
}

void StepBlend::End() {
  for (Follower& f : followers)
    if (f.Who && f.Who->at_ != f.Now) f.Who->LocalPosition(f.Now);
}
