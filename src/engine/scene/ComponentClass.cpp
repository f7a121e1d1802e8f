/*
 * Finds component classes by name or by type, and runs the operation that a widget's text names.
 * `FromText` splits that text into a name and an optional quoted argument. When the widget is
 * used, the search climbs from its object, asks the registry about each component, and calls the
 * first match before the listeners.
 */
#include "engine/scene/ComponentClass.h"

#include <map>
#include <typeindex>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/base/Text.h"

namespace {

struct Registry {
  std::map<std::string_view, ComponentClass> ByName;
  std::unordered_map<std::type_index, const ComponentClass*> ByType;
};

// Made on first use, since classes register while the program's static objects are still being built.
Registry& TheRegistry() {
  static Registry registry;
  return registry;
}

}  // namespace

const Operation* ComponentClass::FindOperation(std::string_view name) const {
  for (const Operation& op : Operations)
    if (op.Name == name) return &op;
  return nullptr;
}

const ComponentClass* ComponentClass::Find(std::string_view name) {
  const auto& classes = TheRegistry().ByName;
  const auto at = classes.find(name);
  return at == classes.end() ? nullptr : &at->second;
}

const ComponentClass* ComponentClass::Of(const Component& component) {
  const auto& types = TheRegistry().ByType;
  const auto at = types.find(typeid(component));
  return at == types.end() ? nullptr : at->second;
}

std::vector<const ComponentClass*> ComponentClass::All() {
  std::vector<const ComponentClass*> all;
  for (const auto& [name, entry] : TheRegistry().ByName) all.push_back(&entry);
  return all;
}

void ComponentClass::Register(ComponentClass entry, const std::type_info& type) {
  Registry& registry = TheRegistry();
  const std::string_view name = entry.Name;
  // `ByType` can keep the address because a map's entries stay in place when others are added. If
  // the name is taken, the first entry stays and this type leads to it.
  registry.ByType[type] = &registry.ByName.emplace(name, std::move(entry)).first->second;
}

bool Action::FromText(std::string_view text, Action& to) {
  const size_t open = text.find("('");
  // Both pairs of marks together need four characters, so "A(')", where they would share the
  // quote, is refused.
  if (open != text.npos && (!text.ends_with("')") || text.size() < open + 4)) return false;
  to.operation_ = Trim(text.substr(0, open));
  to.text_.reset();
  // In "OnBulletInfo('38002')", `open` is 12 and the length 21, so this takes 5 characters from
  // position 14.
  if (open != text.npos) to.text_ = text.substr(open + 2, text.size() - open - 4);
  return !to.operation_.empty();
}

void Action::operator()(Component& widget, std::optional<bool> state) const {
  if (!operation_.empty()) CallOperation(widget, state);
  listeners_();
}

void Action::CallOperation(Component& widget, std::optional<bool> state) const {
  for (Object* o = &widget.Host(); o; o = o->Parent())
    for (Component* on : o->Components()) {
      const ComponentClass* const entry = ComponentClass::Of(*on);
      const Operation* const op = entry ? entry->FindOperation(operation_) : nullptr;
      // A component whose operation can't take the given text is passed over, and the search goes
      // on.
      if (!op || (text_ && !op->WithText)) continue;
      if (text_)
        op->WithText(*on, *text_);
      else if (op->WithWidget)  // It comes before the state, which an overload for an index would accept too.
        op->WithWidget(*on, widget);
      else if (state && op->WithState)
        op->WithState(*on, *state);
      else if (op->Plain)
        op->Plain(*on);
      return;
    }
  Log::Error(widget.Host().Name() + ": nothing above offers " + operation_);
}
