/*
 * Makes four kinds of mishap: the program ends, the leader is struck down, loose items are thrown
 * away, or the backpack is filled up. The first two strike after a frame that `Moments` picks. The
 * other two remember in `seen_` where they have struck, so that they don't strike twice on the
 * same occasion and the player can still get on.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "data/items/ItemInfo.h"
#include "flow/world/WorldMain.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Offer.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/trouble/Trouble.h"
#include "units/squad/TeamChar.h"
#include "world/interaction/InteractionManager.h"
#include "world/npcs/NPC.h"

namespace Autoplay {

namespace {

// A crash loses all since the last save. Quitting saves in the middle of whatever goes on, which can be worse.
class Crashing final : public Trouble {
 public:
  using Trouble::Trouble;

  void AfterFrame() override {
    if (!moments_.HasCome()) return;
    const bool saves = stage_.Chance.OneIn(2);
    // The situation has to be read before the program is ended, since it comes from the running
    // world.
    stage_.Note((saves ? "quit in a " : "crash in a ") + Moments::WhatGoesOn());
    saves ? stage_.Game.Quit() : stage_.Game.Kill();
    throw Interrupted();
  }

 private:
  Moments moments_{stage_.Chance, 1, 900};
};

class Falling final : public Trouble {
 public:
  using Trouble::Trouble;

  void AfterFrame() override {
    // These defeats say nothing of the squad's strength, so the player isn't to train because of them.
    if (std::exchange(hasStruck_, false) && stage_.Victim.Log.Now.GameOvers > 0) --stage_.Victim.Log.Now.GameOvers;
    // `HasCome` stands first because it has to be asked in each frame to keep track of time. A
    // moment that comes while the leader isn't in danger is lost.
    if (!moments_.HasCome() || !IsInDanger()) return;
    // After the blow this would answer "defeat", so it is asked before.
    const std::string during = Moments::WhatGoesOn();
    See::Leader().OnDamage(nullptr, nullptr, See::Leader().MaxHP * 10, eHitType::BodyT);
    // The damage is ten times the full health, 3000 for a leader with 300, but it counts as a
    // defeat only if the game over really starts.
    hasStruck_ = WorldMain::Inst().GameOverState == eGameOverState::Start;
    if (hasStruck_) stage_.Note("defeat in a " + during);
  }

 private:
  static bool IsInDanger() {
    const TeamChar* const leader = WorldMain::IsValid() ? CharManager::LeaderInst() : nullptr;
    return leader && leader->IsLive() && !Journey::KeepsSquad() && !UIWindow::TopWindow() && !See::IsAtHome();
  }

  Moments moments_{stage_.Chance, 2, 1800};
  bool hasStruck_ = false;
};

class Wasting final : public Trouble {
 public:
  using Trouble::Trouble;

  void BeforeTurn() override {
    const ItemCounts price = Errands::Price();
    const bool isAffordable = !price.empty() && Offer::CanPay(price);
    // A mission can be struck twice: once while its price can't be paid or there is none, and once
    // when it can be paid.
    if (!seen_.emplace(MissionID(), isAffordable).second) return;
    stage_.Note(isAffordable ? "a mission's price thrown away" : "everything thrown away");
    // The loop runs over a copy of the list, so destroying items doesn't disturb it. Items with an
    // owner, with parts, or without `IsDrop` stay.
    for (const auto& item : std::vector(USER::Inventory().Datas))
      if (!item->HasOwner() && item->Data()->IsDrop && USER::Inventory().GetParts(item->Key()).empty())
        GameUtil::DestroyItem(item);
    GameUtil::UpdateInventory();
  }

 private:
  std::set<std::pair<std::string, bool>> seen_;
};

class Cluttering final : public Trouble {
 public:
  using Trouble::Trouble;

  void BeforeTurn() override {
    if (USER::Tutorial().IsAfterFall() || !seen_.insert(MissionID()).second) return;
    Fill("a mission begun with a full backpack");
  }

  void AfterFrame() override {
    const InteractionObj* const near = See::CanAct() ? InteractionManager::Inst().NearObj.Get() : nullptr;
    const auto* const npc = near ? dynamic_cast<const NPC*>(near->Owner.Get()) : nullptr;
    // He may only have been passing by, on an errand for which he had room.
    if (!npc && See::CanAct() && std::exchange(isUnnoticed_, false)) throw Interrupted();
    // The insertion comes last, so an NPC without news isn't marked and can still be struck when
    // there is some.
    if (!npc || !Chart::HasNews(npc->GetNPCID()) || !seen_.insert(npc->GetNPCID()).second) return;
    Fill("a first talk with a full backpack");
    isUnnoticed_ = true;
  }

 private:
  void Fill(const std::string& occasion) {
    constexpr std::string_view Gloves = "23001";
    stage_.Note(occasion);
    // The free places are counted once, before the first pair goes in: 12 of them mean 12 calls.
    for (int free = Outfitter::FreePlaces(); free > 0; --free) GameUtil::AddItem(Gloves, 0, 0);
  }

  std::set<std::string> seen_;
  bool isUnnoticed_ = false;
};

}  // namespace

std::unique_ptr<Trouble> Trouble::Crashes(Stage& stage) { return std::make_unique<Crashing>(stage); }
std::unique_ptr<Trouble> Trouble::Defeats(Stage& stage) { return std::make_unique<Falling>(stage); }
std::unique_ptr<Trouble> Trouble::Waste(Stage& stage) { return std::make_unique<Wasting>(stage); }
std::unique_ptr<Trouble> Trouble::Clutter(Stage& stage) { return std::make_unique<Cluttering>(stage); }

}  // namespace Autoplay
