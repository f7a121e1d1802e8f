#include "tools/pack/Figure.h"

#include <simdjson.h>

#include "engine/draw/Sprite.h"

namespace Pack {
namespace {

using simdjson::dom::element;

// Calls `visit` with each item of a list, which may be missing.
template <class Part, class Visit>
void EachItem(Part part, Visit visit) {
  if (part.is_array())
    for (const element item : part.get_array()) visit(item);
}

// Calls `visit` with each name and value of an object, which may be missing.
template <class Part, class Visit>
void EachField(Part part, Visit visit) {
  if (part.is_object())
    for (const auto [name, value] : part.get_object()) visit(std::string(name), value);
}

std::string Text(element text) { return std::string(std::string_view(text)); }

// The file has the upper left corner, in points with y down.
Figure::Box ReadBox(element box) {
  const auto units = [&](size_t index) { return static_cast<float>(double(box.at(index))) / PointsPerUnit; };
  const Vec2 size{units(3), units(4)};
  return {Text(box.at(0)), {units(1) + size.x / 2, -units(2) - size.y / 2}, size};
}

}  // namespace

std::optional<Figure> Figure::Read(const Packer& packer, std::string_view name) {
  simdjson::dom::parser parser;
  element file;
  if (parser.parse(packer.Written("Anims/" + std::string(name) + ".txt")).get(file) != simdjson::SUCCESS) return {};

  Figure figure;
  EachItem(file["bones"], [&](element bone) { figure.Bones.insert(Text(bone.at(0))); });
  EachItem(file["slots"], [&](element slot) { figure.Slots.try_emplace(Text(slot.at(0))); });
  EachField(file["skins"], [&](const std::string& skin, element slots) {
    figure.Skins.insert(skin);
    EachField(slots, [&](const std::string& slot, element pictures) {
      if (!pictures.is_object()) figure.Slots[slot].insert(slot);  // a slot's only picture is named like the slot
      EachField(pictures, [&](const std::string& attachment, element) { figure.Slots[slot].insert(attachment); });
    });
  });
  EachField(file["clips"], [&](const std::string& clip, element keys) {
    std::vector<std::string>& events = figure.Clips[clip];
    EachItem(keys["events"], [&](element event) { events.push_back(Text(event.at(1))); });
  });
  EachField(file["boxes"], [&](const std::string& part, element box) { figure.Boxes[part] = ReadBox(box); });
  return figure;
}

}  // namespace Pack
