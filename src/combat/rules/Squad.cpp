/*
 * Moves characters between the camp and the squad, gets the leader into and out of the walker, and
 * changes the formation. The saved record changes first, and the characters on the map, the
 * followers, the camp's NPCs and the controls are then brought in line with it. Slots count from
 * 1, and a TeamSlot of 0 means that the character is not in the squad.
 */
#include "combat/rules/Squad.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Stats.h"
#include "core/text/STRING.h"
#include "data/squad/CharInfo.h"
#include "data/squad/FormationInfo.h"
#include "engine/scene/Time.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/effects/WeatherEffects.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "screens/squad/UIWindowFormation.h"
#include "screens/squad/UIWindowFormationChange.h"
#include "units/squad/TeamChar.h"
#include "world/gates/GateManager.h"
#include "world/map/BgManager.h"

namespace {

constexpr int SquadSize = 4;

// Answers 0 when the squad is full.
int LowestFreeSlot() {
  // It asks for the characters on the map, not for the saved slots. With 1, 2 and 4 taken it
  // answers 3, so a gap is filled before the end.
  for (int slot = 1; slot <= SquadSize; ++slot)
    if (!CharManager::Inst().GetTeamChar(slot)) return slot;
  return 0;
}

// All records start with the same health and without block points, so the first block would break a newcomer's shield.
void MakeFit(UserChar& c) {
  const CharInfo* const row = c.Data();
  if (!row) return;
  // The bonuses are summed with the saved buffs. For somebody without a weapon in hand that sum is
  // 0, so he gets just the base values of his row.
  c.HP = row->Health() + GameUtil::GetValue(&c, eOptionType::Health, false);
  c.BlockPoint = static_cast<float>(row->BlockPointMax() + GameUtil::GetValue(&c, eOptionType::BlockPointMax, false));
}

// The control window may not exist, so callers name the method to run and leave the check to this
// function.
void UpdateControl(void (UIWindowControl::*part)()) {
  if (auto* const control = UIWindowControl::This()) (control->*part)();
}

}  // namespace

Saved<UserChar> GameUtil::UnlockChar(std::string_view charID) {
  // This has to come before the unlocking, since IsUnlock tells a newcomer from somebody who is
  // already there and must keep his present health.
  if (const Saved<UserChar> c = USER::GetChar(charID); c && !c->IsUnlock()) MakeFit(*c);
  return USER::UnlockChar(charID, 0);
}

void GameUtil::AddTeam(const Saved<UserChar>& c, std::function<void(bool)> callback) {
  // For somebody who already has a slot nothing happens, and the callback isn't called either.
  if (!c || c->TeamSlot > 0) return;
  const int slot = LowestFreeSlot();
  if (slot == 0) {
    if (auto* const window = UIWindowManager::Find<UIWindowFormationChange>())
      window->ShowChangeMember(c->CharID, std::move(callback));
    return;
  }
  c->TeamSlot = slot;
  // CreateTeamChar is given the slot and not the character, which is why the record gets its
  // TeamSlot first.
  CharManager::Inst().CreateTeamChar(slot, true, true);
  CharManager::Inst().UpdateMemberFollow();
  UpdateControl(&UIWindowControl::UpdateTeams);
  BgManager::Inst().RemoveNPC(c->CharID);
  if (callback) callback(true);
}

// The record is passed by value because the other overload hands over the member's own handle, and
// DeleteTeamChar removes that member halfway through.
void GameUtil::SendBaseCamp(Saved<UserChar> c) {
  if (!c) return;
  c->TeamSlot = 0;
  CharManager::Inst().DeleteTeamChar(c->CharID, true);
  USER::SortMembers();
  CharManager::Inst().UpdateMemberFollow();
  BgManager::Inst().SpawnNPC(c->CharID);
  UpdateControl(&UIWindowControl::UpdateTeams);
  if (auto* const window = UIWindowManager::Find<UIWindowFormation>()) window->UpdateAll();
}

void GameUtil::SendBaseCamp(TeamChar* member) {
  if (member) SendBaseCamp(member->UserCharData);
}

