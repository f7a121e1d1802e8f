#pragma once

#include <vector>

#include "engine/device/Input.h"
#include "engine/ui/Widget.h"

// A `Shortcut` lets keys stand in for a finger on the widget of the same object: `Shortcut.keys="Confirm, Act"`. A key
// that goes down presses the widget if a finger on its middle would, holds it, and clicks it when let go.
class Shortcut final : public Component {
 public:
  std::vector<Key> Keys;
  float Rest = 0;  // A press counts only if nobody has held the key for so many seconds.
  FIELDS(Keys, Rest)
  LifeRef<Widget> Instead;  // If this is set, the keys press it.

  // `Target` is the widget that the key would press now, or null.
  static Widget* Target(Key key, float rested);

 protected:
  void OnEnable() override;
  void OnDisable() override;
};
