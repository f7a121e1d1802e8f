/*
 * Fills and clears three separate lists of pooled icons: world objects, mission marks and pins.
 * Refresh rebuilds them all from the character and map registries, while the add, delete and
 * replace calls change single entries in between. World icons are found again by the address of
 * their object, which is how a second icon for the same object is refused. Making an icon and
 * placing it are mostly separate steps: UpdataIconPos projects the icons of all three lists onto
 * the picture with the camera it is given.
 */
#include "hud/minimap/UIMinimapIconNode.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Stats.h"
#include "core/view/Cameras.h"
#include "data/GameColor.h"
#include "data/npcs/NPCInfo.h"
#include "engine/draw/Camera.h"
#include "engine/ui/RawImage.h"
#include "hud/minimap/UIItemMinimapIcon.h"
#include "hud/minimap/UIItemPinArrow.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "units/support/TeamDrone.h"
#include "world/doors/Door.h"
#include "world/gates/Gate.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"
#include "world/pickups/DropItemBox.h"
#include "world/props/Building.h"

COMPONENT(UIMinimapIconNode);

namespace {

constexpr Vec2 CheckmarkOffset{0, 20};
// The pivot lies an eighth of the mark's height below its lower edge. A mark 40 high is thus drawn
// with its lower edge 5 above the point.
constexpr Vec2 MissionPivot{0.5f, -0.125f};  // The mark hovers over its place.

// The list is emptied before the first Remove, so the loop walks over its own copy and the
// caller's list holds no removed icon at any moment.
void RemoveAll(UIMinimapIconNode::IconList& icons) {
  for (UIItemMinimapIcon* const icon : std::exchange(icons, {}))
    if (icon) icon->Remove();
}

// The answer is empty for a gate that has no icon.
std::string_view SpriteOf(const Gate& gate) {
  constexpr std::string_view up = "UI_Minimap_Icon_ArrowUp", down = "UI_Minimap_Icon_ArrowDown",
                             left = "UI_Minimap_Icon_ArrowLeft", right = "UI_Minimap_Icon_ArrowRight";
  // The type decides first, and DirType is asked only when the type gives no sprite. An Exit_T
  // gate gets the up arrow even if its DirType is Left.
  switch (gate.Type()) {
    case eMapGateType::Exit:
      return "UI_Minimap_Icon_Exit";
    case eMapGateType::StairsUp:
    case eMapGateType::Exit_T:
      return up;
    case eMapGateType::StairsDown:
      return down;
    case eMapGateType::Exit_R:
      return right;
    default:
      break;
  }
  switch (gate.DirType) {
    case eMapGateDirType::Up:
      return up;
    case eMapGateDirType::Left:
      return left;
    case eMapGateDirType::Right:
      return right;
    case eMapGateDirType::Down:
      return down;
    default:
      return {};
  }
}

Vec2 OffsetOf(eMapDoorType side) {
  switch (side) {
    case eMapDoorType::Top:
      return {4, 6};
    case eMapDoorType::Left:
      return {-1, 12.5f};
    case eMapDoorType::Right:
      return {1, 12.5f};
    default:
      return {};
  }
}

// The caller must have checked MyGate. The first gate inside that is not an exit tells which way
// the search goes: with Exit and StairsUp it goes up, with Exit alone or with StairsDown it goes
// down.
bool IsEmptied(const Building& building) {
  const auto inside = MapData::Load(building.MyGate->LinkMapID);
  // Without map data nothing is known of the inside, so the building does not count as emptied.
  if (!inside) return false;
  const auto onward = std::ranges::find_if(inside->Gates, [](const MapGateData& gate) {
    return gate.Type != eMapGateType::Exit && gate.Type != eMapGateType::Exit_T && gate.Type != eMapGateType::Exit_R;
  });
  const bool searchDown = onward == inside->Gates.end() || onward->Type == eMapGateType::StairsDown;
  return !MapData::IsRemainGatheringObj(inside.get(), true, searchDown, true);
}

bool LeadsToEmptiedFloors(const Gate& gate) {
  const bool down = gate.Type() == eMapGateType::StairsDown;
  if (!down && gate.Type() != eMapGateType::StairsUp) return false;
  // The loaded map is a temporary that lives until the end of this statement, so the raw pointer
  // must not be kept beyond the call.
  return !MapData::IsRemainGatheringObj(MapData::Load(gate.LinkMapID).get(), true, down, false);
}

}  // namespace

