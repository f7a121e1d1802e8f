/*
 * Draws random events from a table, lets them happen to random members and checks the squad's
 * state after each one. `Events` holds a name for the report and a function for each event; the
 * one-argument `ExpectOrder` checks a member by himself, and the other one checks him within the
 * squad, together with the objects that must match it. All draws come from one generator, so the
 * same `--gtest_random_seed` gives the same numbers again. The names are gathered into a story
 * that is printed on failure.
 */
#include <random>

#include "combat/character/InjuryObj.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetManager.h"
#include "combat/rules/Squad.h"
#include "data/squad/FormationInfo.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/AimDialog.h"
#include "hud/dialogs/TeamDialog.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "screens/squad/UIWindowFormationChange.h"
#include "tests/play/ArenaFixture.h"
#include "world/map/BgManager.h"

// Much can happen to a squad at once: one goes down while another changes his weapon, a third is relieved and the
// leader climbs into the walker. Here it happens at random, and the squad has to be in order after each event.
class SquadLife : public ArenaFixture {
 protected:
  struct Event {
    std::string_view Name;
    // It is a plain function pointer, so the lambdas can't capture; they reach the fixture through
    // the first parameter.
    void (*Happen)(SquadLife&, TeamChar& one);  // Nothing happens if it can't just now.
  };
  static const Event Events[];

  // `count` must be above 0, and the answer lies between 0 and `count` - 1. The standard fixes
  // what `mt19937` yields but not what its distributions make of it, so the remainder gives the
  // same story with every library.
  int Draw(int count) { return static_cast<int>(chance_() % static_cast<uint32_t>(count)); }
  static std::vector<Ref<TeamChar>>& Teams() { return CharManager::Inst().Teams; }

  void ExpectOrder();
  void ExpectOrder(TeamChar& c);

 private:
  std::mt19937 chance_{static_cast<uint32_t>(GTEST_FLAG_GET(random_seed))};  // Another seed tells another story.
};

const SquadLife::Event SquadLife::Events[] = {
    {"is shot down",
     [](SquadLife&, TeamChar& one) {
       if (!one.IsLeader()) one.OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
     }},
    {"is treated",
     [](SquadLife&, TeamChar& one) {
       if (one.Injury) one.Injury->OnRevive();
     }},
    {"is stunned", [](SquadLife&, TeamChar& one) { one.AddBuff("SHOVED", "", 2, 0, 0, 0); }},
    {"changes his weapon",
     [](SquadLife&, TeamChar& one) {
       if (one.GetItem(eItemType::Weapon, 1)) one.SwapWeapon(0);
     }},
    {"gives up his second weapon",
     [](SquadLife&, TeamChar& one) {
       // This copy keeps hold of the item while it is taken from him.
       const SharedItem second = one.GetItem(eItemType::Weapon, 1);
       if (!second) return;
       one.UnequipItem(second, true);
       // The slot in his hand may be the one just emptied, so he goes back to the first.
       if (one.CurWeaponSlot() == 1) one.SwapWeapon(0);
     }},
    {"loses his shield",
     [](SquadLife&, TeamChar& one) {
       if (one.Shield) one.BreakShield();
     }},
    {"uses his skill", [](SquadLife&, TeamChar& one) { one.PlayActiveSkill(1); }},
    {"takes the lead",
     [](SquadLife&, TeamChar& one) {
       if (!one.IsLeader() && !GameUtil::IsRidingGoliath())
         UIWindowManager::Find<UIWindowFormationChange>()->OnChangeLeader(one.CharID());
     }},
    {"goes home",
     [](SquadLife&, TeamChar& one) {
       if (!one.IsLeader()) GameUtil::SendBaseCamp(&one);
     }},
    {"is relieved or joined",
     [](SquadLife& life, TeamChar& one) {
       // The IDs run from 10001 to 10007. Whoever is in the team already is passed over; others
       // fill a free place, or take that of `one` when there are four.
       const std::string newcomer = std::to_string(10001 + life.Draw(7));
       if (USER::GetTeamSlot(newcomer) > 0) return;
       if (Teams().size() < 4)
         GameUtil::AddTeam(USER::GetChar(newcomer));
       else
         UIWindowManager::Find<UIWindowFormationChange>()->OnChangeMember(newcomer, one.CharID());
     }},
    {"sees the leader use the walker",
     [](SquadLife&, TeamChar&) {
       // The same event gets her in and out again, so nobody mounts twice.
       if (GameUtil::IsRidingGoliath()) return GameUtil::QuitGoliath(false);
       const Vec3 pos = CharManager::LeaderPos();
       BgManager::Inst().SpawnNPC("3101", pos.x, pos.y, true);
       // The walker is spawned first, so that there is saved data to fetch. Its health and place
       // are then set, whatever an earlier ride left in them.
       const Saved<UserGoliathNPC> walker = USER::GetGoliathNPC("3101", true);
       walker->HP = 500;
       walker->Pos = pos;
       GameUtil::RideGoliath(walker);
     }},
    {"hears an order",
     [](SquadLife& life, TeamChar&) {
       CharManager::Inst().PlayFormation(FORMATION_INFO::Get(life.Draw(2) ? "2001" : "2002"));
     }},
    {"sees a foe",
     [](SquadLife& life, TeamChar&) {
       // The foe appears at -6 to 5 across and -3 to 2 up from the middle.
       Arena::AddFoe(life.Draw(2) ? BurrID : ClerkID, {life.Draw(12) - 6.f, life.Draw(6) - 3.f});
     }},
    {"sees the foes vanish", [](SquadLife&, TeamChar&) { CharManager::ClearAllEnemys(); }},
    {"fires or stops", [](SquadLife& life, TeamChar&) { UIWindowControl::This()->IsPressShoot = life.Draw(2); }},
    {"reloads", [](SquadLife&, TeamChar&) { UIWindowControl::This()->OnReload(); }},
    {"walks on or stops", [](SquadLife& life, TeamChar&) { life.Game.Stick({life.Draw(3) - 1.f, 0}); }},
};

