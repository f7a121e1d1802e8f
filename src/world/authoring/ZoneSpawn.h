#pragma once

#include <optional>
#include <string>

#include "data/SortingLayerUtil.h"
#include "engine/scene/Component.h"
#include "save/map/ZoneSpawnData.h"

class GatheringObject;
class NPCAnim;
class NPCPrefab;
class SortingGroup;
class SpriteRenderer;
class WorldText;

// A marker for whoever lays out a map. It stands for one spawn entry, and shows what will appear there; the game itself
// never makes one.
class ZoneSpawn : public Component {
 public:
  Ref<SortingGroup> SG;
  Ref<WorldText> Text;
  Ref<SpriteRenderer> BG;     // The area of a group of monsters.
  Ref<SpriteRenderer> Arrow;  // It marks everything else.
  Ref<SpriteRenderer> Sprite;
  FIELDS(SG, Text, BG, Arrow, Sprite)

  // At most one of these is set.
  std::optional<ZoneNpcSpawnData> NpcData;
  std::optional<ZoneMobSpawnData> MobData;
  std::optional<ZoneItemSpawnData> ItemData;
  std::optional<ZoneGatheringObjSpawnData> GatheringObjData;
  ZoneSpawnData Data;

  Ref<NPCPrefab> Prefab;
  Ref<NPCAnim> Anim;
  Ref<GatheringObject> GatheringObj;

  bool IsNpc() const { return NpcData.has_value(); }
  bool IsMob() const { return MobData.has_value(); }
  bool IsItem() const { return ItemData.has_value(); }
  bool IsGatheringObj() const { return GatheringObjData.has_value(); }
  Vec3 Pos() const { return Host().Position(); }
  Vec3 Size() const;

  void SetNpc(const ZoneNpcSpawnData& data) { Show(NpcData, data); }
  void SetMob(const ZoneMobSpawnData& data) { Show(MobData, data); }
  void SetItem(const ZoneItemSpawnData& data) { Show(ItemData, data); }
  void SetItem(const ZoneGatheringObjSpawnData& data) { Show(GatheringObjData, data); }

  void Init(const ZoneSpawnData& data);
  void ResetData();
  void EnableSorting(bool enabled, eSortingLayerType layer = eSortingLayerType::Default, int order = 0);
  void SetLocalPos(Vec2 pos) { Host().LocalPosition(pos); }

 private:
  template <class Entry>
  void Show(std::optional<Entry>& field, Entry data) {
    Init(data);
    field = std::move(data);
    UpdateText();
    UpdateRange();
    UpdateResource();
  }
  void UpdateText();
  void LabelMonsters();
  void UpdateRange();
  void UpdateResource();
  void ShowNpc();
};

// Marks the object that leads from a test of a map back to its authoring scene.
class ReturnMapTool : public Component {};