void UIMinimapIconNode::UpdateMaterial() {
  Minimap->Effect.Kind = GameUtil::HasDroneSkill(eDroneSkill::Minimap) ? eDrawEffect::None : eDrawEffect::Grey;
}

void UIMinimapIconNode::UpdataIconPos(const Camera& camera) {
  // An object that has left the world without a word must not leave its icon behind.
  std::erase_if(Icons, [](UIItemMinimapIcon* icon) {
    const bool isOrphan = icon && icon->Obj.Lost();
    if (isOrphan) icon->Remove();
    // Entries that have become null are dropped along with the orphans.
    return !icon || isOrphan;
  });
  for (const IconList* list : {&Icons, &Missions, &Pins})
    for (UIItemMinimapIcon* const icon : *list)
      if (icon) UpdateIcon(camera, *icon);
}

void UIMinimapIconNode::UpdateIcon(const Camera& camera, UIItemMinimapIcon& icon) {
  // Without a picture there is nothing to project onto, and the icon stays where it was.
  if (Minimap && Minimap->Picture)
    icon.UpdateIcon(Extension::WorldToImagePoint(*Minimap, &camera, icon.WorldPos(), camera.TargetSize()));
}

void UIMinimapIconNode::Refresh() {
  // The old icons must go first, because SpawnFor refuses an object that still has one. Missions
  // and Pins are not touched here, as their own updates clear them.
  ClearIcons();
  const auto addAll = [this](const auto& objects) {
    for (const auto& obj : objects)
      if (obj) AddIcon(*obj);
  };
  const CharManager& chars = CharManager::Inst();
  addAll(chars.Teams);
  if (BaseChar* const drone = chars.GetDroneBF()) AddIcon(*drone);
  addAll(chars.FindMapIconMonsters());
  const BgManager& map = BgManager::Inst();
  addAll(map.Npcs);
  addAll(map.Buildings);
  addAll(map.Gates);
  addAll(map.Doors);
  addAll(map.DropItems);
  UpdateMissions();
  UpdatePins();
}

void UIMinimapIconNode::ClearIcons() { RemoveAll(Icons); }

// The list receives only icons that the pool really gave. The answer can be null, so each caller
// has to check it.
UIItemMinimapIcon* UIMinimapIconNode::Spawn(IconList& list, const UiRect& node) {
  UIItemMinimapIcon* const icon = ObjectPool::Spawn<UIItemMinimapIcon>(&node.Host());
  if (icon) list.emplace_back(icon);
  return icon;
}

// Null means either that the object has its icon already or that the pool gave none. The callers
// treat both alike and stop.
UIItemMinimapIcon* UIMinimapIconNode::SpawnFor(const BaseObject& obj, const UiRect& node) {
  return GetIcon(obj) ? nullptr : Spawn(Icons, node);
}

void UIMinimapIconNode::AddIcon(BaseChar& member) {
  // The node is chosen when the icon is made and does not follow a later change of leader, which
  // is why Replace makes a new icon.
  if (auto* const icon = SpawnFor(member, member.IsLeader() ? *Node_Leader : *Node_Char)) icon->Set(member);
}

void UIMinimapIconNode::AddIcon(EnemyChar& monster) {
  if (auto* const icon = SpawnFor(monster, *Node_NPC)) icon->Set(monster);
}

void UIMinimapIconNode::AddIcon(NPC& npc) {
  if (!npc.Data || !NPC_INFO::UseMapIcon(*npc.Data)) return;
  if (auto* const icon = SpawnFor(npc, *Node_NPC)) icon->Set(npc);
}

void UIMinimapIconNode::AddIcon(Building& building) {
  if (!building.MyGate || !building.MyGate->Host().Active()) return;
  UIItemMinimapIcon* const icon = SpawnFor(building, *Node_NPC);
  if (!icon) return;
  icon->Set(building, "UI_Minimap_Icon_Door");
  if (!IsEmptied(building)) return;
  icon->SetIconColor(GameColor::NotInGatheringObj);
  // This calls Spawn directly, because SpawnFor would refuse a building that has just got its door
  // icon. GetIcon goes on finding the door icon, which comes earlier in the list.
  if (UIItemMinimapIcon* const checkmark = Spawn(Icons, *Node_NPC)) {
    checkmark->Set(building, "UI_Minimap_Icon_Checkmark");
    checkmark->SetUIOffset(CheckmarkOffset);
  }
}

void UIMinimapIconNode::AddIcon(Gate& gate) {
  const std::string_view sprite = SpriteOf(gate);
  UIItemMinimapIcon* const icon = sprite.empty() ? nullptr : SpawnFor(gate, *Node_NPC);
  if (!icon) return;
  icon->Set(gate, gate.Node, sprite);
  if (LeadsToEmptiedFloors(gate)) icon->SetIconColor(GameColor::NotInGatheringObj);
}

