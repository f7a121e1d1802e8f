#pragma once

#include <string>
#include <vector>

#include "data/enums/Maps.h"
#include "engine/scene/Component.h"

class SpriteRenderer;
struct MapFrameInfo;

// A piece of a field's border, as long as one block of tiles.
class BgFrameObj : public Component {
 public:
  std::vector<Ref<SpriteRenderer>> Sprites;
  FIELDS(Sprites)
  const MapFrameInfo* Data = nullptr;
  int Index = -1;  // Its place along its edge.

  static BgFrameObj* Create(int index, const MapFrameInfo& data, Object* parent);
  void Load(int index, const MapFrameInfo& data);
  void Remove();

  std::string ID() const;
  eMapFrameType Type() const;
  Rect GetRect(int spriteIndex) const;  // What that sprite blocks, measured from the sprite's own position.

 private:
  void LayOutSprites();
};
