/*
 * Wraps a pooled effect in an object that can follow something, sort itself and end at a set time.
 * `Create` spawns the wrapper, `Set` fills it and resets what an earlier use left, and `Play` sets
 * the end. From then on `OnLateFrame` either moves the effect by `Step` or gives everything back
 * by `Remove`. The setters return the effect so that calls can be chained; they must follow `Set`,
 * which would undo them.
 */
#include "presentation/effects/PlayEffect.h"

#include "core/Hooks.h"
#include "core/math/Geometry.h"
#include "core/object/SceneObjects.h"
#include "data/SortingLayerUtil.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Time.h"
#include "presentation/Hooks.h"
#include "presentation/effects/EffectUtil.h"

COMPONENT(PlayEffect);

PlayEffect* PlayEffect::Create(std::string_view effectName, Object* parent, bool loop) {
  PlayEffect* const effect = effectName.empty() ? nullptr : ObjectPool::Spawn<PlayEffect>(parent);
  return effect ? effect->Set(effectName)->Play(loop) : nullptr;
}

PlayEffect* PlayEffect::Create(std::string_view effectName, float playTime, Object* parent) {
  // Created as a loop, the effect has no end yet, so `playTime` counts in full. Otherwise a
  // template time of 2 seconds would win over a requested 5.
  PlayEffect* const effect = Create(effectName, parent, true);
  return effect ? effect->Play(playTime) : nullptr;
}

PlayEffect* PlayEffect::Create(std::string_view effectName, float playTime, Vec3 pos, float scale) {
  PlayEffect* const effect = Create(effectName, playTime, Hooks::WorldNode());
  if (!effect) return nullptr;
  // This is the place in the world, while `SetPos` sets the place relative to the parent.
  effect->Host().Position(pos);
  return effect->SetScale(scale)->SetSortingOrder(Hooks::SortingOrder(pos));
}

void PlayEffect::OnWake() { SG = Get<SortingGroup>(); }

PlayEffect* PlayEffect::Set(std::string_view effectName) {
  // From here on, the order matters: speed, sorting and layer are applied to the parts of the new
  // effect, which must be spawned and collected first.
  Eff = ObjectPool::SpawnOriginal(effectName, &Host());
  Util = Eff ? Eff->Get<EffectUtil>() : nullptr;
  PlayTime = Util ? Util->PlayTime : 10;
  Particles.clear();
  if (Eff)
    for (::Particles* const particles : Eff->GetAllBelow<::Particles>()) Particles.emplace_back(particles);
  if (!Particles.empty()) {
    Particles.front()->Stop();
    // Particles left from an earlier use would otherwise show up at the new place.
    Particles.front()->Clear();
    Particles.front()->Play();
  }
  SetSpeed(1);
  InitSG();
  SetSortingOrder(0);
  Follow = Sorter = nullptr;
  FollowSorting = false;
  Offset = {};
  CalDir = nullptr;
  CalFlip = nullptr;
  FireBone = eFireBone::None;
  // `Play` can only bring the end forward, so each use must start without one. An effect that
  // loops keeps this value and stays until it is removed.
  end_ = Infinity;
  // `OnLateFrame` removes the effect as soon as this reads as absent.
  life_ = &Host();
  return SetLayer("Default");
}

// An effect with groups of its own sorts by those.
void PlayEffect::InitSG() {
  ChildSGList.clear();
  HasChildSG = false;
  for (SortingGroup* const group : Host().GetAllBelow<SortingGroup>()) {
    // The wrapper's own group mustn't count as one of the effect's, or it would switch itself off.
    if (group == SG) continue;
    HasChildSG = true;
    // Groups on other layers still switch off the wrapper's group, but they keep the order their
    // template gave them.
    if (group->SortingLayer == SortingLayerUtil::OBJECT_ID()) ChildSGList.emplace_back(group);
  }
  if (!SG) return;
  SG->Enabled(!HasChildSG);
  if (!HasChildSG) SG->SortingLayer = SortingLayerUtil::OBJECT_ID();
}

PlayEffect* PlayEffect::Play(bool loop) { return loop ? this : Play(PlayTime); }

// Not a routine: those end when something above is hidden for a while, and the effect would stay for ever.
PlayEffect* PlayEffect::Play(float playTime) {
  // The earlier end wins. If the effect ends at 12 and the time is 10, a play time of 1 moves the
  // end to 11, while 5 changes nothing.
  end_ = std::min(end_, Time::Now() + playTime);
  return this;
}

