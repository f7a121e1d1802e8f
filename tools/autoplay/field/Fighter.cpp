/*
 * Fights until no opponent is left, the squad can't act, or the fight proves vain. Each round
 * lists the opponents anew, settles whom to go for, sets the trigger, may use heavy arms, a skill
 * and a remedy, and then steers until the round's time is up. `quarry_` is whom the leader walks
 * to and lasts for one fight, while `givenUp_` outlasts it and keeps hopeless foes out of later
 * ones.
 */
#include "tools/autoplay/field/Fighter.h"

#include "combat/registry/CharManager.h"
#include "core/text/Format.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/FormationInfo.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIItemTacticalBtn.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/windows/UIFillButton.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Medic.h"
#include "tools/autoplay/story/Logbook.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace Autoplay {

namespace {

constexpr double ReactionTime = 0.25, InVain = 6, Patience = 25;
constexpr float Earshot = 11, HealsBelow = 0.45f, SkillHealsBelow = 0.6f;
constexpr size_t Crowd = 4;
constexpr float NearestThrow = 3, FarthestThrow = 6;

bool IsHardFight(const std::vector<EnemyChar*>& foes) {
  return foes.size() >= Crowd ||
         std::ranges::any_of(foes, [](const EnemyChar* foe) { return foe->MonsterType() != eMonsterType::Normal; });
}

// `Headway` notices whether any foe has less health than he has had before in this fight.
class Headway {
 public:
  // The first sight of a foe only records his health. If he is seen with 100, 80, 90 and 85, only
  // the 80 is headway, because healing doesn't raise the least value.
  bool IsMade(const std::vector<EnemyChar*>& foes) {
    bool isMade = false;
    for (const EnemyChar* const foe : foes) {
      int& least = least_.try_emplace(foe->Id, foe->HP).first->second;
      isMade |= foe->HP < std::exchange(least, std::min(least, foe->HP));
    }
    return isMade;
  }

 private:
  std::map<int64_t, int> least_;
};

}  // namespace

bool Fighter::HasGivenUp(const EnemyChar& foe) const {
  return std::ranges::any_of(givenUp_, [&](const auto& other) { return other.Get() == &foe; });
}

std::vector<EnemyChar*> Fighter::Opponents() const {
  std::vector<EnemyChar*> foes;
  const CharManager& chars = CharManager::Inst();
  for (BaseChar* const each : chars.CharList) {
    // Characters that aren't being updated are passed over, except for the quarry, which must not
    // drop out of the list while the leader walks to it.
    if (!each || (!each->IsUpdate && each != quarry_.Get()) || !each->IsEnemy() || !CharManager::ConfirmFind(each))
      continue;
    // The distance limits only those who attack of their own accord. The leader's target and the
    // quarry count however far away they are.
    const bool attacks = each->CurState == BaseChar::eState::Battle && See::DistanceTo(*each) < Earshot;
    auto* const foe = static_cast<EnemyChar*>(each);
    if ((attacks || See::Leader().Target.Get() == foe || quarry_.Get() == foe) && !HasGivenUp(*foe))
      foes.push_back(foe);
  }
  return foes;
}

