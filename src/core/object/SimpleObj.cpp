#include "core/object/SimpleObj.h"

void SimpleObj::DelayRemove(float delay) {
  // Nothing waits on an object that doesn't run, and it would never come back.
  if (!StartRoutine(DelayRemove_(delay)).Running()) Remove();
}

Routine SimpleObj::DelayRemove_(float delay) {
  IsDelayRemove = true;
  co_await Seconds(delay);
  IsDelayRemove = false;
  Remove();
}

void SimpleObj::Translate(Vec3 translation, eSpace space) {
  Object& object = Trans();
  if (space == eSpace::Self)
    translation = Rotate({object.Turned() ? -translation.x : translation.x, translation.y}, object.Angle());
  object.Position(object.Position() + translation);
}

void SimpleObj::SetSorting(int layer, int order) {
  SetSortingLayer(layer);
  SetSortingOrder(order);
}
