#pragma once

#include "engine/scene/Component.h"

// An `AlphaHitImage` lets fingers pass through the clear parts of its object's image.
class AlphaHitImage : public Component {
 public:
  float AlphaHitTestMinimumThreshold = 0.1f;
  FIELDS(AlphaHitTestMinimumThreshold)

 protected:
  void OnFirstFrame() override;
};
