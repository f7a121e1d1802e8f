#pragma once

#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "core/object/PersistentSingleton.h"
#include "save/Records.h"
#include "world/fog/FogTile.h"

struct UserFog;

// What the squad hasn't seen yet of the map it is on. The fog lies on the minimap and on the large map, and lifts for
// good around the leader.
class FogManager : public PersistentSingleton<FogManager> {
 public:
  static constexpr Vec2 FogSize{2, 2};
  static constexpr float BaseDiscoveryLen = 11;

  Ref<TileMap> FogTilemap;
  ::FogTile FogTile;  // Every cell is a copy of this one.
  FIELDS(FogTilemap, FogTile)

  std::vector<bool> BitData;  // See FogBits.h.
  bool IsUpdate = false;      // The fog follows the leader.
  Saved<UserFog> UserFogData;
  int W = 10, H = 10;
  float DiscoveryLen = BaseDiscoveryLen;
  Vec2 Offset;               // The middle of the map.
  bool IsUpdateFog = false;  // A pass that lifts fog is under way.

  void Load(const Rect& rect, std::string_view mapID);
  void Save();
  bool IsFog(Vec2 pos) const;
  void UpdateFog();
  void UpdateDiscovery();  // Whoever changes the squad's stats calls this.

 protected:
  void OnFrame() override;

 private:
  static Object* Owner();  // This is whoever leads the squad now.
  void LoadUserData(const Rect& rect, std::string_view mapID);
  void LoadFogTiles();
  Routine UpdateFog_();
  std::vector<std::shared_ptr<Tile>> TilesAroundMinimap() const;
  void Reveal(std::span<const std::shared_ptr<Tile>> tiles);
  void CountRevealed();

  std::vector<TileCell> changeTilePos_;  // The pass under way has revealed these.
  std::optional<Vec3> cachedPos_;        // The leader stood here when last looked.
};
