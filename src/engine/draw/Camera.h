#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

class Texture;

// Layers by name, "Background, MainChar"; every one if left out.
struct LayerMask {
  int Bits = -1;
  FIELDS(Bits)

  LayerMask() = default;
  LayerMask(Layers::Mask mask) : Bits(static_cast<int>(mask)) {}
  operator Layers::Mask() const { return static_cast<Layers::Mask>(Bits); }
  static bool FromText(std::string_view text, LayerMask& to);
  std::string ToText() const;
};

// Looks at the world from where its object stands, upright, and draws what it sees on the screen or into a texture.
// One that isn't active draws nothing, but still tells where things would be.
class Camera : public Component {
 public:
  float HalfHeight = 4;       // of the view, in map units
  Rect Viewport{0, 0, 1, 1};  // where on the target, as shares of it
  int Order = 0;              // cameras draw from the lowest to the highest
  LayerMask Sees;
  Ref<Object> Only;        // with all below it; the whole world if left out
  bool ToTexture = false;  // then it draws nothing while it has no target
  std::shared_ptr<Texture> Target;
  bool Clears = true;
  Color Background{0, 0, 0, 1};
  bool Blur = false;
  Color Vignette{0, 0, 0, 0};  // darkens or colours the edges of the picture, by its alpha
  FIELDS(HalfHeight, Viewport, Order, Sees, Only, ToTexture, Clears, Background, Blur, Vignette)

  // The first one that draws on the screen; null when there is none.
  static Camera* Main();

  Vec2 TargetSize() const;
  Rect Pixels() const;  // of the target, from its lower left corner
  Rect View() const;    // in the world

  // Between the world and pixels of the target.
  Vec2 ToScreen(Vec2 world) const;
  Vec2 ToWorld(Vec2 pixel) const;

  void OnEnable() override;
  void OnDisable() override;
};
