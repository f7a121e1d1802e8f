#pragma once

#include "engine/scene/Component.h"

class SpriteRenderer;
struct MapRoofData;

// Something that lies on the roof of a building and fades with it.
class BgRoofObject : public Component {
 public:
  Ref<SpriteRenderer> Sprite;
  FIELDS(Sprite)

  static BgRoofObject* Create(const MapRoofData& data, const SpriteRenderer& roof);
  void Load(const MapRoofData& data, int sortingOrder);
  void Remove();
};
