#pragma once

#include "data/Accessor.h"

// How well the squad has slept, by the grade of its beds. They run from 1 without a gap.
struct BedInfo : Row {
  KEY(Int, Grade);
  COLUMNS(To<"BuffInfo">, BuffID);
  NUMBERED(1, 2, float, BuffValue);
  COLUMNS(float, DeBuffDuration);
};

class BedInfoTable final : public DataParser<BedInfo> {};

class BED_INFO : public Accessor<BedInfoTable> {
 public:
  static bool MaxGrade(const BedInfo& data) { return data.Grade() == Total(); }
};
