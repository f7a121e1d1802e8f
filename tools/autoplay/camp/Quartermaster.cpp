/*
 * Decides what is worth doing at the camp and hands it to the `Crafter` or the `Outfitter`.
 * `WantsHome` tells when a trip pays, `DoChore` then does the most pressing job per call until it
 * answers false, and `Convert` makes materials for a given price. What the mission and the next
 * grade of the workbench cost is held back from lesser spending. The only things remembered are
 * when the last chore was asked for and on which day the storage was full.
 */
#include "tools/autoplay/camp/Quartermaster.h"

#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/inventory/Repairs.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/camp/Crafter.h"
#include "tools/autoplay/camp/Gear.h"
#include "tools/autoplay/camp/Outfitter.h"
#include "tools/autoplay/field/Chart.h"
#include "tools/autoplay/field/Flights.h"
#include "tools/autoplay/field/Medic.h"
#include "tools/autoplay/story/Errands.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr int SpareTools = 12, MealsAtOnce = 4, HighestImprovement = 5;
constexpr int HealingCarried = 3,
              KitsPerLife = 3;               // The kits heal all the squad so often, and one a third of a member.
constexpr int CrowdedBag = 16, FullBag = 2;  // So many places are free then.
constexpr float WorthMaking = 0.02f, WorthTheWalk = 0.15f, Hurt = 0.6f;
constexpr double LongAway = 12 * 60;
const std::string Workbench(GameType::NPC_PRODUCT);
// These are built up in this order.
const std::string Facilities[] = {"2005", "2006", "3002", "3001", "2001", "2002", "2003", "2009", "2010", "2008"};

// An empty price stands for a grade that doesn't exist or that the story doesn't allow yet.
// `TimesAffordable` turns it into 0, so it is never mistaken for a free one.
ItemCounts PriceOfNextGrade(const std::string& npcID) {
  const NPCUpgradeInfo* const step = NPC_UPGRADE_INFO::Get(npcID, USER::GetNPCGrade(npcID));
  return step && NPC_UPGRADE_INFO::ConfirmStory(*step) ? NPC_UPGRADE_INFO::GetMaterials(*step) : ItemCounts();
}

// `savings` are kept for something else, as is the price of the mission.
int TimesAffordable(const ItemCounts& price, const ItemCounts& savings = {}) {
  // The scarcest material sets the number. With 10 held, 3 kept for the mission, 2 for savings and
  // a price of 2, that is (10 - 5) / 2 = 2 times. If more is kept than held, it is 0.
  int times = price.empty() ? 0 : std::numeric_limits<int>::max();
  for (const auto& [itemID, count] : price) {
    int spare = Offer::Held(itemID);
    for (const ItemCounts& kept : {Errands::Price(), savings})
      for (const auto& [keptID, keptCount] : kept) spare -= keptID == itemID ? keptCount : 0;
    times = std::min(times, std::max(spare, 0) / count);
  }
  return times;
}

// The next grade of the workbench comes before anything that is paid through this check.
bool CanSpare(const ItemCounts& price) { return TimesAffordable(price, PriceOfNextGrade(Workbench)) > 0; }

int TimesAffordable(const ProductionInfo& recipe) {
  const bool isOffered = USER::GetNPCGrade(Workbench) > 0 && !recipe.IsOnlyDisassemble &&
                         recipe.ProductCondition <= GameUtil::GetProductCondition();
  return isOffered ? TimesAffordable(PRODUCTION_INFO::GetMaterials(recipe, false, 1)) : 0;
}

const ItemInfo& ProductOf(const ProductionInfo& recipe) { return *ITEM_INFO::Get(recipe.ProductItemID()); }

// Of several, this is the one that heals most.
const ProductionInfo* SupplyOf(eItemSubType kind) {
  // Whatever heals half of the leader's health or more is passed over, however much of it could be
  // made.
  const ProductionInfo* best = nullptr;
  for (const ProductionInfo& recipe : PRODUCTION_INFO::Rows())
    if (ProductOf(recipe).ItemSubType == kind && TimesAffordable(recipe) > 0 &&
        Medic::HealingOf(ProductOf(recipe)) < See::Leader().MaxHP / 2 &&
        (!best || ProductOf(recipe).RecoveryHP() > ProductOf(*best).RecoveryHP()))
      best = &recipe;
  return best;
}

