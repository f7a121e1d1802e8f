/*
 * Checks that a squad's summed bonus changes the matching game value in the right direction and by
 * the right amount. A hook replaces the real sum, so that one stat at a time can be switched on.
 * For every row of the table the value is measured first with a sum of zero and then with the
 * row's bonus, and the second reading must equal the first times Factor plus More. Some rows play
 * the action out and time it, others ask an object directly, and the helpers reset what a first
 * reading leaves behind.
 */
#include "combat/rules/Inventory.h"
#include "data/zones/ZoneInfo.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "flow/world/GameTimeManager.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/windows/UIFillButton.h"
#include "save/combat/Hooks.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "tests/Override.h"
#include "tests/data/EditRow.h"
#include "tests/play/ArenaFixture.h"
#include "units/support/Monster_PC_BigFoot.h"
#include "units/support/TeamTactical.h"
#include "world/finds/GatheringObject.h"
#include "world/finds/RandomEventManager.h"
#include "world/fog/FogManager.h"
#include "world/map/BgManager.h"

namespace {

using SquadBonuses = ArenaFixture;

// What all members together add to a stat of the squad. One sign too many, and a skill that was learned for many points
// would do harm.
TEST_F(SquadBonuses, EachHelpsByItsShare) {
  using enum eOptionType;
  // Static, so that the hook's lambda can read them without a capture. Stats other than the one
  // under test get 0.
  static eOptionType type;
  static float bonus;
  const Override sums(Hooks::TeamValue, [](eOptionType asked, bool) { return asked == type ? bonus : 0; });
  Begin("facility 3002; facility 2010; give 40001 9; give 43001 9");
  Script(Game).Run("fit 10001 31203");

  const auto countOf = [&](std::string_view key, UIControlFillButton& btn) {
    Game.Tap(key);
    const float seconds = btn.RemainTime();
    // Without the reset the first reading's cooldown would still block the second tap.
    btn.ResetFill();
    return seconds;
  };
  const auto until = [&](const std::function<bool()>& isOver) {
    const double start = Time::Now();
    Game.Until("it is over", isOver);
    return static_cast<float>(Time::Now() - start);
  };
  // Both readings have to start alike, so a recovery still under way is ended and the health is
  // set anew before the meal.
  const auto eat = [&] {
    Leader().EndRecovery();
    Leader().ChangeHP(1, true);
    GameUtil::UseCharItem(&Leader(), "43001", 0, false);
  };
  UIWindowControl& window = *UIWindowControl::This();
  const auto& mule = dynamic_cast<Monster_PC_BigFoot&>(*CharManager::Inst().GetDroneBF());

  Edit(BgManager::Inst().ZoneData).ActiveREventTime = true;

  const struct {
    eOptionType Type;
    // With 0.25 on a cooldown, 20 seconds must become 20 * 0.75 + 0 = 15, while Bigfoot's defence
    // gains a flat 0.25.
    float Bonus, Factor, More;  // This is what becomes of the value.
    std::function<float()> Value;
  } bonuses[] = {
      {HGCoolTime, 0.25f, 0.75f, 0, [&] { return countOf("grenadeBtn", *window.GrenadeBtn); }},
      {GLCoolTime, 0.25f, 0.75f, 0, [&] { return countOf("gLBtn", *window.GLBtn); }},
      {SquadSkillCoolTime, 0.25f, 0.75f, 0,
       [&] {
         Game.Tap(Key::Skill1);
         window.ItemTeams[0]->ActiveSkillBtn->ResetFill();
         // The exchange reads the end of the cooldown and clears it in one go, so the skill is
         // ready for the next reading.
         return static_cast<float>(std::exchange(Leader().ActiveSkill().EndTime, 0) - GameTimeManager::totalTime());
       }},
      {SquadFoodBuff, 0.25f, 1.25f, 0,
       [&] { return eat(), USER::Data().BuffList.Find(&UserBuff::ID, "SOUP")->Value1; }},
      {SquadRecoveryRate, 0.25f, 0.75f, 0, [&] { return eat(), until([] { return !Leader().IsHealing(); }); }},
      {GatheringSpeed, 0.25f, 0.75f, 0, [] { return GatheringObject().GatheringTime(); }},
      {MinimapDiscovery, 0.25f, 1.25f, 0, [] { return FogManager::Inst().DiscoveryLen; }},
      {BigfootDamageBonus, 0.25f, 1, 0.25f, [&] { return mule.GetDamageBonus(); }},
      {BigfootDefense, 0.25f, 1, 0.25f, [&] { return mule.GetDefense(); }},
      {AttackHeliDuration, 5, 1, 5,
       [&] {
         const LifeRef<TeamTactical> gunship = CharManager::Inst().CreateTactical(USER::GetNPC("2010", false));
         return until([&] { return gunship->IsDespawn; });
       }},
      // Of the minutes until the next crate, the first five are always waited for.
      {FindSupplies, 0.5f, 0.7f, 0,
       [] {
         // The same seed gives both readings the same random draw, so only the bonus can make them
         // differ.
         Random::Seed(1);
         USER::REvent() = {};
         RandomEventManager::Inst().PlayTimer();
         // Taking off the fixed 300 seconds leaves the part that the bonus shortens: of 600
         // seconds, 300 remain and become 210.
         return USER::REvent().RemainTime - 300;
       }},
  };
  for (const auto& [stat, share, factor, more, value] : bonuses) {
    const auto valueWith = [&](float sum) {
      type = stat;
      bonus = sum;
      // The sums are taken up here, so this must come after type and bonus are set and before the
      // value is read.
      CharManager::Inst().UpdateTeamOption();
      return value();
    };
    const float expected = valueWith(0) * factor + more;
    // Two percent of tolerance leaves room for durations that are measured in whole frames.
    EXPECT_NEAR(valueWith(share), expected, 0.02f * expected) << NameOf(stat);
  }
}

}  // namespace
