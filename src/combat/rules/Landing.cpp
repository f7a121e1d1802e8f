/*
 * Finds the spot on a zone's saved map where a flight sets the squad down, and starts the journey
 * to a basecamp.
 */
#include "combat/rules/Landing.h"

#include "combat/rules/Notices.h"
#include "core/text/Format.h"
#include "data/zones/ZoneInfo.h"
#include "flow/world/WorldMain.h"
#include "save/map/MapData.h"

std::optional<Vec3> GameUtil::FindLandingPad(const ZoneInfo& zone) {
  const std::string dataID = zone.ZoneDateID(), npcID = zone.HeliPortNPCID();
  if (const auto pad = MapData::GetNPC(dataID, npcID)) return pad->Pos();
  // The map is loaded here just to tell the two failures apart: a map without the landing pad's
  // NPC, or no map at all.
  ErrorNotice(MapData::Load(dataID) ? Format("헬기장NPC 가 없습니다. ZoneDataID={0}, NPCID={1}", dataID, npcID)
                                    : Format("맵데이터가 없습니다. ZoneDataID={0}", dataID));
  return {};
}

void GameUtil::FlyToBasecamp(const BasecampPlace& camp, std::string_view npcID, eBasecampMoveType moveType) {
  const auto npc = MapData::GetNPC(camp.ZoneDataID, npcID);
  if (!npc) return;
  // One unit down the screen from the NPC: if it stands at (4, 7), the squad arrives at (4, 6).
  const Vec3 inFront = npc->Pos() - Vec3(0, 1);
  WorldMain& world = WorldMain::Inst();
  switch (moveType) {
    case eBasecampMoveType::MoveMap:
      return world.MoveMap(camp.ZoneDataID, inFront, false);
    case eBasecampMoveType::CallEmp:
      return world.CallEMP(camp.ZoneDataID, inFront);
    case eBasecampMoveType::CallOsprey:
      return world.CallOsprey(camp.ZoneDataID, inFront);
  }
}
