#pragma once

#include "data/Accessor.h"

// This table says how likely each quality is: for what is produced, by the grade of the facility, and for what is
// found.
struct QualityRandInfo : Row {
  struct RateColumns : Row {
    COLUMNS(float, RateNormal, RateHigh, RateHighest);
  };

  KEY(Text, QualityRandID);
  COLUMNS(float, BaseRateNormal, BaseRateHigh, BaseRateHighest);
  NUMBERED(1, 3, RateColumns, UP);
  COLUMNS(float, DropRateNormal, DropRateHigh, DropRateHighest);
};

class QualityRandInfoTable final : public DataParser<QualityRandInfo> {};

class QUALITY_RAND_INFO : public Accessor<QualityRandInfoTable> {
 public:
  static int GetProductQuality(std::string_view id, int grade) { return GetProductQuality(Get(id), grade); }
  static int GetProductQuality(const QualityRandInfo* data, int grade);
  static std::string GetProductQualityStr(std::string_view id, int grade);  // The text shows the chances to the player.
  static int GetDropQuality(const QualityRandInfo* data);
  static int GetDropQuality(std::string_view itemID);
};
