#pragma once

#include <string>
#include <string_view>

#include "data/items/ItemCounts.h"

// Whether the player can pay for what a facility offers, and how he is told. Facilities take from the bag and from
// every storage.
namespace Offer {

inline constexpr std::string_view WorkIcon = "UI_Icon_W_Prodection", WorkSound = "S_UI_BT_PRODECTION";
inline constexpr std::string_view PossibleColor = "#FFF26B", LackingColor = "#BFBFBF";

int Held(std::string_view itemID);
bool CanPay(const ItemCounts& materials);
bool Pay(const ItemCounts& materials);  // This takes all of them or none.

std::string Colored(std::string_view text, bool possible);

}  // namespace Offer
