/*
 * Carries out the orders given through the control buttons: reloading, grenades, GL shots, two
 * orders to the whole squad, weapon changes and leaving a Goliath. An order usually checks its
 * conditions first, then starts the wait on its button through OnControlBtn, and acts last, so
 * that a refused order costs neither points nor time. The Update methods repaint buttons from the
 * saved data and the members' state. Reload and ammunition are polled in OnLateFrame instead, and
 * redrawn when they differ from what was last shown.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Progress.h"
#include "combat/rules/Squad.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/GameColor.h"
#include "data/squad/FormationInfo.h"
#include "data/texts/CommonInfo.h"
#include "engine/scene/Time.h"
#include "hud/control/UIItemControlTeamInventory.h"
#include "hud/control/UIItemFormationSetting.h"
#include "hud/control/UIItemTacticalBtn.h"
#include "hud/control/UIWindowControl.h"
#include "hud/popups/UIPopupProgress.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIFillButton.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/missions/MissionManager.h"

namespace {

// Cooldown values are looked up for squads up to this size; a larger squad uses the value for 4.
constexpr size_t LargestSquad = 4;
constexpr int WeaponsToChange = 2;

// Without data for the skill, the button keeps what it shows.
void ShowPoints(UIControlFillButton& btn, const FormationInfo* skill) {
  if (skill) btn.SetFillCount(USER::Data().Combat.GetCPValue(skill->FormationID()), skill->CombatPointMax());
}

}  // namespace

// One of the two orders to the whole squad that are paid for with combat points.
struct UIWindowControl::SquadSkill {
  const FormationInfo* Data;
  // Btn belongs to the order that is given. OtherBtn is covered for the same time.
  UIControlFillButton &Btn, &OtherBtn;
  std::string_view TitleText, LackText, ShoutText, Sound;
};

// True means that the wait has begun and the caller may act. While an earlier wait runs, the
// player is told the time left, and the callback is dropped.
bool UIWindowControl::OnControlBtn(UIControlFillButton& btn, float duration, std::function<void()> callback) {
  if (btn.IsFilling()) {
    GameUtil::NoticeCoolTime(btn.RemainTime());
    return false;
  }
  btn.StartFill(duration, std::move(callback));
  return true;
}

void UIWindowControl::EnableBtns(bool enabled) {
  for (const auto& btn : {ReloadBtn, GrenadeBtn, GLBtn, MassedFireBtn, SpeedBtn}) btn->EnableBtn(enabled);
  for (const auto& btn : Tacticals) btn->EnableBtn(enabled);
}

bool UIWindowControl::IsReload() { return LeaderInst() && LeaderInst()->IsReloadAI; }

// Force cancels the leader's reload first. Without it, a leader who is reloading just gets the
// remaining time as a notice.
void UIWindowControl::Reload(bool force) {
  if (force) StopReload();
  OnReload();
}

void UIWindowControl::OnReload() {
  TeamChar* const leader = LeaderInst();
  if (!leader) return;
  // With a full magazine, the order goes to the companions. This comes before the check for a
  // stunned leader, so he can still make them reload.
  if (leader->IsFullMag()) {
    if (!IsReload()) ReloadMembers();
    return;
  }
  if (GameUtil::ConfirmSturn(leader)) return;
  if (IsReload()) return GameUtil::NoticeCoolTime(static_cast<float>(leader->ReloadEndTime - Time::Now()));
  leader->ReloadAI(true);
}

void UIWindowControl::ReloadMembers() {
  for (TeamChar* const member : CharManager::Inst().Teams)
    if (member && !member->IsLeader() && !member->IsSturn() && !member->IsFullMag()) member->ReloadAI(true);
}

// Companions who are reloading go on.
void UIWindowControl::StopReload() {
  if (TeamChar* const leader = LeaderInst()) leader->CancelReloadAI();
}

void UIWindowControl::ShowReload() {
  const double end = IsReload() ? LeaderInst()->ReloadEndTime : 0;
  // The button is touched only when the end time changes, not in each frame, which would restart
  // its count over and over. An end of 0 stands for no reload.
  if (std::exchange(shownReload_, end) == end) return;
  if (end == 0) return EndReload();
  // The count may be picked up midway: with 2 seconds in whole and 1.5 left, it starts at 0.5 of
  // 2.
  const float whole = LeaderInst()->ReloadTime, left = static_cast<float>(end - Time::Now());
  ReloadBtn->StartFill(whole, nullptr);  // Only this form also dims the sign.
  ReloadBtn->StartFill(whole - left, whole);
}

void UIWindowControl::EndReload() { ReloadBtn->ResetFill(); }

void UIWindowControl::OnLateFrame() {
  UpdateAmmo();
  ShowReload();
}

void UIWindowControl::UpdateAmmo() {
  const TeamChar* const leader = LeaderInst();
  if (!leader) return;
  const int cur = leader->CurAmmo(), max = leader->MaxAmmo();
  // The exchange returns the old pair while shownAmmo_ already holds the new one, so equal means
  // that the text is still right.
  if (std::exchange(shownAmmo_, {cur, max}) == shownAmmo_) return;
  // Rounds beyond the magazine's size are shown apart: 35 in a magazine of 30 reads 30(+5)/30.
  AmmoText->Text =
      cur <= max ? Format("{0}/{1}", cur, max) : Format("{0}<color=#3498DBFF>(+{1})</color>/{2}", max, cur - max, max);
}

// The wait depends on the size of the squad: three entries in Teams read GrenadeCoolTime3, and six
// read GrenadeCoolTime4.
float UIWindowControl::GetGrenadeDuration() {
  const size_t members = std::min(CharManager::Inst().Teams.size(), LargestSquad);
  return COMMON_INFO::GetValue<float>(Format("GrenadeCoolTime{0}", members));
}

void UIWindowControl::OnGrenade() {
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  if (squad.GrenadeCur() <= 0) return NOTICE::Fail(STRING::Get("TXT_NOT_ENOUGH_GRENADE"));
  TeamChar* const thrower = CharManager::Inst().GetTeamCharByGrenade();
  if (!thrower) return NOTICE::Fail(STRING::Get("TXT_SYSMSG_HG_FAIL_01"));
  // HGCoolTime is the share by which the wait is shortened: 0.2 turns 10 seconds into 8. The wait
  // starts only when there is a grenade and somebody to throw it.
  if (!OnControlBtn(*GrenadeBtn, GetGrenadeDuration() * (1 - squad.HGCoolTime))) return;
  thrower->PlayAtkAnim(eAnimClipType::Throw);
  thrower->FireGrenade();
}

void UIWindowControl::UpdateGrenade() {
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  GrenadeText->Text = Format("{0}/{1}", squad.GrenadeCur(), squad.GrenadeMax);
}

// The key is built from GLCount, so OnGL turns away a count of 0 before it asks for the wait.
float UIWindowControl::GetGLDuration() {
  return COMMON_INFO::GetValue<float>(Format("GLCoolTime{0}", PlayData::SquadInst().GLCount));
}

void UIWindowControl::OnGL() {
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  // No notice is needed here, as UpdateGL hides the button at this count.
  if (squad.GLCount <= 0) return;
  TeamChar* const shooter = CharManager::Inst().GetTeamCharByGL();
  if (!shooter) return NOTICE::Fail(STRING::Get("TXT_SYSMSG_HG_FAIL_01"));
  if (!OnControlBtn(*GLBtn, GetGLDuration() * (1 - squad.GLCoolTime))) return;
  shooter->PlayAtkAnim(eAnimClipType::Shoot_GL);
  shooter->FireGL();
}

void UIWindowControl::UpdateGL() { Util::SetActive(GLBtn, PlayData::SquadInst().GLCount > 0); }

void UIWindowControl::OnMassedFire() {
  // The data can be read below without a test, because PlaySquadSkill returns false when it is
  // null.
  if (PlaySquadSkill({massedFireData_, *MassedFireBtn, *SpeedBtn, "TXT_MASSED_FIRE", "TXT_MASSED_FIRE_LACK_POINT",
                      "TXT_CHAR_CONVERGING_FIRE_01", "S_ASKILL_CFIRE"}))
    GameUtil::PlayMassedFire(massedFireData_->Duration);
}

void UIWindowControl::OnSpeed() {
  PlaySquadSkill({speedData_, *SpeedBtn, *MassedFireBtn, "TXT_SPEED_UP", "TXT_SPEED_UP_LACK_POINT",
                  "TXT_CHAR_FASTMOVING_01", "S_ASKILL_MOVEPAST"});
}

// Returns true only if the order was paid for and started. Data, leader, stun and points are
// checked before anything changes.
bool UIWindowControl::PlaySquadSkill(const SquadSkill& skill) {
  if (!skill.Data || !LeaderInst() || GameUtil::ConfirmSturn(LeaderInst())) return false;
  // The order needs the full amount: with a maximum of 100, 99 points are still refused.
  if (USER::Data().Combat.GetCPValue(skill.Data->FormationID()) < skill.Data->CombatPointMax()) {
    NOTICE::Fail(STRING::Get(skill.LackText));
    return false;
  }
  // The end of a count wipes the cover off its button, where it also shows the points that are missing.
  const auto showPoints = Bind(this, &UIWindowControl::UpdateCP);
  const float duration = skill.Data->Duration;
  // This must come before UseCP, or a press during the wait would cost points.
  if (!OnControlBtn(skill.Btn, duration, showPoints)) return false;
  // The other order is covered as well, so OnControlBtn refuses it too until this one has run out.
  skill.OtherBtn.StartFill(duration, showPoints);
  GameUtil::UseCP(skill.Data);
  UIPopupProgress::Play(STRING::Get(skill.TitleText), GameColor::BurstBar, true, duration, showPoints);
  SoundManager::Inst().PlaySound(skill.Sound);
  LeaderSays(STRING::Get(skill.ShoutText));
  return true;
}

// It only shows the present points, so it does no harm that several counts of one order end with
// it.
void UIWindowControl::UpdateCP() {
  ShowPoints(*MassedFireBtn, massedFireData_);
  ShowPoints(*SpeedBtn, speedData_);
}

// Shows the state of the member whose inventory is open, and leaves the buttons alone if there is
// none.
void UIWindowControl::UpdateChangeWeapon() {
  const TeamChar* const member = TeamInventory->MyChar;
  if (!member) return;
  const bool canChange =
      std::ranges::count(member->EquipedItems, eItemType::Weapon, &ItemData::Type) >= WeaponsToChange;
  Util::SetActive(WPChange, canChange);
  Util::SetActive(WPChangeDisable, !canChange);
  // One button serves all members, so the count of the one shown before must go first.
  WPChange->ResetFill();
  const auto left = static_cast<float>(member->ChangeWeaponEndTime - Time::Now());
  // The fill starts at the time already gone: with a wait of 5 seconds and 2 left, at 3 of 5.
  if (left > 0) WPChange->StartFill(ChangeWPCooltime - left, ChangeWPCooltime);
}

void UIWindowControl::OnChangeWeapon() {
  TeamChar* const member = TeamInventory->MyChar;
  if (!OnControlBtn(*WPChange, ChangeWPCooltime) || !member) return;
  member->SwapWeapon(ChangeWPCooltime);
  CharRTManager::Inst().UpdateRT(member->CharID());
  // Slot 0 is called 1 in the notice.
  NOTICE::Show(STRING::GetFormat("TXT_WPCHANGE_MSG_01", member->CurWeaponSlot() + 1));
  UpdateTeam(member->CharID());
}

// The notice names the same number that UpdateChangeWeapon tests for.
void UIWindowControl::OnChangeWeaponDisable() {
  NOTICE::Show(STRING::GetFormat("TXT_WPCHANGE_MSG_02", WeaponsToChange));
}

void UIWindowControl::UpdateGoliath() { Util::SetActive(QuitGoliath, GameUtil::IsRidingGoliath()); }

void UIWindowControl::OnQuitGoliath() {
  // Only a stunned leader is held back; without a leader the request still goes through.
  if (const TeamChar* const leader = LeaderInst(); leader && leader->IsSturn())
    NOTICE::Show(STRING::Get("TXT_GOLIATH_FAIL_MSG_08"));
  else
    GameUtil::QuitGoliath(false);
}

// Each of the two orders has a locked twin, and exactly one of the pair is shown.
void UIWindowControl::UpdateTutorial() {
  const bool isLocked = USER::Tutorial().IsWeakness();
  Util::SetActive(std::array{MassedFireBtn, SpeedBtn}, !isLocked);
  Util::SetActive(std::array{Disable_MassedFireBtn, Disable_SpeedBtn}, isLocked);
  // The formation panel keeps its state; the call just lets its opening button follow the lock.
  ShowFormation(Util::IsActive(FormationSetting));
}

void UIWindowControl::OnTutorial() {
  if (USER::Tutorial().IsWeakness()) MissionManager::Inst().ShowMonologue("SP001");
}
