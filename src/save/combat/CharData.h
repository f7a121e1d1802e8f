#pragma once

#include <string>

#include "engine/base/FieldList.h"

struct CharInfo;

// `CharData` is the base of every record of a character.
struct CharData {
  std::string CharID;
  FIELDS(CharID)

  const CharInfo* Data() const;  // The row is looked up on every call.
};
