/*
 * Pairs objects with bones and passes poses between them. When the skeleton is posed, `Drive`
 * hands the poses of driving objects to it as holds before the bones are placed, and `Follow`
 * moves the following objects afterwards.
 */
#include "engine/skeleton/BoneFollowers.h"

#include "engine/base/Text.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BoneFollowers);

void BoneFollowers::OnWake() {
  skeleton_ = Get<Skeleton>();
  if (skeleton_) skeleton_->followers_ = this;
}

Object* BoneFollowers::Root() {
  if (!root_ && skeleton_ && skeleton_->Data()) root_ = &Make("root", 0, Host(), Mode::Follow);
  return root_;
}

// The holds are released so that the clips move those bones again. `Skeleton::Data` calls this
// before it resizes `holds_`, so the old bone numbers still fit.
void BoneFollowers::RemoveRoot() {
  if (Object* const root = root_) root->Destroy();
  root_ = nullptr;
  for (const Follower& f : followers_) skeleton_->holds_[static_cast<size_t>(f.Bone)] = {};
  followers_.clear();
}

Object* BoneFollowers::Find(std::string_view path, Object& under, Mode mode) {
  if (path.empty() || !skeleton_ || !skeleton_->Data()) return nullptr;
  if (path == "root") return &under;
  Object* at = &under;
  for (const std::string_view name : Split(path, '/')) {
    if (Object* const known = at->Find(name)) {
      at = known;
      continue;
    }
    const int bone = skeleton_->Data()->FindBone(name);
    if (bone < 0) return nullptr;
    at = &Make(name, bone, *at, mode);
  }
  return at;
}

Object& BoneFollowers::Make(std::string_view name, int bone, Object& under, Mode mode) {
  Object& made = Object::Create(name, &under);
  // This stays -1 unless the parent is itself tied to a bone.
  int on = -1;
  for (const Follower& f : followers_)
    if (f.Who == &under) on = f.Bone;
  followers_.push_back({&made, &under, bone, on, mode});
  made.LocalPose(Ground(followers_.back()).Inverse() * skeleton_->Bone(bone));
  return made;
}

Affine BoneFollowers::Ground(const Follower& follower) const {
  if (follower.UnderBone >= 0) return skeleton_->Bone(follower.UnderBone);
  // The skeleton mirrors its bones against the host, so the host seen from the bones has the
  // inverse scale: -1 for -1, 0.5 for 2.
  if (follower.Under == &Host()) return {{1 / skeleton_->ScaleX(), 0}, {0, 1}, {}};
  return skeleton_->World().Inverse() * follower.Under->World();
}

void BoneFollowers::Drive() {
  // An object that is gone must free its bone, or the bone would stay in the last pose held.
  std::erase_if(followers_, [this](const Follower& f) {
    if (!f.Who) skeleton_->holds_[static_cast<size_t>(f.Bone)] = {};
    return !f.Who;
  });
  for (const Follower& f : followers_)
    if (f.How == Mode::Drive) {
      const Affine local = Affine::Pose(f.Who->LocalPosition(), f.Who->LocalAngle(), f.Who->LocalScale());
      // Under a bone, the local pose is already relative to it; otherwise it is brought into the
      // space of the bones.
      skeleton_->holds_[static_cast<size_t>(f.Bone)] = {f.UnderBone, f.UnderBone < 0 ? Ground(f) * local : local};
    }
}

void BoneFollowers::Follow() {
  for (const Follower& f : followers_)
    if (f.Who && f.How == Mode::Follow) f.Who->LocalPose(Ground(f).Inverse() * skeleton_->Bone(f.Bone));
}
