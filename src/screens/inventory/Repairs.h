#pragma once

#include <string_view>

class UserItemData;

// What the repair of one item and that of the whole squad's gear have in common.
namespace Repairs {

int ToolsHeld();        // Those in the storages count too.
bool Spend(int tools);  // It takes all of them or none.
void MakeWhole(UserItemData& item);
void Announce(std::string_view key);

}  // namespace Repairs
