#pragma once

#include "data/Accessor.h"

// This table holds groups of shouts, from which one is picked by chance.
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
