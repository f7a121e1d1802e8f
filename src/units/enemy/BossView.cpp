#include <algorithm>

#include "combat/registry/CharManager.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiGroup.h"
#include "hud/dialogs/EnemyDialog.h"
#include "hud/popups/UIPopupMonologue.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraUtil.h"
#include "units/enemy/EnemyChar.h"

namespace {

constexpr float Plate = 0.7f;   // A boss's bar and name, in map units
constexpr float Most = 0.5f;    // The camera moves at most by this share of half the view's height.
constexpr float Margin = 0.4f;  // He may move so far before the camera has caught up.
constexpr float Speed = 3;
constexpr float Remark = 0.16f;  // While somebody speaks, his words cover this share of the picture from above.

// So far beyond one of two ends does a span reach.
float Missing(float from, float to, float low, float high) { return to > high ? to - high : std::min(from - low, 0.f); }

// The lean alone never takes the view out of the map.
float Within(float lean, float at, float min, float max) {
  return std::clamp(lean, std::min(min - at, 0.f), std::max(max - at, 0.f));
}

// `BossView` moves the camera below it a little while a boss fights at the edge of the picture, so that neither his
// head nor his feet are cut off. Once he is down, away or close by, the leader stands in the middle again.
class BossView final : public Component {
 public:
  BossView() { Order(-1); }  // The camera has followed the leader by then, and names follow the bosses later.

 private:
  void OnWake() override { middle_ = Host().LocalPosition(); }

  void OnLateFrame() override {
    lean_ += (Wanted() - lean_) * Clamp01(Speed * Time::Delta());
    const Vec2 at = Host().Parent()->Position();
    const CameraFollow& map = CameraFollow::Inst();
    lean_ = {Within(lean_.x, at.x, map.Min.x, map.Max.x), Within(lean_.y, at.y, map.Min.y, map.Max.y)};
    Host().LocalPosition(middle_ + lean_);
  }

  // Bosses on opposite sides cancel each other out, so that the view doesn't swing between them.
  Vec2 Wanted() const {
    const Vec2 size = CameraUtil::MainRect().Size();
    const Rect view = Rect::Around(Host().Parent()->Position() + middle_, size - Vec2(2, 2) * Margin);
    const UIPopupMonologue* const strip = UIPopupMonologue::Inst();
    const float top = view.Max().y - (strip ? strip->Group->Alpha * Remark * size.y : 0);
    const float most = Most * size.y / 2;
    Vec2 lean;
    for (const BaseChar* const each : CharManager::Inst().InCameraChars) {
      const auto* const boss = dynamic_cast<const EnemyChar*>(each);
      if (!boss || !boss->IsBossKind() || !boss->IsLive() || boss->CurState != BaseChar::eState::Battle) continue;
      const Vec2 feet = boss->Trans().Position();
      const float reach = boss->Height() * 0.75f;  // Wings and tails reach as far as that.
      const float plate = boss->EnemyDialog ? boss->EnemyDialog->Offset.y : boss->Height();
      const float height = std::max(boss->Height(), plate + Plate);
      const Rect body = Rect::Between(feet - Vec2(reach, 0), feet + Vec2(reach, height));
      if (!body.Overlaps(view)) continue;
      lean += Vec2(Missing(body.x, body.Max().x, view.x, view.Max().x), Missing(body.y, body.Max().y, view.y, top));
    }
    return {std::clamp(lean.x, -most, most), std::clamp(lean.y, -most, most)};
  }

  Vec2 middle_, lean_;
};
COMPONENT(BossView);

}  // namespace
