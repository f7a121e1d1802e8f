/*
 * Stretches the texture over the whole rectangle, whatever its proportions; without a picture it
 * draws nothing, and the rectangle's own size counts as native.
 */
#include "engine/ui/RawImage.h"

#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(RawImage);

void RawImage::Draw(Painter& painter, const Affine& world, Color tint) {
  if (Picture) painter.Stretched(Sprite::Of(Picture), world, Area().Area(), tint, Effect);
}

Vec2 RawImage::NativeSize() const {
  return Picture ? Vec2(static_cast<float>(Picture->Width()), static_cast<float>(Picture->Height())) : Area().Size();
}
