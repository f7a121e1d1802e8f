#pragma once

#include "data/Accessor.h"

// Groups of things to shout, any of which will do.
struct RandomStringInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, RandomStringID);
  COLUMNS(To<"text">, StringID);
};

class RandomStringInfoTable final : public DataParser<RandomStringInfo> {};

class RANDOM_STRING_INFO : public Accessor<RandomStringInfoTable> {
 public:
  static std::string Get(std::string_view randomStringID);
};
