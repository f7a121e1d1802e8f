/*
 * Decides which action keys the item card offers and lays them out in a row. UpdateBtn first parks
 * the row's children under BtnDisableNode, then brings back what OfferedKeys lists, with lines
 * between, and at last rebuilds the layout. OfferedKeys tests for an item before it asks CanEquip
 * and CanUnequip, which both dereference ItemData without a test of their own.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Salvage.h"
#include "core/text/Format.h"
#include "data/GameColor.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "engine/ui/Label.h"
#include "engine/ui/LinearLayout.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowItemInfo.h"

namespace {

constexpr size_t CrowdedRow = 5;  // From so many keys on they stand closer.

bool IsPlainRounds(const ItemInfo& data) { return data.ItemID() == GameType::DefaultBulletID; }

}  // namespace

void UIWindowItemInfo::ResetBtn() {
  // The loop runs over a copy, because giving a child another parent changes the list it is taken
  // from.
  for (Object* const child : std::vector(BtnNode->Host().Children())) child->Parent(&BtnDisableNode->Host(), false);
}

void UIWindowItemInfo::UpdateBtn() {
  ResetBtn();
  const std::vector<UiRect*> keys = OfferedKeys();
  for (size_t i = 0; i < keys.size(); ++i) {
    // A line goes before each key but the first, so three keys give key, Lines[0], key, Lines[1],
    // key. Keys beyond the supply of lines stand without one.
    if (i > 0 && i <= Lines.size()) Lines[i - 1]->Host().Parent(&BtnNode->Host(), false);
    keys[i]->Host().Parent(&BtnNode->Host(), false);
  }

  if (std::ranges::count(keys, Repair.Get())) {
    // UserData can be dereferenced here because OfferedKeys lists Repair only when it is set.
    const int tools = GameUtil::CalRepairTools(*UserData());
    RepairValue->Text = std::to_string(-tools);
    RepairValue->Tint = tools > 0 ? GameColor::NeedRepair : Color::Hex(0xFFFFFF);
  }
  if (std::ranges::count(keys, Eat.Get()))
    EatTeamValue->Text = Format("-{0}", CharManager::Inst().GetEatTeams().size());

  HorizontalLayout& row = *BtnNode->Get<HorizontalLayout>();
  // Four keys still stand 16 apart, five stand 6 apart.
  const bool isCrowded = keys.size() >= CrowdedRow;
  row.Padding.Left = row.Padding.Right = isCrowded ? 2 : 4;
  row.Spacing = isCrowded ? 6 : 16;
  BtnNode->RebuildLayout();
}

std::vector<UiRect*> UIWindowItemInfo::OfferedKeys() const {
  if (!IsOverInventory() || !ItemData()) return {};
  const ItemInfo& data = *ItemData();
  const bool isLoose = !IsEquiped();
  const bool heals = data.ItemType == eItemType::Recovery;
  // The order of this table is the order of the keys in the row.
  const std::pair<UiRect*, bool> all[] = {
      {Equip, CanEquip()},
      {Unequip, CanUnequip()},
      {Upgrade, data.CanItemUpgrade},
      {Repair, UserData() && !data.IsStack && ITEM_INFO::UseDurability(data)},
      {Disassemble,
       isLoose && data.IsDisassemble && USER::GetNPCGrade(GameType::NPC_PRODUCT) >= data.ConditionToolLv()},
      {Eat, heals},
      {EatTeam, heals},
      {Trash, isLoose && data.IsDrop && !ITEM_INFO::IsBullet(data) && !ITEM_INFO::IsGrenade(data)},
  };
  std::vector<UiRect*> keys;
  for (const auto& [key, isOffered] : all)
    if (isOffered) keys.push_back(key);
  return keys;
}

bool UIWindowItemInfo::CanEquip() const {
  const ItemInfo& data = *ItemData();
  if (IsEquiped() || !GameUtil::IsGear(data.ItemType)) return false;
  // Rounds have to be in the backpack, except plain ones, which are offered without any stock.
  return !ITEM_INFO::IsBullet(data) || IsPlainRounds(data) ||
         USER::Inventory().GetTotalCount(data.ItemID(), eStorageType::Inventory) > 0;
}

bool UIWindowItemInfo::CanUnequip() const {
  // Plain rounds are what a weapon fires when nothing else is loaded, so there is nothing to take
  // off. An item without a save record is asked about as if in slot 0.
  return IsEquiped() && !IsPlainRounds(*ItemData()) &&
         GameUtil::UseUnequip(ItemData()->ItemType, UserData() ? UserData()->Slot() : 0);
}
