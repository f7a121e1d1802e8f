#pragma once

#include <string>

#include "engine/base/FieldList.h"

struct BuffInfo;

// A running buff: how long it still lasts and what it does to the three stats that its row names.
struct BuffData {
  std::string ID, TypeID;
  float RemainTime = 0, Value1 = 0, Value2 = 0, Value3 = 0;
  int DotDmg = 0;
  FIELDS(ID, TypeID, RemainTime, Value1, Value2, Value3, DotDmg)

  void Init();
  const BuffInfo* Data() const { return data_; }
  bool Valid() const { return RemainTime > 0; }

 private:
  const BuffInfo* data_ = nullptr;
};
