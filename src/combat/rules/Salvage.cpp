/*
 * Turns items into boxes on the ground or into materials, and works out what repairs cost. A drop
 * creates its box first and takes the items out of the inventory afterwards, so nothing is lost if
 * there is no box. Disassembling runs the other way: the caller's removal comes first, then the
 * materials are added, and what overflows the bag is dropped at the leader's feet. The game is
 * saved at the end, when both sides are settled.
 */
#include "combat/rules/Salvage.h"

#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Notices.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/texts/CommonInfo.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowDisassemble.h"
#include "screens/inventory/UIWindowInventory.h"
#include "world/missions/MissionManager.h"
#include "world/pickups/DropItemBox.h"

namespace {

constexpr float PickUpDelay = 1;  // Without it the squad would pick up at once what it has dropped.
constexpr float AdsShare = 0.4f;
constexpr float GoodAsNew = 0.99f;
constexpr float PointsPerTool = 25;

// The list is a copy, so sorting doesn't disturb the caller's. To take 4 from stacks of 5, 2 and
// 9, the 2 goes entirely and the 5 shrinks to 3, which clears small remainders out of the bag
// first.
void TakeSmallestFirst(UserInventory::ItemList stacks, int count) {
  std::ranges::stable_sort(stacks, {}, [](const auto& stack) { return stack->Count(); });
  for (const auto& stack : stacks) {
    if (count <= 0) return;
    const int held = stack->Count();
    held > count ? USER::Inventory().DelItem(stack->Key(), count) : USER::Inventory().DelItem(stack->Key());
    count -= held;
  }
}

ItemCounts Yield(const ItemInfo& data, const ProductionInfo& recipe, int upgrade, int count, bool isAds) {
  ItemCounts materials = PRODUCTION_INFO::GetMaterials(recipe, true, 1);
  // An upgraded item also gives back materials of its upgrade step. At level 0, or without an
  // entry for the step, the recipe alone counts.
  if (const ItemUpgradeInfo* const step = upgrade > 0 ? ITEM_UPGRADE_INFO::Get(data.ItemUpgradeID(), upgrade) : nullptr)
    for (const auto& [id, more] : ITEM_UPGRADE_INFO::GetMaterials(*step, true)) {
      // Keeps one entry per material. With two, each would be rounded down by itself for the
      // bonus.
      const auto known = std::ranges::find(materials, id, &ItemCounts::value_type::first);
      if (known == materials.end())
        materials.emplace_back(id, more);
      else
        known->second += more;
    }
  for (auto& [id, amount] : materials) {
    // Multiplied before the bonus is rounded: 2 per piece and 3 pieces make 6, of which the bonus
    // is 2. Piece by piece, 0.8 would be cut to 0 each time.
    amount *= count;
    if (isAds) amount = GameUtil::DisassembleBonus(amount);
  }
  return materials;
}

bool IsBagOverfull() { return USER::Inventory().ShowCount() > PlayData::SquadInst().InvenSlotMax; }

// What doesn't fit into the bag is laid at the leader's feet. A stack that was once too much for it may fit by now.
void HandOver(const ItemCounts& materials) {
  // All materials go in before any is laid down, since a later one can still change how full the
  // bag is.
  UserInventory::ItemList added;
  for (const auto& [id, count] : materials)
    if (count > 0) std::ranges::copy(GameUtil::AddItem(id, count, 0, 0), std::back_inserter(added));
  for (const auto& item : added)
    if (item->Overflow && IsBagOverfull()) GameUtil::DropItem(item, CharManager::LeaderPos(), false);
}

std::string Listed(const ItemCounts& materials) {
  std::string lines;
  for (const auto& [id, count] : materials)
    if (count > 0) lines += (lines.empty() ? "" : "\n") + Format("{0} x{1}", ITEM_INFO::GetName(id), count);
  return lines;
}

// Above 99 percent an item counts as new: of 200 points, 199 left is no wear, while 150 left is a
// wear of 50.
float Wear(const UserItemData& item) {
  return item.DurabilityRate() > GoodAsNew ? 0 : static_cast<float>(item.Data()->Durability()) - item.Durability();
}

}  // namespace

void GameUtil::DropItem(Saved<UserItemData> item, Vec3 pos, bool lost) {
  if (!item) return;
  UserInventory& inventory = USER::Inventory();
  const bool isWeapon = item->Type() == eItemType::Weapon;
  // Parts travel in the weapon's box as item IDs. Their keys are collected now, while the weapon
  // is still there to find them by.
  const UserInventory::Keys parts = isWeapon ? inventory.GetParts(item->Key()) : UserInventory::Keys();
  DropItemBox* const box = DropItemBox::Create(pos.x, pos.y, item->ID, item->Count(), item->Quality(), item->Upgrade(),
                                               lost, item->Durability(), isWeapon ? item->Ammo() : 0,
                                               isWeapon ? item->BulletID() : "", inventory.GetItemIDs(parts));
  // Up to here the inventory is untouched, so the item stays if there is no box.
  if (!box) return;
  ObjectManager::Inst().Drop(pos, PickUpDelay, box);
  for (const int64_t part : parts) inventory.DelItem(part);
  inventory.DelItem(item->Key());
}

