/*
 * Lays out the zones of a world map as tiles and passes a chosen ride on to the caller's action.
 * Show stores the ride settings first, because Load and Refresh hand them to the tiles. Load
 * rebuilds the tiles for another map, while Refresh updates those already there. Scrolling comes
 * last, since it needs the tiles and the size of the sheet.
 */
#include "hud/travel/UIWindowWorldMap.h"

#include "core/object/ObjectPool.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "data/zones/MapInfo.h"
#include "data/zones/MapZonePosInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiImage.h"
#include "hud/travel/UIItemWorldMapTile.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowWorldMap);

namespace {

using enum eWorldMapMoreInfoType;

constexpr float TilePitch = 61.34f;

// Cells count from 1, and the middle of the grid is the origin.
Vec2 PlaceOf(const MapZonePosInfo& cell, const MapInfo& map) {
  // The result is the cell's distance from the middle. With 5 cells, index 1 gives (2 - 5 - 1) / 2
  // = -2 pitches, or -122.68, and index 3 gives 0. With 4 cells, index 2 gives half a pitch below
  // zero, -30.67.
  const auto along = [](int index, int count) { return TilePitch * static_cast<float>(2 * index - count - 1) / 2; };
  return {along(cell.MapPosX(), map.MapSizeX()), along(cell.MapPosY(), map.MapSizeY())};
}

}  // namespace

void UIWindowWorldMap::Show(std::string_view mapID, bool teleport, bool emp, std::function<void()> teleportAction) {
  Title->Text = STRING::Get(teleport ? "TXT_WORLDMAP_TITLE_TELEPORT" : "TXT_WORLDMAP_TITLE");
  const eWorldMapMoreInfoType mode = USER::Option().WorldMapMoreInfoType;
  CurTeleport = teleport;
  CurEmp = emp;
  TeleportAction = std::move(teleportAction);
  // The exchange stores the new ID before the comparison with the old one, so Load already finds
  // it in CurMapID.
  if (std::exchange(CurMapID, mapID) != mapID)
    Load(mode);
  else
    Refresh(mode);
  Show();
  ScrollToSquad();
}

void UIWindowWorldMap::Load(eWorldMapMoreInfoType mode) {
  // The list is emptied before the tiles are removed, and a tile that no longer exists is skipped.
  for (UIItemWorldMapTile* const tile : std::exchange(Tiles, {}))
    if (tile) tile->Remove();
  UpdateMoreInfo(mode);
  const MapInfo* const map = MAP_INFO::Get(CurMapID);
  if (!map) return;
  ShowSheet(*map);
  for (const MapZonePosInfo* const cell : MAP_ZONE_POS_INFO::Get(CurMapID)) {
    auto* const tile = ObjectPool::Spawn<UIItemWorldMapTile>(&TileNode->Host());
    if (!tile) return;
    const Vec2 at = PlaceOf(*cell, *map);
    tile->Set(at.x, at.y, cell->ZoneID(), CurTeleport, CurEmp, mode, Bind(this, &UIWindowWorldMap::OnTeleportAction));
    Tiles.emplace_back(tile);
  }
}

void UIWindowWorldMap::ShowSheet(const MapInfo& map) {
  MapName->Text = STRING::Get(map.MapName());
  SPRITE_INFO::SetSprite(Sheet, map.MapImage() + "-sheet", true);
  ScrollView->Content->Size(Sheet->Area().Size());
}

// A map may be higher than the window.
void UIWindowWorldMap::ScrollToSquad() {
  const auto here = std::ranges::find_if(Tiles, [](UIItemWorldMapTile* tile) { return tile && tile->IsCurrent(); });
  const UiRect& content = *ScrollView->Content;
  const Vec2 whole = content.Size(), view = ScrollView->View().Size();
  Paper->Size({std::min(whole.x, view.x), std::min(whole.y, view.y)});
  const float hidden = whole.y - view.y;
  const float aboveMiddle = here == Tiles.end() ? 0 : content.Host().ToLocal((*here)->MyRect->Middle()).y;
  // The position runs from 0 at the bottom to 1 at the top. With 400 hidden, a squad 100 above the
  // middle gives 0.5 + 0.25 = 0.75; at 300 above, 1.25 is cut to 1. A map that fits stays at 0.5.
  ScrollView->VerticalPosition(hidden > 0 ? std::clamp(0.5f + aboveMiddle / hidden, 0.f, 1.f) : 0.5f);
}

void UIWindowWorldMap::Refresh(eWorldMapMoreInfoType mode) {
  for (UIItemWorldMapTile* const tile : Tiles)
    if (tile) tile->Refresh(CurTeleport, CurEmp, mode);
}

void UIWindowWorldMap::UpdateMoreInfo(eWorldMapMoreInfoType mode) {
  if (mode == NOTHING) MoreInfoValue->Text = STRING::Get("TXT_UI_NOTTHING");
  if (mode == PROGRESS) MoreInfoValue->Text = STRING::Get("TXT_UI_PROGRESS");
  if (mode == AREA) MoreInfoValue->Text = STRING::Get("TXT_UI_AREA");
}

void UIWindowWorldMap::OnMoreInfo() {
  // This is a reference, so the next mode is written straight into the user's options and applies
  // at the next opening too.
  eWorldMapMoreInfoType& mode = USER::Option().WorldMapMoreInfoType;
  mode = mode == NOTHING ? PROGRESS : mode == PROGRESS ? AREA : NOTHING;
  UpdateMoreInfo(mode);
  Refresh(mode);
}

void UIWindowWorldMap::OnTeleportAction() {
  Close();
  // The action is taken out before it runs, so it runs once at most and may itself open the map
  // with a new one.
  if (const auto action = std::exchange(TeleportAction, nullptr)) action();
}
