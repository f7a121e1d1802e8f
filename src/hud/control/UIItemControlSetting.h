#pragma once

#include <functional>
#include <string>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;

// One choice in the selector of fire modes or of formations.
class UIItemControlSetting : public Component {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Title;
  Ref<Object> Mark;  // It shows on what is chosen, so that the colour isn't all that tells.
  FIELDS(Icon, Title, Mark)
  OPERATIONS(Click)
  std::string Data;  // This is the id of what it chooses.
  bool Selected = false;
  std::function<void()> OnClick;

  void Set(std::string_view sprite, std::string_view title, std::string_view id, std::function<void()> onClick);
  void Set(std::function<void()> onClick) { OnClick = std::move(onClick); }
  void Remove();

  virtual void Click();  // A tap on what is chosen already does nothing.
  virtual void Select(bool selected);
};

// The switch that lets the squad fire by itself.
class UIItemFireTypeAuto : public UIItemControlSetting {
 public:
  Ref<UiImage> SelectedIcon;  // It takes the icon's place while the switch is on.
  FIELDS_AFTER(UIItemControlSetting, SelectedIcon)

  void Click() override;
  void Select(bool selected) override;
};
