#pragma once

#include "data/Accessor.h"
#include "data/enums/Firing.h"

// Cartridge cases, thrown out when a weapon fires or is reloaded.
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
  static const ShellInfo* Get(std::string_view id);  // in any letter case; the keys are in capitals
  static bool IsShoot(const ShellInfo& data);
  static bool IsReload(const ShellInfo& data) { return !IsShoot(data); }
};
