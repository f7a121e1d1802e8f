/*
 * Works the door, the rope and the gunner of the helicopter. The rope from PlayRope is remembered,
 * so that TakeOff can remove it and close the door. For the gunner, UpdateTargetInfo measures from
 * AimAxis, and UpdateBattle uses range and angle to decide whether to fire a salvo.
 */
#include "units/transports/Monster_PC_UH60.h"

#include "combat/objects/ObjectManager.h"
#include "combat/rules/Placing.h"
#include "core/object/SceneObjects.h"
#include "core/view/Skeletons.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "units/enemy/HeliChar.h"
#include "units/transports/Rope.h"

COMPONENT(Monster_PC_UH60);

namespace {

constexpr float DoorTime = 1;
constexpr float NearestTarget = 2, FiringArc = 60;

}  // namespace

Monster_PC_UH60* Monster_PC_UH60::Create() { return dynamic_cast<Monster_PC_UH60*>(CreateOwned("3005", "UH60_1")); }

void Monster_PC_UH60::SetupAnim(Object* root, const SkeletonInfo& data) {
  Monster_PC_Aircraft::SetupAnim(root, data);
  // The bones above the door are spawned first, so that they follow their clips and only the door is driven by code.
  Extension::SpawnBone(Anim, "bone2/body", root);
  Door = Extension::SpawnBone(Anim, "bone2/body/uh60_door", root, BoneFollowers::Mode::Drive);
}

void Monster_PC_UH60::PlayOpen(bool open, bool now) {
  if (!Door) return;
  const float from = open ? DoorCloseX : DoorOpenX, to = open ? DoorOpenX : DoorCloseX;
  if (now) return Util::SetXLocalPos(Door, to);
  Tween::Play(Door.Get(), from, to, DoorTime, [](Object& door, float x) { Util::SetXLocalPos(&door, x); })
      .Ease(DoorCurve)
      .OnEnd([door = Door] { Tween::Shake(door, 2, 10, 0.5f); });
}

Rope* Monster_PC_UH60::SpawnRope() const {
  const Vec3 pos = Trans().Position();
  // A rope hangs down from its own position, so it spawns 4.2 above the aircraft's position for
  // its lower end to reach that point.
  Rope* const rope = ObjectPool::Spawn<Rope>(pos + Vec3(0, Rope::Length), ObjectManager::Node(), true);
  if (rope) rope->SetSortingOrder(GameUtil::CalSortingOrder(pos) - 1);
  return rope;
}

void Monster_PC_UH60::PlayRope(bool reverse) {
  // Pulling up also spawns a new rope, and `rope_` then lets go of the one before it.
  rope_ = SpawnRope();
  if (rope_) rope_->Play(reverse);
}

void Monster_PC_UH60::TakeOff() {
  if (Rope* const rope = rope_) rope->Remove();
  // A door that is only partly open counts as open here.
  if (Door && Door->LocalPosition().x > DoorCloseX) PlayOpen(false, false);
}

Rope* Monster_PC_UH60::MakeRope() {
  // This rope stays out of `rope_`, so TakeOff leaves it hanging.
  Rope* const rope = SpawnRope();
  if (rope) rope->Make();
  return rope;
}

// The gunner measures from the door, and not from the shadow on the ground.
void Monster_PC_UH60::UpdateTargetInfo() {
  if (!Target || !AimAxis) return;
  TargetPos = Target->Trans().Position();
  const Vec2 way = TargetPos - AimAxis->Position();
  TargetDir = way.Normalized();
  TargetLen = way.Length();
}

void Monster_PC_UH60::UpdateBattle(float targetLen, Vec3, Vec3 targetDir) {
  const WeaponInfo* const gun = MainWeaponData();
  // The gun's range is in hundredths of a unit: 800 reaches 8 units.
  if (!gun || targetLen < NearestTarget || targetLen > static_cast<float>(gun->Range()) / 100) return;
  // He covers 60 degrees to either side of straight down.
  if (!HeliChar::ContainsAngle(targetDir, {0, -1}, -FiringArc, FiringArc)) return;
  UpdateAim();
  PlayDelay(0.25f);
  PlaySalvo(gun->FireCount(), MainFireData, true);
  PlayDelay(1);
}

void Monster_PC_UH60::UpdateAim() {
  if (!Target || !Aim || !AimAxis || IsPlayRotateAim) return;
  // With the target almost on the axis there is no clear direction, so the aim stays where it was.
  if ((Target->Center() - AimAxis->Position()).Length() > 0.1f) Aim->Position(Target->Center());
}
