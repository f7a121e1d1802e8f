// Templates are checked against what the game's classes offer and written as plain trees.
#include <algorithm>
#include <map>
#include <pugixml.hpp>
#include <set>
#include <sstream>

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "engine/base/Text.h"
#include "tools/pack/Figure.h"
#include "tools/pack/Process.h"
#include "tools/pack/Schema.h"
#include "tools/pack/Steps.h"

namespace Pack {
namespace {

// One template on its way through the steps. Places in Tree are counted in Markup, so Markup must
// stay as it was when it was parsed. State belongs to Joiner: a source met again while it is
// InWork extends itself, directly or through others.
struct Source {
  Path File;
  std::string Markup;
  pugi::xml_document Tree;
  enum { Fresh, InWork, Done } State = Fresh;

  int LineOf(ptrdiff_t offset) const {
    const auto end = std::clamp<ptrdiff_t>(offset, 0, static_cast<ptrdiff_t>(Markup.size()));
    return 1 + static_cast<int>(std::count(Markup.begin(), Markup.begin() + end, '\n'));
  }
};

using Colours = std::map<std::string, std::string, std::less<>>;

// The program prints names and colours in turn, parted by white space. If it isn't there or its
// run gives nothing, the map is empty, and any "$" name in a template is then refused.
Colours ReadColours(const Packer& packer) {
  const Path program = packer.Content() / "art/colours.py";
  std::istringstream printed(exists(program) ? Run({Python, "-B", program}).value_or("") : "");
  Colours colours;
  for (std::string name, colour; printed >> name >> colour;) colours[name] = colour;
  return colours;
}

// "$signal" stands for that colour of the drawings, "$signal80" for half as much of it.
void FillInColours(Packer& packer, Source& source, const Colours& colours) {
  std::string& text = source.Markup;
  for (size_t at = 0; (at = text.find('$', at)) != text.npos; ++at) {
    // A name ends at the first character that is no small letter or underscore, so digits stay
    // behind it. With "#FF4000" for signal, "$signal80" becomes "#FF400080", where the 80 is the
    // alpha.
    const size_t end = std::min(text.find_first_not_of("abcdefghijklmnopqrstuvwxyz_", at + 1), text.size());
    const std::string name = text.substr(at + 1, end - at - 1);
    const auto colour = colours.find(name);
    const bool known = colour != colours.end();
    if (!known) packer.Refuse(source.File, source.LineOf(static_cast<ptrdiff_t>(at)), "no colour \"" + name + "\"");
    // An unknown colour becomes white after it is refused, so the markup can still be parsed and
    // its other mistakes are found in the same run.
    text.replace(at, end - at, known ? colour->second : "#FFFFFF");
  }
}

// Walks the elements of one template and refuses what the game's classes or the known names don't
// bear out. It changes nothing in the tree, but adds the texts it meets to the known names.
// `line_` is the line of the element at hand, which each refusal names.
class Checker {
 public:
  Checker(Packer& packer, const Source& source) : packer_(packer), source_(source) {}

  void Element(const pugi::xml_node& element) {
    line_ = source_.LineOf(element.offset_debug());
    const std::string_view tag = element.name();
    const Schema::Type* main = nullptr;
    // An "Object" has no class of its own, so `main` stays null for it. It stays null for an
    // unknown class too, and Attribute tells the two apart by the tag.
    if (tag != "Object" && !(main = ComponentType(tag))) Refuse("no class " + std::string(tag));
    std::set<std::string_view> seen;
    for (const auto& attribute : element.attributes()) {
      // Two people have changed the same value, and only one of them would be heard.
      if (!seen.insert(attribute.name()).second) Refuse(std::string(attribute.name()) + " stands there twice");
      Attribute(tag, main, attribute.name(), attribute.value());
    }
    // The figure may be a field of the element itself or be written through its component, as in
    // "Skeleton.figure".
    for (const std::string prefix : {"", "Skeleton."}) PartsOfFigure(element, prefix);
    // Children come last, because each of them sets `line_` to its own line.
    for (const auto& child : element.children())
      if (child.type() == pugi::node_element) Element(child);
  }

