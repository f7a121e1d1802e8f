#pragma once

#include "data/Accessor.h"

// This table says how well the squad sleeps at each grade of its beds. The grades run from 1 without a gap.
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
