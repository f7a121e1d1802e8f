/*
 * Makes the player use up whatever the story has just opened before he goes on with his mission.
 * For each new mission `Plan` queues deeds: repairs, now and then housework, then the clearing of
 * maps. `BeforeTurn` works on the first deed in the queue and ends the turn by throwing
 * `Interrupted`, so a long deed is spread over many turns and is called again from its beginning
 * each time. Every deed therefore has to cope with being restarted.
 */
#include <deque>

#include "combat/rules/Inventory.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "screens/facilities/parts/Offer.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/trouble/Trouble.h"
#include "world/map/BgManager.h"

namespace Autoplay {

namespace {

constexpr float HealsBelow = 0.7f;
constexpr int MostAttempts = 400;  // Each gate and each fight on the way ends one.

// A player who has gathered for long enough could pay anything, so this one is spared the gathering.
void Afford(const ItemCounts& price) {
  // Only what is lacking is added: for a price of 10 with 4 held it adds 6, and with 10 or more
  // held nothing.
  for (const auto& [itemID, count] : price)
    if (const int lacking = count - Offer::Held(itemID); lacking > 0) GameUtil::AddItem(itemID, lacking, 0, 0);
}

// Whenever the story has opened something, he uses it up before he turns to his mission: he clears each new map, and in
// the basecamp he does what later missions will ask for.
class Hurrying final : public Trouble {
 public:
  using Trouble::Trouble;

  void BeforeTurn() override {
    const eWorldMode mode = See::Map().ZoneData->WorldMode;
    if (mode == eWorldMode::WorldMission || mode == eWorldMode::Challenge) return;
    // While deeds are left the mission isn't marked as planned, so its plan is made later, once
    // the queue is empty.
    if (deeds_.empty() && planned_.insert(MissionID()).second) Plan();
    if (deeds_.empty()) return;
    if (KeepFit()) throw Interrupted();
    Deed& deed = deeds_.front();
    try {
      // At the 400th attempt `GoOn` isn't called any more and the deed is given up. `Interrupted`
      // must not derive from `std::runtime_error`, or the handler below would drop each deed after
      // its first attempt.
      if (++deed.Attempts < MostAttempts && deed.GoOn()) throw Interrupted();
      stage_.Note(deed.Attempts < MostAttempts ? deed.Name : "given up");
    } catch (const std::runtime_error& refusal) {
      me_.Log.Note(refusal.what());
      stage_.Note("refused");
    }
    deeds_.pop_front();
    throw Interrupted();
  }

 private:
  struct Deed {
    std::string Name;
    std::function<bool()> GoOn;  // The answer is false when it is done.
    int Attempts = 0;
  };

  // He is hasty, not reckless.
  bool KeepFit() {
    if (me_.Heal.TreatInjured() || me_.Heal.HealBelow(HealsBelow)) return true;
    if (!See::HasEnded("M0000-1")) return false;
    if (me_.Outfit.Equip() || me_.Outfit.Repair()) return true;
    if (See::IsAtHome()) return me_.Outfit.TakeApart() || me_.Supply.DoChore();
    if (!See::IsAway() && me_.Supply.WantsHome()) RushTo(Flights::Home());
    return false;
  }

  void Plan() {
    const std::vector<std::string> maps = Chart::OnFoot(See::MapID());
    for (const std::string& id : maps)
      for (const ZoneNpcSpawnData& npc : MapData::Load(id)->SpawnNpcs)
        if (Chart::HasNPC(id, npc.ID) && USER::GetNPCGrade(npc.ID) == 0 && CanBeRepaired(npc.ID) &&
            planned_.insert(npc.ID).second)
          Once("repaired early", [this, id = npc.ID] { Repair(id); });
    // Before the fall, housework is planned only when the count of marked ids is a multiple of
    // four: with 8 it is, with 9 it isn't. The mission and the machines just added count, but the
    // maps below don't yet.
    if (USER::Tutorial().IsAfterFall() || planned_.size() % 4 == 0) PlanHousework();
    for (const std::string& id : maps | std::views::reverse)
      if (planned_.insert(id).second) deeds_.push_back({"map cleared early", [this, id] { return Clear(id); }});
  }

