/*
 * Lays out one block of ground as a grid of sprites and records which part of the world each
 * covers. The block must stand in its place before `Load`, since the areas are taken from world
 * positions and don't follow later moves.
 */
#include "world/ground/BgTile.h"

#include "data/GameType.h"
#include "data/zones/MapTileInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "save/combat/GameData.h"

COMPONENT(BgTile);

Vec2 BgTile::Size() { return GameType::TILE_SIZE * (GameData::Inst().TileSizeRate * SpritesPerSide); }

void BgTile::Load(std::string_view tileID) {
  InitRect();
  TileRects.clear();
  Data = MAP_TILE_INFO::Get(tileID);
  if (!Data) return;

  const float rate = GameData::Inst().TileSizeRate;
  // The shorter list decides, so sprites beyond it are neither changed nor listed.
  for (size_t i = 0; i < std::min(Data->Tiles.size(), Tiles.size()); ++i) {
    Object& piece = Tiles[i]->Host();
    // Piece 5 gets column 5 % 3 - 1 = 1 and row 1 - 5 / 3 = 0, the right end of the middle row.
    const Vec2 cell{static_cast<float>(i % SpritesPerSide) - 1, 1 - static_cast<float>(i / SpritesPerSide)};
    piece.LocalPosition(cell * GameType::TILE_SIZE * rate);
    piece.LocalScale(rate);
    piece.Active(true);
    SpriteCollectionExtension::SetSprite(Tiles[i], Data->SC(), Data->Tiles[i]);
    TileRects.push_back({Tiles[i], ::Rect::Around(piece.Position(), Tiles[i]->Area().Size() * rate)});
  }
}

void BgTile::InitRect() { Rect = ::Rect::Around(Trans().Position(), Size()); }

void BgTile::SetActiveTileRect(bool active) {
  for (const TileRect& piece : TileRects) piece.Sprite->Host().Active(active);
}

void BgTile::Remove() {
  Removed = true;
  Host().DestroyNow();
}
