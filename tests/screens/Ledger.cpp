/*
 * Counts what the player owns and works out from the data tables what an action should change, so
 * that a test can compare the two. Gains are positive and payments negative. Changes to Units go
 * through Book, which keeps zeros out.
 */
#include "tests/screens/Ledger.h"

#include <ostream>

#include "combat/objects/ObjectManager.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "save/facade/USER.h"
#include "world/pickups/DropItemBox.h"

namespace {

// A new ID starts at 0, and a sum of 0 is erased: == compares the maps, so a leftover 0 would make
// equal ledgers differ.
void Book(Ledger& ledger, const std::string& itemID, int count) {
  if ((ledger.Units[itemID] += count) == 0) ledger.Units.erase(itemID);
}

}  // namespace

Ledger Ledger::Now() {
  Ledger all;
  for (const auto& item : USER::Inventory().Datas) Book(all, item->ID, item->Count());
  for (const DropItemBox* const box : ObjectManager::Node()->GetAllBelow<DropItemBox>(false))
    Book(all, box->Data().ItemID, box->Data().Count);
  return all;
}

Ledger Ledger::Of(std::string_view itemID, int count) { return Paying({{std::string(itemID), -count}}); }

Ledger Ledger::Paying(const ItemCounts& price) {
  Ledger change;
  for (const auto& [id, count] : price) Book(change, id, -count);
  return change;
}

Ledger Ledger::Making(const ProductionInfo& recipe) {
  return Of(recipe.ProductItemID(), recipe.ProductItemCount()) +
         Paying(PRODUCTION_INFO::GetMaterials(recipe, false, 1));
}

Ledger Ledger::Cooking(const CookingInfo& recipe) {
  return Of(recipe.CookingItemID(), recipe.CookingItemCount()) + Paying(COOKING_INFO::GetMaterials(recipe, 1));
}

Ledger Ledger::Buying(const ShopItemInfo& goods) {
  // Other kinds of price take no item, so the change then holds just the goods.
  Ledger change = goods.PriceType == ePriceType::Item ? Of(goods.PayItemID(), -goods.PayItemCount()) : Ledger();
  for (const auto& item : goods.Item) Book(change, item.ID(), item.Count());
  return change;
}

Ledger Ledger::Upgrading(std::string_view itemID, int toStep) {
  const ItemUpgradeInfo* const step = ITEM_UPGRADE_INFO::Get(ITEM_INFO::Get(itemID)->ItemUpgradeID(), toStep);
  return step ? Paying(ITEM_UPGRADE_INFO::GetMaterials(*step, false)) : Ledger();
}

Ledger Ledger::Yield(std::string_view itemID, int upgrade) {
  Ledger owed = Paying(PRODUCTION_INFO::GetMaterials(*PRODUCTION_INFO::GetDisassemble(itemID), true, 1));
  if (const ItemUpgradeInfo* const step = ITEM_UPGRADE_INFO::Get(ITEM_INFO::Get(itemID)->ItemUpgradeID(), upgrade))
    owed = owed + Paying(ITEM_UPGRADE_INFO::GetMaterials(*step, true));
  // Paying has booked what comes back as negative, and this turns it into a gain.
  return owed * -1;
}

Ledger Ledger::operator+(const Ledger& other) const {
  Ledger sum = *this;
  for (const auto& [id, count] : other.Units) Book(sum, id, count);
  return sum;
}

Ledger Ledger::operator*(int times) const {
  Ledger product;
  for (const auto& [id, count] : Units) Book(product, id, count * times);
  return product;
}

bool Ledger::IsMultipleOf(const Ledger& once) const {
  if (Units.empty() || once.Units.empty()) return false;
  // The first entry suggests the factor and the comparison proves it: -6 against -2 gives 3, and
  // then each other entry must be 3 times as large too. The divisor cannot be 0, and opposite
  // signs give no positive factor.
  const int times = Units.begin()->second / once.Units.begin()->second;
  return times > 0 && *this == once * times;
}

Ledger Ledger::AdBonus() const {
  Ledger bonus;
  // Each item is rounded down by itself: 5 units bring 2, while 2 bring 0 and drop out.
  for (const auto& [id, count] : Units) Book(bonus, id, count * 2 / 5);
  return bonus;
}

std::ostream& operator<<(std::ostream& out, const Ledger& ledger) {
  for (const auto& [id, count] : ledger.Units) out << id << ": " << count << "; ";
  return out;
}
