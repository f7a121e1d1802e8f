#pragma once

#include <optional>

#include "core/object/BaseObject.h"
#include "save/Records.h"
#include "save/map/MapData.h"

class SpriteRenderer;
struct DoorInfo;
struct MapInsideInfo;
struct UserDoor;

// A closed door in the wall of a room. It opens once and for good, onto a survivor, monsters, items or nothing.
class Door : public BaseObject {
 public:
  Ref<SpriteRenderer> Img;  // The leaf.
  Ref<Trigger> Col;         // The leader stands in this to open it.
  Ref<Object> Link;         // It shows while the door is closed.
  Ref<Object> Point;        // What was behind the door comes out here.
  FIELDS_AFTER(BaseObject, Img, Col, Link, Point)
  bool IsOpen = false;
  std::optional<MapDoorData> RawData;
  const DoorInfo* Data = nullptr;
  Saved<UserDoor> UserData;
  const MapInsideInfo* InsideData = nullptr;

  int64_t Key() const { return RawData ? RawData->Key : 0; }
  std::string DoorID() const { return RawData ? RawData->ID : std::string(); }
  eMapDoorType Type() const { return RawData ? RawData->Type : eMapDoorType::Top; }

  virtual void Set(const MapDoorData& entry, Saved<UserDoor> userData, const MapInsideInfo& insideData);
  virtual void SetOpen(bool open);
  virtual void Open();
  virtual void Close() { SetOpen(false); }
  void Remove() override;

  Vec2 GetOutDir() const;  // It points into the room.
  Vec3 GetRandPos() const;

 private:
  void LetOutSurvivor(int index) const;
  void LetOutMonsters(int index) const;
};
