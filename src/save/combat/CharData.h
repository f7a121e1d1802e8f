#pragma once

#include <string>

#include "engine/base/FieldList.h"

struct CharInfo;

// What every record of a character has.
struct CharData {
  std::string CharID;
  FIELDS(CharID)

  const CharInfo* Data() const;  // looked up on every call
};
