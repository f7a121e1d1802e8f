/*
 * Fades one full-screen group by tweening its alpha, where 1 covers and 0 uncovers, and makes
 * `Screen` take touches while there is a cover. The static calls go to the single instance. A text
 * and a picture fade in on the cover through `ShowResource`, and `FadeIn` fades them out before
 * the cover itself goes. A new fade or a fixed alpha first stops the tween before it.
 */
#include "presentation/windows/UIFade.h"

#include "core/view/Tweens.h"
#include "data/texts/SpriteInfo.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(UIFade);

UIFade& UIFade::Set(eFadeType type, float duration, std::function<void()> callback) {
  UIFade& fade = Inst();
  (fade.*(type == eFadeType::In ? &UIFade::FadeIn : &UIFade::FadeOut))(duration, std::move(callback));
  return fade;
}

void UIFade::Set(float alpha) { Inst().SetAlpha(alpha); }

UIFade& UIFade::SetResource(const std::string& text, std::string_view icon, float delay) {
  Inst().ShowResource(text, icon, delay);
  return Inst();
}

// A cover that stands still counts as playing too, since only the alpha is looked at.
bool UIFade::Playing() { return Inst().Group && Inst().Group->Alpha > 0; }

void UIFade::SetAlpha(float alpha) {
  // A fade still running would overwrite the alpha set below.
  tweenerGroup_.Stop();
  ClearResource();
  if (Group) Group->Alpha = alpha;
  if (Screen) Screen->Touchable = alpha > 0;
}

void UIFade::FadeOut(float duration, std::function<void()> callback) {
  if (!Group) return;
  if (Screen) Screen->Touchable = true;
  tweenerGroup_.Stop();
  // Starting from the present alpha lets this fade take over from a half-finished one without a
  // jump.
  tweenerGroup_ = Extension::DOFade(Group, Group->Alpha, 1, duration, true, std::move(callback));
}

void UIFade::FadeIn(float duration, std::function<void()> callback) {
  if (!Group) return;
  constexpr float before = 0.3f;
  float delay = 0;
  // With a text or a picture, the cover waits 0.3 seconds until they are gone; with neither,
  // `delay` stays 0 and it fades at once.
  if (Label && !Label->Text.empty()) {
    tweenerLabel_.Stop();
    tweenerLabel_ = Util::PlayTweenAlpha(Label, 1, 0, delay = before, 0, true);
  }
  if (Icon && Icon->Sprite) {
    tweenerIcon_.Stop();
    tweenerIcon_ = Util::PlayTweenAlpha(Icon, 1, 0, delay = before, 0, true);
  }
  tweenerGroup_.Stop();
  tweenerGroup_ = Extension::DOFade(Group, Group->Alpha, 0, duration, true, [this, callback = std::move(callback)] {
    if (Screen) Screen->Touchable = false;  // the callback may cover the screen again
    if (callback) callback();
  });
  tweenerGroup_.Delay(delay);
}

void UIFade::ClearResource() {
  tweenerLabel_.Stop();
  tweenerIcon_.Stop();
  if (Label) Label->Text.clear();
  if (Icon) Icon->Sprite = {}, Icon->Tint.a = 0;
}

void UIFade::ShowResource(const std::string& text, std::string_view icon, float delay) {
  constexpr float duration = 0.4f;
  ClearResource();
  if (Label && !text.empty()) {
    Label->Text = text;
    tweenerLabel_ = Util::PlayTweenAlpha(Label, 0, 1, duration, delay, true);
  }
  if (Icon && !icon.empty()) {
    SPRITE_INFO::SetSprite(Icon, icon, true);
    tweenerIcon_ = Util::PlayTweenAlpha(Icon, 0, 1, duration, delay, true);
  }
}
