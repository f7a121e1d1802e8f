#include "engine/scene/ComponentClass.h"
#include "engine/skeleton/BoneFollowers.h"

namespace {

// A figure held at one moment, on ground that a runner has passed: its pebbles lie still while the feet tread.
class Posing : public Skeleton {
 public:
  std::string Over;  // a second clip
  float Time = 0;
  float Aim = 0;  // degrees above the horizon; the target is shown
  FIELDS_AFTER(Skeleton, Over, Time, Aim)

  void Draw(Painter& painter, const Affine& world) override {
    const SkeletonClip* const way = Data()->FindClip(Clip);
    const float stride = way ? way->Stride : 0, passed = stride > 0 ? stride * Time / way->Duration : 0;
    painter.Plain(world, {-0.8f, -0.12f, 1.6f, 0.09f}, Color::Hex(0x564A52));
    for (float x = std::fmod(passed + stride / 2 - 0.4f, stride / 2) - stride / 2; stride > 0 && x < 0.75f;
         x += stride / 2)
      if (x > -0.75f) painter.Plain(world, {x - 0.04f, -0.05f, 0.08f, 0.04f}, Color::Hex(0xCDBFA5));
    Skeleton::Draw(painter, world);
    if (Object* const target = target_; target && !Over.empty())
      painter.Plain(target->World(), {-0.02f, -0.02f, 0.04f, 0.04f}, Color::Hex(0xFFB627));
  }

 private:
  void OnWake() override {
    Skeleton::OnWake();
    BoneFollowers& followers = Host().Add<BoneFollowers>();
    target_ = followers.Find("aim_target", *followers.Root(), BoneFollowers::Mode::Drive);
    const SkeletonData::Bone& aim = Data()->Bones[static_cast<size_t>(Data()->FindBone("aim"))];
    if (target_) target_->LocalPosition(Bone(Data()->FindBone(aim.Name)).Origin + Rotate({-0.78f, 0}, -Aim));
    if (const SkeletonClip* const clip = Data()->FindClip(Over)) Tracks.Set(1, *clip, false);
    Advance(Time);
    TimeScale = 0;
  }

  Ref<Object> target_;
};

}  // namespace

COMPONENT(Posing);
