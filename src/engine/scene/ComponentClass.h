#pragma once

#include <concepts>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Event.h"

// COMPONENT(Door); in Door.cpp lets templates name the class. Its fields come from FIELDS, and what a button or
// slider of a template may call from OPERATIONS(OnOpen, OnClose); both lists stand in the class.
#define COMPONENT(Class) static const ComponentClass::Entry<Class> ComponentEntry##Class##_

#define OPERATIONS(...)                                      \
  template <class Self, class Visitor>                       \
  static void VisitOperations(Self* self, Visitor&& visit) { \
    FOR_EACH(OPERATION_VISIT_, __VA_ARGS__)                  \
    static_cast<void>(self);                                 \
  }
#define OPERATIONS_AFTER(Base, ...)                          \
  template <class Self, class Visitor>                       \
  static void VisitOperations(Self* self, Visitor&& visit) { \
    Base::VisitOperations(self, visit);                      \
    FOR_EACH(OPERATION_VISIT_, __VA_ARGS__)                  \
  }
#define OPERATION_VISIT_(name) \
  visit(#name, [](Self& on, auto&&... with) -> decltype(on.name(with...)) { return on.name(with...); });

// An operation takes nothing, the widget that calls it, the widget's state, or a text that the template gives.
struct Operation {
  std::string_view Name;
  void (*Plain)(Component& on) = nullptr;
  void (*WithWidget)(Component& on, Component& widget) = nullptr;
  void (*WithState)(Component& on, bool state) = nullptr;
  void (*WithText)(Component& on, const std::string& text) = nullptr;
};

struct ComponentClass {
  std::string_view Name;
  const ValueType& (*Fields)();
  std::unique_ptr<Component> (*Make)();
  std::vector<Operation> Operations;

  const Operation* FindOperation(std::string_view name) const;

  static const ComponentClass* Find(std::string_view name);
  static const ComponentClass* Of(const Component& component);
  static std::vector<const ComponentClass*> All();  // The classes come sorted by name.

  template <class T>
  struct Entry;

 private:
  static void Register(ComponentClass entry, const std::type_info& type);
};

// An `Action` is what a widget does when it is used: code adds listeners, a template names an operation such as
// "OnClose" or "OnBulletInfo('38002')". The nearest component that has the operation is called, from the widget's own
// object upwards.
class Action {
 public:
  using CallsOperation = void;
  static bool FromText(std::string_view text, Action& to);

  template <class Owner, class Call>
  int Add(Owner* owner, Call call) {
    return listeners_.Add(owner, std::move(call));
  }
  int Add(std::function<void()> call) { return listeners_.Add(std::move(call)); }
  void Remove(int id) { listeners_.Remove(id); }
  void Clear() { listeners_.Clear(); }

  void operator()(Component& widget, std::optional<bool> state = {}) const;

 private:
  void CallOperation(Component& widget, std::optional<bool> state) const;

  Event<> listeners_;
  std::string operation_;
  std::optional<std::string> text_;
};

namespace detail {
struct AnyWidget {
  Component& Widget;
  template <std::derived_from<Component> T>
  operator T&() const {
    return dynamic_cast<T&>(Widget);
  }
  template <std::derived_from<Component> T>
  operator T*() const {
    return dynamic_cast<T*>(&Widget);
  }
};
}  // namespace detail

template <class T>
struct ComponentClass::Entry {
  Entry() {
    ComponentClass entry{TypeName<T>(), TypeOf<T>,
                         []() -> std::unique_ptr<Component> { return std::make_unique<T>(); }};
    T::VisitOperations(static_cast<T*>(nullptr), [&]<class Call>(std::string_view name, Call) {
      Operation op{name};
      if constexpr (std::invocable<Call, T&>) op.Plain = [](Component& on) { Call()(static_cast<T&>(on)); };
      if constexpr (std::invocable<Call, T&, detail::AnyWidget>)
        op.WithWidget = [](Component& on, Component& w) { Call()(static_cast<T&>(on), detail::AnyWidget{w}); };
      if constexpr (std::invocable<Call, T&, bool>)
        op.WithState = [](Component& on, bool state) { Call()(static_cast<T&>(on), state); };
      if constexpr (std::invocable<Call, T&, const std::string&>)
        op.WithText = [](Component& on, const std::string& text) { Call()(static_cast<T&>(on), text); };
      entry.Operations.push_back(op);
    });
    Register(std::move(entry), typeid(T));
  }
};
