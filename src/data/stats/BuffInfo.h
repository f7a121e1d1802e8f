#pragma once

#include "data/Accessor.h"
#include "data/enums/Monsters.h"
#include "data/enums/Options.h"

// Each row says what a buff or debuff looks like and which stats it changes. Whoever gives the buff decides by how
// much.
struct BuffInfo : Row {
  KEY(Text, BuffID);
  COLUMNS(bool, IsBuff, CanElite, CanBoss, CanMachine);
  COLUMNS(To<"sprite">, BuffIcon);
  COLUMNS(bool, UseRotation);
  COLUMNS(To<"template">, BuffEffect);
  COLUMNS(To<"sound">, BuffSound);
  COLUMNS(Color, BuffColor);
  COLUMNS(Text, BuffTarget);  // The target is "ALL", or the slot of the rig that is tinted.
  NUMBERED(1, 3, eOptionType, Option, Type);
  COLUMNS(bool, IsStun);
};

class BuffInfoTable final : public DataParser<BuffInfo> {};

class BUFF_INFO : public Accessor<BuffInfoTable> {
 public:
  // `Confirm` tells whether the buff can affect such a monster.
  static bool Confirm(std::string_view id, eMonsterType type, eMonsterSubType subType);
  static eOptionType GetOption(std::string_view id, int index);  // The result is the stat that value 1, 2 or 3 changes.
};
