#pragma once

#include <string_view>

#include "engine/scene/ComponentClass.h"
#include "hud/minimap/Bearing.h"

class UiImage;
class UiRect;

// An arrow below the minimap that points to a pin, or to a crate that has come down.
class UIItemPinArrow : public Component {
 public:
  // A crate has this colour and sign, on its arrow and on the map.
  static constexpr Color SuppliesColor = Color::Hex(0xED7D31);
  static constexpr std::string_view SuppliesIcon = "UI_Icon_White_Airborne";

  Ref<UiImage> Arrow;
  Ref<Label> Distance;
  Ref<UiRect> IconNode;
  Ref<UiImage> Icon;
  FIELDS(Arrow, Distance, IconNode, Icon)
  Vec3 Target;

  static UIItemPinArrow* Create(Vec3 target, Color color, Object& parent);

  void Set(Vec3 target, Color color);
  UIItemPinArrow& SetIcon(std::string_view sprite);
  void Remove();

 private:
  void OnLateFrame() override;

  Bearing bearing_;
};
