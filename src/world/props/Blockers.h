#pragma once

#include <vector>

#include "engine/scene/Ref.h"

class Object;
class ObjectCollider;
struct MapObjColData;

// The boxes with which a thing on the map stops shots.
namespace Blockers {

std::vector<Ref<ObjectCollider>> Create(Object& owner, const std::vector<MapObjColData>& boxes);
void Remove(std::vector<Ref<ObjectCollider>>& blockers);

}  // namespace Blockers