// Three members of 100 health want 3 * 300 = 900 points of healing. With 600 held, 300 * 3 / 100 =
// 9 kits are lacking. The result is negative when more than enough is held, so callers test for
// more than 0.
int KitsLacking() {
  int health = 0;
  for (const TeamChar* const member : See::Squad()) health += member->MaxHP;
  return (HealingCarried * health - Medic::HealingHeld()) * KitsPerLife / See::Leader().MaxHP;
}

bool IsHurt() {
  return std::ranges::any_of(See::Squad(), [](const TeamChar* member) { return member->HPRate() < Hurt; });
}

// It isn't enough that the place can be walked to from home, it must also lie in the same zone.
bool StandsAtHome(const std::string& npcID) {
  const std::string home = Flights::Home();
  return std::ranges::any_of(Chart::OnFoot(home), [&](const std::string& id) {
    return Chart::ZoneOf(id) == Chart::ZoneOf(home) && Chart::HasNPC(id, npcID);
  });
}

}  // namespace

// Without a type, this looks for gear that makes someone at least 2 percent stronger and leaves
// the savings alone. With a type, it looks for the best item of that type that the materials
// allow. It then finds one even if nobody gains, since `BestUse` answers 0.004 at the least and
// `most` starts at 0.
const ProductionInfo* Quartermaster::BestRecipe(std::optional<eItemType> type) {
  const ProductionInfo* best = nullptr;
  float most = type ? 0 : WorthMaking;
  for (const ProductionInfo& recipe : PRODUCTION_INFO::Rows()) {
    const ItemInfo& item = ProductOf(recipe);
    if (type && item.ItemType != type) continue;
    const float gain = Gear::BestUse(item).Gain;
    // What a mission asks for is paid from what was kept for it.
    const bool isPaid = type ? recipe.ProductCondition <= GameUtil::GetProductCondition() &&
                                   !recipe.IsOnlyDisassemble && PRODUCTION_INFO::GetMakeCount(recipe) > 0
                             : gain > most && TimesAffordable(recipe) > 0;
    if (isPaid && gain > most) best = &recipe, most = gain;
  }
  return best;
}

// The list is searched from its end, and the first dish that can be cooked wins, so the order of
// the rows is the ranking.
const CookingInfo* Quartermaster::BestDish() {
  const auto dishes = COOKING_INFO::GetList();
  for (const CookingInfo* const dish : dishes | std::views::reverse)
    if (dish->CookingCondition() <= USER::GetNPCGrade("2002") && COOKING_INFO::GetMakeCount(*dish) > 0) return dish;
  return nullptr;
}

// A full bag, or wounds without a kit, call for home at once. All other reasons wait until 12
// minutes after the last chore, so that the squad doesn't turn back over small gains.
bool Quartermaster::WantsHome() const {
  if (Outfitter::FreePlaces() <= FullBag || (IsHurt() && Medic::KitsHeld() == 0)) return true;
  if (See::Clock() < lastHome_ + LongAway) return false;
  const ProductionInfo* const recipe = BestRecipe();
  const bool isBroken = std::ranges::any_of(Gear::Worn(), &UserItemData::IsBroken);
  return (recipe && Gear::BestUse(ProductOf(*recipe)).Gain > WorthTheWalk) ||
         (isBroken && SupplyOf(eItemSubType::RepairTool)) || TimesAffordable(PriceOfNextGrade(Workbench)) > 0;
}

bool Quartermaster::Convert(const ItemCounts& price) {
  for (const auto& [itemID, count] : price)
    for (const ProductionInfo& recipe : PRODUCTION_INFO::Rows()) {
      if (recipe.ProductItemID() != itemID || Offer::Held(itemID) >= count) continue;
      // This rounds up. With 10 wanted, 3 held and 4 from each making, (10 - 3 - 1) / 4 + 1 = 2.
      // The line above makes sure that something is lacking, which the formula needs.
      const int times = (count - Offer::Held(itemID) - 1) / recipe.ProductItemCount() + 1;
      const int affordable = TimesAffordable(recipe);
      // At home even a part of the amount is worth making, but from afar the walk must settle it
      // all. One recipe is made per call, and false may also mean that the price is still not met.
      if (affordable >= (See::IsAtHome() ? 1 : times)) return crafter_.Make(recipe, std::min(times, affordable)), true;
    }
  return false;
}

