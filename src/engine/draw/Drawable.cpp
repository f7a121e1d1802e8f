/*
 * Numbers drawables as they are made, and keeps them in the `DrawList` register while enabled.
 */
#include "engine/draw/Drawable.h"

#include "engine/draw/DrawList.h"

namespace {
uint32_t lastMade = 0;
}

Drawable::Drawable() : made_(++lastMade) {}

// The object's age decides first; `made_` orders drawables on the same object.
uint64_t Drawable::Age() const { return uint64_t{Host().Age()} << 32 | made_; }

void Drawable::OnEnable() { DrawList::Join(*this); }
void Drawable::OnDisable() { DrawList::Leave(*this); }
