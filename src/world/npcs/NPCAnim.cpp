/*
 * Shows an NPC as a skeleton, with a second, darkened and flattened one as its shadow where the
 * row asks for it. Set clears the old bodies, picks the row and the skin by grade and loads the
 * new ones. After that, clips and skins go through ForEachBody, so that the shadow does what the
 * figure does. OnFrame plays a small extra clip over the idle one from time to time.
 */
#include "world/npcs/NPCAnim.h"

#include "combat/rules/Looks.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "core/view/Skeletons.h"
#include "data/SortingLayerUtil.h"
#include "data/npcs/NPCAnimInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/rigs/SkeletonInfo.h"
#include "engine/draw/SortingGroup.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Time.h"
#include "save/facade/USER.h"

COMPONENT(NPCAnim);

namespace {

// The idle clip loops on the lower track, and single clips play on the upper one, so the idle goes
// on beneath them.
constexpr int IdleTrack = 0, ActionTrack = 1;
constexpr float ShadowSquash = 0.342f;  // This is what is left of a figure's height when it leans back by 70 degrees.
constexpr int ShadowOrder = 20;

}  // namespace

// Either body may be missing, and is then passed over.
void NPCAnim::ForEachBody(auto visit) {
  for (Skeleton* const body : {Anim.Get(), AnimShadow.Get()})
    if (body) visit(body);
}

void NPCAnim::Set(const NPCInfo& data, int grade, bool flip, bool isRT) {
  ResetData();
  const auto walker = USER::GetGoliathNPC(data.NPCID(), false);
  // A broken one is shown at grade 0, whatever grade was passed. This must come before both the
  // row and the skin are chosen by it.
  if (walker && walker->IsBroken()) grade = 0;

  AnimData = NPC_ANIM_INFO::Get(data.NPCID(), grade);
  if (!AnimData) return;
  UseRX = !AnimData->Idle_RX.empty();
  RandRXTime();
  if (const SkeletonInfo* const rig = SKELETON_INFO::Get(AnimData->SkeletonID()))
    LoadBodies(*rig, NPC_INFO::GetResource(data, grade), flip, isRT ? AnimData->Idle_RT() : AnimData->Idle());
  SetSorting(SortingLayerUtil::OBJECT_ID(), GameUtil::CalSortingOrder(Trans().Position()));
}

void NPCAnim::LoadBodies(const SkeletonInfo& rig, std::string_view skin, bool flip, std::string_view idle) {
  UseAnimShadow = AnimData->AnimShadow;
  // A rig with a scale of 2 and a radius of 0.5 gives a size of 1. NPC uses it for the round
  // shadow if there is no flattened copy.
  ShadowSize = rig.Scale * rig.Radius;
  Anim = LoadBody(rig, rig.Rot, skin, flip);
  if (!Anim) return;
  SG = &Anim->Host().GetOrAdd<SortingGroup>();
  // The idle clip starts at a random point, which is kept so that the shadow can start at the same
  // one. Otherwise the two would move out of step.
  const float start = Extension::PlayRand(Anim, idle, IdleTrack);
  if (!UseAnimShadow) return;

  AnimShadow = LoadBody(rig, {}, skin, flip);
  // Only the height is squashed: at a scale of 2 the shadow is 2 wide and 0.684 high. The flip
  // survives this, as it lies in the skeleton's own scale.
  AnimShadow->Host().LocalScale({rig.Scale, rig.Scale * ShadowSquash, rig.Scale});
  AnimShadow->Tint = {0, 0, 0, 0.5f};
  if (TrackEntry* const clip = Extension::Play(AnimShadow, idle, IdleTrack, true)) clip->TrackTime = start;
  SortingGroup& group = AnimShadow->Host().GetOrAdd<SortingGroup>();
  // The shadow has a sorting group of its own on the background layer, so SetSortingLayer and
  // SetSortingOrder don't move it.
  group.SortingLayer = SortingLayerUtil::BG_ID();
  group.SortingOrder = ShadowOrder;
}

Skeleton* NPCAnim::LoadBody(const SkeletonInfo& rig, Vec3 rot, std::string_view skin, bool flip) {
  Skeleton* const body = GameUtil::LoadAnim(rig.Asset(), rig.SCName(), Trans(), {}, rig.Scale, rot);
  if (!body) return nullptr;
  Extension::SetSkin(body, skin);
  body->ScaleX(flip ? -1 : 1);
  // A layer name that isn't found gives layer 0.
  body->Host().Layer(std::max(0, Layers::Find(AnimData->Layer())));
  return body;
}

void NPCAnim::ResetData() {
  ForEachBody([](Skeleton* body) { body->Host().DestroyNow(); });
  AnimData = nullptr;
  UseRX = false;
  UpdateRXTime = 0;
  // With this default, an NPC whose row is missing gets no round shadow either.
  UseAnimShadow = true;
  ShadowSize = 1;
}

void NPCAnim::Remove() {
  ResetData();
  SimplePoolObj::Remove();
}

void NPCAnim::OnFrame() {
  if (!UseRX || Time::Now() <= UpdateRXTime) return;
  RandRXTime();
  // The clip is drawn once for both bodies. Drawn inside the visit, it could differ between the
  // figure and its shadow.
  const std::string clip = Util::Rand(AnimData->Idle_RX);
  ForEachBody([&](Skeleton* body) { Extension::PlayOnce(body, clip, ActionTrack, 0.2f); });
}

// The next small action comes 40 to 60 seconds from now, so NPCs of the same kind don't all move
// together.
void NPCAnim::RandRXTime() { UpdateRXTime = Time::Now() + Random::Range(40.f, 60.f); }

void NPCAnim::Play(std::string_view clip) {
  ForEachBody([&](Skeleton* body) { Extension::Play(body, clip, IdleTrack, true); });
}

void NPCAnim::PlayOnce(std::string_view clip) {
  ForEachBody([&](Skeleton* body) { Extension::PlayOnce(body, clip, ActionTrack); });
}

void NPCAnim::SetAnimSkin(std::string_view skinName) {
  ForEachBody([&](Skeleton* body) {
    Extension::SetSkin(body, skinName);
    Extension::SetSkinToSetupPose(body);
  });
}

void NPCAnim::SetSortingLayer(int layer) {
  if (SG) SG->SortingLayer = layer;
}

void NPCAnim::SetSortingOrder(int order) {
  if (SG) SG->SortingOrder = order;
}