 private:
  // The known skins and clips are those of all figures together, so a skin of one figure would
  // pass for another. Here they are looked up in the figure that the same element names. An
  // attribute that is missing reads as empty, and without a figure there is nothing to compare.
  void PartsOfFigure(const pugi::xml_node& element, const std::string& prefix) {
    const auto text = [&](const char* field) {
      return std::string(element.attribute((prefix + field).c_str()).value());
    };
    const std::string name = text("figure"), skin = text("look"), clip = text("clip");
    const std::optional<Figure> figure = name.empty() ? std::nullopt : Figure::Read(packer_, name);
    if (figure && !skin.empty() && !figure->Skins.contains(skin)) Refuse(name + " has no skin " + skin);
    if (figure && !clip.empty() && !figure->Clips.contains(clip)) Refuse(name + " has no clip " + clip);
  }

  const Schema::Type* ComponentType(std::string_view name) const {
    return packer_.Classes.FindComponent(name) ? packer_.Classes.FindType(name) : nullptr;
  }

  void Refuse(const std::string& why) { packer_.Refuse(source_.File, line_, why); }

  // The names that any element may have come first, and what is left must be a field of a class.
  // `main` is the class of the element, or null.
  void Attribute(std::string_view tag, const Schema::Type* main, std::string_view name, std::string_view text) {
    const std::string value = "\"" + std::string(text) + "\"", field(name);
    if (name == "name" || name == "tag") return;
    if (name == "extends") {
      if (!packer_.Known.Has("template", text)) Refuse("no template " + value);
    } else if (name == "layer") {
      // A list without layers leaves any name standing.
      const auto& layers = packer_.Classes.Layers;
      if (!layers.empty() && std::ranges::find(layers, text) == layers.end()) Refuse("no layer " + value);
    } else if (name == "active" || name == "turned") {
      if (!IsFlag(text)) Refuse(field + " can't be " + value);
    } else if (name == "at" || name == "angle" || name == "scale") {
      // "at" takes exactly two numbers, "angle" exactly one, and "scale" one or two.
      const size_t numbers = Split(text, ',').size();
      if (!AreNumbers(text) || numbers > 2 || (name == "at" && numbers != 2) || (name == "angle" && numbers != 1))
        Refuse(field + " can't be " + value);
    } else {
      // If the part before the first dot is a component, the rest is a field of that one:
      // "Skeleton.figure" is the field "figure" of Skeleton, whatever the element is. Otherwise
      // the whole name goes to FieldOf.
      if (const size_t dot = name.find('.'); dot != name.npos && ComponentType(name.substr(0, dot))) {
        main = ComponentType(name.substr(0, dot));
        name = name.substr(dot + 1);
      }
      const Schema::Type* const type = main ? packer_.Classes.FieldOf(*main, name) : nullptr;
      // For an element of an unknown class nothing is said here, since Element has refused the
      // class already and each of its fields would only repeat that.
      if (!type && (main || tag == "Object")) return Refuse(std::string(tag) + " has no field " + field);
      std::string fault = type ? Fault(*type, text) : "";
      if (type && type->Is() == ValueKind::Text) {
        // Fault accepts any text, so a name is checked here by the last part of its field. Without
        // a dot, rfind gives npos, and npos + 1 is 0, which leaves the whole name.
        fault = NameFault(KindOf(name.substr(name.rfind('.') + 1)), text);
        packer_.Known.Add("text in a template", text);
      }
      if (!fault.empty()) Refuse(field + ": " + fault);
    }
  }

  // Texts in these fields are names of content.
  static std::string_view KindOf(std::string_view field) {
    static const std::map<std::string_view, std::string_view> kinds = {
        {"prefab", "template"}, {"sound", "sound"}, {"figure", "figure"}, {"pictures", "atlas"}};
    std::string name(field);
    // "Prefab" and "prefab" are the same kind. The cast is needed because tolower isn't defined
    // for a negative char.
    name[0] = static_cast<char>(std::tolower(static_cast<unsigned char>(name[0])));
    const auto found = kinds.find(name);
    return found == kinds.end() ? "" : found->second;
  }

  // No kind means that the field holds no name of content, and an empty name that nothing was
  // chosen. Neither is a fault.
  std::string NameFault(std::string_view kind, std::string_view name) const {
    if (kind.empty() || name.empty() || packer_.Known.Has(kind, name)) return "";
    return "no " + std::string(kind) + " \"" + std::string(name) + "\"";
  }

