#pragma once

#include "data/Accessor.h"
#include "data/enums/Monsters.h"
#include "data/enums/Options.h"

// What a buff or debuff looks like and which stats it changes. By how much, whoever gives it decides.
struct BuffInfo : Row {
  KEY(Text, BuffID);
  COLUMNS(bool, IsBuff, CanElite, CanBoss, CanMachine);
  COLUMNS(To<"sprite">, BuffIcon);
  COLUMNS(bool, UseRotation);
  COLUMNS(To<"template">, BuffEffect);
  COLUMNS(To<"sound">, BuffSound);
  COLUMNS(Color, BuffColor);
  COLUMNS(Text, BuffTarget);  // "ALL", or the slot of the rig that is tinted
  NUMBERED(1, 3, eOptionType, Option, Type);
  COLUMNS(bool, IsStun);
};

class BuffInfoTable final : public DataParser<BuffInfo> {};

class BUFF_INFO : public Accessor<BuffInfoTable> {
 public:
  // Whether it can land on such a monster.
  static bool Confirm(std::string_view id, eMonsterType type, eMonsterSubType subType);
  static eOptionType GetOption(std::string_view id, int index);  // the stat that value 1, 2 or 3 changes
};
