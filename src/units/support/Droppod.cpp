/*
 * Takes a pod from the object pool, builds its skeleton, body bone and shadow, and plays the fall
 * and the opening as two coroutines. The shadow is a separate object, so each change of alpha,
 * each size step and the removal have to reach it from here. `Drop` must run before `Open`,
 * because a loaded pod has alpha 0 until `Drop` sets it to 1.
 */
#include "units/support/Droppod.h"

#include "combat/objects/ObjectManager.h"
#include "combat/objects/Shadow.h"
#include "core/view/Skeletons.h"
#include "data/SortingLayerUtil.h"
#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"

COMPONENT(Droppod);

namespace {

constexpr std::string_view FallClip = "S_Spawn";
constexpr float DropTime = 2, OpenTime = 2, FadeTime = 0.3f;
constexpr int OrderOnTheGround = 200;

}  // namespace

Droppod* Droppod::Create(Vec3 pos) {
  Droppod* const pod = ObjectPool::Spawn<Droppod>(pos, ObjectManager::Node());
  // A null pod and a loaded one both leave here. Only a pod whose animation failed to load goes on
  // to be removed, so the caller never holds a half-built one.
  if (!pod || pod->LoadData()) return pod;
  pod->Remove();
  return nullptr;
}

bool Droppod::LoadData() {
  Init();
  if (!LoadAnim("droppod", "AP0", {}, Scale(), {})) return false;
  Anim->Host().GetOrAdd<BoneFollowers>();
  Body = Extension::SpawnBone(Anim, "bone/stage", Extension::SpawnRoot(Anim));
  SetSkin("droppod_01");
  SetSortingLayer(SortingLayerUtil::OBJECT_ID());
  UpdateSorting();
  MyShadow = Shadow::CreateFollow(ShadowSize(1), {}, &Trans());
  // This has to follow the making of the shadow, since `Alpha` hides the shadow too and skips it
  // while `MyShadow` is null.
  Alpha(0);
  return true;
}

void Droppod::Remove() {
  Tween::StopAll(this);  // A map that is cleared during the fade would leave it running on the next pod.
  if (Shadow* const shadow = std::exchange(MyShadow, nullptr)) shadow->Remove();
  AnimObject::Remove();
}

void Droppod::Alpha(float alpha) {
  AnimObject::Alpha(alpha);
  if (MyShadow) MyShadow->SetAlpha(alpha / 2);
}

void Droppod::Fade(float from, float to, float duration, std::function<void()> callback) {
  Alpha(from);
  Tween fade = Tween::Play(this, from, to, duration, [](Droppod& pod, float alpha) { pod.Alpha(alpha); });
  if (callback) fade.OnEnd(std::move(callback));
}

Routine Droppod::Drop() {
  Alpha(1);
  Play(FallClip, 0, false, 0);
  Announce("Spawn_DropPod", "S_Hunter_Spawn_2");

  const float fallTime = GetClipLength(FallClip);
  // A clip length of 0 skips the loop, so the division by `fallTime` is never reached.
  for (float time = 0; time < fallTime; time += Time::Delta()) {
    if (MyShadow) MyShadow->SetSize(ShadowSize(ShadowDropCurve.At(time / fallTime)));
    co_await NextFrame();
  }
  // The last frame of the loop stops short of a share of 1, so the full size is set outright.
  if (MyShadow) MyShadow->SetSize(ShadowSize(1));
  // Fall and wait together last `DropTime`: a clip of 1.2 seconds leaves 0.8.
  co_await Seconds(DropTime - fallTime);
}

Routine Droppod::Open() {
  PlayOnce("S_Attack01", 1, 0);
  Announce("Attack_DropPod", "S_Attack_DropPod");
  SetSorting(SortingLayerUtil::BG_ID(), OrderOnTheGround);
  Play("S_idle", 0, true, 0);
  co_await Seconds(OpenTime);
  Fade(1, 0, FadeTime, [this] { Remove(); });
}

void Droppod::Announce(std::string_view effect, std::string_view sound) const {
  if (PlayEffect* const shown = PlayEffect::Create(effect, ObjectManager::Node(), false))
    shown->SetScale(Scale())->SetSorter(&Trans())->SetFollow(Body, {}, {}, {}, eFireBone::None);
  SoundManager::Inst().PlaySound(sound, Trans().Position());
}
