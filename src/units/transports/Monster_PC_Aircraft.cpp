/*
 * Creates the aircraft, sorts them above the ground they fly over and moves them in a straight
 * line. SetPos ties place and drawing order together: it moves the object, then sorts it by the
 * same point. Move starts a routine that calls SetPos once a frame, so an overridden
 * SetSortingOrder takes part in each step.
 */
#include "units/transports/Monster_PC_Aircraft.h"

#include "combat/objects/Shadow.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Placing.h"
#include "core/math/Geometry.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "save/facade/USER.h"

COMPONENT(Monster_PC_Aircraft);

namespace {

constexpr Vec3 GunnerPos{0.8f, 2.77f};
constexpr float ShadowSize = 3;
constexpr int OrderAboveGround = 120;

}  // namespace

BaseChar* Monster_PC_Aircraft::CreateOwned(std::string_view npcID, std::string_view mobID) {
  const auto npc = USER::GetNPC(npcID, false);
  return npc && npc->Grade > 0 ? CreateMob(mobID, npc->Grade) : nullptr;
}

BaseChar* Monster_PC_Aircraft::CreateMob(std::string_view mobID, int level) {
  return GameUtil::CreateMob(mobID, level, {}, true);
}

void Monster_PC_Aircraft::SetByData(const MonsterInfo& data, int level, Vec3 pos) {
  EnemyChar::SetByData(data, level, pos);
  if (Anim) Anim->ScaleX(-1);  // It always heads to the right.
}

void Monster_PC_Aircraft::LoadAimAxis(float height) {
  EnemyChar::LoadAimAxis(height);
  if (AimAxis) AimAxis->LocalPosition(GunnerPos);
}

void Monster_PC_Aircraft::LoadShadow() {
  EnemyChar::LoadShadow();
  if (!MyShadow) return;
  MyShadow->SetSize({ShadowSize, ShadowSize, ShadowSize});
  MyShadow->Sprite->SortingLayer = SortingLayerUtil::OBJECT_ID();
}

void Monster_PC_Aircraft::SetPos(Vec3 pos) {
  Trans().Position(Extension::To2D(pos));
  SetSortingOrder(GameUtil::CalSortingOrder(pos));
}

void Monster_PC_Aircraft::SetSortingOrder(int order) {
  if (!MyShadow) return;
  // With a ground order of 40 the aircraft gets 160, and its shadow 159.
  SG->SortingOrder = order + OrderAboveGround;
  MyShadow->Sprite->SortingOrder = SG->SortingOrder - 1;  // It falls on what is below, but not on the aircraft.
}

void Monster_PC_Aircraft::Move(Vec3 to, float playTime) {
  // The old flight stops first, or two routines would both write the position.
  flight_.Stop();
  flight_ = StartRoutine(Move_(to, playTime));
}

Routine Monster_PC_Aircraft::Move_(Vec3 to, float playTime) {
  Play("Run_F", 0, true, MixDuration());
  IsFoceMove = true;
  PlayMoveSound();
  const AtEnd end([this] {
    IsFoceMove = false;
    StopMoveSound();
  });
  const Vec3 from = Trans().Position();
  // A `playTime` of zero skips the loop, and the division with it.
  for (float flown = 0; flown < playTime; flown += Time::Delta()) {
    SetPos(from + (to - from) * (flown / playTime));
    co_await NextFrame();
  }
  // The loop ends short of the goal: with a time of 1 and frames of 0.3, its last step is at 0.9.
  SetPos(to);
  Play("Idle", 0, true, MixDuration());
}
