#pragma once

#include <string>
#include <string_view>

#include "engine/base/ValueType.h"

// Records as JSON, straight from their field lists: one member per field, in order, without white space. Enumerations
// are numbers; every number reads back as the very same value.
namespace Json {

std::string Write(const ValueType& type, const void* value);
bool Read(const ValueType& type, std::string_view text, void* to, std::string& error);

template <class T>
std::string Write(const T& value) {
  return Write(TypeOf<T>(), &value);
}

// Lays a document over a record. What it doesn't name (or names `null`) stays as it is, members that are no fields are
// passed over, and a list is replaced whole, by items that start from their defaults. An enumeration keeps its value if
// the document has a number without a name; a list of them leaves it out. A broken text or a value of the wrong kind
// refuses all of it: the record is then untouched, and `error` says where the fault lies.
template <class T>
bool Read(std::string_view text, T& to, std::string& error) {
  T copy = to;
  if (!Read(TypeOf<T>(), text, &copy, error)) return false;
  to = std::move(copy);
  return true;
}

template <class T>
bool Read(std::string_view text, T& to) {
  std::string ignored;
  return Read(text, to, ignored);
}

}  // namespace Json
