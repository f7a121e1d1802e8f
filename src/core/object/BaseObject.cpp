/*
 * Resets a world object's state at each `Init`, and marks the object when it is removed or about
 * to be.
 */
#include "core/object/BaseObject.h"

void BaseObject::OnAwake() {
  SimplePoolObj::OnAwake();
  Init();
}

void BaseObject::Init() {
  Removed = Removing = false;
  SetRot(0);
  IsActive = Trans().Active();
}

void BaseObject::Remove() {
  // The flag is set first, so `IsValid` is already false while the base class removes the object.
  Removed = true;
  SimplePoolObj::Remove();
}

void BaseObject::DelayRemove(float delay) {
  Removing = true;
  SimplePoolObj::DelayRemove(delay);
}

Bounds BaseObject::Bounds() const { return {Trans().Position() + Rect.Center(), Rect.Size()}; }

bool BaseObject::SetActive(bool active) {
  const bool changed = active != IsActive;
  if (changed && Trans().Active() != active) Trans().Active(active);
  IsActive = active;
  return changed;
}

void BaseObject::SetRot(float rot) {
  Trans().LocalAngle(rot);
  Trans().Turned(false);
}