void Fighter::Fight() {
  std::erase_if(givenUp_, [](const auto& foe) { return !foe; });
  Footwork footwork(habits_);
  // A foe who dies at one blow leaves the list without ever showing less health, so kills count as
  // headway too.
  int kills = logbook_.Now.Kills;
  Trail trail;
  double lastHit = See::Clock(), lastGround = lastHit;
  for (Headway headway; See::CanAct();) {
    const std::vector<EnemyChar*> foes = Opponents();
    if (foes.empty()) break;
    // The game aims at the nearest, whatever the player would like.
    EnemyChar& target = **std::ranges::min_element(foes, {}, [](EnemyChar* foe) { return See::DistanceTo(*foe); });
    // The quarry stays the same on the way even if another foe comes nearer, or the leader would
    // waver between two. He changes only when the quarry is dead or the nearest foe is already in
    // range.
    if (!quarry_ || !quarry_->IsLive() || Footwork::IsInRange(target, See::Here())) quarry_ = &target;
    if (headway.IsMade(foes) || std::exchange(kills, logbook_.Now.Kills) != logbook_.Now.Kills) lastHit = See::Clock();
    if (trail.IsNew(See::Here())) lastGround = See::Clock();
    // Both limits must have passed. With the last hit at 10 and the last new ground at 30, the
    // fight is vain after max(35, 36) = 36 seconds.
    if (See::Clock() > std::max(lastHit + Patience, lastGround + InVain)) {
      givenUp_.push_back(quarry_);
      const Vec2 at = See::PlaceOf(*quarry_);
      logbook_.Complain(Format("{0} at {1:F1},{2:F1} can't be hit", quarry_->CharID(), at.x, at.y));
      break;
    }

    // After 6 seconds without headway the footwork is told to close in, long before the fight is
    // given up.
    footwork.ClosesIn = See::Clock() > lastHit + InVain;
    footwork.Choose(*quarry_, foes);
    const bool fires = See::Leader().IsValidTarget() && Footwork::IsInRange(target, See::Here());
    // This is also called with false, so that the trigger is released when the target is out of
    // range.
    hands_.Fire(fires);
    // The time is taken before arms and skills are used, so what they need comes off the steering
    // and doesn't lengthen the round.
    const double next = See::Clock() + ReactionTime;
    if (fires) UseHeavyArms(target, foes);
    // The opponents are listed again because heavy arms may have changed who is left.
    if (fires && See::CanAct()) UseSkills(Opponents());
    if (See::CanAct()) medic_.HealBelow(HealsBelow);
    while (See::CanAct() && See::Clock() < next) hands_.Steer(footwork.Tilt());
  }
  quarry_ = nullptr;
  hands_.LetGo();
  if (See::CanAct() && !See::Leader().IsFullMag()) hands_.Press(Key::Reload);
}

void Fighter::UseSkills(const std::vector<EnemyChar*>& foes) {
  const auto isHurt = [](const TeamChar* member) { return member->IsLive() && member->HPRate() < SkillHealsBelow; };
  constexpr Key keys[] = {Key::Skill1, Key::Skill2, Key::Skill3, Key::Skill4};
  for (size_t slot = 0; const UIItemControlTeam* const card : UIWindowControl::This()->ItemTeams) {
    // The slot advances for each card, even one that is skipped below, so that keys and cards stay
    // in step. There must be no more than four cards.
    const Key key = keys[slot++];
    const TeamChar* const member = card->MyChar;
    if (!member || !member->IsLive() || member->IsSturn() || card->ActiveSkillBtn->IsFilling()) continue;
    const ActiveSkillInfo* const skill = ACTIVE_SKILL_INFO::Get(member->ActiveSkillID());
    if (!skill) continue;
    // A skill that costs an item needs one for each member of the squad, and only what is in the
    // inventory counts.
    const bool isPaid =
        skill->RecoveryItemID.Empty() ||
        USER::Inventory().GetTotalCount(skill->RecoveryItemID(), eStorageType::Inventory) >= std::ssize(See::Squad());
    // Healing waits until at least two members are below 60 percent, and other skills are saved
    // for a hard fight. The first skill that passes ends the call.
    const bool helps = skill->IsRecovery ? std::ranges::count_if(See::Squad(), isHurt) > 1 : IsHardFight(foes);
    if (isPaid && helps) return hands_.Press(key);
  }
}

// At most one of these is used per round, in the order grenade, tactical call, massed fire.
void Fighter::UseHeavyArms(const EnemyChar& target, const std::vector<EnemyChar*>& foes) {
  if (!IsHardFight(foes)) return;
  const UIWindowControl& controls = *UIWindowControl::This();
  const float distance = See::DistanceTo(target);
  if (PlayData::SquadInst().GrenadeCur() > 0 && !controls.GrenadeBtn->IsFilling() && distance > NearestThrow &&
      distance < FarthestThrow)
    return hands_.Press(Key::Throw);

  // Tactical calls are for outdoors only. Those of the Citadel category need no charge.
  for (const UIItemTacticalBtn* const call : controls.Tacticals)
    if (call->Host().Live() && !call->FillBtn->IsFilling() && !See::Map().IsInside() &&
        (call->MapCategory == eMapCategory::Citadel || call->UserData->TW_Charge() > 0))
      return hands_.Flick(*call->FillBtn);

  const auto points = USER::Data().Combat.GetCP("2001");
  const bool isCharged = points && points->Value >= static_cast<float>(points->Max());
  if (isCharged && controls.MassedFireBtn->Host().Live() && !controls.MassedFireBtn->IsFilling())
    hands_.Flick(*controls.MassedFireBtn);
}

}  // namespace Autoplay
