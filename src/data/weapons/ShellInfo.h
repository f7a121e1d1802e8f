#pragma once

#include "data/Accessor.h"
#include "data/enums/Firing.h"

// Shells are the cartridge cases that a weapon throws out when it fires or is reloaded.
struct ShellInfo : Row {
  KEY(Text, ShellID);
  COLUMNS(eShellType, ShellType);
  COLUMNS(To<"sprite">, Resource);
  COLUMNS(ListTo<"sound">, Sound);
  COLUMNS(float, Scale);
  COLUMNS(Int, Sorting);
  COLUMNS(float, Delay);
};

class ShellInfoTable final : public DataParser<ShellInfo> {};

class SHELL_INFO : public Accessor<ShellInfoTable> {
 public:
  static const ShellInfo* Get(std::string_view id);  // The id may be in any letter case; the keys are in capitals.
  static bool IsShoot(const ShellInfo& data);
  static bool IsReload(const ShellInfo& data) { return !IsShoot(data); }
};
