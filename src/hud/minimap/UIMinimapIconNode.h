#pragma once

#include <functional>
#include <vector>

#include "engine/scene/ComponentClass.h"

class BaseChar;
class BaseObject;
class Building;
class Camera;
class Door;
class DropItemBox;
class EnemyChar;
class Gate;
class NPC;
class RawImage;
class UIItemMinimapIcon;
class UIItemPinMinimapIcon;
class UiRect;

// The icons over a picture of the map: the squad, monsters, doors, missions and pins. The minimap has one such layer
// and the zone map another, each with the camera that drew its picture.
class UIMinimapIconNode : public Component {
 public:
  using IconList = std::vector<LifeRef<UIItemMinimapIcon>>;
  using PinCallback = std::function<void(UIItemPinMinimapIcon& pin)>;

  Ref<RawImage> Minimap;
  Ref<UiRect> Node_NPC, Node_Char, Node_Leader, Node_Mission, Node_Pin;
  FIELDS(Minimap, Node_NPC, Node_Char, Node_Leader, Node_Mission, Node_Pin)
  IconList Icons, Missions, Pins;
  PinCallback ClickCallback;

  virtual void Init() { UpdateMaterial(); }
  virtual void UpdateMaterial();  // The picture is grey until a drone knows better.
  virtual void UpdataIconPos(const Camera& camera);
  virtual void UpdateIcon(const Camera& camera, UIItemMinimapIcon& icon);
  void SetClickCallback(PinCallback callback) { ClickCallback = std::move(callback); }

  void Refresh();  // All icons are made anew.
  void ClearIcons();
  void UpdateMissions();
  void UpdatePins();

  // Each of these does nothing for an object that has its icon, or that gets none.
  void AddIcon(BaseChar& member);
  void AddIcon(EnemyChar& monster);
  void AddIcon(NPC& npc);
  void AddIcon(Building& building);
  void AddIcon(Gate& gate);
  void AddIcon(Door& door);
  void AddIcon(DropItemBox& box);
  UIItemMinimapIcon* GetIcon(const BaseObject& obj) const;
  void DelIcon(const BaseObject& obj, bool updateMission = false);

  void UpdateTeamIcon(BaseChar& member);  // Call it when he is injured or well again.
  void UpdatePCIcons();
  // Call this when the squad has another leader.
  template <class Members>
  void UpdateIcons(const Members& members) {
    for (BaseChar* member : members)
      if (member) Replace(*member);
  }

 protected:
  void OnDestroy() override { ClearIcons(); }

 private:
  static UIItemMinimapIcon* Spawn(IconList& list, const UiRect& node);
  UIItemMinimapIcon* SpawnFor(const BaseObject& obj, const UiRect& node);
  void Replace(BaseChar& member);
  void AddMissionMark(Vec3 pos);
};
