/*
 * Gives an object an animated skeleton and passes clips, speed, skin and drawing order on to it.
 * Both ways of loading end in `Take`, which keeps the skeleton and subscribes to its events. Load
 * one successfully before changing speed or skin, because those methods use `Anim` unchecked.
 * Sorting goes through the object's `SortingGroup`, found in `Init`, and does nothing without one.
 */
#include "core/object/AnimObject.h"

#include "core/Hooks.h"
#include "core/object/LoadAnim.h"
#include "core/text/Format.h"
#include "core/view/Skeletons.h"
#include "engine/base/Log.h"

void AnimObject::Init() {
  BaseObject::Init();
  if (!SG) SG = Get<SortingGroup>();
}

void AnimObject::Remove() {
  BaseObject::Remove();
  if (!Anim) return;
  // Hidden already, since this object may be out again before the frame is over.
  Anim->Host().Active(false);
  Anim->Host().Destroy();
}

void AnimObject::SetPos(Vec3 pos) {
  BaseObject::SetPos(pos);
  // The drawing order is computed from the position, so it would be stale after a move without
  // this.
  UpdateSorting();
}

void AnimObject::SetFlip(bool flip) {
  // Negating the scale mirrors the figure and keeps its size; the comparison stops a repeated call
  // from turning it back.
  if (Anim && IsFlip() != flip) Anim->ScaleX(-Anim->ScaleX());
}

void AnimObject::SetSortingLayer(int layer) {
  if (SG) SG->SortingLayer = layer;
}
void AnimObject::SetSortingOrder(int order) {
  if (SG) SG->SortingOrder = order;
}
void AnimObject::UpdateSorting() { SetSortingOrder(Hooks::SortingOrder(Trans().Position())); }

bool AnimObject::LoadAnim(std::string_view animName, std::string_view scName, Vec3 pos, float scale, Vec3 rot) {
  return Take(Hooks::LoadAnim(animName, scName, Trans(), pos, scale, rot));
}

bool AnimObject::LoadAnim(const Template* animPrefab, Vec3 pos, float scale, Vec3 rot) {
  return Take(GameUtil::LoadAnim(animPrefab, Trans(), pos, scale, rot));
}

// A failed load also replaces `Anim`, with null, and the caller gets false.
bool AnimObject::Take(Skeleton* anim) {
  Anim = anim;
  if (anim) anim->Events.Add(this, &AnimObject::OnEvent);
  return anim;
}

void AnimObject::SetSpeed(float speed, int layer) {
  // The speed is remembered even if the layer plays nothing, because `PauseAnim` restores it. One
  // value serves all layers.
  animSpeed_ = speed;
  if (TrackEntry* const entry = Anim->Tracks.Current(layer)) entry->TimeScale = speed;
}

void AnimObject::PauseAnim(bool pause) {
  if (!pause) return SetSpeed(animSpeed_, 0);
  // The zero goes straight to the track. Through `SetSpeed` it would overwrite the remembered
  // speed, and a clip paused at 1.5 would resume at 0.
  if (TrackEntry* const entry = Anim->Tracks.Current(0)) entry->TimeScale = 0;
}

void AnimObject::PlayForce(Skeleton* anim, std::string_view clip, int layer, bool loop, float mixDuration) {
  if (TrackEntry* const entry = Extension::Play(anim, clip, layer, loop)) entry->MixDuration = mixDuration;
}
void AnimObject::PlayForce(std::string_view clip, int layer, bool loop, float mixDuration) {
  PlayForce(Anim, clip, layer, loop, mixDuration);
}

void AnimObject::PlayOnce(Skeleton* anim, std::string_view clip, int layer, float mixDuration, float delay) {
  Extension::PlayOnce(anim, clip, layer, mixDuration, delay);
}
void AnimObject::PlayOnce(std::string_view clip, int layer, float mixDuration, float delay) {
  PlayOnce(Anim, clip, layer, mixDuration, delay);
}

void AnimObject::Stop(int layer, float mixDuration) { Stop(Anim, layer, mixDuration); }
void AnimObject::StopAll(float mixDuration) { StopAll(Anim, mixDuration); }

void AnimObject::Play(std::string_view clip, int layer, bool loop, float mixDuration) {
  // A clip that is already current is left alone, so calling this repeatedly doesn't restart it.
  // Use `PlayForce` to start it over.
  if (!IsPlaying(clip, layer)) PlayForce(clip, layer, loop, mixDuration);
}

bool AnimObject::IsPlaying(std::string_view clip, int layer) const {
  const SkeletonClip* const found = Extension::GetAnim(Anim, clip);
  // A clip the skeleton doesn't have counts as not playing.
  return found && Anim->Tracks.IsCurrent(layer, *found);
}

float AnimObject::GetClipLength(std::string_view clip) const { return Extension::GetLength(Anim, clip); }

void AnimObject::SetSkin(std::string_view skinName) {
  if (Extension::HasSkin(Anim, skinName)) {
    Anim->Skin(skinName);
    return;
  }
  Log::Warning(Format("Not found skin! [SkinName={0}]", skinName));
  // An unknown name falls back to the default skin, so the figure doesn't keep the skin it wore
  // before.
  Anim->Skin(DefaultSkin());
}

void AnimObject::SetSlotColor(Skeleton* skeleton, std::string_view slotName, Color c) {
  // A null skeleton and an unknown slot both end up as a negative index, and nothing is painted.
  const int slot = skeleton ? Extension::GetSlotIndex(skeleton->Data().get(), slotName) : -1;
  if (slot >= 0) skeleton->Paint(slot, c);
}

bool AnimObject::IsShowSlot(std::string_view slotName) const {
  const int slot = Anim ? Extension::GetSlotIndex(Anim->Data().get(), slotName) : -1;
  return slot >= 0 && Anim->Shows(slot);
}
