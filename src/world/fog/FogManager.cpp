/*
 * Keeps a bit for each fog cell of the map, shows the unset ones as tiles and lifts them around
 * the leader. Load sizes the grid, reads or resets the bits and lays the tiles; after that, a
 * moving leader or a larger discovery radius starts a pass. The pass is a routine over several
 * frames that sets bits as it goes, while the tiles, the saved text and the exploration counts
 * follow together at its end. BitData, W and the index in a tile must describe the same grid.
 */
#include "world/fog/FogManager.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "core/view/Cameras.h"
#include "engine/scene/ComponentClass.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "world/fog/FogBits.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

COMPONENT(FogManager);

namespace {

constexpr float ExaminedView = 1.4f;  // A pass looks at this many times the minimap's view.
constexpr size_t FramesOfPass = 4;
constexpr double ExploredPerCell = 0.01;

}  // namespace

Object* FogManager::Owner() {
  const TeamChar* const leader = CharManager::LeaderInst();
  return leader ? &leader->Trans() : nullptr;
}

void FogManager::Load(const Rect& rect, std::string_view mapID) {
  Offset = rect.Center();
  StopRoutines();
  LoadUserData(rect, mapID);
  LoadFogTiles();
  IsUpdate = true;
  // A pass cut short by StopRoutines never reaches its own reset, and UpdateFog would then refuse
  // to start another.
  IsUpdateFog = false;
  // An empty position differs from any real one, so the first frame with a leader starts a pass
  // even if he stands still.
  cachedPos_.reset();
}

// Bits that were saved for a grid of another size mean nothing here, so the map is under fog again.
void FogManager::LoadUserData(const Rect& rect, std::string_view mapID) {
  const Vec2Int margin = MapData::GetAddFog(mapID);
  // A width of 100 with a margin of 3 gives 50 + 3 + 1 = 54 cells.
  W = static_cast<int>(rect.width / FogSize.x) + margin.x + 1;
  H = static_cast<int>(rect.height / FogSize.y) + margin.y + 1;
  UserFogData = USER::GetFogData(mapID);
  if (UserFogData->Valid(W, H)) {
    BitData = FogBits::Read(*UserFogData);
    return;
  }
  UserFogData->SetSize(W, H);
  BitData.assign(static_cast<size_t>(UserFogData->Count()), false);
  Save();
}

void FogManager::LoadFogTiles() {
  // This is the middle of the upper left cell. With W 5, H 3 and Offset 0 it is (-4, 2), and cell
  // 14 comes to (4, -2).
  const Vec2 first = Offset + Vec2(static_cast<float>(1 - W), static_cast<float>(H - 1)) * FogSize / 2;
  FogTile.Sprite.Get();  // It is looked up once here, and not by each copy.
  std::vector<TileCell> cells;
  std::vector<std::shared_ptr<Tile>> tiles;
  for (int i = 0; i < std::ssize(BitData); ++i) {
    if (BitData[i]) continue;
    const Vec2 center = first + Vec2(static_cast<float>(i % W), static_cast<float>(-(i / W))) * FogSize;
    const auto tile = ::FogTile::Clone(FogTile);
    tile->SetData(i, center, FogTilemap->CellAt(center));
    cells.push_back(tile->LocalPlace);
    tiles.push_back(tile);
  }
  FogTilemap->Clear();
  FogTilemap->Set(cells, tiles);
}

void FogManager::Save() {
  if (UserFogData) UserFogData->Data = FogBits::Write(BitData);
}

bool FogManager::IsFog(Vec2 pos) const { return FogTilemap->Has(FogTilemap->CellAt(pos)); }

void FogManager::UpdateDiscovery() {
  const float before = std::exchange(DiscoveryLen, (PlayData::SquadInst().MinimapDiscovery + 1) * BaseDiscoveryLen);
  // Only a larger radius can reveal anything new, so a smaller one starts no pass.
  if (DiscoveryLen > before) UpdateFog();
}

void FogManager::OnFrame() {
  const Object* const owner = IsUpdate ? Owner() : nullptr;
  if (owner && std::exchange(cachedPos_, owner->Position()) != owner->Position()) UpdateFog();
}

void FogManager::UpdateFog() {
  if (IsUpdate && !IsUpdateFog && Owner()) StartRoutine(UpdateFog_());
}

Routine FogManager::UpdateFog_() {
  IsUpdateFog = true;
  changeTilePos_.clear();
  const std::vector<std::shared_ptr<Tile>> tiles = TilesAroundMinimap();
  const size_t share = tiles.size() / FramesOfPass;
  for (size_t frame = 0; frame < FramesOfPass && !tiles.empty(); ++frame) {
    // Ten tiles give a share of 2, so the frames take 2, 2, 2 and 4. Below four tiles the share is
    // 0 and each frame looks at all of them.
    const std::span rest = std::span(tiles).subspan(frame * share);
    Reveal(share > 0 && frame + 1 < FramesOfPass ? rest.first(share) : rest);
    co_await EndOfFrame();
  }
  if (!changeTilePos_.empty()) CountRevealed();
  IsUpdateFog = false;
}

std::vector<std::shared_ptr<Tile>> FogManager::TilesAroundMinimap() const {
  const Rect view = Util::GetCameraRect(MinimapCamera::Inst().Cam, ExaminedView);
  // One divisor serves both axes because the cells are square.
  const auto cells = [](float length) { return RoundToInt(length) / static_cast<int>(FogSize.x); };
  return FogTilemap->GetBlock({cells(view.x), cells(view.y)}, cells(view.width), cells(view.height));
}

void FogManager::Reveal(std::span<const std::shared_ptr<Tile>> tiles) {
  const Object* const owner = Owner();
  if (!owner) return;
  for (const std::shared_ptr<Tile>& tile : tiles) {
    const auto* const fog = static_cast<const ::FogTile*>(tile.get());
    // Revealed tiles stay on the map until the pass ends, so the bit is what keeps a cell from
    // being counted twice.
    if (!fog || BitData[fog->Index] || (fog->WorldLocation - owner->Position()).Length() > DiscoveryLen) continue;
    BitData[fog->Index] = true;
    changeTilePos_.push_back(fog->LocalPlace);
  }
}

// The bits are written first, because a mission that this completes may save the game.
void FogManager::CountRevealed() {
  FogTilemap->Remove(changeTilePos_);
  Save();
  const double explored = static_cast<double>(changeTilePos_.size()) * ExploredPerCell;
  USER::RecordGoalCount(eGoalType::Exploring, explored, true);
  MissionManager::Inst().RecordMissionCount(eMissionType::Exploring, BgManager::Inst().ZoneID(), explored);
}
