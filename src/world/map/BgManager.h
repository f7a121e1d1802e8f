#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/object/Singleton.h"
#include "data/OptionData.h"
#include "data/enums/Maps.h"
#include "save/Records.h"

class Backdrop;
class BaseChar;
class BgFrame;
class BgInside;
class BgItem;
class BgTile;
class Building;
class Camera;
class Collider;
class Darkness;
class Door;
class DropItemBox;
class Gate;
class GatheringObject;
class NPC;
class Obstacle;
class PathGrid;
class SpriteRenderer;
class Supplies;
class Texture;
class TriggerObj;
enum class eMapDoorType;
enum class eMapGateType;
struct MapBlockData;
struct MapData;
struct MapGateData;
struct MapItemData;
struct UserSpawnMob;
struct UserSpawnSupplies;
struct ZoneGatheringObjSpawnData;
struct ZoneInfo;
struct ZoneItemSpawnData;
struct ZoneNpcSpawnData;

// The map that the squad is on, a field or the inside of a building, with everything that stands on it. Others read its
// lists and rectangles; only its own operations change them.
//
// A move to another map is `ClearObj`, then `LoadMap_` or `LoadMap`, and once the squad stands there `SetUpdate(true)`,
// `ForceUpdate` and `UpdateAll`.
class BgManager : public Singleton<BgManager> {
 public:
  Ref<Object> Node_Tile, Node_Blocks, Node_Ground, Node_Object, Node_Ceiling, Node_Effect, Node_Building,
      Node_GatheringObj, Node_Gate, Node_Door, Node_Trigger, Node_Fog;
  Ref<SpriteRenderer> Sea;
  Ref<PathGrid> Pathfinder;
  Ref<Camera> ScreenShotCam;
  Ref<Darkness> LightRenderer;  // The darkness of the night, stretched over the whole map.
  float PathFinderNodeSize = 1;
  Ref<Backdrop> StillGround;  // It draws all that lies flat and never changes, in place of the sprites themselves.
  Ref<Backdrop> Chart;        // The minimap sees this picture of the map, and not the map itself.
  FIELDS(Node_Tile, Node_Blocks, Node_Ground, Node_Object, Node_Ceiling, Node_Effect, Node_Building, Node_GatheringObj,
         Node_Gate, Node_Door, Node_Trigger, Node_Fog, Sea, Pathfinder, ScreenShotCam, LightRenderer,
         PathFinderNodeSize, StillGround, Chart)

  Rect BgRect;        // The whole map, with its border or its walls.
  Rect BgTileRect;    // The tiles of a field; inside it is the whole map.
  Rect BgMoveRect;    // Where characters may go.
  Rect BgCameraRect;  // What the camera may show.

  std::vector<Ref<BgTile>> BgTiles;
  Ref<BgInside> Inside;
  Ref<BgFrame> Frame;
  std::vector<Ref<Object>> Blocks;
  std::vector<Ref<Gate>> Gates;
  std::vector<Ref<Door>> Doors;
  std::vector<Ref<Building>> Buildings;
  std::vector<Ref<BgItem>> BgObjs;
  std::vector<Ref<TriggerObj>> Triggers;
  std::vector<Ref<NPC>> Npcs;
  std::vector<Ref<DropItemBox>> DropItems;
  std::vector<Ref<GatheringObject>> GatheringObjs;
  std::vector<Ref<Supplies>> SuppliesList;
  std::vector<Ref<Obstacle>> AllCols;  // A point in one of these is not valid, whether it is culled or not.

  std::string CurMapID;
  std::shared_ptr<const MapData> CurMapData;
  const ZoneInfo* ZoneData = nullptr;  // A room has the row of the zone that its way out leads to.
  bool ChangedZone = false;            // The last build entered another zone than the one before.

  bool IsUpdate = false;    // Culling runs only while this is set.
  int NextFrameUpdate = 0;  // This many slices are still to be culled although the view stands still.
  Rect MinimapCamRect;      // The minimap showed this at the last culling.
  bool ForceShow = false;   // Nothing is culled while a screenshot is being taken.
  std::shared_ptr<Texture> ScreenShot;
  int PlayBGMCount = 0;
  RoutineHandle DayNightRoutine;

