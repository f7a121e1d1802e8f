/*
 * Keeps a list of the enabled shortcuts and searches it in the order they were enabled, so the
 * first one whose widget can be pressed gets a shared key.
 */
#include "engine/ui/Shortcut.h"

#include <algorithm>

#include "engine/ui/UiRoot.h"

COMPONENT(Shortcut);

namespace {

std::vector<Shortcut*> running;

}  // namespace

void Shortcut::OnEnable() { running.push_back(this); }
void Shortcut::OnDisable() { std::erase(running, this); }

Widget* Shortcut::Target(Key key, float rested) {
  for (const Shortcut* const shortcut : running) {
    if (std::ranges::count(shortcut->Keys, key) == 0 || rested < shortcut->Rest) continue;
    Widget* const widget = shortcut->Instead ? shortcut->Instead.Get() : shortcut->Get<Widget>();
    if (!widget || !widget->Usable() || widget->Held()) continue;
    const auto hits = UiRoot::Hits(UiRect::Of(widget->Host())->Middle());
    // The first hit may be a graphic inside the widget, so the widget above it is compared;
    // another widget's graphic in front blocks the key.
    if (!hits.empty() && hits.front()->GetAbove<Widget>() == widget) return widget;
  }
  return nullptr;
}