void SquadLife::ExpectOrder(TeamChar& c) {
  const bool leads = &c == &Leader();
  EXPECT_EQ(c.IsLeader(), leads);
  EXPECT_EQ(static_cast<bool>(c.UnderAttack), leads);
  EXPECT_EQ(c.FollowOwner, leads ? nullptr : &Leader());
  EXPECT_EQ(c.AimDialog->Host().Active(), leads);
  EXPECT_EQ(c.TeamDialog->Host().Active(), c.IsLive());
  EXPECT_EQ(c.IsInjury(), !c.IsLive());
  EXPECT_LE(c.HP, c.MaxHP);
  // One round above the magazine's size is allowed.
  EXPECT_LE(c.CurAmmo(), c.MaxAmmo() + 1);
  // The rest compares him with his own saved health and weapons, which don't apply while he rides.
  if (c.IsRidingGoliath()) return;

  EXPECT_EQ(c.UserCharData->HP, c.HP);
  EXPECT_EQ(c.MainFireData->Item, c.GetItem(eItemType::Weapon, c.CurWeaponSlot()));
  EXPECT_EQ(c.Shield != nullptr, c.IsEquiped(eItemType::Shield, c.CurWeaponSlot()));
  EXPECT_FALSE(c.lsChangedAnimCategory()) << "he holds his weapon as if it were another";
}

void SquadLife::ExpectOrder() {
  int slot = 0;
  size_t injured = 0;
  for (TeamChar* const member : Teams()) {
    SCOPED_TRACE(member->CharID());
    // The slots count from 1 in the order of the list, without gaps or doubles, whoever has come
    // or gone.
    EXPECT_EQ(member->TeamSlot(), ++slot);
    ExpectOrder(*member);
    injured += member->IsInjury();
  }
  // An injury object too many means that one outlived its owner's treatment or departure; one too
  // few, that somebody can't be treated.
  EXPECT_EQ(ObjectManager::Node()->GetAllBelow<InjuryObj>(false).size(), injured);
  EXPECT_EQ(TargetManager::Inst().Datas.size(), Leader().Target ? 1 : 0);
}

TEST_F(SquadLife, StaysInOrderWhateverHappens) {
  Begin("facility 3101 1; join 10002 10003 10004; equip 10001 14001 1; equip 10002 12001 1; equip 10003 14001 1");
  // These three aren't in the first team, and have to be unlocked before they can be drawn as
  // newcomers.
  for (const char* const id : {"10005", "10006", "10007"}) GameUtil::UnlockChar(id);
  std::string story;
  // It stops at the first failure, so the last line of the story is the event that broke the
  // order.
  for (int i = 0; i < 500 && !HasFailure(); ++i) {
    TeamChar& one = *Teams()[static_cast<size_t>(Draw(static_cast<int>(Teams().size())))];
    const Event& event = Events[Draw(std::size(Events))];
    // This is written before the event, which may send `one` away.
    story += "\n" + one.CharID() + " " + std::string(event.Name);
    event.Happen(*this, one);
    // Two times out of three the next event follows after 0.05 seconds, while this one is still
    // under way; otherwise it has a second to play out.
    Game.Pass(Draw(3) ? 0.05 : 1);
    // Foes may bring the leader down. She is revived before the check, so that the story can go
    // on.
    if (WorldMain::Inst().GameOverState == eGameOverState::Start) WorldMain::Inst().Revival();
    ExpectOrder();
  }
  if (HasFailure()) ADD_FAILURE() << "This is what happened:" << story;
}
