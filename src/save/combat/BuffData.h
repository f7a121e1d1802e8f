#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/OptionData.h"
#include "engine/scene/Ref.h"
#include "engine/scene/Routine.h"

class AudioSource;
class PlayEffect;
struct BuffInfo;

// `BuffData` is a running buff: how long it still lasts and what it does to the three stats that its row names.
struct BuffData {
  std::string ID, TypeID;  // A new buff replaces one of the same type or, if it has no type, one of the same id.
  float RemainTime = 0, Value1 = 0, Value2 = 0, Value3 = 0;
  int DotDmg = 0;
  FIELDS(ID, TypeID, RemainTime, Value1, Value2, Value3, DotDmg)

  RoutineHandle Play;  // This routine counts the buff down on its owner.
  std::vector<LifeRef<PlayEffect>> Effects;
  Ref<AudioSource> Sound;  // This loop runs out by itself.

  static BuffData Create(std::string_view id, std::string_view typeID, float duration, float val1, float val2,
                         float val3);
  void Init();
  void SetChange(std::string_view id, std::string_view typeID);
  void SetValue(float duration, float val1, float val2, float val3);
  BuffData& SetDot(int dotDmg);

  const BuffInfo* Data() const { return data_; }  // The row is null if the game no longer has this buff.
  bool Valid() const { return RemainTime > 0; }
  bool IsSameTypeID(std::string_view typeID) const { return TypeID == typeID; }
  float GetValue(eOptionType optionType) const;
  OptionList GetOptions() const;

  // `DeltaTime` is the time that has passed in the world since the buff was last counted down.
  float DeltaTime() const;
  void UpdateTime();
  void Update();

 private:
  const BuffInfo* data_ = nullptr;
  float lastUpdateTime_ = 0;
};
