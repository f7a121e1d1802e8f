#pragma once

#include <optional>

#include "data/Accessor.h"
#include "data/OptionData.h"

// This table says what facilities add to the stats of the squad at each grade.
struct StatObjectInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"NPCInfo">, NPCID);
  COLUMNS(Int, Grade);
  NUMBERED(1, 4, OptionColumns, Option);
};

class StatObjectInfoTable final : public DataParser<StatObjectInfo> {};

class STAT_OBJECT_INFO : public Accessor<StatObjectInfoTable> {
 public:
  using IDs = std::vector<std::string>;

  // `IDList` names the facilities that the table knows. It is empty before `Init`, which doesn't replace a list that
  // was set.
  static IDs IDList() { return idList_.value_or(IDs()); }
  static void IDList(std::optional<IDs> value) { idList_ = std::move(value); }
  static void Init();

  static const StatObjectInfo* Get(std::string_view id, int grade);
  static float GetValue(const StatObjectInfo* data, eOptionType optionType);
  static OptionList GetOptions(const StatObjectInfo* data);
  static std::string GetOptionString(const StatObjectInfo* data);  // Each option gets a line.

 private:
  inline static std::optional<IDs> idList_;
};
