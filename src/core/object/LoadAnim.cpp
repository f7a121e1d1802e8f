/*
 * Copies a template below `parent`, poses the copy in the parent's space and returns its skeleton,
 * while the copy stays in the scene.
 */
#include "core/object/LoadAnim.h"

#include "core/object/SceneObjects.h"
#include "core/view/Skeletons.h"
#include "engine/scene/Template.h"

Skeleton* GameUtil::LoadAnim(const Template* animPrefab, Object& parent, Vec3 pos, float scale, Vec3 rot) {
  if (!animPrefab) return nullptr;
  Object& copy = animPrefab->Make(&parent);
  copy.LocalPosition(pos);
  copy.LocalScale(scale);
  Extension::SetEuler(copy, rot);
  Skeleton* const anim = copy.Get<Skeleton>();
  Extension::RemoveUtilityBone(anim);
  return anim;
}
