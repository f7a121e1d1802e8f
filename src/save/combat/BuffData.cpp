/*
 * Counts a buff down on the world's clock and adds up what it does to each stat. `Create` fills in
 * the values first and then the ids, which also looks up the row.
 */
#include "save/combat/BuffData.h"

#include <algorithm>

#include "data/stats/BuffInfo.h"
#include "save/Hooks.h"

BuffData BuffData::Create(std::string_view id, std::string_view typeID, float duration, float val1, float val2,
                          float val3) {
  BuffData made;
  made.SetValue(duration, val1, val2, val3);
  made.SetChange(id, typeID);
  return made;
}

// The row and the clock reading aren't saved, so a loaded buff needs this before it is used.
void BuffData::Init() {
  data_ = BUFF_INFO::Get(ID);
  UpdateTime();
}

void BuffData::SetChange(std::string_view id, std::string_view typeID) {
  ID = id;
  TypeID = typeID;
  Init();
}

void BuffData::SetValue(float duration, float val1, float val2, float val3) {
  RemainTime = duration;
  Value1 = val1;
  Value2 = val2;
  Value3 = val3;
  UpdateTime();
}

BuffData& BuffData::SetDot(int dotDmg) {
  DotDmg = dotDmg;
  return *this;
}

float BuffData::GetValue(eOptionType optionType) const {
  if (!data_ || !Valid() || optionType == eOptionType::None) return 0;
  const float values[] = {Value1, Value2, Value3};
  float sum = 0;
  // `Value1` to `Value3` belong to entries 1 to 3 of `OptionType`. A row that names one option
  // twice, with 0.25 and 0.5, gives 0.75.
  for (int i = 0; i < 3; ++i)
    if (data_->OptionType[i + 1] == optionType) sum += values[i];
  return sum;
}

OptionList BuffData::GetOptions() const {
  OptionList options;
  if (!data_) return options;
  const float values[] = {Value1, Value2, Value3};
  for (int i = 0; i < 3; ++i) OptionDataExtension::AddData(options, data_->OptionType[i + 1], values[i]);
  return options;
}

// Each start of the world sets its clock back.
float BuffData::DeltaTime() const { return std::max(0.f, Hooks::WorldTime() - lastUpdateTime_); }

void BuffData::UpdateTime() { lastUpdateTime_ = Hooks::WorldTime(); }

void BuffData::Update() {
  // `UpdateTime` has to follow, or the same time would be taken off again by the next call.
  RemainTime = std::max(0.f, RemainTime - DeltaTime());
  UpdateTime();
}