  void PlanHousework() {
    Once("cooked early", [this] {
      const CookingInfo& dish = *COOKING_INFO::GetList().front();
      RushToNPC("2002");
      // Only if there is no best dish are the materials of the first one in the list provided.
      // Then the choice is made again.
      if (!Quartermaster::BestDish()) Afford(COOKING_INFO::GetMaterials(dish, 1));
      const CookingInfo& best = *Quartermaster::BestDish();
      me_.Craft.Cook(best, COOKING_INFO::GetMakeCount(best));
    });
    for (const eItemType type : {eItemType::Weapon, eItemType::Grenade})
      Once("made early", [this, type] { Make(type); });
    Once("taken apart early", [this] { me_.Outfit.TakeApart(); });
    Once("slept early", [this] { me_.Craft.Sleep(); });
  }

  // The wrapper answers false after one full run. If the deed throws `Interrupted` on the way,
  // that answer isn't reached, so the deed stays in the queue and runs again.
  void Once(std::string name, std::function<void()> deed) {
    deeds_.push_back({std::move(name), [deed = std::move(deed)] { return deed(), false; }});
  }

  static bool CanBeRepaired(const std::string& npcID) {
    const NPCUpgradeInfo* const repair = NPC_UPGRADE_INFO::Get(npcID, 0);
    return repair && NPC_UPGRADE_INFO::ConfirmStory(*repair);
  }

  void Repair(const std::string& npcID) {
    // The machine may have been raised since the deed was planned.
    if (USER::GetNPCGrade(npcID) > 0) return;
    RushToNPC(npcID);
    Afford(NPC_UPGRADE_INFO::GetMaterials(*NPC_UPGRADE_INFO::Get(npcID, 0)));
    me_.Craft.Raise(npcID);
  }

  void Make(eItemType type) {
    RushToNPC(GameType::NPC_PRODUCT);
    for (const ProductionInfo& recipe : PRODUCTION_INFO::Rows()) {
      if (recipe.IsOnlyDisassemble || ITEM_INFO::GetItemType(recipe.ProductItemID()) != type) continue;
      Afford(PRODUCTION_INFO::GetMaterials(recipe, false, 1));
      // One piece is enough: the first recipe of this type that isn't only for taking apart ends
      // the search.
      return me_.Craft.Make(recipe);
    }
  }

  // This is like the traveller's `BeOn`, but he walks past everything on his way, even the first-aid kit.
  void RushTo(const std::string& mapID) {
    if (See::MapID() == mapID) return;
    const std::string next = Chart::NextOnFoot(See::MapID(), mapID);
    next.empty() ? me_.Travel.BeOn(mapID) : me_.Travel.Pass(next);
    // Whoever calls this gets past it only on the right map. Each turn covers one stretch of the
    // way and then the deed starts again.
    throw Interrupted();
  }

  void RushToNPC(std::string_view npcID) {
    const std::string mapID = Chart::Nearest([&](const MapData& map) { return Chart::HasNPC(map.ID, npcID); });
    // If no map with this NPC is found, the ordinary way of travelling has to do.
    mapID.empty() ? me_.Travel.BeWith(npcID) : RushTo(mapID);
  }

  bool Clear(const std::string& mapID) {
    RushTo(mapID);
    // Each call does one thing, the first that there is in this order. False means that nothing of
    // the kind is left, and so the map is cleared.
    return me_.Explore.Hunt([](const MonsterInfo&) { return true; }) || me_.Explore.OpenDoor() || me_.Explore.Glean() ||
           Greet();
  }

  bool Greet() {
    // Besides having news, the NPC has to be present on the map now.
    for (const ZoneNpcSpawnData& npc : See::Map().CurMapData->SpawnNpcs)
      if (Chart::HasNews(npc.ID) && See::Map().GetNPC(npc.ID)) return me_.Walk.Visit(npc.ID), true;
    return false;
  }

  Player& me_ = stage_.Victim;
  std::deque<Deed> deeds_;
  std::set<std::string> planned_;  // These are ids of missions, maps and machines.
};

}  // namespace

std::unique_ptr<Trouble> Trouble::Haste(Stage& stage) { return std::make_unique<Hurrying>(stage); }

}  // namespace Autoplay
