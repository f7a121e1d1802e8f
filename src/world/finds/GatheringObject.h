#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/object/BaseObject.h"
#include "save/Records.h"
#include "save/records/UserSpawn.h"

class AudioSource;
class InteractionObj;
class ObjectCollider;
class Skeleton;
class SortingGroup;
class SpriteRenderer;
class WorldText;
struct GatheringObjInfo;
struct MapObjData;

// Something on a map that the squad can search: a chest, a parcel, a plant. What it holds is decided when it is first
// opened and kept in the save. Once it is empty it is only scenery.
class GatheringObject : public BaseObject {
 public:
  Ref<WorldText> ObjectName;
  Ref<SpriteRenderer> ObjectSprite;  // the picture, unless the row names a skeleton
  Ref<SortingGroup> SG;
  Ref<InteractionObj> Interaction;
  FIELDS_AFTER(BaseObject, ObjectName, ObjectSprite, SG, Interaction)

  Ref<Skeleton> Anim;
  std::string ID;
  bool UseAnim = false;
  std::vector<Ref<ObjectCollider>> Cols;  // they stop shots
  const GatheringObjInfo* Data = nullptr;
  Saved<UserSpawnGatheringObj> UserData;
  std::shared_ptr<const MapObjData> ObjData;
  LifeRef<AudioSource> ActionSound;
  float EffectSoundEndTime = 0;  // by the game clock
  RoutineHandle ActionCoroutine;

  float GatheringTime() const;
  bool IsOpened() const { return UserData->Open; }
  bool IsEmpty() const { return UserData->Items.empty(); }

  static GatheringObject* Create(std::string_view id, Vec3 pos, const Saved<UserSpawnGatheringObj>& record);
  void Set(std::string_view id, Vec3 pos);  // closed, and without a record
  virtual void Set(std::string_view id, Vec3 pos, const Saved<UserSpawnGatheringObj>& record);

  // How it looks.
  void SetOpen(bool open);
  virtual void ResetResource();
  void UpdateColor();
  void UpdateBlock();
  void RemoveBlocks();

  // What the player does with it.
  void Find();        // it has become the nearest thing to use
  void PlayAction();  // the leader searches it
  void StopAction();
  virtual void Open(std::function<void()> endCallback);
  virtual void OnRecordGoal();
  void RemoveItem(int index);
  void Clear();
  virtual void SetClear(bool clear);

  void Remove() override;
  bool SetActive(bool active) override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 private:
  void OnFirstOpened();
  Routine Search(float duration);
};
