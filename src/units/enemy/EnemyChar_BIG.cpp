/*
 * Points the second and third gun from their own bones at the aim, so that their lines of fire
 * meet there.
 */
#include "units/enemy/EnemyChar_BIG.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(EnemyChar_BIG);

void EnemyChar_BIG::UpdateAtkDir(eFireBone bone) {
  if (!Aim || bone == eFireBone::BoneGun1) return EnemyChar::UpdateAtkDir(bone);
  if (bone == eFireBone::BoneGun2 || bone == eFireBone::BoneGun3)
    AtkDir = Vec2(Aim->Position() - GetPoint(bone).position()).Normalized();
}