// The children go back to the pool before the wrapper, so that it is empty when it is used again.
// The loop walks a copy of the list, because despawning can change the original.
void PlayEffect::Remove() {
  // `Eff` reads as absent by now if something above has been back in the pool.
  for (Object* const effect : std::vector(Host().Children())) ObjectPool::Despawn(effect);
  Eff = nullptr;
  Particles.clear();
  ChildSGList.clear();
  ObjectPool::Despawn(&Host());
}

PlayEffect* PlayEffect::SetPos(Vec3 pos) {
  Host().LocalPosition(pos);
  return this;
}

PlayEffect* PlayEffect::SetScale(float scale) {
  Host().LocalScale(scale);
  return this;
}

PlayEffect* PlayEffect::SetSpeed(float speed) {
  for (const auto& particles : Particles)
    if (particles) particles->SimulationSpeed = speed;
  return this;
}

PlayEffect* PlayEffect::SetSorter(Object* sorter) {
  Sorter = sorter;
  return this;
}

PlayEffect* PlayEffect::SetLayer(std::string_view layerName) {
  Extension::SetChildLayer(Host(), Layers::Find(layerName));
  return this;
}

PlayEffect* PlayEffect::SetSortingOrder(int sortingOrder) {
  // The added 1 draws the effect above an object that has the given order.
  if (SG) SG->SortingOrder = sortingOrder + 1;
  for (const auto& group : ChildSGList)
    if (group) group->SortingOrder = sortingOrder + 1;
  return this;
}

PlayEffect* PlayEffect::SetDir(Vec3 dir, bool isFlip) {
  // If the template forbids turning, a zero direction is passed on. A flip needs the consent of
  // both the caller and the template.
  Extension::SetDir(Host(), IsUpdateDir() ? dir : Vec3(), {-1, 0}, isFlip && IsUpdateFlip());
  return this;
}

PlayEffect* PlayEffect::SetFollow(Object* follow, Vec3 offset, DirSource calDir, FlipSource calFlip,
                                  eFireBone fireBone) {
  Follow = follow;
  Offset = offset;
  CalDir = std::move(calDir);
  CalFlip = std::move(calFlip);
  FireBone = fireBone;
  // The first step is taken at once, so the effect is in its place before the next late update.
  Step();
  return this;
}

PlayEffect* PlayEffect::SetFollow(BaseObject* c, bool updateSorting, bool updateDir) {
  // The bone to follow comes from the template, so without an `EffectUtil` the effect stays where
  // it is.
  if (!Util) return this;
  const auto [point, offset] = Hooks::GetPoint(*c, Util->FollowFireBone);
  DirSource dir;
  FlipSource flip;
  if (updateDir) {
    // The functions below may outlive the character, so they hold a reference that notices its
    // end. They then give a zero direction and no flip.
    const LifeRef<BaseObject> who(c);
    dir = [who](eFireBone bone) { return who ? Hooks::GetCurDir(*who, bone) : Vec3(); };
    flip = [who] { return who && Hooks::GetCurFlip(*who); };
  }
  SetFollow(point, offset, std::move(dir), std::move(flip), eFireBone::None);
  FollowSorting = updateSorting;
  return this;
}

// These defaults serve an effect without an `EffectUtil`: it follows no bone, but may turn and
// flip.
eFireBone PlayEffect::FollowFireBone() const { return Util ? Util->FollowFireBone : eFireBone::None; }
bool PlayEffect::IsUpdateDir() const { return !Util || Util->IsUpdateDir; }
bool PlayEffect::IsUpdateFlip() const { return !Util || Util->IsUpdateFlip; }

// Late, when bones have found their places.
void PlayEffect::OnLateFrame() { life_&& Time::Now() < end_ ? Step() : Remove(); }

void PlayEffect::Step() {
  // It plays on where the other one left it, and asks nobody who is gone.
  if (Follow.Lost()) {
    Follow = Sorter = nullptr;
    CalDir = nullptr;
    CalFlip = nullptr;
  }
  if (Follow) {
    // The position is set before the sorting and the direction, and it already includes the offset
    // turned by that direction.
    Host().Position(Follow->Position() + FollowOffset());
    if (Sorter)
      SetSortingOrder(Hooks::SortingOrder(Sorter->Position()) + 1);
    else if (FollowSorting)
      SetSortingOrder(Hooks::SortingOrder(Follow->Position()) + 1);
  }
  // A direction source works without a followed object too; without a flip source the effect isn't
  // flipped.
  if (CalDir) SetDir(CalDir(FireBone), CalFlip && CalFlip());
}

// The offset turns with the direction, so that the effect keeps its place relative to where the
// character aims. Without a direction source it is used as it stands.
Vec3 PlayEffect::FollowOffset() const { return CalDir ? Vec3(Extension::Rotate(Offset, CalDir(FireBone))) : Offset; }
