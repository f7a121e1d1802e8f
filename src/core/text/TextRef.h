#pragma once

#include <string>
#include <string_view>

#include "engine/base/ValueType.h"

// A `TextRef` is the key of a text in a template. The packer makes sure that the text exists.
struct TextRef {
  std::string Key;
  FIELDS(Key)

  operator const std::string&() const { return Key; }
  operator std::string_view() const { return Key; }

  static bool FromText(std::string_view text, TextRef& to) { return to.Key = text, true; }
  std::string ToText() const { return Key; }
};
