#pragma once

// A late save's worth of records (0.7 MB) as JSON, against a common library that fills the same records.
struct JsonTimes {
  double WriteMs, ReadMs;  // medians
};
JsonTimes MeasureJson();
JsonTimes MeasureCommonJson();
