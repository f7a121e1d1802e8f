#pragma once

#include <concepts>
#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/base/FieldList.h"

// ENUMERATION(eColour, Red, Green = 5, Blue) declares `enum class eColour : int` together with the names of its
// members, which tables, templates and texts use.
#define ENUMERATION(Name, ...)                                                  \
  enum class Name : int { __VA_ARGS__ };                                        \
  [[maybe_unused]] inline const EnumNames& NamesOf(Name) {                      \
    using enum Name;                                                            \
    using Value_ = EnumNames::Value<Name>;                                      \
    static const EnumNames names(#Name, {FOR_EACH(ENUM_MEMBER_, __VA_ARGS__)}); \
    return names;                                                               \
  }
#define ENUM_MEMBER_(member) {#member, ((Value_)member).Number},

class EnumNames {
 public:
  struct Member {
    std::string_view Name;
    int Number;
  };
  // `Value` takes `Green` out of the declaration `Green = 5`: the assignment is read and ignored.
  template <class E>
  struct Value {
    int Number;
    explicit constexpr Value(E e) : Number(static_cast<int>(e)) {}
    constexpr const Value& operator=(int) const { return *this; }
    constexpr const Value& operator=(E) const { return *this; }
  };

  EnumNames(std::string_view type, std::vector<Member> members);

  std::string_view Type() const { return type_; }
  const std::vector<Member>& Members() const { return members_; }
  // A number without a name gives an empty text. If a number has two names, the first is returned.
  std::string_view NameOf(int number) const;
  std::optional<int> NumberOf(std::string_view name) const;

 private:
  std::string_view type_;
  std::vector<Member> members_;
  std::vector<uint16_t> byName_, byNumber_;
};

template <class E>
concept NamedEnum = requires(E e) {
  { NamesOf(e) } -> std::same_as<const EnumNames&>;
};

template <NamedEnum E>
std::string_view NameOf(E e) {
  return NamesOf(e).NameOf(static_cast<int>(e));
}

template <NamedEnum E>
std::optional<E> ValueOf(std::string_view name) {
  const auto number = NamesOf(E{}).NumberOf(name);
  return number ? std::optional(static_cast<E>(*number)) : std::nullopt;
}
