/*
 * Draws a straight line from a character's shooting point along his aim for a set time, cut short
 * where it meets something. Create takes it from the pool, Init stores the setup and draws it
 * once, and Play starts the countdown to its removal. After that OnFrame redraws it.
 */
#include "combat/objects/PlayLine.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "engine/draw/Line.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(PlayLine);

PlayLine* PlayLine::Create(BaseChar& c, float maxDistance, float duration, bool lookUpdate,
                           Layers::Mask checkLayerMask) {
  PlayLine* const line = ObjectPool::Spawn<PlayLine>(&ObjectManager::Inst().Host());
  if (!line) return nullptr;
  line->Init(c, maxDistance, lookUpdate, checkLayerMask);
  line->Play(duration);
  return line;
}

void PlayLine::Init(BaseChar& c, float maxDistance, bool lookUpdate, Layers::Mask checkLayerMask) {
  if (!Line) Line = Get<::Line>();
  Owner = &c;
  Follow = c.GetPoint(eCharPointType::Shoot1);
  MaxDistance = maxDistance;
  LookUpdate = lookUpdate;
  CheckLayerMask = checkLayerMask;
  Dir = c.GetCurDir(eFireBone::None);
  UpdatePosition();
}

void PlayLine::OnFrame() {
  // Without LookUpdate the direction stays as it was at Init, but the start still moves with the
  // character.
  if (LookUpdate && Owner) Dir = Owner->GetCurDir(eFireBone::None);
  UpdatePosition();
}

void PlayLine::UpdatePosition() {
  if (!Owner || !Follow || !Line) return;
  const Vec2 start = Follow->Position(), dir = Dir;
  float length = MaxDistance;
  // The mask may name a layer of obstacles or a category of triggers.
  for (ColliderTree* const family : {&Obstacle::All(), &Trigger::All()}) {
    // Each cast reaches only as far as the nearest hit so far. With a maximum of 10 and an
    // obstacle at 6, the triggers are searched up to 6 only.
    ColliderTree::Hit nearest;
    if (!family->Cast(start, dir, length, CheckLayerMask, {&nearest, 1}).empty()) length = nearest.Distance;
  }
  Line->Points = {start, start + dir * length};
}