bool GameUtil::IsRidingGoliath() {
  const TeamChar* const leader = CharManager::LeaderInst();
  return leader && leader->IsRidingGoliath();
}

bool GameUtil::RideGoliath(const Saved<UserGoliathNPC>& walker) {
  TeamChar* const leader = CharManager::LeaderInst();
  if (!leader || !walker) return false;
  if (leader->IsSturn()) return Refuse("TXT_GOLIATH_FAIL_MSG_09");
  if (leader->IsRidingGoliath()) return Refuse("TXT_GOLIATH_FAIL_MSG_07");
  // OnRide is asked last, so a refusal on the leader's side leaves the walker as it was.
  if (!walker->OnRide()) return false;

  leader->RideGoliath(walker);
  UpdateControl(&UIWindowControl::UpdateGoliath);
  CharManager::Inst().UpdateTeamFollow();
  // The parked walker leaves the map while it is ridden. QuitGoliath puts it back where the leader
  // gets out.
  BgManager::Inst().RemoveNPC(walker->ID);
  GateManager::Inst().Stop();
  SoundManager::Inst().PlaySound("S_BA_RIDE", leader->Trans().Position());
  return true;
}

void GameUtil::QuitGoliath(bool isDie) {
  if (!IsRidingGoliath()) return;
  TeamChar& leader = *CharManager::LeaderInst();
  // An end time of 0 gets past the next check, so a running skill can't hold the leader in when
  // isDie is set. Otherwise he has to wait: with an end time of 103 he is refused at 100 and let
  // out at 103.
  if (isDie) leader.ActiveSkillFireEndTime = 0;
  if (leader.ActiveSkillFireEndTime > Time::Now()) return Notice("TXT_GOLIATH_FAIL_MSG_08");

  BgManager& map = BgManager::Inst();
  // The walker, the position and the facing are noted before the leader gets out, because the
  // steps after leader.QuitGoliath still need them, and SetFlip restores the facing from here.
  const Saved<UserGoliathNPC> walker = leader.UserGoliathData;
  const Vec3 pos = leader.Trans().Position();
  const bool flip = leader.IsFlip();
  walker->OnQuit(map.CurMapID, pos, flip);
  leader.QuitGoliath();
  leader.SetFlip(flip);
  leader.UpdateWeatherEffect(WeatherEffects::Inst().Cur(), !map.IsInside());
  CharManager::Inst().UpdateTeamFollow();
  map.SpawnNPC(walker->ID, pos.x, pos.y, flip);
  UpdateControl(&UIWindowControl::UpdateGoliath);
  CharRTManager::Inst().Remove(walker->ID);
  if (!walker->IsBroken()) SoundManager::Inst().PlaySound("S_BA_EJECT", pos);
}

void FORMATION_INFO::OnChangeFormation(const FormationInfo& data, const std::function<void()>& callback) {
  if (GameUtil::ConfirmSturn(CharManager::LeaderInst())) return;
  if (const FormationInfo* const playing = CharManager::IsValid() ? CharManager::Inst().PlayFormationData : nullptr)
    return NOTICE::Fail(STRING::GetFormat("TXT_E_FORMATION_CAUSE_01", STRING::Get(playing->FormationName())));
  // A formation whose effect is for followers is refused while there are none.
  if (data.ActiveType == eActiveType::Follower && USER::GetMembers().empty())
    return NOTICE::Fail(STRING::Get("TXT_E_FORMATION_CAUSE_02"));
  USER::Data().FormationID = data.FormationID();
  USER::Data().UpdateFormation();
  // SumOption counts the formation's values, so the stats are worked out again after the new
  // choice is stored. Without a leader on the map there is nobody to update, and the choice is
  // just saved.
  if (CharManager::LeaderInst()) {
    CharManager::Inst().UpdateTeamStat();
    CharManager::Inst().UpdateTeamFollow();
  }
  if (callback) callback();
  SoundManager::Inst().PlaySound("S_UI_BT_FORMATION");
}
