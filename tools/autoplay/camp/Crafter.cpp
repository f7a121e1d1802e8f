/*
 * Carries out one order at a facility: go to its keeper, open the window, choose, confirm, and
 * compare the save data before and after. An order that changes nothing throws `Stuck`, except
 * that a full backpack excuses making and cooking. Every order but `Make` starts by closing all
 * windows and going there; `Make` stays at a production window that is already on top.
 */
#include "tools/autoplay/camp/Crafter.h"

#include "core/text/Format.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/production/ProductionTypeInfo.h"
#include "engine/ui/Slider.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowNPCBed.h"
#include "screens/facilities/UIWindowNPC_Cooking.h"
#include "screens/facilities/UIWindowNPC_Storage.h"
#include "screens/facilities/UIWindowProduction.h"
#include "screens/facilities/UIWindowRepair.h"
#include "screens/inventory/UIWindowInventory_Overlay.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/camp/Outfitter.h"
#include "tools/autoplay/field/Chart.h"
#include "tools/autoplay/field/Traveller.h"
#include "tools/autoplay/field/Walker.h"
#include "tools/autoplay/story/Logbook.h"

namespace Autoplay {

namespace {

constexpr std::string_view Bunkroom = "2001", Kitchen = "2002";

// The caller gets a reference and needs no null check, since a window without a fitting tab
// throws.
template <class Fits>
const UIItemNpcMenu& TabOf(const UIWindow& window, Fits fits) {
  for (const UIItemNpcMenu* const tab : window.Host().GetAllBelow<UIItemNpcMenu>(false))
    if (fits(*tab)) return *tab;
  throw Stuck(window.Host().Name() + " lacks a tab");
}

// Tabs are told apart by the text they show, so both sides have to come from the same string
// table.
bool IsUpgradeTab(const UIItemNpcMenu& tab) { return tab.ItemName == STRING::Get("TXT_UPGRADE"); }

// Who learns at the counter that his backpack is full makes room next, and comes back.
bool HasRoom() { return Outfitter::FreePlaces() > 0; }

}  // namespace

// Windows go first, because the squad doesn't obey the stick while one is up.
template <class Window>
Window& Crafter::Open(std::string_view npcID) {
  hands_.CloseWindows();
  traveller_.BeWith(npcID);
  walker_.Visit(npcID);
  return hands_.Await<Window>();
}

// The count becomes a share of the bar: 3 on a bar from 1 to 5 gives (3 - 1) / 4 = 0.5, its
// middle. A bar with equal ends would divide by zero without the lower bound of 1. For a count of
// one the slider is left alone.
void Crafter::Slide(const UICountSlider& slider, int value) {
  if (value <= 1 || !slider.Host().Live()) return;
  const Slider& bar = *slider.Slider;
  hands_.TapAlong(bar, (static_cast<float>(value) - bar.Min()) / std::max(1.f, bar.Max() - bar.Min()));
}

// The number held is taken before the window opens and compared at the end, so it must not be read
// any later.
void Crafter::Make(const ProductionInfo& recipe, int times) {
  const std::string itemID = recipe.ProductItemID();
  const int before = Offer::Held(itemID);
  auto& bench = See::OnTop<UIWindowProduction>() ? *See::OnTop<UIWindowProduction>()
                                                 : Open<UIWindowProduction>(GameType::NPC_PRODUCT);
  logbook_.Note(Format("makes {0} {1}", times, ITEM_INFO::GetName(itemID)));
  const std::string kind = STRING::Get(PRODUCTION_TYPE_INFO::Get(recipe.ProductTypeID())->Name());
  // The tab comes before the row, since `TapRow` looks only through the window's current list.
  hands_.Tap(TabOf(bench, [&](const UIItemNpcMenu& tab) { return tab.ItemName == kind; }));
  if (bench.SelectedData != &recipe) hands_.TapRow(bench, &recipe);
  Slide(*bench.CountSlider, times);
  hands_.Tap(*bench.ProductionInfo->Action);
  if (Offer::Held(itemID) == before && HasRoom()) throw Stuck(itemID + " can't be made");
}

void Crafter::Cook(const CookingInfo& recipe, int times) {
  const std::string itemID = recipe.CookingItemID();
  const int before = Offer::Held(itemID);
  auto& kitchen = Open<UIWindowNPC_Cooking>(Kitchen);
  logbook_.Note(Format("cooks {0} {1}", times, ITEM_INFO::GetName(itemID)));
  hands_.Tap(*kitchen.MenuNPC);
  if (kitchen.SelectedData != &recipe) hands_.TapRow(kitchen, &recipe);
  Slide(*kitchen.CountSlider, times);
  hands_.Tap(*kitchen.InfoCooking->Action);
  if (Offer::Held(itemID) == before && HasRoom()) throw Stuck(itemID + " can't be cooked");
}

// Any class of window will do here, because a repair window may come up instead of the usual one.
// That one needs no tab, and in both the button is called "action".
void Crafter::Raise(const std::string& npcID) {
  const int before = USER::GetNPCGrade(npcID);
  const UIWindow& window = Open<UIWindow>(npcID);
  logbook_.Note(Format("raises {0} to grade {1}", STRING::Get(NPC_INFO::Get(npcID)->NPCName()), before + 1));
  if (!See::OnTop<UIWindowRepair>()) hands_.Tap(TabOf(window, IsUpgradeTab));
  hands_.Tap("action");
  if (USER::GetNPCGrade(npcID) == before) throw Stuck("NPC " + npcID + " can't be raised");
}

// An item that is still in the bag's list after its tap found no place, and the rest isn't tried.
// What went in before it stays stored.
bool Crafter::Store(const std::vector<Saved<UserItemData>>& items) {
  const auto& storage = Open<UIWindowNPC_Storage>(GameType::NPCID_Storage);
  hands_.Tap(*storage.ItemNPC);
  const UIWindowInventory_Overlay& bag = *storage.InventoryWin;
  hands_.TapFirstTabs(bag);
  logbook_.Note("stores materials");
  for (const auto& item : items) {
    item->Type() == eItemType::Grenade ? hands_.Tap("grenades") : hands_.TapRow(bag, item);
    if (std::ranges::count(bag.DataList, item) > 0) return false;
  }
  return true;
}

// The bed window leaving the top is taken as the sign that the night has passed.
void Crafter::Sleep() {
  const auto& bunkroom = Open<UIWindowNPCBed>(Bunkroom);
  logbook_.Note("sleeps");
  hands_.Tap(*bunkroom.ItemNPC);
  hands_.Tap(*bunkroom.Info->Action);
  hands_.Until("the night is over", [] { return !See::OnTop<UIWindowNPCBed>(); });
}

}  // namespace Autoplay
