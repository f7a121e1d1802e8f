#pragma once

#include <functional>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Toggle.h"

// One with pictures of its own for being on and off, and graphics that take its tints.
class ButtonCustom : public Button {
 public:
  SpriteRef Normal, Disabled;
  std::vector<Ref<Graphic>> AddedGraphics;
  FIELDS_AFTER(Button, Normal, Disabled, AddedGraphics)

 protected:
  void OnState(eWidgetState state) override;
};

// One that shows something else while it is off.
class ToggleCustom : public Toggle {
 public:
  Ref<Graphic> ActiveGraphic;
  FIELDS_AFTER(Toggle, ActiveGraphic)

 protected:
  void OnWake() override { Show(); }
  void OnFrame() override;

 private:
  void Show();
  bool cached_ = false;  // the state it was last shown in
};

class UITextButton : public Component {
 public:
  Button* GetButton() const { return button_; }
  Label* GetText() const { return text_; }
  void SetText(const std::string& text);

 protected:
  void OnWake() override;

 private:
  Ref<Button> button_;
  Ref<Label> text_;
};

// Tells when a finger presses and leaves the button that names `OnPress`.
class UIButtonPressed : public Component {
 public:
  std::function<void(bool)> OnPress_;
  bool pressedState = false;

  void OnPress(bool pressed);
  OPERATIONS(OnPress)

 protected:
  void OnWake() override { pressedState = false; }
};
