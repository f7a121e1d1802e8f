/*
 * Reads markup into a tree of nodes holding example components, plus a flat list of reference
 * bindings, and builds live objects from both. `Parse` runs a `Reader` that numbers the elements
 * depth first; `Build` visits the nodes in the same order, so a node's number is also its index
 * among the built objects. `Make` fills in the references once all objects exist, and only then
 * enters the root into the scene. Templates looked up by path are kept in one map until `Forget`.
 */
#include "engine/scene/Template.h"

#include <map>
#include <pugixml.hpp>
#include <typeinfo>

#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scene.h"

// A component as written: an example that is never part of a scene, and which of its fields to copy from it.
struct Template::Part {
  const ComponentClass* Class;
  std::unique_ptr<Component> Example;
  // Only these fields are copied into a new component, so the rest keep the defaults of its class.
  std::vector<Field> Given;
};

struct Template::Node {
  std::string Name, Tag;
  int Layer = 0;
  bool Active = true, Turned = false;
  Vec3 At;
  float Angle = 0;
  Vec3 Scale{1, 1, 1};
  std::vector<Part> Parts;
  std::vector<Node> Children;
  int Line = 0;
  size_t Number = 0;  // in the order of the markup
};

// A reference to fill in: a field of one element's part, with another element.
struct Template::Binding {
  size_t Node, Part;
  Field To;
  int ListIndex;  // -1 for a single reference
  size_t Target;
  int TargetPart;  // -1 for the object itself
};

struct Template::Reader {
  std::string_view Markup;
  Template& Made;
  std::string Error;
  std::vector<const Node*> Above{};  // from the root to the element being read
  size_t Count = 0;

  // Only the first error is kept. Callers pass the false upwards, which ends the reading at once.
  bool Fail(ptrdiff_t offset, const std::string& what) {
    const auto line = 1 + std::count(Markup.begin(), Markup.begin() + offset, '\n');
    if (Error.empty()) Error = "line " + std::to_string(line) + ": " + what;
    return false;
  }

  bool Read(const pugi::xml_node& element, Node& node) {
    node.Number = Count++;
    // The element's own class is added before its attributes are read, so it is the first part,
    // which `Set` takes as the main component.
    if (std::string_view(element.name()) != "Object" && !AddPart(node, element.name()))
      return Fail(element.offset_debug(), "no class " + std::string(element.name()));
    for (const auto& attribute : element.attributes())
      if (!Set(node, attribute.name(), attribute.value()))
        return Fail(element.offset_debug(),
                    std::string(element.name()) + ": " + attribute.name() + " can't be \"" + attribute.value() + "\"");
    // Binding needs the parts that the attributes may have added, and runs before the node joins
    // `Above`, so an element can't bind to itself.
    if (!node.Name.empty()) Bind(node);
    Above.push_back(&node);
    // Text between the elements may be counted too, so there can be room to spare, but adding a
    // child never moves its earlier siblings.
    node.Children.reserve(static_cast<size_t>(std::distance(element.begin(), element.end())));
    for (const auto& child : element.children())
      if (child.type() == pugi::node_element && !Read(child, node.Children.emplace_back())) return false;
    Above.pop_back();
    return true;
  }

  // A node has at most one part of each class, so several attributes such as "UiImage.sprite" and
  // "UiImage.tint" fill the same example. The pointer holds until another part is added to the
  // node.
  static Part* AddPart(Node& node, std::string_view name) {
    const ComponentClass* const found = ComponentClass::Find(name);
    if (!found) return nullptr;
    for (Part& part : node.Parts)
      if (part.Class == found) return &part;
    return &node.Parts.emplace_back(Part{found, found->Make(), {}});
  }

  // The names of the object itself are tried first, and anything else has to be a field of a
  // component. An attribute that fits neither makes the whole template fail.
  bool Set(Node& node, std::string_view name, std::string_view text) {
    const auto read = [text](auto& to) {
      return ValueFromText(TypeOf<std::remove_reference_t<decltype(to)>>(), text, &to);
    };
    if (name == "name") return read(node.Name);
    if (name == "tag") return read(node.Tag);
    if (name == "layer") return (node.Layer = Layers::Find(text)) >= 0;
    if (name == "active") return read(node.Active);
    if (name == "at") return ReadPlace(text, node.At);
    if (name == "angle") return read(node.Angle);
    if (name == "turned") return read(node.Turned);
    if (name == "scale") return ReadScale(text, node.Scale);

    const size_t dot = name.find('.');
    // What stands before the dot is tried as a class. In "UiImage.sprite" it names a part, and
    // "sprite" is left to look up; if "touch" is no class, "touch.radius" stays whole and is
    // looked up in the main component.
    Part* part = dot == name.npos ? nullptr : AddPart(node, name.substr(0, dot));
    if (part)
      name = name.substr(dot + 1);
    else if (!node.Parts.empty())
      part = &node.Parts.front();
    const auto field = part ? FindField(part->Class->Fields(), name) : std::nullopt;
    if (!field || !ValueFromText(field->Type(), text, field->In(part->Example.get()))) return false;
    part->Given.push_back(*field);
    return true;
  }

