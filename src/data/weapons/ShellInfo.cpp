/*
 * Looks up shells by an id raised to capitals first, and tells the two types thrown out by firing
 * from the rest, which count as reloading.
 */
#include "data/weapons/ShellInfo.h"

#include "engine/base/Text.h"

TABLE(ShellInfo);

const ShellInfo* SHELL_INFO::Get(std::string_view id) { return Accessor::Get(ToUpper(id)); }

bool SHELL_INFO::IsShoot(const ShellInfo& data) {
  return data.ShellType == eShellType::ShootBounce || data.ShellType == eShellType::ShootDrop;
}
