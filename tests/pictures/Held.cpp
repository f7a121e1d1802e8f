#include "engine/ui/Widget.h"

namespace {

// Presses the widget on its object and keeps it down, so that a picture shows it.
class Held : public Component {
  void OnFirstFrame() override { Get<Widget>()->TouchDown(Host().Position()); }
};

}  // namespace

COMPONENT(Held);
