/*
 * Keeps one running routine for each saved buff that it starts. `AddBuff` renews a matching record
 * or saves and starts a new one, `Play_` shows its effects and waits until it runs out, and
 * `EndBuff` takes it off the list. `Refresh` starts the routines again from the saved list.
 * Changes to that list are passed on to the HUD through `UpdateOwner`.
 */
#include "combat/character/BuffManager.h"

#include "combat/registry/CharManager.h"
#include "data/stats/BuffInfo.h"
#include "engine/scene/ComponentClass.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

COMPONENT(BuffManager);

namespace {

// These are the members on the map whom a buff of that owner concerns.
std::vector<TeamChar*> MembersOf(std::string_view owner) {
  // Without a valid `CharManager` the list is empty, so effects and sounds are simply skipped.
  std::vector<TeamChar*> members;
  if (CharManager::IsValid())
    for (TeamChar* const member : CharManager::Inst().Teams)
      if (owner == UserBuff::Team || member->CharID() == owner) members.push_back(member);
  return members;
}

}  // namespace

Saved<UserBuff> BuffManager::AddBuff(std::string_view charID, bool isSquad, std::string_view buffID,
                                     std::string_view buffTypeID, float duration, float val1, float val2, float val3) {
  const std::string_view owner = isSquad ? UserBuff::Team : charID;
  // The id is blanked when there is a type, so a different buff of the same type is found and
  // replaced instead of being added beside it.
  Saved<UserBuff> buff = USER::GetBuff(owner, buffTypeID.empty() ? buffID : "", buffTypeID);
  if (buff) {
    // A renewed buff is not started again: its routine still watches the same record and sees the
    // new values.
    buff->SetChange(buffID, buffTypeID);
    buff->SetValue(duration, val1, val2, val3);
  } else {
    buff = USER::Data().BuffList.Add(UserBuff::Create(owner, charID, buffID, buffTypeID, duration, val1, val2, val3));
    Start(buff);
  }
  UpdateOwner(owner);
  return buff;
}

void BuffManager::Refresh() {
  // The old routines must end first, or each buff would be counted down by two.
  StopRoutines();
  for (UserBuff& buff : USER::Data().BuffList) BaseChar::StopBuff(buff);
  USER::RefreshBuff();
  for (const Saved<UserBuff>& buff : USER::Data().BuffList.All()) Start(buff);
}

void BuffManager::Start(const Saved<UserBuff>& buff) { buff->Play = StartRoutine(Play_(buff)); }

// It wakes by real time but counts by the world's clock, so that a pause uses up nothing.
Routine BuffManager::Play_(Saved<UserBuff> buff) {
  buff->UpdateTime();
  // The effect goes by `Owner`, the sound by `CharID`: a squad buff shows on every member but
  // sounds only at the one who brought it.
  for (TeamChar* const member : MembersOf(buff->Owner)) PlayBuffEffect(member, *buff);
  if (const BuffInfo* const row = buff->Data(); row && !row->BuffSound.Empty())
    for (TeamChar* const member : MembersOf(buff->CharID))
      SoundManager::Inst().PlayLoopSound(row->BuffSound(), member->Trans(), buff->RemainTime);

  // Validity is checked about once a second, so the end may be noticed up to that much late.
  while (buff->Valid()) {
    co_await RealSeconds(1);
    buff->Update();
  }
  EndBuff(*buff);
}

void BuffManager::PlayBuffEffect(TeamChar* c, BuffData& data) {
  if (c) c->PlayBuffEffect(data);
}

void BuffManager::EndBuff(UserBuff& buff) {
  const std::string owner = buff.Owner;  // The list may be the last to hold the buff.
  BaseChar::StopBuff(buff);
  // The comparison is by address, so another buff with equal values stays.
  USER::Data().BuffList.Remove([&](const UserBuff& saved) { return &saved == &buff; });
  UpdateOwner(owner);
}

void BuffManager::RemoveAllBuff(std::string_view charID) {
  // This matches `CharID` and not `Owner`, so squad buffs that this member brought go too.
  USER::Data().BuffList.Remove([charID](const UserBuff& buff) { return buff.CharID == charID; });
  UpdateOwner(charID);
}

void BuffManager::RemoveAllBuff() {
  // The team as owner matches every member on the map, and each clears its own buffs before the
  // saved list is emptied.
  for (TeamChar* const member : MembersOf(UserBuff::Team)) member->ClearBuffs();
  USER::Data().BuffList.clear();
  UpdateOwner(UserBuff::Team);
}

void BuffManager::UpdateOwner(std::string_view owner) {
  // Without the HUD window there is nothing to update, and the saved buffs are unaffected.
  if (UIWindowControl* const control = UIWindowControl::This())
    owner == UserBuff::Team ? control->UpdateTeamBuff() : control->UpdateTeamBuff(owner);
}
