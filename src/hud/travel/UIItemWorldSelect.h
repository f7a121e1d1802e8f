#pragma once

#include <functional>
#include <string_view>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;

// One of the destinations that a travel window offers side by side.
class UIItemWorldSelect : public Component {
 public:
  Ref<Label> Title;
  Ref<UiImage> Img;
  Ref<UiImage> ActionIcon;  // A template may leave it out.
  FIELDS(Title, Img, ActionIcon)
  OPERATIONS(OnClick)

  std::function<void()> Callback;

  void Set(std::string_view title, std::string_view sprite, std::function<void()> callback);
  void Set(std::function<void()> callback) { Callback = std::move(callback); }
  void SetMap(std::string_view mapID, std::function<void()> callback);  // It shows that world map's name and picture.
  void SetActionIcon(std::string_view sprite);
  void OnClick();
};
