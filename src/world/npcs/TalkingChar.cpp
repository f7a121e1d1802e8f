/*
 * Ties the interaction of a talking character to his time on the map. It is set up once EnemyChar
 * has taken in the row, and goes when he dies or is removed.
 */
#include "world/npcs/TalkingChar.h"

#include "data/npcs/NPCActionInfo.h"
#include "world/interaction/InteractionObj.h"
#include "world/npcs/NPC.h"

void TalkingChar::SetByData(const MonsterInfo& data, int level, Vec3 pos) {
  EnemyChar::SetByData(data, level, pos);
  if (Interaction) Interaction->Init(this, eInteractionType::NPC, NPC::InteractionRadius);
}

// The body lies there for a while, and nobody may talk to it.
void TalkingChar::OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) {
  RemoveInteraction();
  EnemyChar::OnDie(attacker, hitType, grenade, delay);
}

void TalkingChar::Remove() {
  // He can also leave alive, without passing through OnDie.
  RemoveInteraction();
  EnemyChar::Remove();
}

void TalkingChar::RemoveInteraction() {
  if (Interaction) Interaction->Remove();
}

const NPCActionInfo* TalkingChar::GetNPCActionData() const { return NPC_ACTION_INFO::Get(GetNPCID()); }
