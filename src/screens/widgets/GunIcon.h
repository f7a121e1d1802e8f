#pragma once

#include <array>
#include <string_view>

#include "engine/scene/ComponentClass.h"

class RawImage;
class UiRect;
struct DrawEffect;
struct WeaponInfo;

// A flat picture of a weapon, with an image for each part. Whoever places it gives the images their pictures.
class GunIcon : public Component {
 public:
  Ref<UiRect> Body;
  Ref<RawImage> Gun, Mag, Grip, Stock, Laser, Light, Sight, Muzzle;
  FIELDS(Body, Gun, Mag, Grip, Stock, Laser, Light, Sight, Muzzle)

  void Set(std::string_view itemID);
  static void SetSprite(RawImage* image, std::string_view spriteName);  // An image is shown if it has a name.
  void SetPos(float x, float y, float z);
  void SetPos(const WeaponInfo&) {}
  void SetColor(Color color);
  void SetMaterial(const DrawEffect& material);

 private:
  std::array<RawImage*, 8> Images() const { return {Gun, Mag, Grip, Stock, Laser, Light, Sight, Muzzle}; }
};