  static bool ReadPlace(std::string_view text, Vec3& to) {
    Vec2 place;
    const bool fits = ValueFromText(TypeOf<Vec2>(), text, &place);
    to = place;
    return fits;
  }

  // One number scales all axes, so "2" gives 2, 2, 2. A pair such as "2, 3" leaves z at 1.
  static bool ReadScale(std::string_view text, Vec3& to) {
    if (const auto all = ParseNumber<float>(text)) return to = {*all, *all, *all}, true;
    return ReadPlace(text, to) && (to.z = 1);
  }

  // "sprite", "Sprite" or "touch.radius".
  static std::optional<Field> FindField(const ValueType& record, std::string_view path) {
    const size_t dot = path.find('.');
    std::string name(path.substr(0, dot));
    const Field* field = record.Find(name);
    // The name as written wins; the capital is tried only if there is no such field.
    if (!field && !name.empty()) {
      name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
      field = record.Find(name);
    }
    if (!field || dot == path.npos) return field ? std::optional(*field) : std::nullopt;
    // The inner offset counts from the start of its record. Adding the outer one makes it count
    // from the component: a record at 40 with a field at 8 gives 48.
    auto inner = FindField(field->Type(), path.substr(dot + 1));
    if (inner) inner->Offset += field->Offset;
    return inner;
  }

  // To the nearest component above that has a reference of this name and the right class.
  void Bind(Node& node) {
    // The full path is needed for the search, while the object keeps only its last piece:
    // "moveTouch.mainButton" is named "mainButton". Without a dot, `rfind` gives npos, and adding
    // 1 wraps to 0, so the name stays whole.
    const std::string path = node.Name;
    node.Name = path.substr(path.rfind('.') + 1);
    // The search goes from the parent outwards and ends at the first match. A field of the right
    // name that is no reference, or that takes no part of this element, doesn't stop it. Finding
    // nothing is no error: the name is then just a name.
    for (size_t i = Above.size(); i-- > 0;)
      for (size_t p = 0; p < Above[i]->Parts.size(); ++p) {
        const auto field = FindField(Above[i]->Parts[p].Class->Fields(), path);
        if (!field) continue;
        const ValueType& type = field->Type();
        const bool list = type.Kind == ValueKind::List;
        const ValueType& reference = list ? type.Item() : type;
        if (reference.Kind != ValueKind::Reference) continue;
        const int target = PartFor(reference, node);
        if (target == NoPart) continue;
        // The next free place is the number of bindings this field already has, so three elements
        // of one name get 0, 1 and 2.
        const int index = list ? CountBound(Above[i]->Number, p, *field) : -1;
        Made.bindings_.push_back({Above[i]->Number, p, *field, index, node.Number, target});
        return;
      }
  }

  // This must differ from -1, which stands for the object itself.
  static constexpr int NoPart = -2;

  static int PartFor(const ValueType& reference, const Node& node) {
    if (reference.Name == TypeName<Object>()) return -1;
    for (size_t i = 0; i < node.Parts.size(); ++i)
      if (reference.Accepts(static_cast<Tracked*>(node.Parts[i].Example.get()))) return static_cast<int>(i);
    return NoPart;
  }

  int CountBound(size_t node, size_t part, const Field& field) const {
    return static_cast<int>(std::ranges::count_if(Made.bindings_, [&](const Binding& b) {
      return b.Node == node && b.Part == part && b.To.Offset == field.Offset;
    }));
  }
};

namespace {

// A null entry marks a path that couldn't be loaded. `std::less<>` lets a `string_view` be looked
// up without making a string.
std::map<std::string, std::shared_ptr<const Template>, std::less<>> loaded;

}  // namespace

Template::Template() : root_(std::make_unique<Node>()) {}
Template::~Template() = default;

