#include "engine/skeleton/Skeleton.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/skeleton/BoneFollowers.h"

COMPONENT(Skeleton);

namespace {

std::vector<Skeleton*> running;

}  // namespace

// An event on its way to the listeners. Its skeleton may lose its data, or itself, before it is told.
struct Skeleton::Heard {
  Ref<Skeleton> Who;
  std::shared_ptr<const SkeletonData> Data;
  SkeletonTracks::Passed What;
};

void Skeleton::OnWake() {
  if (data_ || Figure.empty()) return;
  Data(SkeletonData::Load(Figure, Pictures, Size * 0.25f));
  if (!data_) return Log::Error("There is no figure " + Figure);
  if (!Look.empty()) Skin(Look);
  if (const SkeletonClip* const clip = data_->FindClip(Clip)) Tracks.Set(0, *clip, true);
}

void Skeleton::OnEnable() {
  Drawable::OnEnable();
  running.push_back(this);
  lastPlace_.reset();
  velocity_ = {};
}

void Skeleton::OnDisable() {
  std::erase(running, this);
  Drawable::OnDisable();
}

void Skeleton::Data(std::shared_ptr<const SkeletonData> data) {
  data_ = std::move(data);
  Tracks = {};
  if (BoneFollowers* const followers = followers_) followers->RemoveRoot();
  const size_t bones = data_ ? data_->Bones.size() : 0, slots = data_ ? data_->Slots.size() : 0;
  rest_.clear();
  for (size_t b = 0; b < bones; ++b) rest_.push_back(data_->Bones[b].Rest);
  pose_ = rest_;
  bones_.assign(bones, {});
  holds_.assign(bones, {});
  for (size_t b = 0; b < bones; ++b) Place(static_cast<int>(b));

  slots_.assign(slots, {});
  keyed_.assign(slots, nullptr);
  own_ = nullptr;
  skin_ = data_ ? data_->Skins.front() : nullptr;
  for (size_t s = 0; s < slots; ++s) Reset(static_cast<int>(s));
}

void Skeleton::ScaleX(float scale) {
  if (scale == scaleX_) return;
  scaleX_ = scale;
  if (BoneFollowers* const followers = followers_) followers->Follow();  // what is placed by them now lands right
}

// --- the frame ---

void Skeleton::AdvanceAll() {
  static std::vector<Heard> heard;
  heard.clear();
  for (Skeleton* const s : running) s->Pose(Time::Delta(), heard);
  Tell(heard);
}

void Skeleton::Advance(float seconds) {
  std::vector<Heard> heard;
  Pose(seconds, heard);
  Tell(heard);
}

void Skeleton::Tell(const std::vector<Heard>& heard) {
  for (const auto& [who, data, what] : heard)
    if (who && who->Running() && who->data_ == data) who->Events(what.Entry, what.Name);
}

void Skeleton::Pose(float seconds, std::vector<Heard>& heard) {
  if (!data_) return;
  static std::vector<SkeletonTracks::Passed> passed;
  passed.clear();
  Tracks.Advance(seconds * TimeScale, GroundSpeed(seconds), passed);
  for (const SkeletonTracks::Passed& p : passed) heard.push_back({this, data_, p});

  std::ranges::copy(rest_, pose_.begin());
  const float aims = Tracks.Pose(rest_, data_->Upper, pose_);
  std::ranges::fill(keyed_, nullptr);
  Tracks.Attachments(keyed_);

  BoneFollowers* const followers = followers_;
  if (followers) followers->Drive();
  for (int bone = 0; bone < static_cast<int>(bones_.size()); ++bone) Place(bone);
  if (data_->AimTarget >= 0 && holds_[static_cast<size_t>(data_->AimTarget)].On != Hold::Free) Aim(aims);
  if (followers) followers->Follow();
}

// In the figure's own units a second, and below 0 when it backs away.
float Skeleton::GroundSpeed(float seconds) {
  // Walkers are moved in steps that don't fall on every frame, so the speed is smoothed over this many seconds.
  constexpr float Smoothing = 0.05f;
  constexpr float Standing = 0.1f, Teleported = 20;  // units a second
  constexpr float Backing = 0.35f;                   // the share of the speed that has to point behind the figure
  if (seconds <= 0) return 0;
  const Affine world = World();
  const Vec2 now = (world.Origin - lastPlace_.value_or(world.Origin)) / seconds;
  lastPlace_ = world.Origin;
  if (now.Length() < Teleported) velocity_ += (now - velocity_) * std::min(1.f, seconds / Smoothing);
  const float speed = velocity_.Length(), size = world.X.Length();
  if (speed < Standing || size == 0) return 0;
  return (Dot(velocity_, world.X) > Backing * speed * size ? -speed : speed) / size;
}

void Skeleton::Place(int bone) {
  const auto b = static_cast<size_t>(bone);
  const Hold& hold = holds_[b];
  const int on = hold.On == Hold::Free ? data_->Bones[b].Parent : hold.On;
  const Affine at = hold.On == Hold::Free ? Affine::Pose(pose_[b].At, pose_[b].Angle, {1, 1}) : hold.At;
  bones_[b] = on < 0 ? at : bones_[static_cast<size_t>(on)] * at;
}

// On top of what the clip does, so that a hit still shows in the arms.
void Skeleton::Aim(float share) {
  if (data_->Aim.empty()) return;
  const auto first = static_cast<size_t>(data_->Aim.front().Bone);
  const Vec2 way = bones_[static_cast<size_t>(data_->AimTarget)].Origin - bones_[first].Origin;
  if (way == Vec2()) return;
  const float angle = Degrees(std::atan2(-way.y, -way.x)) * share;
  for (const SkeletonData::Aimed& aimed : data_->Aim)
    pose_[static_cast<size_t>(aimed.Bone)].Angle += angle * aimed.Share;
  for (const int bone : data_->AimTurns) Place(bone);
}
