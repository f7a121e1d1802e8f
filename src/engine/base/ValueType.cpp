/*
 * Turns values into text and back by walking their descriptions. Both directions switch on the
 * kind and call themselves for the fields of a record and the items of a list, and both ask
 * `Between` for a list's separator so that they agree. Values are cast without a check, so the
 * pointer must lead to an object of the described type.
 */
#include "engine/base/ValueType.h"

#include <charconv>

#include "engine/base/Text.h"

const Field* ValueType::Find(std::string_view field) const {
  for (const Field& f : Fields)
    if (f.Name == field) return &f;
  return nullptr;
}

namespace {

// The target is written only on success, so 256 for a byte fails and leaves the old value.
template <class T>
bool Number(std::string_view text, void* to) {
  const auto value = ParseNumber<T>(text);
  if (value) *static_cast<T*>(to) = *value;
  return value.has_value();
}

template <class T>
std::string Plain(const void* value) {
  // `to_chars` picks the shortest digits that read back as the same value, so a float of 0.1 is
  // written "0.1". Even the longest double fits, with 24 characters.
  char buffer[32];
  const auto end = std::to_chars(buffer, buffer + sizeof buffer, *static_cast<const T*>(value)).ptr;
  return {buffer, end};
}

// Reads parts into the fields or items that `at` gives.
template <class At>
bool Parts(std::string_view text, char separator, size_t count, At&& at) {
  const auto parts = Split(text, separator);
  // The number of parts must match exactly: "1, 2" fails for a record with three fields.
  if (parts.size() != count) return false;
  for (size_t i = 0; i < count; ++i)
    if (!at(i, Trim(parts[i]))) return false;
  return true;
}

bool RecordFromText(const ValueType& type, std::string_view text, void* value) {
  // A text form of the type's own goes before the list of fields.
  if (type.FromText) return type.FromText(text, value);
  return Parts(text, ',', type.Fields.size(), [&](size_t i, std::string_view part) {
    return ValueFromText(type.Fields[i].Type(), part, type.Fields[i].In(value));
  });
}

// Plain records have commas of their own: "0, 0; 2, 0; 1, 1".
char Between(const ValueType& list) {
  const ValueType& item = list.Item();
  // Records with a text form of their own are parted by commas, so "#FFB627, #000000" is a list of
  // two colours.
  return item.Kind == ValueKind::Record && !item.FromText ? ';' : ',';
}

bool ListFromText(const ValueType& type, std::string_view text, void* value) {
  // `Split` gives one part even for an empty text, so a blank one is caught here and means no
  // items.
  const size_t count = Trim(text).empty() ? 0 : Split(text, Between(type)).size();
  // The list gets its final size first, because the items are then read in place. It keeps that
  // size even if one of them fails.
  type.Resize(value, count);
  return count == 0 || Parts(text, Between(type), count, [&](size_t i, std::string_view part) {
           return ValueFromText(type.Item(), part, type.At(value, i));
         });
}

}  // namespace

bool ValueFromText(const ValueType& type, std::string_view text, void* value) {
  switch (type.Kind) {
    case ValueKind::Bool:
      // The match is exact, so "True" fails. Blanks count as well, though `Parts` has already
      // trimmed fields and items.
      if (text != "true" && text != "false") return false;
      *static_cast<bool*>(value) = text == "true";
      return true;
    case ValueKind::Byte:
      return Number<uint8_t>(text, value);
    case ValueKind::Int:
      return Number<int32_t>(text, value);
    case ValueKind::Long:
      return Number<int64_t>(text, value);
    case ValueKind::Float:
      return Number<float>(text, value);
    case ValueKind::Double:
      return Number<double>(text, value);
    case ValueKind::Text:
      *static_cast<std::string*>(value) = text;
      return true;
    case ValueKind::Enum: {
      const auto number = type.Names->NumberOf(text);
      // The number goes through an `int` pointer, so an enumeration has to be stored as an `int`.
      if (number) *static_cast<int*>(value) = *number;
      return number.has_value();
    }
    case ValueKind::Record:
      return RecordFromText(type, text, value);
    case ValueKind::List:
      return ListFromText(type, text, value);
    case ValueKind::Action:
      return type.FromText(text, value);
    case ValueKind::Reference:
      return false;  // bound by the template that names it, never read
  }
  return false;
}

std::string ValueToText(const ValueType& type, const void* value) {
  const auto join = [](char separator, size_t count, auto&& part) {
    std::string text;
    // The separator goes before each part but the first: 1 and 2.5 become "1, 2.5".
    for (size_t i = 0; i < count; ++i) text += (i ? std::string{separator, ' '} : "") + part(i);
    return text;
  };
  switch (type.Kind) {
    case ValueKind::Bool:
      return *static_cast<const bool*>(value) ? "true" : "false";
    case ValueKind::Byte:
      return Plain<uint8_t>(value);
    case ValueKind::Int:
      return Plain<int32_t>(value);
    case ValueKind::Long:
      return Plain<int64_t>(value);
    case ValueKind::Float:
      return Plain<float>(value);
    case ValueKind::Double:
      return Plain<double>(value);
    case ValueKind::Text:
      return *static_cast<const std::string*>(value);
    case ValueKind::Enum:
      return std::string(type.Names->NameOf(*static_cast<const int*>(value)));
    case ValueKind::Record:
      return type.ToText ? type.ToText(value) : join(',', type.Fields.size(), [&](size_t i) {
        return ValueToText(type.Fields[i].Type(), type.Fields[i].In(value));
      });
    case ValueKind::List:
      // `At` takes a list that may be changed, as reading needs it, hence the cast; nothing is
      // changed here.
      return join(Between(type), type.Count(value),
                  [&](size_t i) { return ValueToText(type.Item(), type.At(const_cast<void*>(value), i)); });
    // These two have no text to give, so they come out empty.
    case ValueKind::Reference:
    case ValueKind::Action:
      return {};
  }
  return {};
}
