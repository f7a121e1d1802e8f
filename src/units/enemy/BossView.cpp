#include <algorithm>

#include "combat/registry/CharManager.h"
#include "core/view/Cameras.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraUtil.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

namespace {

// The list of missions, the squad's cards, the large keys and the remarks cover this much of the window's edges, in
// units of the layout.
constexpr Vec2 LowerLeft{310, 70}, UpperRight{190, 105};
constexpr float Plate = 0.4f;  // The bar over a boss's head, in map units
constexpr float Most = 0.5f;   // This share of half the view's height may lie between the leader and the middle.
constexpr float Speed = 3;

bool IsFought(const EnemyChar& foe) {
  return foe.IsBossKind() && foe.IsCameraIn && foe.IsLive() && foe.CurState == BaseChar::eState::Battle;
}

// So far beyond one of two ends does a span reach.
float Missing(float from, float to, float low, float high) { return to > high ? to - high : std::min(from - low, 0.f); }

}  // namespace

// `BossView` lets the camera look past the leader while a boss fights near the edge of the picture, just so far that he
// comes out from under the interface. Once he is down or close by, the leader stands in the middle again.
class BossView : public Component {
 protected:
  void OnFrame() override {
    CameraFollow& follow = CameraFollow::Inst();
    // A scene of the story may have set the camera up for itself.
    if (const Vec2 offset = follow.Offset; offset != middle_ + lean_) middle_ = offset, lean_ = {};
    const TeamChar* const leader = CharManager::LeaderInst();
    const Vec2 wanted = leader && follow.Player == &leader->Trans() ? Lean(leader->Trans().Position()) : Vec2();
    lean_ += (wanted - lean_) * Clamp01(Speed * Time::Delta());
    if (wanted == Vec2() && lean_.Length() < 0.01f) lean_ = {};
    follow.Offset = middle_ + lean_;
  }

 private:
  // Bosses on opposite sides cancel each other out, so that the view doesn't swing between them.
  Vec2 Lean(Vec2 leader) const {
    const Camera& camera = *CameraUtil::Main();
    const Vec2 layout = Util::GetScreenSize();
    const float unit = 2 * camera.HalfHeight / layout.y, most = Most * camera.HalfHeight;
    const Vec2 low = (LowerLeft - layout / 2) * unit, high = (layout / 2 - UpperRight) * unit;
    const Vec2 raised = camera.Host().Position() - CameraFollow::Inst().Host().Position();
    Vec2 lean;
    for (const Ref<BaseChar>& each : CharManager::Inst().CharList) {
      const auto* const boss = dynamic_cast<EnemyChar*>(each.Get());
      if (!boss || !IsFought(*boss)) continue;
      const Vec2 feet = boss->Trans().Position() - leader - middle_ - raised;
      const float height = boss->Height(), reach = height * 0.75f;  // Wings and tails reach as far as that.
      const Vec2 from = feet - Vec2(reach, 0), to = feet + Vec2(reach, height + Plate);
      const Vec2 missing(Missing(from.x, to.x, low.x, high.x), Missing(from.y, to.y, low.y, high.y));
      // Whoever runs away from him wants to see where he is running, so a boss who is out of sight anyway pulls less.
      const float share = Clamp01(3 - std::max(std::abs(missing.x), std::abs(missing.y)) / most);
      lean += Vec2(std::clamp(missing.x, -most, most), std::clamp(missing.y, -most, most)) * share;
    }
    return {std::clamp(lean.x, -most, most), std::clamp(lean.y, -most, most)};
  }

  Vec2 middle_, lean_;
};
COMPONENT(BossView);
