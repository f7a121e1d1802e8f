#pragma once

#include <vector>

#include "save/Records.h"

class TeamChar;
class UserItemData;
struct ItemInfo;

// What the player thinks of gear. Each member keeps to his class of weapon.
namespace Autoplay::Gear {

struct Use {
  TeamChar* Member = nullptr;  // It is null if nobody would be better off.
  float Gain = 0;              // This is about the share by which the member gets stronger.
};

Use BestUse(const ItemInfo& item, int quality = 0, int upgrade = 0);
Use BestUse(const UserItemData& item);

Saved<UserItemData> WeaponOf(const TeamChar& member);
std::vector<Saved<UserItemData>> Worn();   // This is all that the squad wears and holds.
std::vector<Saved<UserItemData>> InBag();  // These take a place each.
std::vector<Saved<UserItemData>> Spare();  // This gear lies in the bag and helps nobody.

}  // namespace Autoplay::Gear
