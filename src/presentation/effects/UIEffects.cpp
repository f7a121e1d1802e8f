/*
 * Plays the short effects of the interface: texts that stamp or fade, and the touch ripple. For
 * the texts, `SetInfo` fills the label through `Write`, and the routine then animates its scale or
 * alpha.
 */
#include "presentation/effects/UIEffects.h"

#include "core/view/Colours.h"
#include "core/view/Tweens.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(UITextStampEffect);
COMPONENT(UITextAlphaEffect);
COMPONENT(UITouchEffect);

void UITextEffect::Write(std::string_view text, int fontSize, Color color, bool outline, Color outlineColor) {
  Init();
  ::Label& label = Label();
  // Writing without an outline sets the label's width to 0, so the largest width seen is
  // remembered. With 2 in the template, a plain text sets 0 and the next outlined one gets 2 back.
  outline_ = std::max(outline_, label.Outline);
  label.Text = text;
  label.Style.Size = static_cast<float>(fontSize);
  label.Tint = color;
  label.Outline = outline ? outline_ : 0;
  label.OutlineTint = outlineColor;
}

void UITextStampEffect::SetInfo(std::string_view text, int fontSize, Color color, bool outline, Color outlineColor,
                                float scaleFrom, float scaleTo) {
  Write(text, fontSize, color, outline, outlineColor);
  ScaleFrom = scaleFrom;
  ScaleTo = scaleTo;
}

Routine UITextStampEffect::UpdateEffect_() {
  co_await PopIn(ScaleFrom, ScaleTo, 0.2f);
  co_await Seconds(0.3);
  const Step fade = [this](float alpha) { Util::SetAlpha(&Label(), alpha); };
  co_await FadeOut(0.3f, fade);
}

void UITextAlphaEffect::SetInfo(std::string_view text, int fontSize, Color color, bool outline, Color outlineColor,
                                float playTime) {
  Write(text, fontSize, color, outline, outlineColor);
  PlayTime(playTime);
}

Routine UITextAlphaEffect::UpdateEffect_() {
  // A play time of 2 fades for 0.4 each way and holds for 1.2. The hold is at least 1, so a play
  // time of 1 takes 0.2 + 1 + 0.2 = 1.4.
  const float fade = std::clamp(PlayTime() * 0.2f, 0.2f, 0.5f);
  Util::PlayTweenAlpha(&Label(), 0, 1, fade);
  co_await Seconds(fade);
  co_await Seconds(std::max(1.f, PlayTime() - 2 * fade));
  Util::PlayTweenAlpha(&Label(), 1, 0, fade);
  co_await Seconds(fade);
}

void UITouchEffect::Init() {
  BaseEffect::Init();
  PlayTime(0.2f);
}

Routine UITouchEffect::UpdateEffect_() {
  // The fade is started without waiting for it, so it runs alongside the growth for the same time.
  StartRoutine(FadeOut(PlayTime(), [this](float alpha) { Util::SetAlpha(Get<UiImage>(), alpha); }));
  co_await PopIn(1, 3, PlayTime());
}
