/*
 * Shows a single warning banner with a fade, an animation and a sound. A new warning reuses the
 * banner that is up, even while it fades out, and starts its time afresh. Once the time is over it
 * fades out and returns to the pool.
 */
#include "hud/popups/UIPopupWarning.h"

#include "core/object/ObjectPool.h"
#include "core/view/Tweens.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiGroup.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(UIPopupWarning);

namespace {

constexpr Vec2 Place{0, -180};
constexpr float FadeInTime = 0.25f, FadeOutTime = 0.5f;

}  // namespace

void UIPopupWarning::OnPlace() { Group = &Host().GetOrAdd<UiGroup>(); }

void UIPopupWarning::Show(float duration) {
  if (!inst_) inst_ = ObjectPool::Spawn<UIPopupWarning>(UIWindowManager::Inst().UIOver.Get());
  if (!inst_) return;
  inst_->Init();
  inst_->MyRect()->AnchoredPosition(Place);
  inst_->Play(duration);
}

void UIPopupWarning::Play(float duration) {
  // The latest call decides the end: a warning of 5 seconds at 10 would end at 15, but one of 1
  // second at 12 ends it at 13.
  endTime_ = Time::RealNow() + duration;
  isUpdate_ = true;
  fade_.Stop();  // A banner that is just fading out would take the new warning with it.
  fade_ = Extension::DOFade(Group, 0, 1, FadeInTime, true);
  Tween->Restart();
  SoundManager::Inst().PlaySound("S_UI_WARNING");
}

void UIPopupWarning::OnLateFrame() {
  if (isUpdate_ && Time::RealNow() >= endTime_) OnEnd();
}

void UIPopupWarning::OnEnd() {
  // Without this the next frame would start the fade-out again.
  isUpdate_ = false;
  fade_.Stop();
  fade_ = Extension::DOFade(Group, 1, 0, FadeOutTime, true, [this] {
    inst_ = nullptr;
    RemovePooly();
  });
}
