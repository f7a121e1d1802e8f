#pragma once

#include <string_view>
#include <vector>

#include "data/RewardItemData.h"
#include "data/enums/Items.h"
#include "save/Records.h"

class TeamChar;
class UIWindowItemInfo;
class UserItemData;
struct ShopItemInfo;

// What fits into the squad's bag, and how items are added and used so that the windows stay up to date.
namespace GameUtil {

// Answers how many of `count` there is room for.
int ConfirmInventorySlot(std::string_view itemID, int count, int quality);
// Each reward is measured by itself against the same free room.
bool ConfirmInventory(const RewardList& rewards);
void NoticeNotEnought(eItemType type);

Saved<UserItemData> AddItem(std::string_view itemID, int quality, int upgrade);
std::vector<Saved<UserItemData>> AddItem(std::string_view itemID, int count, int quality, int upgrade);
// A weapon with parts fitted stays, and the player is told why.
void DestroyItem(const Saved<UserItemData>& item);

// Heals one member with one recovery item, or all of them with one each.
bool UseCharItem(TeamChar* c, std::string_view itemID, int quality, bool inventoryUpdate);
bool UseCharItem(const std::vector<TeamChar*>& chars, std::string_view itemID, int quality, bool inventoryUpdate);

bool IsSpendDurability();

void UpdateInventory();
void UpdateTeam(std::string_view charID, bool force);
// With `checkPrev` the window remembers what it showed before, for its back button.
void ShowItemInfo(const Saved<UserItemData>& item, bool checkPrev = true);
void ShowItemInfo(const ShopItemInfo* data);
UIWindowItemInfo* ShowItemInfo(std::string_view itemID, int count, int quality, int upgrade, bool showBtn = true,
                               bool showCompare = true, bool checkPrev = true);

}  // namespace GameUtil
