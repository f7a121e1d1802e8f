#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"

// This table lists the ways to fire among which a squad chooses. A way without a burst fires for as long as the trigger
// is held.
struct FireTypeInfo : Row {
  KEY(Text, FireTypeID);
  COLUMNS(bool, IsCharUse);
  COLUMNS(To<"text">, FireTypeName);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, DECS);
  COLUMNS(To<"BustTypeInfo">, BustTypeID);
  NUMBERED(1, 3, OptionColumns, Option);
};

class FireTypeInfoTable final : public DataParser<FireTypeInfo> {};

class FIRE_TYPE_INFO : public Accessor<FireTypeInfoTable> {
 public:
  static std::vector<const FireTypeInfo*> GetList(bool isCharUse);
  static OptionList GetOptions(const FireTypeInfo& data) { return OptionsOf(data.Option); }
  // The value is the same at any level and for every character.
  template <class T = float>
  static T GetValue(const FireTypeInfo* data, eOptionType optionType, int /*lv*/, std::string_view /*charID*/) {
    return data ? Rounded<T>(SumOf(data->Option, optionType)) : T();
  }
};
