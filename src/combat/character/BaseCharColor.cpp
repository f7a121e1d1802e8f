/*
 * Tints and fades a character. Timed tints sit in ColorDic by layer and in ColorSlotDic by slot,
 * each with the routine that will remove it. UpdateCharColor multiplies the base colour by the
 * layers and writes the result to Anim, whose alpha it leaves alone.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/Shadow.h"
#include "engine/motion/Tween.h"

void BaseChar::Alpha(float alpha) {
  if (Anim) AnimObject::Alpha(alpha);
  // The shadow gets half the alpha of the body: 0.8 becomes 0.4.
  if (MyShadow) MyShadow->SetAlpha(alpha * 0.5f);
}

void BaseChar::Fade(float from, float to, float duration, Callback callback) {
  Tween fade = Tween::Play(this, from, to, duration, [](BaseChar& c, float alpha) { c.Alpha(alpha); });
  if (callback) fade.OnEnd(std::move(callback));
}

// ---- The whole body

void BaseChar::SetColor(Color c) {
  if (Anim) Anim->Tint = c.Alpha(Anim->Tint.a);
}

void BaseChar::SetColor(Color c, int layer, float duration) {
  // A hidden character runs no routine that could end the tint.
  if (!Trans().Live()) return;
  CharColor& tint = ColorDic[layer];
  // The old timer has to stop first, or it would erase the new tint of this layer too early.
  tint.Stop();
  tint = CharColor::Create(c, StartRoutine(SetColor_(layer, duration)));
  UpdateCharColor();
}

Routine BaseChar::SetColor_(int layer, float duration) {
  co_await Seconds(duration);
  ColorDic.erase(layer);
  UpdateCharColor();
}

// The base colour is only ever a shade of grey, which its red tells well enough.
void BaseChar::SetBaseColor(Color c, bool force) {
  if (!force && c.r == BaseColor.r) return;
  BaseColor = c.Alpha(BaseColor.a);
  UpdateCharColor();
}

void BaseChar::UpdateCharColor() {
  Color c = BaseColor;
  // A grey of 0.5 under a tint of (1, 0.5, 0.45) gives (0.5, 0.25, 0.225).
  for (const auto& [layer, tint] : ColorDic) c = c * tint.c;
  SetColor(c);
}

void BaseChar::ResetCharColor() {
  // Emptying ColorDic first leaves UpdateCharColor with the base colour alone.
  for (const auto& [layer, tint] : std::exchange(ColorDic, {})) tint.Stop();
  UpdateCharColor();
  for (const auto& [slotName, tint] : std::exchange(ColorSlotDic, {})) {
    SetSlotColor(slotName, {});
    tint.Stop();
  }
}

// ---- Single slots

void BaseChar::SetSlotColor(std::string_view slotName, Color c) { SetSlotColor(Anim, slotName, c); }

void BaseChar::SetSlotColor(Color c, std::string_view slotName, float duration) {
  if (!Trans().Live()) return;
  CharColor& tint = ColorSlotDic[std::string(slotName)];
  tint.Stop();
  tint = CharColor::Create(c, StartRoutine(SetSlotColor_(std::string(slotName), duration)));
  SetSlotColor(slotName, c);
}

// The name is taken by value because the routine can outlive the caller's string_view.
Routine BaseChar::SetSlotColor_(std::string slotName, float duration) {
  co_await Seconds(duration);
  SetSlotColor(slotName, {});
  ColorSlotDic.erase(slotName);
}
