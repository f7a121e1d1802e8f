#include "screens/portraits/RT_NPC.h"

#include "core/object/SceneObjects.h"
#include "data/npcs/NPCInfo.h"
#include "engine/skeleton/Skeleton.h"

COMPONENT(RT_NPC);

void RT_NPC::Load(bool isNPC, const NPCInfo& data, int grade, int) {
  IsNPC = isNPC;
  Data = &data;
  Set(data, grade, false, true);
  Util::SetActive(AnimShadow, false);
  SetNode({0, -0.75f}, 1);
  Stage().Seat(Anim);
}

void RT_NPC::SetNode(Vec3 pos, float scale) {
  Stage().Node->LocalPosition(pos);
  Stage().Node->LocalScale(scale);
}

std::string RT_NPC::GetCharID() const { return Data ? Data->NPCID() : ""; }
