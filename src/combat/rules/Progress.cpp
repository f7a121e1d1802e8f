/*
 * Shares out experience and weapon mastery, and handles the combat points and what they are spent
 * on. Gains are worked out per character, rounded down and skipped at zero, and the save reports a
 * rise through a callback. Each callback may open its own display, but the sound waits until the
 * loop is over, so several rises at once are heard as one.
 */
#include "combat/rules/Progress.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "data/squad/FormationInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/MasteryUpDialog.h"
#include "presentation/effects/EffectCtrl.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "units/support/TeamDrone.h"

namespace {

constexpr float BasecampShare = 0.8f;  // Those who stay behind learn this share of what the squad does.

int Scaled(int exp, float factor) { return static_cast<int>(std::floor(factor * static_cast<float>(exp))); }

void UpdateCPDisplay() {
  if (auto* const control = UIWindowControl::This()) control->UpdateCP();
}

}  // namespace

void GameUtil::AddExp(int exp) {
  const CharManager& chars = CharManager::Inst();
  const float squadBonus = chars.GetTeamValue(eOptionType::SquadEXP, false);
  bool levelUp = false;
  for (const Saved<UserChar>& c : USER::Data().CharList.All()) {
    const TeamChar* const member = chars.GetTeamChar(c->CharID);
    // Slot 0 means that he isn't in the squad: of 50 points he gets 40. A member with a ratio of
    // 0.25 and a squad bonus of 0.25 gets 75. A single point at the basecamp is rounded down to
    // nothing.
    int gain = c->TeamSlot == 0 ? Scaled(exp, BasecampShare) : exp;
    if (member) gain = Scaled(gain, 1 + member->GetExpRatio() + squadBonus);
    if (gain <= 0) continue;
    EffectCtrl::AddExp(member, gain);
    // The callback refers to local variables, so it must not be kept beyond this call.
    c->SetExp(gain, [&](int) {
      // Whoever stays behind rises without display or sound.
      if (c->TeamSlot <= 0) return;
      if (auto* const control = UIWindowControl::This()) control->PlayLevelUp(c->CharID);
      levelUp = true;
    });
  }
  if (levelUp) SoundManager::Inst().PlaySound("S_UI_LV_UP");
}

void GameUtil::AddMasteryExp(int exp) {
  bool masteryUp = false;
  for (TeamChar* const member : CharManager::Inst().Teams) {
    const WeaponInfo* const weapon = member->MainWeaponData();
    // Riding the Goliath teaches nothing about his own weapon, and without a main weapon there is
    // no mastery to raise.
    if (member->IsRidingGoliath() || !weapon) continue;
    UserChar& saved = *member->UserCharData;
    const int gain = Scaled(exp, member->GetValue(eOptionType::WeaponLvBonus) + saved.GetWMBonusRatio() + 1);
    if (gain <= 0) continue;
    saved.SetWMExp(weapon->MasteryID(), gain, [&](int) {
      // The member in the field follows the saved mastery at once, before the dialog is made from
      // him.
      member->UpdateWeaponLevel();
      MasteryUpDialog::Create(*member, weapon->WeaponID());
      masteryUp = true;
    });
  }
  if (masteryUp) SoundManager::Inst().PlaySound("S_UI_WEAPONLV_UP");
}

void GameUtil::AddCP(float cp) {
  USER::Data().Combat.AddCP(cp);
  UpdateCPDisplay();
}

void GameUtil::UseCP(const FormationInfo* data) {
  if (!data) return;
  USER::Data().Combat.UseCP(data->FormationID());
  CharManager::Inst().PlayFormation(data);
  // Comes after the points are spent, or the display would still show the old number.
  UpdateCPDisplay();
  Notice(data->FormationDECS());
}

void GameUtil::PlayMassedFire(float duration) {
  // Looks the leader up on each call, so the others follow a new leader if he changes while they
  // fire. Without a leader the direction is zero.
  const std::function<Vec3()> likeLeader = [] {
    TeamChar* const leader = CharManager::LeaderInst();
    return leader ? leader->GetAtkDir() : Vec3();
  };
  for (TeamChar* const member : CharManager::Inst().Teams)
    if (member->IsLive()) member->AtkLoop(duration, true, member->IsLeader() ? nullptr : likeLeader);
  if (TeamDrone* const walker = CharManager::Inst().GetDroneBF(); walker && walker->GetUseWeapon())
    walker->AtkLoop(duration, true, likeLeader);
}
