#include "hud/UIItemNotice.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/view/Layout.h"
#include "core/view/Tweens.h"
#include "engine/scene/Time.h"

COMPONENT(UIItemNotice);

void UIItemNotice::OnPlace() {
  if (!MyRect) MyRect = &Host().GetOrAdd<UiRect>();
  if (!Group) Group = &Host().GetOrAdd<UiGroup>();
}

void UIItemNotice::Set(const std::string& text, float duration, std::function<void(UIItemNotice&)> callback) {
  ResetNotice();
  Note->Text = text;
  Callback = std::move(callback);
  EndTime = static_cast<float>(Time::RealNow()) + duration;
  Extension::SetSize(*MyRect, {Note->PreferredWidth() + 100, Note->PreferredHeight() + 12});
  Note->Host().LocalPosition({});
  Util::SetActive(EffectBG, false);
  Util::SetActive(EffectParicle, false);
}

void UIItemNotice::ResetNotice() {
  tweenerAlpha_.Stop();
  tweenerMove_.Stop();
  Group->Alpha = 0;
}

void UIItemNotice::SetEffectBG(Color color, float toScale) {
  if (!EffectBG) return;
  EffectBG->Tint = color;
  Util::SetActive(EffectBG, true);
  if (EffectFade) EffectFade->Restart();
  pulse_.Stop();
  pulse_ = Tween::Scale(&EffectBG->Host(), Vec3{1, 1, 1} * toScale, Vec3{1, 1, 1} * toScale * 0.9f, 1)
               .Ease(EffectScaleCurve)
               .RealTime()
               .Loops(0);
}

void UIItemNotice::SetEffectParticle() { Util::SetActive(EffectParicle, true); }

void UIItemNotice::PlayAlpha(float to, float duration, std::function<void()> callback) {
  tweenerAlpha_.Stop();
  tweenerAlpha_ = Extension::DOFade(Group, Group->Alpha, to, duration, true, std::move(callback));
}

void UIItemNotice::Move(Vec2 from, Vec2 to) {
  constexpr float speed = 60;
  tweenerMove_.Stop();
  tweenerMove_ = Util::PlayUITweenPosition(MyRect, from, to, (to - from).Length() / speed, true, eEase::Linear);
}

void UIItemNotice::OnLateFrame() {
  if (IsUpdate() && Time::RealNow() >= EndTime) PlayClose(0.3f);
}

void UIItemNotice::PlayClose(float duration) {
  EndTime = 0;
  if (duration <= 0) return Remove();
  PlayAlpha(0, duration, [this] { Remove(); });
}

void UIItemNotice::Remove() {
  if (const auto callback = std::exchange(Callback, nullptr)) callback(*this);
  ResetNotice();
  if (EffectFade) EffectFade->Complete();
  pulse_.Loops(1).Complete();
  ObjectPool::Despawn(&Host());
  if (Host().Active()) Host().Destroy();  // it was made before there was a pool
}