void UIMinimapIconNode::AddIcon(Door& door) {
  UIItemMinimapIcon* const icon = door.IsOpen ? nullptr : SpawnFor(door, *Node_NPC);
  if (!icon) return;
  icon->Set(door, "UI_Minimap_Icon_Door_1");
  icon->SetUIOffset(OffsetOf(door.Type()));
}

void UIMinimapIconNode::AddIcon(DropItemBox& box) {
  // Only a box whose record says it is lost gets an icon.
  UIItemMinimapIcon* const icon = box.UserData && box.UserData->IsLost ? SpawnFor(box, *Node_NPC) : nullptr;
  if (!icon) return;
  icon->Set(box, "UI_Minimap_Icon_Item", true);
  icon->SetIconColor(GameColor::Mission);
  // The icon is placed at once if there is a minimap camera, without waiting for the next
  // UpdataIconPos.
  if (MinimapCamera::IsValid()) UpdateIcon(*MinimapCamera::Inst().Cam, *icon);
}

UIItemMinimapIcon* UIMinimapIconNode::GetIcon(const BaseObject& obj) const {
  for (UIItemMinimapIcon* const icon : Icons)
    if (icon && icon->Obj == &obj) return icon;
  return nullptr;
}

void UIMinimapIconNode::DelIcon(const BaseObject& obj, bool updateMission) {
  if (UIItemMinimapIcon* const icon = GetIcon(obj)) {
    // The entry leaves the list before Remove, so the list does not hold an icon that has been
    // given up.
    std::erase(Icons, icon);
    icon->Remove();
  }
  if (updateMission) UpdateMissions();
}

void UIMinimapIconNode::Replace(BaseChar& member) {
  // Deleting has to come first, or AddIcon would find the old icon and do nothing. The new one
  // goes under the node that fits the member's present role.
  DelIcon(member);
  AddIcon(member);
}

void UIMinimapIconNode::UpdateTeamIcon(BaseChar& member) {
  if (UIItemMinimapIcon* const icon = GetIcon(member)) icon->UpdateTeamIcon(member);
}

void UIMinimapIconNode::UpdatePCIcons() {
  for (TeamChar* const member : CharManager::Inst().Teams)
    if (member) UpdateTeamIcon(*member);
  if (BaseChar* const drone = CharManager::Inst().GetDroneBF()) UpdateTeamIcon(*drone);
}

void UIMinimapIconNode::UpdateMissions() {
  RemoveAll(Missions);
  const BgManager& map = BgManager::Inst();
  for (const NPC* const npc : map.GetNPCList(USER::GetMissionNPCList())) AddMissionMark(npc->Trans().Position());
  // Indoors only the mission NPCs are marked. The positions below are looked up by zone and are
  // marked outside.
  if (map.IsInside()) return;
  for (const Vec3 pos : USER::GetMissionPosList(map.ZoneID())) AddMissionMark(pos);
}

void UIMinimapIconNode::AddMissionMark(Vec3 pos) {
  UIItemMinimapIcon* const mark = Spawn(Missions, *Node_Mission);
  if (!mark) return;
  mark->Set(pos, "UI_Minimap_Icon_Mission", true);
  mark->SetPivot(MissionPivot);
  mark->SetIconColor(GameColor::Mission);
}

// Pins and supply crates share one list and one kind of icon, but only the pins are given the
// click callback. A crate takes its colour and sign from the arrow class, so that both look the
// same.
void UIMinimapIconNode::UpdatePins() {
  RemoveAll(Pins);
  const auto spawn = [this] {
    UIItemPinMinimapIcon* const icon = ObjectPool::Spawn<UIItemPinMinimapIcon>(&Node_Pin->Host());
    if (icon) Pins.emplace_back(icon);
    return icon;
  };
  UserWorld& world = USER::Data().World;
  const std::string& mapID = BgManager::Inst().CurMapID;
  for (const Saved<UserPin>& pin : world.GetPins(mapID, false))
    if (auto* const icon = spawn()) icon->Set(pin, ClickCallback);
  for (const Saved<UserSpawnSupplies>& crate : world.GetSupplies(mapID))
    if (auto* const icon = spawn())
      icon->SetPinIcon(crate->GetPos(), UIItemPinArrow::SuppliesColor, UIItemPinArrow::SuppliesIcon);
}
