/*
 * Shows the weapon's own image and moves, tints or gives effects to the whole picture.
 */
#include "screens/widgets/GunIcon.h"

#include "core/object/SceneObjects.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/RawImage.h"

COMPONENT(GunIcon);

void GunIcon::Set(std::string_view itemID) {
  // SetSprite only switches images on, so parts left from an earlier weapon have to be hidden
  // here.
  Util::SetActive(Images(), false);
  SetSprite(Gun, ITEM_INFO::GetResource(itemID));
}

void GunIcon::SetSprite(RawImage* image, std::string_view spriteName) {
  if (!spriteName.empty()) Util::SetActive(image, true);
}

void GunIcon::SetPos(float x, float y, float /*z*/) {
  if (!Body) return;
  const Object& body = Body->Host();
  // If a step to the right in the body doesn't lead right in the world, the picture is mirrored
  // and x changes sign: 10 becomes -10.
  const bool isMirrored = body.ToWorld({1, 0}).x <= body.ToWorld({0, 0}).x;
  Body->AnchoredPosition({isMirrored ? -x : x, y});
}

void GunIcon::SetColor(Color color) {
  for (RawImage* const image : Images())
    if (image) image->Tint = color;
}

void GunIcon::SetMaterial(const DrawEffect& material) {
  for (RawImage* const image : Images())
    if (image) image->Effect = material;
}
