/*
 * Keeps the look of buttons and toggles in step with their state. ButtonCustom is told of each
 * change through OnState, whereas ToggleCustom compares its state every frame. The other two
 * components connect a button with its label and with a callback.
 */
#include "presentation/windows/UIButtons.h"

#include "core/object/SceneObjects.h"
#include "engine/base/Log.h"
#include "engine/ui/UiImage.h"

COMPONENT(ButtonCustom);
COMPONENT(ToggleCustom);
COMPONENT(UITextButton);
COMPONENT(UIButtonPressed);

void ButtonCustom::OnState(eWidgetState state) {
  Button::OnState(state);
  const SpriteRef& sprite = state == eWidgetState::Disabled ? Disabled : Normal;
  // In other states, or if the sprite is empty, the present picture stays and only the tints
  // change.
  const bool swaps = sprite && (state == eWidgetState::Disabled || state == eWidgetState::Normal);
  if (auto* const image = swaps ? Get<UiImage>() : nullptr) image->Sprite = sprite;
  for (Graphic* graphic : AddedGraphics)
    if (graphic) graphic->Filter = Look(state).Tint;
}

void ToggleCustom::OnFrame() {
  if (cached_ != On()) Show();
}

void ToggleCustom::Show() {
  // Storing the state here keeps OnFrame from showing it again each frame.
  cached_ = On();
  Util::SetActive(Mark, cached_);
  Util::SetActive(ActiveGraphic, !cached_);
}

void UITextButton::OnWake() {
  button_ = Get<Button>();
  text_ = Host().GetBelow<Label>();
}

void UITextButton::SetText(const std::string& text) {
  // Before OnWake has found a label, the text is dropped.
  if (text_) text_->Text = text;
}

void UIButtonPressed::OnPress(bool pressed) {
  // The state is stored before the callback runs, so the callback already reads the new value.
  pressedState = pressed;
  Log::Info(Host().Name() + (pressed ? " is pressed" : " is let go"));
  if (OnPress_) OnPress_(pressed);
}
