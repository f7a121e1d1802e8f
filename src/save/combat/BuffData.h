#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/OptionData.h"
#include "engine/scene/Ref.h"
#include "engine/scene/Routine.h"

class PlayEffect;
struct BuffInfo;

// A running buff: how long it still lasts and what it does to the three stats that its row names.
struct BuffData {
  std::string ID, TypeID;  // a new one of the same type takes its place, or without a type one of the same id
  float RemainTime = 0, Value1 = 0, Value2 = 0, Value3 = 0;
  int DotDmg = 0;
  FIELDS(ID, TypeID, RemainTime, Value1, Value2, Value3, DotDmg)

  RoutineHandle Play;  // counts it down on its owner
  std::vector<LifeRef<PlayEffect>> Effects;

  static BuffData Create(std::string_view id, std::string_view typeID, float duration, float val1, float val2,
                         float val3);
  void Init();
  void SetChange(std::string_view id, std::string_view typeID);
  void SetValue(float duration, float val1, float val2, float val3);
  BuffData& SetDot(int dotDmg);

  const BuffInfo* Data() const { return data_; }  // null if the game no longer has it
  bool Valid() const { return RemainTime > 0; }
  bool IsSameTypeID(std::string_view typeID) const { return TypeID == typeID; }
  float GetValue(eOptionType optionType) const;
  OptionList GetOptions() const;

  // The time that passed in the world since it was last counted.
  float DeltaTime() const;
  void UpdateTime();
  void Update();

 private:
  const BuffInfo* data_ = nullptr;
  float lastUpdateTime_ = 0;
};
