/*
 * Counts and spends repair tools, restores an item's durability and announces the result; callers
 * must spend the tools themselves, since `MakeWhole` takes no payment.
 */
#include "screens/inventory/Repairs.h"

#include "combat/rules/Notices.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"

// Only tools of plain quality are spent, so only those are counted.
int Repairs::ToolsHeld() { return USER::Inventory().GetTotalCount(GameType::RepairToolsID, 0, eStorageType::All); }

// Quality and storages must match those in `ToolsHeld`, or the number shown could differ from what
// can be spent.
bool Repairs::Spend(int tools) { return USER::UseStack(GameType::RepairToolsID, tools, 0, eStorageType::All); }

void Repairs::MakeWhole(UserItemData& item) { item.Durability(static_cast<float>(item.Data()->Durability())); }

void Repairs::Announce(std::string_view key) {
  GameUtil::Notice(key);
  SoundManager::Inst().PlaySound("S_UI_BT_REPAIR");
}
