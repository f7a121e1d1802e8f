#pragma once

#include <algorithm>
#include <array>
#include <concepts>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/CellReader.h"
#include "engine/base/FieldList.h"

template <class T, int From, int To>
class Numbered;

// `Plain` gives the value of a column, whether it is stored scrambled or not.
template <class T>
auto Plain(const T& column) {
  if constexpr (std::invocable<const T&>)
    return column();
  else
    return column;
}

// A row lists a table's columns in the order of the file. Each column reads its cell as the row is made, so this list
// is all there is to write: fields, parser and what the packer knows come from it.
//
//   struct DroneSkinInfo : Row {
//     KEY(Text, DroneSkinID);
//     COLUMNS(To<"NPCInfo">, DroneID);
//     COLUMNS(To<"sprite">, SkinIcon);
//     COLUMNS(To<"text">, SkinDECS);
//     NUMBERED(1, 2, OptionColumns, Option);     Option1Type, Option1Value, Option2Type, Option2Value
//     COLUMNS(float, Scale);
//     NUMBERED(1, 7, Text, Skin, Resource);      Skin1Resource to Skin7Resource
//     ...
//
// Texts and whole numbers lie scrambled in memory and are read by a call, anything else as it is: `row.DroneID()`,
// `row.Scale`. Numbered columns lose their number and are asked by it: `row.SkinResource(7)`, `row.Option[2].Type`; a
// number that the table doesn't have gives zero.
struct Row {
 protected:
  template <class T, int From, int To>
  friend class Numbered;

  using Int = SecureInt;
  using Text = SecureText;
  using Lines = std::string;  // In such a text, a backslash and an n break the line.

  template <size_t Size>
  struct Name {
    char Letters[Size];
    consteval Name(const char (&letters)[Size]) { std::copy_n(letters, Size, Letters); }
  };
  // A `To` is a text that names something: the key of a row of "ItemInfo", a value that "FireInfo.FireID" has in some
  // row, or a resource, such as a "text", "sprite", "sound" or "template". The packer refuses what doesn't exist.
  // Alternatives are separated by |, and what is no table or kind of resource stands for itself: "DialogueInfo|End".
  template <Name What>
  struct To : SecureText {
    using SecureText::SecureText;
    static constexpr std::string_view Target{What.Letters};
  };
  // An `EachTo` is a `To` that names several things, as in a&b, and that a rule takes apart.
  template <Name What>
  struct EachTo : To<What> {
    using To<What>::To;
    static constexpr bool Several = true;
  };
  template <Name What>
  struct ListTo : std::vector<std::string> {
    static constexpr std::string_view Target{What.Letters};
  };

  template <class T>
  static T Cell(std::string_view column) {
    CellReader* const reader = CellReader::Current();
    return reader ? reader->Read<T>(column) : T();
  }
};

template <class T, int From, int To>
class Numbered {
 public:
  Numbered(std::string_view before, std::string_view after)
      : Numbered(before, after, std::make_integer_sequence<int, To - From + 1>()) {}

  const T& operator[](int number) const {
    static const T none{};
    return number >= From && number <= To ? items_[static_cast<size_t>(number - From)] : none;
  }
  auto operator()(int number) const
    requires std::invocable<const T&>
  {
    return (*this)[number]();
  }

  auto begin() const { return items_.begin(); }
  auto end() const { return items_.end(); }

 private:
  template <int... I>
  Numbered(std::string_view before, std::string_view after, std::integer_sequence<int, I...>)
      : items_{Make(before, From + I, after)...} {}

  static T Make(std::string_view before, int number, std::string_view after) {
    const CellReader::Group group(before, number);
    if constexpr (std::derived_from<T, Row>)
      return T();
    else
      return Row::Cell<T>(after);
  }

  std::array<T, static_cast<size_t>(To - From + 1)> items_;
};

#define COLUMN(Type, name, column) Type name = Cell<Type>(column)
#define COLUMNS(Type, ...) Type FOR_EACH_EXPAND_4_(COLUMN_STEP_(Type, __VA_ARGS__))
#define COLUMN_STEP_(Type, name, ...) \
  name = Cell<Type>(#name) __VA_OPT__(, COLUMN_AGAIN_ FOR_EACH_PARENS_(Type, __VA_ARGS__))
#define COLUMN_AGAIN_() COLUMN_STEP_

#define NUMBERED(from, to, Type, before, ...) \
  Numbered<Type, from, to> before##__VA_ARGS__ { #before, #__VA_ARGS__ }

// `KEY` declares the first column, by whose value the row is found.
#define KEY(Type, name) \
  COLUMNS(Type, name);  \
  auto Key() const { return Plain(name); }
