/*
 * Keeps the group listed with `DrawList` for as long as it is enabled.
 */
#include "engine/draw/SortingGroup.h"

#include "engine/draw/DrawList.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(SortingGroup);

void SortingGroup::OnEnable() { DrawList::Join(*this); }
void SortingGroup::OnDisable() { DrawList::Leave(*this); }
