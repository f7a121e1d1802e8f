#pragma once

#include <map>
#include <string>

#include "data/items/ItemCounts.h"

struct CookingInfo;
struct ProductionInfo;
struct ShopItemInfo;

// A `Ledger` is a number of units for each item: all that the player has, or what one action changes about that.
struct Ledger {
  std::map<std::string, int> Units;  // None of them is 0.

  // This counts the bag, the storages, what is worn or fitted, and what lies on the ground.
  static Ledger Now();

  // These say what the tables want an action to change.
  static Ledger Of(std::string_view itemID, int count);
  static Ledger Paying(const ItemCounts& price);
  static Ledger Making(const ProductionInfo& recipe);
  static Ledger Cooking(const CookingInfo& recipe);
  static Ledger Buying(const ShopItemInfo& goods);
  static Ledger Upgrading(std::string_view itemID, int toStep);
  static Ledger Yield(std::string_view itemID, int upgrade);

  Ledger operator+(const Ledger& other) const;
  Ledger operator*(int times) const;
  Ledger operator-(const Ledger& other) const { return *this + other * -1; }
  bool operator==(const Ledger&) const = default;
  bool IsMultipleOf(const Ledger& once) const;
  Ledger AdBonus() const;
};

std::ostream& operator<<(std::ostream& out, const Ledger& ledger);