void GameUtil::DropItem(Vec3 pos, std::string_view itemID, int quality, int upgrade, int count, bool lost) {
  const ItemInfo* const data = ITEM_INFO::Get(itemID);
  if (!data) return;
  const UserInventory::ItemList stacks = USER::Inventory().FindAll(itemID, quality, eStorageType::Inventory);
  int held = 0;
  for (const auto& stack : stacks) held += stack->Count();

  int dropped = 0;
  while (dropped < std::min(count, held)) {
    // Each box holds one stack at most: asked for 70 with 50 held and 20 to a stack, it makes
    // boxes of 20, 20 and 10. The lower limit of 1 keeps the loop moving if the stack size is 0.
    const int inBox = std::min(std::min(count, held) - dropped, std::max(1, data->StackMax()));
    DropItemBox* const box = DropItemBox::Create(pos.x, pos.y, itemID, inBox, quality, upgrade, lost);
    if (!box) break;
    ObjectManager::Inst().Drop(CharManager::LeaderPos(), PickUpDelay, box);
    dropped += inBox;
  }
  // Takes just what has got into boxes, even if the loop broke off early.
  TakeSmallestFirst(stacks, dropped);
}

void GameUtil::Disassemble(const ItemInfo* data, int quality, int upgrade, int count, bool isAds,
                           bool isUpdateInventory, const std::function<void()>& removal) {
  const ProductionInfo* const recipe =
      data && data->IsDisassemble ? PRODUCTION_INFO::GetDisassemble(data->ItemID()) : nullptr;
  // Leaves before `removal` is called, so an item that can't be taken apart isn't lost.
  if (!recipe) return;
  // Has to come before HandOver, so that the place it frees is there for the materials.
  if (removal) removal();
  const ItemCounts materials = Yield(*data, *recipe, upgrade, count, isAds);
  HandOver(materials);

  if (auto* const window = isUpdateInventory ? UIWindowManager::Find<UIWindowInventory>() : nullptr)
    window->UpdateItemList(true);
  // The bonus round lists its extra materials in a notice, while the normal one shows them in the
  // window, together with the item.
  if (isAds) {
    Notice("TXT_COMPLETE_DISASSEMBLE_ADS");
    NOTICE::Show(Listed(materials), 0.5f, 1);
  } else {
    if (auto* const window = UIWindowManager::Find<UIWindowDisassemble>())
      window->Show(*data, quality, upgrade, count, materials, false);
    NOTICE::Show(STRING::Get("TXT_COMPLETE_DISASSEMBLE"), 0, 1, 2);
  }
  SoundManager::Inst().PlaySound("S_UI_BT_DISASSEMBLE");
  MissionManager::Inst().RecordMissionCount(eMissionType::Disassemble);
  USER::SAVE(true);
}

// Rounds down, so 3 gives 1 and 2 gives nothing.
int GameUtil::DisassembleBonus(int won) { return static_cast<int>(static_cast<float>(won) * AdsShare); }

bool GameUtil::HasDisassembleBonus(const ItemInfo& data, int upgrade, int count) {
  const ProductionInfo* const recipe = data.IsAdPlus ? PRODUCTION_INFO::GetDisassemble(data.ItemID()) : nullptr;
  // Runs the same calculation as the bonus itself, so a bonus isn't promised if rounding leaves
  // nothing. With one material, a yield of 2 says no and a yield of 4 says yes.
  return recipe && std::ranges::any_of(Yield(data, *recipe, upgrade, count, true),
                                       [](const auto& more) { return more.second > 0; });
}

int GameUtil::CalRepairTools(const UserItemData& item) {
  // A tool that is begun counts in full: with a repair value of 20, a wear of 50 needs 3.
  return static_cast<int>(std::ceil(Wear(item) / COMMON_INFO::GetValue<float>("RepairValue")));
}

int GameUtil::CalRepairTools(const std::vector<Saved<UserItemData>>& items) {
  float wear = 0;
  for (const auto& item : items) wear += Wear(*item);
  // The wear is added up before rounding. Two items with 10 each need one tool together, where
  // rounding each would ask for two.
  return static_cast<int>(std::ceil(wear / PointsPerTool));
}
