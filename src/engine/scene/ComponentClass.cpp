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
  registry.ByType[type] = &registry.ByName.emplace(name, std::move(entry)).first->second;
}

void Action::operator()(Component& widget, std::optional<bool> state) const {
  if (Component* const on = target_; on && operation_) {
    if (text_ && operation_->WithText)
      operation_->WithText(*on, *text_);
    else if (state && operation_->WithState)
      operation_->WithState(*on, *state);
    else if (operation_->WithWidget)
      operation_->WithWidget(*on, widget);
    else if (operation_->Plain)
      operation_->Plain(*on);
  }
  if (!listeners_.Empty()) {
    const Event<> calls = listeners_;  // the widget may be gone before they are through
    calls();
  }
}

bool Action::Connect(std::string_view text, Object& above) {
  const size_t open = text.find("('");
  const std::string_view name = Trim(text.substr(0, open));
  if (open != text.npos) {
    if (!text.ends_with("')") || text.size() < open + 4) return false;
    text_ = text.substr(open + 2, text.size() - open - 4);
  }
  for (Object* o = &above; o; o = o->Parent())
    for (Component* c : o->Components())
      if (const ComponentClass* const entry = ComponentClass::Of(*c))
        if (const Operation* const op = entry->FindOperation(name); op && (!text_ || op->WithText)) {
          target_ = c;
          operation_ = op;
          return true;
        }
  return false;
}