  static Rect RECT() { return Inst().BgRect; }
  static Rect RECT_MOVE() { return Inst().BgMoveRect; }
  static Rect RECT_CAM() { return Inst().BgCameraRect; }
  bool IsInside() const;
  bool IsFrame() const;
  std::string ZoneID() const;  // Both are empty without a zone row.
  std::string WeatherID() const;

  // BgManager.cpp: the lists.
  void AddDropItemBox(DropItemBox* box);
  void DelDropItemBox(DropItemBox* box);
  Supplies* AddSupplies(Saved<UserSpawnSupplies> data, bool isDrop, std::function<void()> onDropEnd = {});
  void AddCol(Obstacle* col);
  bool IsInProgressREvent() const;
  static void ClearObj() { Inst().ClearMap(); }
  void ClearMap();

  // BgManagerBuild.cpp: from the record to the ground. The routine reports to the loading window, a frame each time.
  Routine LoadMap_(std::shared_ptr<const MapData> data);
  void LoadMap(std::shared_ptr<const MapData> data);

  // BgManagerObjects.cpp: what stands on the ground. Each of these enters what it makes in its list.
  Gate* CreateGate(eMapGateType type);
  BgItem* CreateItem(eMapItemType type,
                     std::string_view itemID = {});  // Ground that hurts or slows is known by its id.
  TriggerObj* CreateTriggerObj();
  Building* CreateBuilding();
  Door* CreateDoor(eMapDoorType type);
  static bool CheckSpec(std::string_view itemID);  // Whether the graphics setting has room for this item.
  void UpdateAllCols();

  // BgManagerMonsters.cpp
  void SpawnMob(const Saved<UserSpawnMob>& data, const Rect& spawnRect, bool checkNew);
  BaseChar* SpawnMob(std::string_view mobID, Vec2 pos, const Saved<UserSpawnMob>& data);
  Vec3 GetMonsterSpawnPos(const Rect& spawnRect) const;  // It avoids the player's view and other enemies.

  // BgManagerCulling.cpp: only what is near the view is active.
  int FrameMax() const { return std::max(1, static_cast<int>(BgTiles.size()) / 8); }  // A sweep takes this many frames.
  void SetUpdate(bool update) { IsUpdate = update; }
  void ForceUpdate() { NextFrameUpdate = FrameMax(); }
  void UpdateAll();
  bool IsActivePos(Vec2 pos) const;
  static float GetActiveLen(const Rect& rect, float ratio);  // The result is a squared distance.
  void CheckCameraMob(BaseChar* mob) const;

  // BgManagerSky.cpp: day, night and weather.
  bool IsDay() const;
  bool IsNight() const { return !IsDay(); }
  void UpdateDayNight();
  void BeforeDayNight();
  void OnNightSpawnMsg(std::string_view monologueID) const;
  void UpdateWeather();
  float GetWeatherValue(eOptionType type) const;
  OptionList GetWeatherOptions() const;

  // BgManagerSound.cpp
  void LoadBGM();
  void ReloadBGM();
  void PlayBGM(bool play);  // With `play` a boss or an elite that has been seen chooses the music.
  void PlayAMB(bool changedZone, bool changedDay, bool isDay);

  // BgManagerPlaces.cpp: where something can stand.
  Vec2 GetValidPoint(Vec2 point, float far = 0) const;  // It is moved out of the first obstacle that it lies in.
  bool PointIsValid(Vec2 point) const;
  Vec3 GetRandPos(Rect area, const Rect& ignore) const;
  Vec3 GetRandTilePos() const;  // The place has room around it and lies off the minimap, where the map allows.
  bool ConfirmWalkable(Vec2 point) const;
  // These two probe a circle around the point for nodes that are blocked.
  bool IsNearests(Vec2 point, float radius, int count) const;
  std::vector<Vec3> GetNearests(Vec2 point, float radius, int count) const;
  // `result` is the nearest walkable node; if the point itself is blocked, it lies `far` beyond and the answer is true.
  bool GetNearest(Vec3 point, float far, Vec3& result) const;
  bool TryGetExitPos(Vec3& pos) const;
  Gate* FindGate(std::string_view mapID) const;
  void UpdateGraphs(const Collider* col);
  void UpdateGraphs(const Rect& bounds, bool wait);  // With `wait` the grid is scanned at the end of the frame.

