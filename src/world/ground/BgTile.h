#pragma once

#include <string_view>
#include <vector>

#include "core/object/BaseObject.h"

class SpriteRenderer;
struct MapTileInfo;

// A block of a field's ground, made of three by three sprites. Its `Rect` lies in the world.
class BgTile : public BaseObject {
 public:
  struct TileRect {
    Ref<SpriteRenderer> Sprite;
    ::Rect Area;  // What the sprite covers in the world.
  };

  std::vector<Ref<SpriteRenderer>> Tiles;  // Row by row from the top.
  FIELDS_AFTER(BaseObject, Tiles)
  std::vector<TileRect> TileRects;  // Only the sprites that the last `Load` set are listed.
  const MapTileInfo* Data = nullptr;

  static constexpr int SpritesPerSide = 3;
  static Vec2 Size();  // A block measures this in the world.

  void Load(std::string_view tileID);
  void InitRect();
  void SetActiveTileRect(bool active);
  void Remove() override;
};
