/*
 * Boils a widget's flags down to one state and shows that state's look on its face. Touches,
 * highlighting and `Interactable` set a flag and call `Refresh`, which calls `OnState` only when
 * the state has changed. `OnEnable` and `Look` call `OnState` themselves, because a look may have
 * to be applied though the state is the same.
 */
#include "engine/ui/Widget.h"

#include "engine/base/Text.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"

bool WidgetLook::FromText(std::string_view text, WidgetLook& to) {
  // Words are told apart by form, so their order is free. A word that doesn't fit leaves `to`
  // untouched.
  WidgetLook look;
  for (const std::string_view word : Split(Trim(text), ' ')) {
    const bool fits = word.starts_with('#')         ? Color::FromText(word, look.Tint)
                      : word.find(',') != word.npos ? ValueFromText(TypeOf<Vec2>(), word, &look.Offset)
                                                    : SpriteRef::FromText(word, look.Sprite);
    if (!fits) return false;
  }
  to = look;
  return true;
}

std::string WidgetLook::ToText() const {
  return Tint.ToText() + " " + Sprite.ToText() + " " + ValueToText(TypeOf<Vec2>(), &Offset);
}

bool Widget::Usable() const {
  if (!interactable_ || !Running()) return false;
  // The walk begins at the widget's own object, and one disabled group anywhere up to the root is
  // enough.
  for (const Object* above = &Host(); above; above = above->Parent())
    if (const UiRect* const rect = UiRect::Of(*above);
        rect && rect->Group && rect->Group->Enabled() && !rect->Group->Interactable)
      return false;
  return true;
}

void Widget::Interactable(bool interactable) {
  interactable_ = interactable;
  if (Running()) Refresh();
}

void Widget::Look(eWidgetState state, WidgetLook look) {
  looks_[static_cast<size_t>(state)] = std::move(look);
  if (state == state_ && Running()) OnState(state);
}

void Widget::TouchDown(Vec2 pixel) {
  held_ = true;
  Refresh();
  OnTouchDown(pixel);
}

void Widget::TouchUp(bool clicked) {
  held_ = false;
  // A widget may be let go after it stopped running; its look then waits for `OnEnable`, but
  // `OnTouchUp` is still called.
  if (Running()) Refresh();
  OnTouchUp(clicked);
}

void Widget::Highlight(bool on) {
  highlighted_ = on;
  if (Running()) Refresh();
}

void Widget::OnEnable() {
  state_ = eWidgetState::Normal;
  OnState(state_);
  Refresh();
}

void Widget::Refresh() {
  using enum eWidgetState;
  // The first match wins, so a toggle that is on shows `Pressed` while it is held.
  const eWidgetState now = !Usable()      ? Disabled
                           : held_        ? Pressed
                           : Chosen()     ? Selected
                           : highlighted_ ? Highlighted
                                          : Normal;
  if (now == state_) return;
  state_ = now;
  OnState(now);
}

void Widget::OnState(eWidgetState state) {
  const UiRect* const own = UiRect::Of(Host());
  Graphic* const face = Face ? Face.Get() : own ? own->Shown : nullptr;
  if (!face) return;
  const WidgetLook& look = Look(state);
  (Caption ? *Caption : *face).Filter = look.Tint;
  // The offset moves only the drawn picture, so layout and touches keep the old place.
  face->Area().DrawnOff = look.Offset;
  // A look without a sprite clears `Swapped`, and the image shows its own sprite again.
  if (auto* const image = dynamic_cast<UiImage*>(face)) image->Swapped = look.Sprite;
}
