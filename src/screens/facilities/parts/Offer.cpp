/*
 * Passes `eStorageType::All` with every count, check and payment, so that the number shown as held
 * and the decision whether a price can be paid rest on the same stock.
 */
#include "screens/facilities/parts/Offer.h"

#include "core/text/Texts.h"
#include "save/facade/USER.h"

int Offer::Held(std::string_view itemID) { return USER::Inventory().GetTotalCount(itemID, eStorageType::All); }

bool Offer::CanPay(const ItemCounts& materials) { return USER::Inventory().Confirm(materials, eStorageType::All); }

bool Offer::Pay(const ItemCounts& materials) { return USER::UseStack(materials, eStorageType::All); }

std::string Offer::Colored(std::string_view text, bool possible) {
  return Extension::GetColorText(text, possible ? PossibleColor : LackingColor);
}
