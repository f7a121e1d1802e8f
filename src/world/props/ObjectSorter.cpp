/*
 * Sets a drawable's order from the object's position plus the offset, and looks the drawable up if
 * none is set.
 */
#include "world/props/ObjectSorter.h"

#include "combat/rules/Placing.h"
#include "core/object/SceneObjects.h"
#include "engine/draw/Drawable.h"

COMPONENT(ObjectSorter);

void ObjectSorter::UpdateSort() {
  if (Util::FindComponent(this, Renderer))
    Renderer->SortingOrder = GameUtil::CalSortingOrder(Host().Position() + Offset);
}