  static bool IsFlag(std::string_view text) { return text == "true" || text == "false"; }
  static bool AreNumbers(std::string_view text) {
    return std::ranges::all_of(Split(text, ','), [](auto part) { return ParseNumber<float>(part).has_value(); });
  }

  // What is wrong with a value; empty if nothing is.
  std::string Fault(const Schema::Type& type, std::string_view text) const {
    const std::string value = "\"" + std::string(text) + "\"";
    const auto unless = [&](bool good) { return good ? "" : value + " is no " + type.Name; };
    // Lists and records in parts call Fault again with the type of each piece, and the first fault
    // found is the one reported.
    switch (type.Is()) {
      case ValueKind::Bool:
        return unless(IsFlag(text));
      case ValueKind::Byte:
        return unless(ParseNumber<uint8_t>(text).has_value());
      case ValueKind::Int:
        return unless(ParseNumber<int32_t>(text).has_value());
      case ValueKind::Long:
        return unless(ParseNumber<int64_t>(text).has_value());
      case ValueKind::Float:
      case ValueKind::Double:
        return unless(ParseNumber<double>(text).has_value());
      case ValueKind::Text:
        return "";
      case ValueKind::Enum:
        return unless(std::ranges::find(type.Members, text) != type.Members.end());
      case ValueKind::Record:
        return type.OwnText ? TextFault(type, text) : PartsFault(type, text);
      case ValueKind::List: {
        const Schema::Type& item = *packer_.Classes.FindType(type.Item);
        // Records in parts use the comma within themselves, so a list of them needs another
        // separator: "1,2;3,4" is two records of two parts.
        const char separator = item.Is() == ValueKind::Record && !item.OwnText ? ';' : ',';
        // An empty text is an empty list. Without this test its one empty part would be checked as
        // an item.
        for (const std::string_view part : Split(text, separator))
          if (const std::string fault = Trim(text).empty() ? "" : Fault(item, Trim(part)); !fault.empty()) return fault;
        return "";
      }
      case ValueKind::Reference:
        return "is bound by a name, not written";
      case ValueKind::Action: {
        // "Open('Shop')" has its "('" at 4, so the operation is "Open" and Offers is asked for one
        // with an argument. Without "('", open is npos, the whole text is the operation, and it is
        // asked for without one.
        const size_t open = text.find("('");
        const std::string_view operation = Trim(text.substr(0, open));
        if (open != text.npos && !text.ends_with("')")) return value + " lacks its end";
        return packer_.Classes.Offers(operation, open != text.npos) ? "" : "nothing offers " + value;
      }
    }
    return "";
  }

  // Records that are written as one text: a "SpriteRef" names a sprite, others may have a sprite or template among
  // their words.
  std::string TextFault(const Schema::Type& type, std::string_view text) const {
    if (type.Name == "SpriteRef") return NameFault("sprite", text);
    if (type.Name == "TextRef") return NameFault("text", text);
    const auto has = [&](std::string_view name, auto part) {
      return std::ranges::find(type.Fields, name, part) != type.Fields.end();
    };
    // The template is the first word: of "Effects/HIT_SPARK 12" the name before the blank is
    // looked up. A text without a blank is taken whole.
    if (has("Prefab", &Schema::Field::Name)) return NameFault("template", text.substr(0, text.find(' ')));
    if (has("SpriteRef", &Schema::Field::Type)) {
      // Sprites are known as atlas and name with a slash between them, so a word with a slash is
      // taken for a sprite. Other words aren't checked.
      for (const std::string_view word : Split(text, ' '))
        if (word.find('/') != word.npos) return NameFault("sprite", word);
      return "";
    }
    Color color;
    Curve curve;
    // Color and Curve are read for a trial, and the results are dropped. Any other type that comes
    // this far passes.
    const bool good =
        type.Name == "Color" ? Color::FromText(text, color) : type.Name != "Curve" || Curve::FromText(text, curve);
    return good ? "" : "\"" + std::string(text) + "\" is no " + type.Name;
  }

