/*
 * Finds an element's window, switches the element on or off and returns it to the pool.
 */
#include "presentation/windows/BaseUI.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "presentation/windows/UIWindow.h"

UIWindow* BaseUI::ParentWin() const { return Util::FindComponentAbove(this, parentWin_); }

void BaseUI::RemovePooly() {
  // Remove goes first, so that overrides of it run before the object is despawned.
  Remove();
  ObjectPool::Despawn(&Host());
}

void BaseUI::SetActive(bool active) { Util::SetActive(this, active); }
