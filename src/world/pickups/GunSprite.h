#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

class SpriteRenderer;
struct WeaponInfo;

// The picture of a gun with the parts that are fitted into it, put together from one sprite for each.
class GunSprite : public Component {
 public:
  Ref<SpriteRenderer> Gun, Mag, Grip, GL, Stock, Laser, Light, Sight, Muzzle;
  FIELDS(Gun, Mag, Grip, GL, Stock, Laser, Light, Sight, Muzzle)

  void Set(std::string_view itemID, const std::vector<std::string>& partIDs, bool updatePos);
  void ResetGun(bool updatePos);
  static void SetSprite(SpriteRenderer& sprite, std::string_view spriteName, int sortingOrder);
  void SetPos(const WeaponInfo& data);
  void SetAlpha(float alpha);
  void SetShadow();     // turns the picture into its own shadow
  Rect Bounds() const;  // of all that is shown, in the world

 private:
  std::array<SpriteRenderer*, 9> Sprites() const;
};
