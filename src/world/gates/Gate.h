#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/object/BaseObject.h"
#include "save/map/MapData.h"

class SpriteRenderer;
struct MapInsideInfo;

// A place that leads to another map: the edge of a field, the door of a house, stairs, the way out of a room. The
// squad passes when its leader stays on it for a moment.
class Gate : public BaseObject {
 public:
  Ref<SpriteRenderer> Sprite;  // who arrives through the gate stands where this does
  Ref<Object> Node;            // where the minimap shows it
  FIELDS_AFTER(BaseObject, Sprite, Node)

  std::string LinkMapID;
  eMapGateDirType DirType = eMapGateDirType::Up;
  std::string StoryStepID;
  bool IsStepNone = false, IsStepStart = false, IsStepEnd = false;  // the states of that step in which it is open
  std::vector<std::string> FailMonologues;                          // the first that can be said tells why it is shut
  bool IsBuildingGate = false;

  using BaseObject::Init;
  // A gate that leads nowhere is switched off.
  void Init(std::string_view linkMapID, eMapGateDirType dirType, std::string_view storyStepID, bool isStepNone,
            bool isStepStart, bool isStepEnd, std::vector<std::string> failMonologues, float x, float y);
  void SetBuildingGate(bool isBuildingGate) { IsBuildingGate = isBuildingGate; }

  virtual eMapGateType Type() const { return eMapGateType::None; }
  virtual void SetInsideData(const MapInsideInfo& /*data*/) {}  // takes on the style of a room
  void Remove() override;

  Vec3 LinkPos() const;
  bool UseStory() const { return !StoryStepID.empty(); }
  bool ConfirmStory() const;
  void ShowFailMonologue() const;
};
