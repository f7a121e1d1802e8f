#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "save/Records.h"

class UserItemData;
struct ItemInfo;

// How items leave the bag: dropped on the map, taken apart, or spent on repairs.
namespace GameUtil {

// A weapon takes its parts along. `lost` marks what the squad left behind when it was beaten.
void DropItem(Saved<UserItemData> item, Vec3 pos, bool lost);
// Drops up to `count` from the bag, the smallest stacks first.
void DropItem(Vec3 pos, std::string_view itemID, int quality, int upgrade, int count, bool lost);

// `removal` takes the items away once it is sure that they yield something. The run after an ad gives a share of the
// materials once more.
void Disassemble(const ItemInfo* data, int quality, int upgrade, int count, bool isAds, bool isUpdateInventory,
                 const std::function<void()>& removal = {});
int DisassembleBonus(int won);  // An ad adds so many to a material of which `won` came out.
// An ad adds nothing to one or two pieces, and nobody should watch one for that.
bool HasDisassembleBonus(const ItemInfo& data, int upgrade, int count);

int CalRepairTools(const UserItemData& item);
int CalRepairTools(const std::vector<Saved<UserItemData>>& items);

}  // namespace GameUtil
