/*
 * Declares an entry that its owner spawns from a template, fills with Set and hears from through
 * Click; subclasses can override how the portrait is set.
 */
#pragma once

#include <functional>
#include <string_view>

#include "engine/scene/ComponentClass.h"

class Label;
class UIChar;

// One character to choose, with portrait and name.
class UIItemChar : public Component {
 public:
  Ref<UIChar> Char;
  Ref<Label> Name;
  FIELDS(Char, Name)
  std::function<void()> Click;

  static UIItemChar* Spawn(std::string_view templateName, Object* parent);
  void Set(std::string_view charID, std::function<void()> click = {});
  virtual void SetCharUI(std::string_view charID);
  void OnClick();
  OPERATIONS(OnClick)
};
