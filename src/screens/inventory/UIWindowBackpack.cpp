/*
 * Binds the item grid to the backpack: the limit is the squad's slot maximum, and the sorting is
 * the user's saved option, handed out by reference so that a change is kept. RefillInPlace
 * refreshes cells, used slots and rounds together.
 */
#include "screens/inventory/UIWindowBackpack.h"

#include "combat/rules/Inventory.h"
#include "core/text/Format.h"
#include "data/items/ItemInfo.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"

namespace {

int Carried(std::string_view bulletID) { return USER::Inventory().GetTotalBullet(bulletID, eStorageType::Inventory); }

}  // namespace

int UIWindowBackpack::Capacity() const { return PlayData::SquadInst().InvenSlotMax; }

eInventorySorting& UIWindowBackpack::SortOption() const { return USER::Option().InventorySorting; }

void UIWindowBackpack::RefillInPlace(bool reload) {
  SortInPlace(reload);
  UpdateCount();
  UpdateBullets();
}

void UIWindowBackpack::UpdateBullets() {
  const ITEM_INFO::List& bullets = ITEM_INFO::GetAllBullets();
  // Labels and kinds of rounds are paired by position, up to the shorter list. A null kind shows
  // 0.
  for (size_t i = 0; i < std::min(bullets.size(), BulletCounts.size()); ++i)
    BulletCounts[i]->Text = std::to_string(bullets[i] ? Carried(bullets[i]->ItemID()) : 0);
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  GrenadeCount->Text = Format("{0}/{1}", squad.GrenadeCur(), squad.GrenadeMax);
}

void UIWindowBackpack::ShowBullets(const std::string& itemID, bool showBtn) {
  GameUtil::ShowItemInfo(itemID, Carried(itemID), 0, 0, showBtn);
}
