/*
 * Registers each graphic with its object's `UiRect`; if two compete, the later one replaces the
 * earlier.
 */
#include "engine/ui/Graphic.h"

#include "engine/base/Log.h"

void Graphic::OnPlace() {
  UiRect& rect = Host().GetOrAdd<UiRect>();
  if (rect.Shown && rect.Shown != this) Log::Error(Host().Name() + " shows two things at once");
  rect.Shown = this;
}
