/*
 * Hands the threshold to the object's `UiImage` on the first frame, if there is one.
 */
#include "presentation/sprites/AlphaHitImage.h"

#include "engine/scene/ComponentClass.h"
#include "engine/ui/UiImage.h"

COMPONENT(AlphaHitImage);

void AlphaHitImage::OnFirstFrame() {
  if (UiImage* const image = Get<UiImage>()) image->TouchAlpha = AlphaHitTestMinimumThreshold;
}
