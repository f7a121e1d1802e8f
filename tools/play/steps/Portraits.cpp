#include <stdexcept>

#include "engine/scene/Template.h"
#include "screens/widgets/UIChar.h"
#include "tools/play/Script.h"

// Shows how the portrait cameras frame their figures, whether or not a window has them yet.
namespace {

void Portraits(Script&, const Script::Words& w) {
  std::string markup = R"(<UiRoot drawOrder="50" GridLayout.cellSize="240, 240" GridLayout.spacing="8, 0">)";
  for (size_t i = 0; i < w.Count(); ++i)
    markup += R"(<UiImage tint="#2B3A44"><UIChar RawImage.touchable="false" UiRect.size="240, 240"/></UiImage>)";
  std::string error;
  const auto sheet = Template::Parse(markup + "</UiRoot>", error);
  if (!sheet) throw std::runtime_error(error);
  for (size_t i = 0; UIChar* const widget : sheet->Make().GetAllBelow<UIChar>(true))
    widget->SetPublic(w.Text(i++), true);
}

const Script::Step steps[] = {
    {"portraits ID...", "shows those of these characters, NPCs or monsters, up to 15", Portraits},
};

}  // namespace
