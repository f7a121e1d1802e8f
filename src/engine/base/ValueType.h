#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/base/Enumeration.h"
#include "engine/base/FieldList.h"

// A `ValueType` tells what a value is made of while the game runs. `TypeOf<T>()` describes any record that has a field
// list; one description drives JSON, template attributes, table cells and the packer's schema.
//
// A record may also have a text form of its own (a colour is "#FFB627"):
//   static bool FromText(std::string_view text, T& to);
//   std::string ToText() const;
// Without one its text is its fields, separated by commas.

struct ValueType;

struct Field {
  std::string_view Name;
  uint32_t Offset;
  const ValueType& (*Type)();

  void* In(void* record) const { return static_cast<char*>(record) + Offset; }
  const void* In(const void* record) const { return static_cast<const char*>(record) + Offset; }
};

enum class ValueKind : uint8_t { Bool, Byte, Int, Long, Float, Double, Text, Enum, Record, List, Reference, Action };

struct ValueType {
  ValueKind Kind;
  std::string_view Name;

  const EnumNames* Names = nullptr;  // Only an enumeration has names.

  std::vector<Field> Fields{};  // Only a record has fields.
  const void* Default = nullptr;
  bool (*FromText)(std::string_view text, void* to) = nullptr;
  std::string (*ToText)(const void* value) = nullptr;

  // Only a list has the members from here to `Resize`. New items start with their defaults.
  const ValueType& (*Item)() = nullptr;
  size_t ItemSize = 0;
  size_t (*Count)(const void* list) = nullptr;
  void* (*At)(void* list, size_t index) = nullptr;
  void (*Resize)(void* list, size_t count) = nullptr;

  void (*Copy)(void* to, const void* from) = nullptr;  // `Copy` is null for components, which are never copied.

  // A reference takes a component or object (as Tracked*) if it is of the right class.
  bool (*Bind)(void* reference, void* tracked) = nullptr;
  bool (*Accepts)(void* tracked) = nullptr;

  const Field* Find(std::string_view field) const;
};

template <class T>
const ValueType& TypeOf();

// `TypeName` gives the plain name of a class, without the namespaces it stands in.
template <class T>
constexpr std::string_view TypeName() {
  constexpr std::string_view self = __PRETTY_FUNCTION__;
  constexpr size_t from = self.find("T = ") + 4;
  constexpr std::string_view name = self.substr(from, self.find_first_of(";]", from) - from);
  constexpr size_t scope = name.substr(0, name.find('<')).rfind("::");
  return scope == name.npos ? name : name.substr(scope + 2);
}

// The text reads back as the same value. Numbers use "." whatever the device's language.
std::string ValueToText(const ValueType& type, const void* value);
// If the text doesn't fit the type, the result is false, and a record or list may be filled in part.
bool ValueFromText(const ValueType& type, std::string_view text, void* value);

namespace detail {

struct AnyVisitor {
  template <class T>
  void operator()(std::string_view, T&) {}
};

template <class T>
concept Listed = requires(T& t, AnyVisitor v) { T::VisitFields(t, v); };
template <class T>
concept Bindable = requires(T& t, void* c) {
  { T::BindTo(t, c) } -> std::same_as<bool>;
};
template <class T>
concept Called = requires { typename T::CallsOperation; };
template <class T>
concept WithText = requires(T& t, const T& c, std::string_view s) {
  { T::FromText(s, t) } -> std::same_as<bool>;
  { c.ToText() } -> std::same_as<std::string>;
};

template <class T>
struct ItemOf {};
template <class T>
struct ItemOf<std::vector<T>> {
  using Type = T;
};

template <class T>
ValueType Describe() {
  using enum ValueKind;
  if constexpr (std::is_same_v<T, bool>)
    return {Bool, "bool"};
  else if constexpr (std::is_same_v<T, uint8_t>)
    return {Byte, "byte"};
  else if constexpr (std::is_same_v<T, int32_t>)
    return {Int, "int"};
  else if constexpr (std::is_same_v<T, int64_t>)
    return {Long, "long"};
  else if constexpr (std::is_same_v<T, float>)
    return {Float, "float"};
  else if constexpr (std::is_same_v<T, double>)
    return {Double, "double"};
  else if constexpr (std::is_same_v<T, std::string>)
    return {Text, "text"};
  else if constexpr (NamedEnum<T>)
    return {Enum, NamesOf(T{}).Type(), &NamesOf(T{})};
  else if constexpr (Bindable<T>) {
    ValueType type{Reference, T::TargetName()};
    type.Bind = [](void* reference, void* tracked) { return T::BindTo(*static_cast<T*>(reference), tracked); };
    type.Accepts = [](void* tracked) {
      T scratch;
      return T::BindTo(scratch, tracked);
    };
    return type;
  } else if constexpr (Called<T>) {
    ValueType type{ValueKind::Action, "action"};
    type.FromText = [](std::string_view text, void* to) { return T::FromText(text, *static_cast<T*>(to)); };
    return type;
  } else if constexpr (requires { typename ItemOf<T>::Type; }) {
    using Item = typename ItemOf<T>::Type;
    static_assert(!std::is_same_v<Item, bool>, "a list of flags has no addresses; use uint8_t");
    ValueType type{List, TypeName<T>()};
    type.Item = TypeOf<Item>;
    type.ItemSize = sizeof(Item);
    type.Count = [](const void* list) { return static_cast<const T*>(list)->size(); };
    type.At = [](void* list, size_t i) -> void* { return &(*static_cast<T*>(list))[i]; };
    type.Resize = [](void* list, size_t n) { static_cast<T*>(list)->resize(n); };
    return type;
  } else {
    static_assert(Listed<T>, "this type needs FIELDS(...)");
    static const T* const example = new T();
    ValueType type{Record, TypeName<T>()};
    type.Default = example;
    T::VisitFields(*example, [&]<class F>(std::string_view name, const F& field) {
      const auto offset = reinterpret_cast<const char*>(&field) - reinterpret_cast<const char*>(example);
      type.Fields.push_back({name, static_cast<uint32_t>(offset), TypeOf<F>});
    });
    if constexpr (WithText<T>) {
      type.FromText = [](std::string_view text, void* to) { return T::FromText(text, *static_cast<T*>(to)); };
      type.ToText = [](const void* value) { return static_cast<const T*>(value)->ToText(); };
    }
    return type;
  }
}

}  // namespace detail

template <class T>
const ValueType& TypeOf() {
  static const ValueType type = [] {
    ValueType made = detail::Describe<T>();
    if constexpr (std::is_copy_assignable_v<T>)
      made.Copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    return made;
  }();
  return type;
}