  std::string PartsFault(const Schema::Type& type, std::string_view text) const {
    const auto parts = Split(text, ',');
    // Parts belong to the fields by their order, so the numbers must agree before the loop uses
    // one index for both.
    if (parts.size() != type.Fields.size())
      return "\"" + std::string(text) + "\" doesn't have " + std::to_string(type.Fields.size()) + " parts";
    for (size_t i = 0; i < parts.size(); ++i)
      if (std::string fault = Fault(*packer_.Classes.FindType(type.Fields[i].Type), Trim(parts[i])); !fault.empty())
        return fault;
    return "";
  }

  Packer& packer_;
  const Source& source_;
  int line_ = 0;
};

using Sources = std::map<std::string, Source, std::less<>>;

// Gives the nodes below `below`, at any depth and in the order of the document. find_node stops at
// the first node for which it gets true, so the function always says false to see them all. An
// empty name finds nothing, so elements without a name are never matched with each other.
std::vector<pugi::xml_node> AllNamed(const pugi::xml_node& below, std::string_view name) {
  std::vector<pugi::xml_node> all;
  below.find_node([&](const pugi::xml_node& node) {
    if (!name.empty() && node.attribute("name").value() == name) all.push_back(node);
    return false;
  });
  return all;
}

// Replaces each element that extends a known template by a copy of that template with the
// element's changes laid over it. What it has done is kept in the sources' State, so a new Joiner
// may go on where another stopped.
class Joiner {
 public:
  Joiner(Packer& packer, Sources& sources) : packer_(packer), sources_(sources) {}

  void Resolve(Source& source) {
    if (source.State == Source::Done) return;
    // The mark must be set before going into the tree. If A extends B and B extends A, work on A
    // leads to B, which finds A still InWork and refuses instead of going round for ever.
    source.State = Source::InWork;
    Resolve(source, source.Tree.document_element());
    source.State = Source::Done;
  }

 private:
  void Resolve(Source& source, pugi::xml_node element) {
    // The children are resolved before the element itself, so what is laid over the copy is plain
    // already.
    for (pugi::xml_node child = element.first_child(); child;) {
      const pugi::xml_node next = child.next_sibling();  // the child may be replaced
      Resolve(source, child);
      child = next;
    }
    const std::string base = element.attribute("extends").value();
    const auto found = sources_.find(base);
    // A base that isn't there was refused by Checker, and the element stays as it is written.
    if (base.empty() || found == sources_.end()) return;
    const int line = source.LineOf(element.offset_debug());
    if (found->second.State == Source::InWork) return packer_.Refuse(source.File, line, base + " extends itself");
    // The base must be finished before it is copied: if A extends B and B extends C, B takes in C
    // first and A then copies the whole.
    Resolve(found->second);

    // What is written here is laid over a copy of the other template, which then takes its place.
    pugi::xml_node copy = element.parent().insert_copy_before(found->second.Tree.document_element(), element);
    // Lay carries over all attributes, so this one would end up in the plain tree.
    element.remove_attribute("extends");
    Lay(source.File, line, element, copy);
    element.parent().remove_child(element);
  }

  // Lays `change` over `onto`: its attributes replace or join those that are there, and its
  // children do the same one level down. All refusals carry the line of the element that extends,
  // since a child may have been copied from another file.
  void Lay(const Path& file, int line, const pugi::xml_node& change, pugi::xml_node onto) {
    const std::string_view own = change.name(), base = onto.name();
    // An "Object" goes with any class, and the result then has that class. Two different classes
    // don't fit together.
    if (own != base && own != "Object" && base != "Object")
      return packer_.Refuse(file, line, std::string(own) + " can't change a " + std::string(base));
    if (base == "Object") onto.set_name(change.name());
    for (const auto& attribute : change.attributes()) {
      pugi::xml_attribute to = onto.attribute(attribute.name());
      (to ? to : onto.append_attribute(attribute.name())).set_value(attribute.value());
    }
    // Several of one name are a list: the first changes the first that was there, the second the second, and so on.
    std::map<std::string_view, size_t> seen;
    // All pairs are chosen before anything is changed. If the change adds a box that holds a
    // "Slot" and then names a "Slot" of its own, appending the box at once could make the second
    // one match the part just added.
    std::vector<std::pair<pugi::xml_node, pugi::xml_node>> changes;
    for (const auto& child : change.children()) {
      const std::string_view name = child.attribute("name").value();
      // The search goes to any depth, so a change can name a part deep inside the base without
      // repeating what is around it. A child with no name, or more of a name than the base has, is
      // paired with an empty node and appended.
      const std::vector<pugi::xml_node> same = AllNamed(onto, name);
      const size_t place = seen[name]++;
      changes.emplace_back(child, place < same.size() ? same[place] : pugi::xml_node());
    }
    for (const auto& [child, same] : changes)
      if (same)
        Lay(file, line, child, same);
      else
        onto.append_copy(child);
  }

