#pragma once

#include <functional>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Toggle.h"

// A `ButtonCustom` has its own pictures for being enabled and disabled, and further graphics that take its tints.
class ButtonCustom : public Button {
 public:
  SpriteRef Normal, Disabled;
  std::vector<Ref<Graphic>> AddedGraphics;
  FIELDS_AFTER(Button, Normal, Disabled, AddedGraphics)

 protected:
  void OnState(eWidgetState state) override;
};

// A `ToggleCustom` shows another graphic while it is off.
class ToggleCustom : public Toggle {
 public:
  Ref<Graphic> ActiveGraphic;
  FIELDS_AFTER(Toggle, ActiveGraphic)

 protected:
  void OnWake() override { Show(); }
  void OnFrame() override;

 private:
  void Show();
  bool cached_ = false;  // The toggle was last shown in this state.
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

// A `UIButtonPressed` tells when a finger presses and leaves the button that names `OnPress`.
class UIButtonPressed : public Component {
 public:
  std::function<void(bool)> OnPress_;
  bool pressedState = false;

  void OnPress(bool pressed);
  OPERATIONS(OnPress)

 protected:
  void OnWake() override { pressedState = false; }
};
