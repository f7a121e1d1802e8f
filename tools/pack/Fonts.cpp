// The game's own lettering. Everything else is set in the system's Noto fonts.
#include "tools/pack/Process.h"
#include "tools/pack/Steps.h"

namespace Pack {

void Steps::Fonts(Packer& packer) {
  const Path art = packer.Content() / "art", source = art / "font.py";
  const std::string place = "Fonts/Stencil.ttf";
  if (packer.Stands(place)) return;
  const std::optional<std::string> font = Run({Python, "-B", source.string()});
  if (!font) return packer.Refuse(source, 1, "can't be drawn, see above");
  packer.Write(place, *font);
  packer.Made(place, {source, art / "interface/logo.py", art / "kit/stencil.py", art / "kit/shapes.py"}, {place});
}

}  // namespace Pack