  Packer& packer_;
  Sources& sources_;
};

// The pool lists templates with how many of each are made ahead: "Effects/HIT_SPARK 12, Prefab/Bullet 60". A folder, as
// in "Units/ 1", stands for all in it that have no entry of their own. This puts them in its place.
void FillPool(Packer& packer, const Sources& sources, Source& source) {
  const pugi::xml_node pool =
      source.Tree.find_node([](const pugi::xml_node& node) { return std::string_view(node.name()) == "ObjectPool"; });
  if (!pool) return;
  std::map<std::string, std::string> counts;
  std::istringstream entries(pool.attribute("dataList").value());
  // Words are read in pairs, so the count still has its comma, as in "12,", which is taken off
  // below. If a name is listed twice, the last count holds.
  for (std::string name, count; entries >> name >> count;) counts[name] = count;
  std::string filled;
  const auto add = [&](const std::string& name, const std::string& count, const Path& file, int line) {
    filled += (filled.empty() ? "" : ", ") + name + " " + count;
    packer.Pooled.push_back({name, file, line});
    packer.Known.Add("pooled object", name.substr(name.rfind('/') + 1));  // the game asks by the last part
  };
  for (auto& [name, count] : counts) {
    if (count.ends_with(',')) count.pop_back();
    const int line = source.LineOf(static_cast<ptrdiff_t>(source.Markup.find(" " + name + " ")));
    if (!name.ends_with('/')) {
      add(name, count, source.File, line);
      continue;
    }
    // Only templates directly in the folder match: "Units/Tank" gives "Units/", but
    // "Units/Air/Jet" gives "Units/Air/". A template with an entry of its own is left out here, as
    // its own count holds.
    for (const auto& [each, pooled] : sources)
      if (each.substr(0, each.rfind('/') + 1) == name && !counts.contains(each)) add(each, count, pooled.File, 1);
  }
  // The tree now has the full list, while Markup keeps the written one for its line numbers.
  pugi::xml_attribute(pool.attribute("dataList")).set_value(filled.c_str());
}

}  // namespace

void Steps::Templates(Packer& packer) {
  const Path folder = packer.Content() / "templates";
  const Colours colours = ReadColours(packer);
  Sources sources;
  for (const Path& file : packer.Sources("templates", ".xml")) {
    // The name is the path below the folder without its ending: templates/Effects/HIT_SPARK.xml is
    // "Effects/HIT_SPARK".
    Source& source = sources[file.lexically_relative(folder).replace_extension().string()];
    source.File = file;
    source.Markup = ReadFile(file);
    // Colours are filled in before parsing, so that the offsets in the tree fit the Markup that
    // LineOf counts in.
    FillInColours(packer, source, colours);
    const auto parsed = source.Tree.load_buffer(source.Markup.data(), source.Markup.size());
    if (!parsed) packer.Refuse(file, source.LineOf(parsed.offset), parsed.description());
  }
  // Templates may name each other in any order, so all names must be known before the first one is
  // checked.
  for (const auto& [name, source] : sources) packer.Known.Add("template", name);
  for (auto& [name, source] : sources) FillPool(packer, sources, source);
  // Each template is checked as it is written, before Joiner mixes in parts of other files, so
  // that lines and mistakes belong to the file they are reported for. A tree without a root is
  // passed over.
  for (const auto& [name, source] : sources)
    if (const pugi::xml_node root = source.Tree.document_element()) Checker(packer, source).Element(root);
  for (auto& [name, source] : sources) Joiner(packer, sources).Resolve(source);
  for (const auto& [name, source] : sources) {
    std::ostringstream plain;
    source.Tree.save(plain, "", pugi::format_raw | pugi::format_no_declaration);
    packer.Write(name + ".xml", plain.str());
  }
  packer.Count("templates", static_cast<int>(sources.size()));
}

}  // namespace Pack
