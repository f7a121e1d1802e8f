/*
 * Sets up a gate, decides whether the story lets the squad through, and clears its pictures when
 * it is taken away. Init stores the step and its three flags, ConfirmStory compares them with the
 * saved state of that step, and ShowFailMonologue explains a refusal.
 */
#include "world/gates/Gate.h"

#include "core/math/Geometry.h"
#include "engine/draw/SpriteRenderer.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "save/facade/USER.h"
#include "world/missions/MissionManager.h"

COMPONENT(Gate);

namespace {

// The angle is relative to Up, which needs no turn.
float TurnTo(eMapGateDirType edge) {
  if (edge == eMapGateDirType::Left) return 90;
  if (edge == eMapGateDirType::Right) return -90;
  return edge == eMapGateDirType::Down ? 180 : 0;
}

}  // namespace

void Gate::Init(std::string_view linkMapID, eMapGateDirType dirType, std::string_view storyStepID, bool isStepNone,
                bool isStepStart, bool isStepEnd, std::vector<std::string> failMonologues, float x, float y) {
  Init();
  LinkMapID = linkMapID;
  DirType = dirType;
  StoryStepID = storyStepID;
  IsStepNone = isStepNone;
  IsStepStart = isStepStart;
  IsStepEnd = isStepEnd;
  FailMonologues = std::move(failMonologues);
  // A reused gate may still have this set, so SetBuildingGate has to come after Init.
  IsBuildingGate = false;
  SetLocalPos({x, y});
  SetRot(TurnTo(dirType));
  SetActive(!LinkMapID.empty());
}

// A gate that waits in the pool must not keep the room's pictures loaded.
void Gate::Remove() {
  for (SpriteRenderer* const sprite : Host().GetAllBelow<SpriteRenderer>()) SpriteCollectionExtension::Reset(sprite);
  BaseObject::Remove();
}

Vec3 Gate::LinkPos() const { return Extension::To2D(Sprite->Host().Position()); }

// With only IsStepEnd set, the gate stays shut until the step has ended. With no flag set it is
// shut in all three states.
bool Gate::ConfirmStory() const {
  if (!UseStory()) return true;
  switch (USER::GetStoryStepState(StoryStepID)) {
    case eStoryStepState::None:
      return IsStepNone;
    case eStoryStepState::Start:
      return IsStepStart;
    case eStoryStepState::End:
      return IsStepEnd;
  }
  return true;
}

void Gate::ShowFailMonologue() const {
  for (const std::string& monologue : FailMonologues)
    if (MissionManager::Inst().ShowMonologue(monologue)) return;
}
