/*
 * Turns one spawn entry into something a map author can see: a label, a coloured arrow or an area,
 * and for NPCs and gathering objects a preview of the thing itself. Show in the header drives it:
 * Init clears the former entry with its previews, the new entry is stored, and only then do the
 * text, range and resource steps run. Those steps choose by which optional is set, and UpdateText
 * reads whatever is neither mob, NPC nor item as a gathering object, so an entry must be there
 * first.
 */
#include "world/authoring/ZoneSpawn.h"

#include "combat/rules/Placing.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/npcs/NPCInfo.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Template.h"
#include "engine/text/WorldText.h"
#include "world/finds/GatheringObject.h"
#include "world/npcs/NPCAnim.h"
#include "world/npcs/NPCPrefab.h"

COMPONENT(ZoneSpawn);
COMPONENT(ReturnMapTool);

namespace {

constexpr float LabelHeight = 1.5f, ArrowAlpha = 0.3f;
constexpr Color NpcColor{1, 1, 0}, ItemColor{0, 0, 1}, FindColor{0, 1, 0};

template <class T>
T* MakeBelow(Object& marker, std::string_view path) {
  const Object* const made = Template::Make(path, &marker);
  return made ? made->Get<T>() : nullptr;
}

}  // namespace

// Only mob entries scale BG, so for any other entry this says nothing about the entry itself.
Vec3 ZoneSpawn::Size() const { return BG->Host().LocalScale(); }

void ZoneSpawn::Init(const ZoneSpawnData& data) {
  ResetData();
  Data = data;
  Host().Position(Data.Pos());
}

// SG is switched on again because ShowNpc may have turned it off for the previous entry. Each
// reference is emptied as its preview is destroyed, so a second reset finds nothing to destroy.
void ZoneSpawn::ResetData() {
  SG->Enabled(true);
  NpcData.reset();
  MobData.reset();
  ItemData.reset();
  GatheringObjData.reset();
  Util::SetActive(Sprite, false);
  Util::Destroy(std::exchange(Prefab, nullptr));
  Util::Destroy(std::exchange(Anim, nullptr));
  Util::Destroy(std::exchange(GatheringObj, nullptr));
}

void ZoneSpawn::EnableSorting(bool enabled, eSortingLayerType layer, int order) {
  SG->Enabled(enabled);
  if (!enabled) return;
  SG->SortingLayer = SortingLayerUtil::GetID(layer);
  SG->SortingOrder = order;
}

// A mob label sits in the middle of its area. Any other label starts 1.5 above the marker and
// grows upwards, clear of the arrow.
void ZoneSpawn::UpdateText() {
  Text->Host().LocalPosition({0, IsMob() ? 0 : LabelHeight});
  Text->Align = IsMob() ? eAlign::MiddleCenter : eAlign::LowerCenter;
  if (IsMob()) return LabelMonsters();
  Host().Name(IsNpc() ? NpcData->ID : IsItem() ? ItemData->ID : GatheringObjData->ID);
  Text->Text = Format(IsNpc() ? "NPC\n{0}" : IsItem() ? "Item\n{0}" : "GatheringObj\n{0}", Host().Name());
}

void ZoneSpawn::LabelMonsters() {
  const std::vector<ZoneMobSpawnData::Obj>& monsters = MobData->Objs;
  Text->Text = "Monster";
  if (MobData->UseWMission()) Text->Text += Format("\n<color=#00FFFF>WM [{0}]</color>", MobData->WMissionID);
  for (const ZoneMobSpawnData::Obj& monster : monsters) Text->Text += Format("\n{0} ({1})", monster.ID, monster.Num);
  // Two or more groups starting with A name the object "A, ...", and a single one just "A". An
  // empty list leaves the old name.
  if (!monsters.empty()) Host().Name(Format(monsters.size() > 1 ? "{0}, ..." : "{0}", monsters.front().ID));
}

void ZoneSpawn::UpdateRange() {
  BG->Host().Active(IsMob());
  Arrow->Host().Active(!IsMob());
  if (IsMob())
    BG->Host().LocalScale(Data.SpawnRect().Size());
  else
    Arrow->Tint = (IsNpc() ? NpcColor : IsItem() ? ItemColor : FindColor).Alpha(ArrowAlpha);
}

void ZoneSpawn::UpdateResource() {
  if (IsNpc()) ShowNpc();
  if (!IsGatheringObj()) return;
  GatheringObj = MakeBelow<GatheringObject>(Host(), "Objects/GatheringObject");
  if (GatheringObj) GatheringObj->Set(GatheringObjData->ID, Pos());
}

void ZoneSpawn::ShowNpc() {
  const NPCInfo* const row = NPC_INFO::Get(NpcData->ID);
  if (!row) return;
  // Only a Char is ordered through the marker's own group; for the other kinds the group is off.
  EnableSorting(row->NPCResourceType == eNPCResourceType::Char, eSortingLayerType::Object,
                GameUtil::CalSortingOrder(Pos()));
  if (row->NPCResourceType == eNPCResourceType::Prefab) {
    Prefab = MakeBelow<NPCPrefab>(Host(), "NPC/" + NPC_INFO::GetResource(*row, 0));
    if (!Prefab) return;
    Prefab->SetFlip(NpcData->Flip());
    Prefab->UpdateSorting();
  } else if (row->NPCResourceType == eNPCResourceType::Anim) {
    Anim = MakeBelow<NPCAnim>(Host(), "Objects/NPCAnim");
    if (Anim) Anim->Set(*row, row->StartGrade(), NpcData->Flip(), false);
  }
}
