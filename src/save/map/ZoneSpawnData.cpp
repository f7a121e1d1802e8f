/*
 * Converts the place of a spawn to and from text, and decides by the state of up to two story
 * steps whether an NPC appears.
 */
#include "save/map/ZoneSpawnData.h"

#include "core/math/Chance.h"
#include "save/records/Place.h"

namespace {

// Any state but Start and End counts as none.
bool Fits(eStoryStepState state, bool none, bool start, bool end) {
  return state == eStoryStepState::End ? end : state == eStoryStepState::Start ? start : none;
}

}  // namespace

void ZoneSpawnData::Place(Vec2 pos, Vec2 size) {
  SpawnPos = ::Place::Write(pos);
  SpawnSize = ::Place::Write(size);
}

Vec3 ZoneSpawnData::Pos() const { return ::Place::Read(SpawnPos); }

Vec3 ZoneSpawnData::RandPos() const {
  const Vec2 size = ::Place::Read(SpawnSize);
  return Pos() + Util::RandPos(size.x, size.y);
}

Rect ZoneSpawnData::SpawnRect() const { return Rect::Around(Pos(), ::Place::Read(SpawnSize)); }

// With none of the three marks set, no state passes.
bool ZoneNpcSpawnData::ConfirmSpawn(eStoryStepState state) const {
  return Fits(state, IsSpawnStepNone, IsSpawnStepStart, IsSpawnStepEnd);
}

// An NPC without a second step passes here, so the first step alone decides.
bool ZoneNpcSpawnData::ConfirmSpawn2(eStoryStepState state) const {
  return StoryStepID2.empty() || Fits(state, IsSpawnStepNone2, IsSpawnStepStart2, IsSpawnStepEnd2);
}

bool ZoneNpcSpawnData::ConfirmSpawn(eStoryStepState state1, eStoryStepState state2) const {
  return IsSpawnAlways || (ConfirmSpawn(state1) && ConfirmSpawn2(state2));
}