// The order is the ranking. Room comes first, since what is made needs a place, and storing is
// tried before destroying. The workbench is raised before goods are made, so that they don't use
// up its price. Sleep comes last, and only if `EnableLight` holds or someone is hurt.
bool Quartermaster::DoChore() {
  lastHome_ = See::Clock();
  if (Store()) return true;
  if (Outfitter::FreePlaces() <= FullBag) return outfitter_.Discard();
  if (TimesAffordable(PriceOfNextGrade(Workbench)) > 0) return crafter_.Raise(Workbench), true;
  if (Restock()) return true;
  if (const ProductionInfo* const recipe = BestRecipe()) return crafter_.Make(*recipe), true;
  if (Build() || Improve()) return true;
  if (!USER::Data().GameTime.EnableLight() && !IsHurt()) return false;
  crafter_.Sleep();
  return true;
}

// Each number is how many are lacking. With 5 tools needed and 10 held, 5 + 12 - 10 = 7 are made,
// or as many as can be paid for. If nothing of a kind can be made, the next kind gets its turn.
bool Quartermaster::Restock() {
  const std::pair<eItemSubType, int> wants[] = {
      {eItemSubType::RepairTool, Outfitter::ToolsNeeded() + SpareTools - Repairs::ToolsHeld()},
      {eItemSubType::HealingTool, KitsLacking()},
      {eItemSubType::Grenade, PlayData::SquadInst().GrenadeRemain() / 2},
  };
  for (const auto& [kind, lacking] : wants)
    if (const ProductionInfo* const recipe = lacking > 0 ? SupplyOf(kind) : nullptr)
      return crafter_.Make(*recipe, std::min(lacking, TimesAffordable(*recipe))), true;

  // Meals stand in for kits, so this is reached with kits lacking only if none can be made.
  const CookingInfo* const dish = BestDish();
  if (!dish || KitsLacking() <= 0) return false;
  crafter_.Cook(*dish, std::min(MealsAtOnce, COOKING_INFO::GetMakeCount(*dish)));
  return true;
}

// A facility that is too dear or not there is skipped and doesn't hold up those after it.
bool Quartermaster::Build() {
  for (const std::string& npcID : Facilities)
    if (CanSpare(PriceOfNextGrade(npcID)) && StandsAtHome(npcID)) return crafter_.Raise(npcID), true;
  return false;
}

// Weapons are improved up to level 5 and no further, a level at a time, in the order of the squad.
bool Quartermaster::Improve() {
  for (const TeamChar* const member : See::Squad()) {
    const auto gun = Gear::WeaponOf(*member);
    const ItemUpgradeInfo* const step = ITEM_UPGRADE_INFO::Get(gun->Data()->ItemUpgradeID(), gun->Upgrade() + 1);
    if (step && gun->Upgrade() < HighestImprovement && CanSpare(ITEM_UPGRADE_INFO::GetMaterials(*step, false)))
      return outfitter_.Improve(gun), true;
  }
  return false;
}

// Nothing is stored while more than 16 places are free.
bool Quartermaster::Store() {
  auto goods = Gear::InBag();
  std::erase_if(goods, [](const auto& item) {
    return item->Type() != eItemType::Material && item->Type() != eItemType::CookingMaterial;
  });
  const int day = USER::Data().World.Day;
  if (Outfitter::FreePlaces() > CrowdedBag || goods.empty() || fullOnDay_ == day) return false;
  // The answer is true even if the storage was full. Without the day kept here, `DoChore` would
  // come back to it on every call and never get to `Discard`.
  if (!crafter_.Store(goods)) fullOnDay_ = day;
  return true;
}

}  // namespace Autoplay
