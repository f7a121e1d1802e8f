#include "engine/ui/Shortcut.h"

#include "engine/ui/UiRect.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/Widget.h"

COMPONENT(Shortcut);

void Shortcut::OnFrame() {
  if (Input::Pressed(Key)) Press();
  if (held_ && !(Input::Held(Key) && held_->Usable())) LetGo(Input::Released(Key) && held_->Usable());
}

void Shortcut::Press() {
  Widget* const widget = Get<Widget>();
  const UiRect* const rect = UiRect::Of(Host());
  if (!widget || !rect || !widget->Usable() || widget->Held()) return;
  const Vec2 middle = Host().ToWorld(rect->Area().Center());
  const auto hits = UiRoot::Hits(middle);
  if (hits.empty() || hits.front()->GetAbove<Widget>() != widget) return;
  held_ = widget;
  widget->TouchDown(middle);
}

void Shortcut::LetGo(bool clicked) {
  if (Widget* const widget = std::exchange(held_, nullptr)) widget->TouchUp(clicked);
}
