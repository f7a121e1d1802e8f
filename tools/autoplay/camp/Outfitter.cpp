/*
 * Works through the inventory window: open the card of an item, tap one of its buttons, and mostly
 * check in the save data that something has changed, or else throw `Stuck`. `OpenCard` is the
 * common way in, for things in the bag as well as things worn. Calls do a single step and answer
 * true, so the caller has to ask again until the answer is false. Guns lose their parts one by one
 * before they are taken apart or thrown away.
 */
#include "tools/autoplay/camp/Outfitter.h"

#include "combat/rules/Salvage.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Button.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "screens/inventory/Repairs.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "screens/inventory/UIWindowUpgrade.h"
#include "screens/inventory/card/UIItemItemInfo.h"
#include "screens/inventory/panels/UIItemInventoryTeam.h"
#include "screens/widgets/UIItemSlot.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/camp/Gear.h"
#include "tools/autoplay/story/Logbook.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr float RepairsBelow = 0.3f;

const UIItemSlot& SlotWith(const Outfitter::Item& item, const Component& within) {
  for (const UIItemSlot* const slot : within.Host().GetAllBelow<UIItemSlot>(false))
    if (slot->Item == item) return *slot;
  throw Stuck("no slot shows " + item->ID);
}

// The answer is null if the owner is nobody in the squad.
const TeamChar* WearerOf(const UserItemData& item) {
  for (const TeamChar* const member : See::Squad())
    if (member->CharID() == item.OwnerChar()) return member;
  return nullptr;
}

// The workbench must have reached the grade that the item asks for.
bool CanBeTakenApart(const Outfitter::Item& item) {
  return item->Data()->IsDisassemble && USER::GetNPCGrade(GameType::NPC_PRODUCT) >= item->Data()->ConditionToolLv();
}

}  // namespace

int Outfitter::FreePlaces() { return PlayData::SquadInst().InvenSlotRemain(); }

int Outfitter::ToolsNeeded() { return GameUtil::CalRepairTools(Gear::Worn()); }

// Tapping a member and the first tabs comes before the search, since the window keeps what was
// chosen last. An item without an owner is looked up in the bag's list, a held weapon has a button
// of its own, and anything else is found by its slot. With no `member` the choice in the window
// stays, so pass the wearer for what is worn.
UIWindowItemInfo& Outfitter::OpenCard(const Item& item, const TeamChar* member) {
  if (!See::OnTop<UIWindowInventory>()) hands_.Tap("backpack");
  UIWindowInventory& window = hands_.Await<UIWindowInventory>();
  for (const UIItemInventoryTeam* const entry : window.Teams)
    if (member && entry->MyChar.Get() == member && window.SelectedChar.Get() != member) hands_.Tap(*entry);
  hands_.TapFirstTabs(window);

  if (!item->HasOwner())
    hands_.TapRow(window, item);
  else if (item->Type() == eItemType::Weapon)
    hands_.Tap("weapon/weapon/btn");
  else
    hands_.Tap(SlotWith(item, window));
  return hands_.Await<UIWindowItemInfo>();
}

// One part comes off per call, and false means that none is left. The callers return true after
// it, so the gun itself waits for a later call.
bool Outfitter::TakePartOff(const Item& gun) {
  const auto parts = USER::Inventory().GetItems(gun->Key());
  if (parts.empty()) return false;
  const UIWindowItemInfo& card = OpenCard(gun);
  hands_.Tap(SlotWith(parts.front(), *card.MainItemInfo));
  hands_.Tap(*card.Unequip);
  if (parts.front()->HasOwner()) throw Stuck(parts.front()->ID + " doesn't come off its gun");
  return true;
}

// It stops after the first change, because that alters what the other items are worth to the
// squad. Only when nothing in the bag helps are spare guns stripped, and a free place is needed
// for the part.
bool Outfitter::Equip() {
  for (const Item& item : Gear::InBag()) {
    const TeamChar* const member = Gear::BestUse(*item).Member;
    if (!member) continue;
    logbook_.Note(member->GetName() + " takes " + ITEM_INFO::GetName(item->ID));
    hands_.Tap(*OpenCard(item, member).Equip);
    if (!item->HasOwner()) throw Stuck(member->GetName() + " can't take " + item->ID);
    return true;
  }
  return std::ranges::any_of(Gear::Spare(), [&](const Item& item) { return FreePlaces() > 0 && TakePartOff(item); });
}

// The first item below 30 percent decides, in the order of `Gear::Worn`, and not the one in the
// worst state. Items without durability are skipped.
bool Outfitter::Repair() {
  const auto worn = Gear::Worn();
  const auto isWornOut = [](const Item& item) { return item->ItemDurability && item->DurabilityRate() < RepairsBelow; };
  const auto worst = std::ranges::find_if(worn, isWornOut);
  const int tools = Repairs::ToolsHeld();
  if (worst == worn.end() || tools == 0) return false;
  logbook_.Note("repairs");
  // With tools enough for everything worn, all is repaired at once. Otherwise they go to that one
  // item.
  if (tools >= ToolsNeeded()) {
    for (const char* const control : {"backpack", "repairAll", "repairBtn"}) hands_.Tap(control);
  } else {
    hands_.Tap(*OpenCard(*worst, WearerOf(**worst)).Repair);
  }
  // Fewer tools held is the proof that the repair took place.
  if (Repairs::ToolsHeld() == tools) throw Stuck((*worst)->ID + " can't be repaired");
  return true;
}

bool Outfitter::TakeApart() {
  const auto spare = Gear::Spare();
  const auto item = std::ranges::find_if(spare, CanBeTakenApart);
  if (item == spare.end()) return false;
  if (TakePartOff(*item)) return true;
  logbook_.Note("takes " + ITEM_INFO::GetName((*item)->ID) + " apart");
  hands_.Tap(*OpenCard(*item).Disassemble);
  hands_.Tap("oKBtn");
  if (USER::Inventory().GetItem((*item)->Key())) throw Stuck((*item)->ID + " can't be taken apart");
  return true;
}

// Only what the data allows to be dropped is considered, and false means that there is no such
// thing.
bool Outfitter::Discard() {
  auto items = Gear::InBag();
  std::erase_if(items, [](const Item& item) { return !item->Data()->IsDrop; });
  if (items.empty()) return false;
  // False sorts before true, so healing and repair tools go last and materials just before them. A
  // gun of grade 3 is thus thrown away before a material of grade 1. Among equals the lower grade
  // goes first, then the smaller stack.
  const Item least = *std::ranges::min_element(items, {}, [](const Item& item) {
    const bool isVital = item->SubType() == eItemSubType::HealingTool || item->Type() == eItemType::RepairTool;
    return std::tuple(isVital, item->Type() == eItemType::Material, item->Data()->ItemGrade(), item->Count());
  });
  if (TakePartOff(least)) return true;
  logbook_.Note("throws " + ITEM_INFO::GetName(least->ID) + " away");
  hands_.Tap(*OpenCard(least).Trash);
  hands_.Tap("trashBtn");
  return true;
}

// The level is read beforehand, since `worn` refers to the live item, which shows the new one
// afterwards.
void Outfitter::Improve(const Item& worn) {
  const int before = worn->Upgrade();
  logbook_.Note("improves " + ITEM_INFO::GetName(worn->ID));
  hands_.Tap(*OpenCard(worn, WearerOf(*worn)).Upgrade);
  hands_.Tap(*hands_.Await<UIWindowUpgrade>().Info->Action);
  if (worn->Upgrade() == before) throw Stuck(worn->ID + " can't be improved");
}

}  // namespace Autoplay
