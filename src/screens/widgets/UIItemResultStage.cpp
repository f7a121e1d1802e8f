/*
 * Shows whether a stage was cleared and lets the last mark of the row arrive with a flourish.
 * `Set` has to come before `SetLast`, because it puts out the focus that `SetLast` lights.
 */
#include "screens/widgets/UIItemResultStage.h"

#include "core/object/SceneObjects.h"
#include "core/view/Tweens.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemResultStage);

namespace {

constexpr float StampScale = 5, StampTime = 0.3f;

}  // namespace

void UIItemResultStage::Set(bool cleared) {
  SPRITE_INFO::SetSprite(Bg, cleared ? "play_wave_bg_yellow" : "play_wave_bg_blue");
  Util::SetActive(Focus, false);
}

void UIItemResultStage::SetLast(bool last, float duration) {
  if (!last) return;
  Object& mark = MyRect->Host();
  // The mark becomes its parent's last child: among 5 children it gets index 4.
  mark.Index(static_cast<int>(mark.Parent()->Children().size()) - 1);
  // The focus stays dark until the shrinking has ended, so it lights up only once the mark has
  // landed.
  Tween::Scale(&mark, {StampScale, StampScale, StampScale}, {1, 1, 1}, StampTime)
      .Ease(eEase::InQuint)
      .RealTime()
      .OnEnd(Bind(this, [duration](UIItemResultStage& self) {
        Util::SetActive(self.Focus, true);
        Util::PlayTweenAlpha(self.Focus, 0, 1, duration, 0, true);
      }));
}
