/*
 * Tints the whole body or single slots for a while, and fades the figure together with its shadow.
 * A timed tint is an entry in `ColorDic` or `ColorSlotDic` plus a routine that waits and then
 * removes it. The body's colour isn't stored as a result but worked out anew by `UpdateCharColor`
 * from the base colour and the tints that remain, so layers can end in any order.
 */
#include "combat/character/CharFigure.h"
#include "combat/objects/Shadow.h"
#include "engine/motion/Tween.h"
#include "engine/scene/AtEnd.h"

void CharFigure::Alpha(float alpha) {
  if (Anim) AnimObject::Alpha(alpha);
  // The shadow is half as opaque as the body: an alpha of 1 gives it 0.5, and 0.4 gives it 0.2.
  if (MyShadow) MyShadow->SetAlpha(alpha * 0.5f);
}

void CharFigure::Fade(float from, float to, float duration, Callback callback) {
  Tween fade = Tween::Play(this, from, to, duration, [](CharFigure& c, float alpha) { c.Alpha(alpha); });
  if (callback) fade.OnEnd(std::move(callback));
}

// ---- The whole body

void CharFigure::SetColor(Color c) {
  // The tint keeps its present alpha, so a change of colour doesn't undo a fade.
  if (Anim) Anim->Tint = c.Alpha(Anim->Tint.a);
}

void CharFigure::SetColor(Color c, int layer, float duration) {
  // A hidden character runs no routine that could end the tint.
  if (!Trans().Live()) return;
  // The layer's earlier tint is stopped before the new one is stored, because the cleanup in
  // `SetColor_` erases by layer and couldn't tell the two apart.
  if (const auto last = ColorDic.find(layer); last != ColorDic.end()) last->second.Stop();
  const RoutineHandle end = StartRoutine(SetColor_(layer, duration));
  ColorDic[layer] = CharColor::Create(c, end);
  UpdateCharColor();
}

Routine CharFigure::SetColor_(int layer, float duration) {
  const AtEnd end([this, layer] {
    ColorDic.erase(layer);
    UpdateCharColor();
  });
  co_await Seconds(duration);
}

// The base colour is only ever a shade of grey, which its red tells well enough.
void CharFigure::SetBaseColor(Color c, bool force) {
  if (!force && c.r == BaseColor.r) return;
  BaseColor = c.Alpha(BaseColor.a);
  UpdateCharColor();
}

void CharFigure::UpdateCharColor() {
  Color c = BaseColor;
  // With a base red of 0.5, a tint whose red is 0.8 gives 0.4.
  for (const auto& [layer, tint] : ColorDic) c = c * tint.c;
  SetColor(c);
}

void CharFigure::ResetCharColor() {
  // Both maps are emptied before their routines stop, so a cleanup that erases its entry can't
  // disturb these loops.
  for (const auto& [layer, tint] : std::exchange(ColorDic, {})) tint.Stop();
  for (const auto& [slotName, tint] : std::exchange(ColorSlotDic, {})) tint.Stop();
  UpdateCharColor();
}

// ---- Single slots

void CharFigure::SetSlotColor(std::string_view slotName, Color c) { SetSlotColor(Anim, slotName, c); }

void CharFigure::SetSlotColor(Color c, std::string_view slotName, float duration) {
  if (!Trans().Live()) return;
  if (const auto last = ColorSlotDic.find(slotName); last != ColorSlotDic.end()) last->second.Stop();
  const RoutineHandle end = StartRoutine(SetSlotColor_(std::string(slotName), duration));
  ColorSlotDic[std::string(slotName)] = CharColor::Create(c, end);
  SetSlotColor(slotName, c);
}

// The name is taken as a copy, because the text behind the caller's view may be gone when the wait
// ends.
Routine CharFigure::SetSlotColor_(std::string slotName, float duration) {
  const AtEnd end([this, &slotName] {
    SetSlotColor(slotName, {});
    ColorSlotDic.erase(slotName);
  });
  co_await Seconds(duration);
}
