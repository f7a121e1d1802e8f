#include "combat/character/CharFigure.h"
#include "combat/objects/Shadow.h"
#include "engine/motion/Tween.h"

void CharFigure::Alpha(float alpha) {
  if (Anim) AnimObject::Alpha(alpha);
  if (MyShadow) MyShadow->SetAlpha(alpha * 0.5f);
}

void CharFigure::Fade(float from, float to, float duration, Callback callback) {
  Tween fade = Tween::Play(this, from, to, duration, [](CharFigure& c, float alpha) { c.Alpha(alpha); });
  if (callback) fade.OnEnd(std::move(callback));
}

// ---- The whole body

void CharFigure::SetColor(Color c) {
  if (Anim) Anim->Tint = c.Alpha(Anim->Tint.a);
}

void CharFigure::SetColor(Color c, int layer, float duration) {
  // A hidden character runs no routine that could end the tint.
  if (!Trans().Live()) return;
  CharColor& tint = ColorDic[layer];
  tint.Stop();
  tint = CharColor::Create(c, StartRoutine(SetColor_(layer, duration)));
  UpdateCharColor();
}

Routine CharFigure::SetColor_(int layer, float duration) {
  co_await Seconds(duration);
  ColorDic.erase(layer);
  UpdateCharColor();
}

// The base colour is only ever a shade of grey, which its red tells well enough.
void CharFigure::SetBaseColor(Color c, bool force) {
  if (!force && c.r == BaseColor.r) return;
  BaseColor = c.Alpha(BaseColor.a);
  UpdateCharColor();
}

void CharFigure::UpdateCharColor() {
  Color c = BaseColor;
  for (const auto& [layer, tint] : ColorDic) c = c * tint.c;
  SetColor(c);
}

void CharFigure::ResetCharColor() {
  for (const auto& [layer, tint] : std::exchange(ColorDic, {})) tint.Stop();
  UpdateCharColor();
  for (const auto& [slotName, tint] : std::exchange(ColorSlotDic, {})) {
    SetSlotColor(slotName, {});
    tint.Stop();
  }
}

// ---- Single slots

void CharFigure::SetSlotColor(std::string_view slotName, Color c) { SetSlotColor(Anim, slotName, c); }

void CharFigure::SetSlotColor(Color c, std::string_view slotName, float duration) {
  if (!Trans().Live()) return;
  CharColor& tint = ColorSlotDic[std::string(slotName)];
  tint.Stop();
  tint = CharColor::Create(c, StartRoutine(SetSlotColor_(std::string(slotName), duration)));
  SetSlotColor(slotName, c);
}

Routine CharFigure::SetSlotColor_(std::string slotName, float duration) {
  co_await Seconds(duration);
  SetSlotColor(slotName, {});
  ColorSlotDic.erase(slotName);
}
