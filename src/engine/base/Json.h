#pragma once

#include <string>
#include <string_view>

#include "engine/base/ValueType.h"

// `Json` writes and reads records straight from their field lists: one member per field, in order, without white space.
// Enumerations are written as numbers, and every number reads back as the very same value.
namespace Json {

std::string Write(const ValueType& type, const void* value);
bool Read(const ValueType& type, std::string_view text, void* to, std::string& error);

template <class T>
std::string Write(const T& value) {
  return Write(TypeOf<T>(), &value);
}

// `Read` lays a document over a record. Fields that the document doesn't name (or names `null`) stay as they are,
// unknown members are skipped, and a list is replaced whole, by items that start from their defaults. An enumeration
// keeps its value if the document has a number without a name; a list of enumerations leaves such a number out. A
// number too large for its field becomes the largest there. A broken text or a value of the wrong kind fails the whole
// call: the record is then untouched, and `error` says what is broken, or which value is wrong.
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
