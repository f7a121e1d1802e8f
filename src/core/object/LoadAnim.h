#pragma once

#include "engine/base/Math.h"

class Object;
class Skeleton;
class Template;

namespace GameUtil {

// `LoadAnim` makes a skeleton from a template, without objects on its bones. The result is null without a template.
Skeleton* LoadAnim(const Template* animPrefab, Object& parent, Vec3 pos, float scale, Vec3 rot);

}  // namespace GameUtil