  // BgManagerNpcs.cpp
  void SpawnNPC(std::string_view npcID);  // It appears wherever the map and the story have it.
  void SpawnNPC(std::string_view npcID, float x, float y, bool flip);
  void RemoveNPC(std::string_view npcID);
  void ReloadAllNPC();
  void UpdateNPC(std::string_view npcID, bool all = false);
  NPC* GetNPC(std::string_view npcID) const;
  std::vector<NPC*> GetNPCList(const std::vector<std::string>& ids) const;
  std::vector<NPC*> GetNPCByTarget(std::string_view upgradeTarget) const;
  void UpdateMissionNPC();
  void UpdateInsideNPC();

  // BgManagerPictures.cpp: the callback gets a picture of the whole map at the end of this frame.
  void MakeScreenShot(bool withFog, std::function<void(std::shared_ptr<Texture>)> callback);

 protected:
  void OnFrame() override;
  void OnLateFrame() override { CarryLight(); }

 private:
  // BgManagerBuild.cpp
  Routine Build(std::shared_ptr<const MapData> data, bool useProgress);
  bool InitData(std::shared_ptr<const MapData> data, bool useProgress);
  static void UnloadSC(const MapData& next);
  Routine Load_Field(const MapData& data);
  Routine Load_Inside(const MapData& data);
  void Load_Rect(const MapData& data, Vec2 tileSize);
  void Load_Tile(const MapData& data, Vec2 tileSize);
  void Load_Sea(const MapData& data, Vec2 tileSize);
  void Load_Frame(const MapData& data);
  Routine Load_Building(const MapData& data);
  void ScanPathfinder();
  void EscapeObjs();
  bool CallProgress();  // It counts one entry of the record as built, and tells whether a report is due.
  Routine SetProgress_();
  template <class Entry, class Load>
  Routine LoadEach(const std::vector<Entry>& entries, Load load) {
    for (const Entry& entry : entries) {
      load(entry);
      if (CallProgress()) co_await SetProgress_();
    }
  }

  // BgManagerObjects.cpp
  Routine Load_Default(const MapData& data);
  Routine Load_Items(const MapData& data);
  void Load_Door(const MapData& data);
  void LoadBlock(const MapBlockData& entry);
  void LoadGate(const MapGateData& entry);
  void LoadItem(eMapItemType type, const MapItemData& entry);
  void LoadItemSpawn(const ZoneItemSpawnData& entry);
  void StackItemsOnParents();
  GatheringObject* CreateGatheringObject(std::string_view mapID, const ZoneGatheringObjSpawnData& entry);

  // BgManagerMonsters.cpp
  void Load_Mob(const MapData& data);

  // BgManagerCulling.cpp
  struct Slice;
  bool IsUpdateCam();
  void UpdatByFrame();
  void CullScenery(Slice slice);
  void CullItems(Slice slice);
  void ShowAll();

  // BgManagerSky.cpp
  Routine DayNight_();
  void PlaceLights();
  void CarryLight();
  Routine FadeLight_(bool isDay, float dusk);
  bool HasSpecialWeather() const;

  // BgManagerNpcs.cpp
  void LoadNPC(const ZoneNpcSpawnData& entry);
  void LoadParkedWalkers();
  NPC* AddNPC(std::string_view npcID, Vec2 pos, bool flip);
  Routine ScanArea_(LifeRef<NPC> npc);

  // BgManagerPictures.cpp
  void CaptureStillPictures();
  Routine ScreenShot_(std::function<void(std::shared_ptr<Texture>)> callback);

  // Culling looks at thousands of items each frame and changes few. They never move, so it keeps what it needs of each
  // close together, in the order of `BgObjs`.
  struct ItemPlace {
    Vec2 At;
    bool Active;
  };
  std::vector<ItemPlace> itemPlaces_;
  float cachedCamSize_ = Infinity;
  Vec2 cachedView_;
  Vec3 cachedCamPosition_{Infinity, Infinity, Infinity};

  bool useProgress_ = false;
  float lastProgress_ = 0;
  int checkProgress_ = 1, countUpProgress_ = 1;  // A report is due after this many per cent.
  int loadResourceCount_ = 0, totalResourceCount_ = 0;
};
