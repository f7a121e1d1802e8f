#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

class Texture;

// A `LayerMask` is written as names, "Background, MainChar". Left out, it has every layer.
struct LayerMask {
  int Bits = -1;
  FIELDS(Bits)

  LayerMask() = default;
  LayerMask(Layers::Mask mask) : Bits(static_cast<int>(mask)) {}
  operator Layers::Mask() const { return static_cast<Layers::Mask>(Bits); }
  static bool FromText(std::string_view text, LayerMask& to);
  std::string ToText() const;
};

// A camera looks at the world from where its object stands, upright, and draws what it sees on the screen or into a
// texture. An inactive camera draws nothing, but still tells where things would be.
class Camera : public Component {
 public:
  float HalfHeight = 4;       // This is half the view's height, in map units.
  Rect Viewport{0, 0, 1, 1};  // The viewport is given in shares of the target.
  int Order = 0;              // Cameras draw from the lowest order to the highest.
  LayerMask Sees;
  Ref<Object> Only;        // If `Only` is set, the camera sees just that object and all below it.
  bool ToTexture = false;  // With `ToTexture`, the camera draws nothing while it has no target.
  std::shared_ptr<Texture> Target;
  bool Clears = true;
  Color Background{0, 0, 0, 1};
  bool Blur = false;
  Color Vignette{0, 0, 0, 0};  // The vignette tints the picture's edges, as strongly as its alpha says.
  FIELDS(HalfHeight, Viewport, Order, Sees, Only, ToTexture, Clears, Background, Blur, Vignette)

  // The main camera is the first that draws on the screen, or null if there is none.
  static Camera* Main();

  Vec2 TargetSize() const;
  Rect Pixels() const;  // The pixels count from the target's lower left corner.
  Rect View() const;    // in the world

  // These convert between the world and the pixels of the target.
  Vec2 ToScreen(Vec2 world) const;
  Vec2 ToWorld(Vec2 pixel) const;

  void OnEnable() override;
  void OnDisable() override;
};
