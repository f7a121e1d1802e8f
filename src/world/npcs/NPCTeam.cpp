/*
 * Plays a single fidget over the idle pose every 40 to 60 seconds of game time. Init draws the
 * first deadline, so nobody fidgets on arrival.
 */
#include "world/npcs/NPCTeam.h"

#include "core/view/Skeletons.h"
#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Time.h"

COMPONENT(NPCTeam);

void NPCTeam::Init() {
  TeamChar::Init();
  RandPlayTime();
}

void NPCTeam::OnUpdate() {
  if (Time::Now() < UpdatePlayTime) return;
  RandPlayTime();
  // The last of these adjusts a hat.
  constexpr std::array fidgets{eAnimClipType::Idle_NC_R2, eAnimClipType::Idle_NC_R3, eAnimClipType::Idle_NC_R1};
  // Without headgear Below(2) gives 0 or 1, which leaves the hat clip out.
  PlayOnce(fidgets[Random::Below(IsEquiped(eItemType::Head) ? 3 : 2)], AnimTrackPlay1());
}

void NPCTeam::PlayRandIdle() { Extension::PlayRand(Anim, GetAnimClip(eAnimClipType::Idle_NC), AnimTrackBase()); }

void NPCTeam::RandPlayTime() { UpdatePlayTime = Time::Now() + Random::Range(40.f, 60.f); }