std::shared_ptr<const Template> Template::Parse(std::string_view markup, std::string& error) {
  pugi::xml_document document;
  const std::shared_ptr<Template> made(new Template);
  Reader reader{markup, *made, {}};
  const auto parsed = document.load_buffer(markup.data(), markup.size());
  // The offset is held within the markup because `Fail` counts the line breaks up to it.
  if (!parsed)
    reader.Fail(std::min(parsed.offset, static_cast<ptrdiff_t>(markup.size())), parsed.description());
  else
    reader.Read(document.document_element(), *made->root_);
  error = reader.Error;
  return error.empty() ? made : nullptr;
}

// A failure is stored as well, so a missing or unusable template is read and logged once, not at
// every call, until `Forget`.
const Template* Template::Find(std::string_view path) {
  if (const auto at = loaded.find(path); at != loaded.end()) return at->second.get();
  std::shared_ptr<const Template> made;
  if (const auto markup = Resources::Read(std::string(path) + ".xml")) {
    std::string error;
    made = Parse(*markup, error);
    if (!made) Log::Error("template " + std::string(path) + ", " + error);
  }
  return loaded.emplace(path, std::move(made)).first->second.get();
}

// The map is the only owner, so pointers that `Find` gave out must not be used after this.
void Template::Forget() { loaded.clear(); }

// The object is made inactive and activated only after its place and scale are reset, so its
// components don't wake at the written place. The written angle stays.
Object* Template::Make(std::string_view path, Object* parent, bool active) {
  const Template* const found = Find(path);
  if (!found) return nullptr;
  Object& made = found->Make(parent, false);
  made.LocalPosition({});
  made.LocalScale(1);
  made.Active(active);
  return &made;
}

Object& Template::Make(Object* parent, bool active) const {
  std::vector<Object*> all;
  Object& root = Build(*root_, all);
  for (const Binding& b : bindings_) {
    // `Build` adds components in the order of the parts, so the part's index serves for both.
    void* reference = b.To.In(all[b.Node]->components_[b.Part]);
    const ValueType& type = b.To.Type();
    if (b.ListIndex >= 0) {
      // Lists grow only as far as needed: an empty one with three bindings becomes 1, 2 and then 3
      // long.
      if (type.Count(reference) <= static_cast<size_t>(b.ListIndex)) type.Resize(reference, b.ListIndex + 1);
      reference = type.At(reference, b.ListIndex);
    }
    Object* const target = all[b.Target];
    Tracked* const bound = b.TargetPart < 0 ? static_cast<Tracked*>(target) : target->components_[b.TargetPart];
    (b.ListIndex >= 0 ? type.Item() : type).Bind(reference, bound);
  }
  // Both have to agree: a root written as inactive stays so even when the caller passes true.
  root.active_ = root.active_ && active;
  root.Enter(parent ? *parent : Scene::Root());
  for (Object* object : all) object->Placed();
  root.Refresh();
  return root;
}

// Nothing wakes before the whole tree stands and its references are filled in.
Object& Template::Build(const Node& node, std::vector<Object*>& all) {
  Object& object = *new Object(node.Name);
  // The parent is listed before its children, as in `Reader::Read`; the bindings find their
  // objects by this order.
  all.push_back(&object);
  object.tag_ = node.Tag;
  object.layer_ = node.Layer;
  object.active_ = node.Active;
  object.turned_ = node.Turned;
  object.at_ = node.At;
  object.angle_ = node.Angle;
  object.scale_ = node.Scale;
  for (const Part& part : node.Parts) {
    Component* const component = part.Class->Make().release();
    for (const Field& field : part.Given) field.Type().Copy(field.In(component), field.In(part.Example.get()));
    component->host_ = &object;
    object.components_.push_back(component);
  }
  for (const Node& child : node.Children) Build(child, all).Enter(object);
  return object;
}

const std::string& Template::Name() const { return root_->Name; }
Vec3 Template::At() const { return root_->At; }
float Template::Angle() const { return root_->Angle; }
bool Template::Turned() const { return root_->Turned; }
Vec3 Template::Scale() const { return root_->Scale; }

// The types are compared exactly, so a derived class doesn't match, and the cast in `Get` relies
// on that. The result belongs to the template and lives no longer than it.
const Component* Template::Find(const std::type_info& type) const {
  for (const Part& part : root_->Parts)
    if (const Component& example = *part.Example; typeid(example) == type) return &example;
  return nullptr;
}
