#pragma once

#include "engine/device/Input.h"
#include "engine/scene/ComponentClass.h"

class Widget;

// Lets a key of the keyboard press the widget on the same object: `<Button Shortcut.key="Reload"/>`. The key acts like
// a finger on the widget's middle, so it does nothing while the widget is hidden, switched off or covered.
class Shortcut final : public Component {
 public:
  ::Key Key = ::Key::Act;
  FIELDS(Key)

  Shortcut() { Order(Early); }

 private:
  static constexpr int Early = -100;  // Fingers, too, are heard before anything else in a frame.

  void OnFrame() override;
  void OnDisable() override { LetGo(false); }
  void Press();
  void LetGo(bool clicked);

  Ref<Widget> held_;
};
