#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"

// This table holds single numbers by which the game is tuned.
struct CommonInfo : Row {
  KEY(Text, CommonID);
  COLUMNS(float, Value);
};

class CommonInfoTable final : public DataParser<CommonInfo> {};

class COMMON_INFO : public Accessor<CommonInfoTable> {
 public:
  // An unknown name gives 0. A value that was read once holds for the rest of the run.
  template <class T>
  static T GetValue(std::string_view id) {
    return Rounded<T>(Value(id));
  }

  inline static Dictionary<std::string, float> Cached;

 private:
  static float Value(std::string_view id);
};
